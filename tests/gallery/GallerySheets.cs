/*
 * Fills the gallery with one copy of the template for each theme picture, sorted by name so that
 * the order is predictable.
 */
using Engine;

namespace MirelQuorin.Tests;

sealed class GallerySheets : Component
{
    SceneObject _All;
    Template _pictureTemplate;

    protected internal override void OnCreate()
    {
        foreach (var name in Pictures.ThemeNames.Order())
        {
            var sample = _pictureTemplate.Copy();
            sample.Find<Image>()!.Picture = Pictures.Get(name);
            sample.Find<Label>()!.Text = name;
        }
    }
}
