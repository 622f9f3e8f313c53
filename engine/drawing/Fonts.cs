using FontStashSharp;

namespace Engine;

public enum FontWeight { Thin = 100, ExtraLight = 200, Light = 300, Regular = 400, Medium = 500, SemiBold = 600, Bold = 700, ExtraBold = 800, Black = 900 }

/// <summary>The game's font in its weights.</summary>
public static class Fonts
{
    const string Folder = "/usr/share/fonts/opentype/mplus";
    static readonly Dictionary<FontWeight, FontSystem> systems = [];
    internal static Microsoft.Xna.Framework.Graphics.GraphicsDevice Device;

    internal static FontSystem Get(FontWeight weight)
    {
        if (systems.TryGetValue(weight, out var system))
            return system;
        system = new(new() { TextureWidth = 1024, TextureHeight = 1024 });
        system.AddFont(File.ReadAllBytes(Path.Combine(Folder, $"Mplus1-{weight}.otf")));
        return systems[weight] = system;
    }
}
