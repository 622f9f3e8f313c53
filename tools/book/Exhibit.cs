using Engine;
using Vector2 = System.Numerics.Vector2;

namespace MirelQuorin.Tools;

/// <summary>Something that the artist made. <paramref name="Page"/> is the screen that shows it large.</summary>
/// <param name="Cell">The room that it takes among others.</param>
abstract record Exhibit(string Name, string Caption, string Page, Vector2 Cell);

sealed record StillPicture(string Name, string Caption, Func<Picture> Load, Vector2 Cell) : Exhibit(Name, Caption, "BookPicture", Cell);

/// <summary>What moves: a figure with all its rigs, an effect, a movie.</summary>
sealed record Puppet(string Name, string Caption, Vector2 Cell, params PuppetRig[] Rigs) : Exhibit(Name, Caption, "BookPuppet", Cell);

/// <param name="Wide">So much of the canvas it needs round its place. 0: it stands on its feet.</param>
sealed record PuppetRig(string Name, float Wide, Func<RigModel?> Load)
{
    public bool Stands => Wide == 0;
}

sealed record PaperStage(string Name) : Exhibit(Name, "", "BookStage", new(610, 380));

sealed record SoundSheet(string Name, string Caption, string File) : Exhibit(Name, Caption, "BookSounds", new(440, 80));
