namespace MirelQuorin.Artist;

/// <summary>All icons in the colours of dark panels and of the menu, and in flat white, to be coloured like the text beside them.</summary>
static class IconPictures
{
    public static IEnumerable<ThemePicture> All()
    {
        foreach (var name in Icons.Names)
        {
            yield return ThemePicture.Fixed("icon_" + name, 96, 96, .5f, paper => Icons.Draw(paper, name, 0, 0, 96, Icons.OnDark));
            yield return ThemePicture.Fixed($"icon_{name}_menu", 96, 96, .5f, paper => Icons.Draw(paper, name, 0, 0, 96, Icons.InMenu));
            yield return ThemePicture.Fixed($"icon_{name}_flat", 96, 96, 0, paper =>
                Icons.Flat(paper, name, 0, 0, 96, SkiaSharp.SKColors.White));
        }
    }
}
