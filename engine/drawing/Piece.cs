namespace Engine;

/// <summary>A piece of a sheet along one axis: where it lies, from the sheet's edge on, and which part of the picture it shows.</summary>
readonly struct Piece(float from, float to, float start, float end)
{
    /// <summary>Smaller tiles are stretched: nobody would see them, and they would be thousands.</summary>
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
    /// Divides a sheet of some length: corners keep their size, what is between them is tiled. Smoothing would show a little of what lies
    /// behind a cut in the picture, so the pieces begin and end by an <paramref name="inset"/> before it.
    /// </summary>
    public static void Lay(Pile<Piece> pieces, float length, float picture, float marginStart, float marginEnd,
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
