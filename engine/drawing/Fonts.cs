using FontStashSharp.Interfaces;
using FontStashSharp.Rasterizers.StbTrueTypeSharp;

namespace Engine;

public enum FontWeight
{
    Thin = 100, ExtraLight = 200, Light = 300, Regular = 400, Medium = 500, SemiBold = 600, Bold = 700, ExtraBold = 800, Black = 900,
}

/// <summary>The game's font in its weights.</summary>
public static class Fonts
{
    // By weight: 1 is thin, 9 is black.
    static readonly Lazy<Face>[] faces = new Lazy<Face>[10];

    static Fonts()
    {
        for (var i = 0; i < faces.Length; i++)
        {
            var weight = (FontWeight)(i * 100);
            faces[i] = new(() => Read(weight));
        }
    }

    /// <summary>Changes when texts have to be laid out again: after letters were dropped or the window was resized.</summary>
    internal static int Version { get; private set; } = 1;

    /// <summary>Window pixels for each canvas point. Letters are drawn in the size in which they appear on the screen.</summary>
    internal static float Scale { get; private set; } = 1;

    /// <summary>The window pixel at the centre of the canvas.</summary>
    internal static Vector2 Middle { get; private set; }

    /// <summary>Loads a weight ahead of its first use. Thread-safe, and no window is needed.</summary>
    public static void Prepare(FontWeight weight) => Get(weight);

    /// <summary>Returns the first letter of a text that no installed font contains, or null.</summary>
    public static string? Missing(string text)
    {
        foreach (var letter in text.EnumerateRunes())
            if (!Get(FontWeight.SemiBold).Has(letter.Value)) return letter.ToString();
        return null;
    }

    internal static Face Get(FontWeight weight) => faces[(int)weight / 100].Value;

    static Face Read(FontWeight weight) => new(Open(FontFiles.Read(weight)), () => FallbackFont.Get(weight));

    internal static IFontSource Open(byte[] file) => new StbTrueTypeSharpLoader(default).Load(file);

    internal static void SetScale(float scale, Vector2 middle)
    {
        (Scale, Middle) = (scale, middle);
        Forget();
    }

    /// <summary>Returns the nearest canvas point that lies on a whole pixel.</summary>
    internal static Vector2 WholePixel(Vector2 point) => (Vector2.Round(point * Scale + Middle) - Middle) / Scale;

    /// <summary>Drops all letters if there are too many. Must be called between two frames, while no page is being drawn.</summary>
    internal static void Tidy()
    {
        if (TextureAtlas.TooManyLetters)
            Forget();
    }

    static void Forget()
    {
        Version++;
        foreach (var face in faces)
            if (face.IsValueCreated)
                face.Value.Forget();
        TextureAtlas.ForgetLetters();
    }
}
