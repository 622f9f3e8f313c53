namespace Engine;

/// <summary>A piece of a nine-sliced picture along one axis: its distance from the sheet's edge, and the part of the picture that it shows.</summary>
readonly struct Piece(float from, float to, float start, float end)
{
    /// <summary>Smaller tiles are stretched instead of repeated: the repeats couldn't be seen, and there would be thousands of them.</summary>
    const float LeastTile = 8;

    public readonly float From = from, To = to, Start = start, End = end;

    public bool Empty => !(To > From);

    public Piece Cut(float min, float max)
    {
        if (From >= min && To <= max)
            return this;
        float from = MathF.Max(From, min), to = MathF.Min(To, max), scale = (End - Start) / (To - From);
        return new(from, to, Start + (from - From) * scale, Start + (to - From) * scale);
    }

    /// <summary>
    /// Divides a sheet of some length: the corners keep their size, the part between them is tiled. Smoothing would show a little of what lies beyond
    /// a cut in the picture, so each piece is shortened by <paramref name="inset"/> there.
    /// </summary>
    public static void Lay(FastList<Piece> pieces, float length, float picture, float marginStart, float marginEnd,
        float borderStart, float borderEnd, float inset)
    {
        pieces.Clear();
        var sheet = picture - marginStart - marginEnd;
        if (borderStart + borderEnd <= 0)
        {
            var scale = length / sheet;
            pieces.Add(new(-marginStart * scale, length + marginEnd * scale, 0, picture));
            return;
        }
        var smaller = MathF.Min(1, length / (borderStart + borderEnd));
        var end = length - borderEnd * smaller;
        pieces.Add(new(-marginStart, borderStart * smaller, 0, marginStart + borderStart - inset));
        float tileStart = marginStart + borderStart, tile = sheet - borderStart - borderEnd;
        if (tile < LeastTile)
            pieces.Add(new(borderStart, end, tileStart, tileStart + tile));
        else
            for (var at = borderStart; at < end; at += tile)
                pieces.Add(new(at, MathF.Min(at + tile, end), tileStart + inset, tileStart + MathF.Min(tile, end - at) - inset));
        pieces.Add(new(end, length + marginEnd, picture - marginEnd - borderEnd + inset, picture));
    }
}
