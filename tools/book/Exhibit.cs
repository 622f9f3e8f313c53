using Engine;
using Vector2 = System.Numerics.Vector2;

namespace MirelQuorin.Tools;

/// <summary>Something that the artist has made. <paramref name="Page"/> is the screen that shows it in full size.</summary>
/// <param name="Cell">Its size in the overview.</param>
abstract record Exhibit(string Name, string Caption, string Page, Vector2 Cell);

sealed record StillPicture(string Name, string Caption, Func<Picture> Load, Vector2 Cell) : Exhibit(Name, Caption, "BookPicture", Cell);

/// <summary>Anything that moves: a figure with all its rigs, an effect, a movie.</summary>
sealed record Puppet(string Name, string Caption, Vector2 Cell, params PuppetRig[] Rigs) : Exhibit(Name, Caption, "BookPuppet", Cell);

/// <param name="Wide">The width of the canvas that it needs, for rigs around a centre; 0 for a figure that stands on the ground.</param>
sealed record PuppetRig(string Name, float Wide, Func<RigModel?> Load)
{
    public bool Stands => Wide == 0;
}

sealed record PaperStage(string Name) : Exhibit(Name, "", "BookStage", new(610, 380));

sealed record SoundSheet(string Name, string Caption, string File) : Exhibit(Name, Caption, "BookSounds", new(440, 80));
