/*
 * Lists two pieces of work for the story editor, each a callback that writes into the folder it is
 * given: one saves the RehearsalBoards stage, the other a sheet of the pictures from Pictures.
 * Listing them draws nothing, as both wait for their callback.
 */
using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>The story editor: the rehearsal stage, and the small panels of its list.</summary>
static class EditorWork
{
    public static IEnumerable<Work> All()
    {
        yield return new("editor/boards", folder =>
            new RehearsalBoards().Save($"{folder}/ui/stage_editor.aba", "editor").Dispose(), 1);
        yield return new("editor/sheets", folder => SheetWork.Write($"{folder}/ui/editor.aba", Pictures()), 1);
    }

    static IEnumerable<ThemePicture> Pictures()
    {
        yield return Sheet("editor_row", Tint.Hex("47363f"), .5f, 7, .2f);
        yield return Sheet("editor_row_near", Tint.Hex("6a555d"), .7f, 7, .4f);
        yield return Sheet("editor_dark", Tint.Hex("281c26"), 0, 7, .14f);
        yield return Sheet("editor_dark_on", Tint.Hex("3a2b35"), 0, 7, .6f);
        yield return Sheet("editor_tool", Tint.Hex("513f48"), .3f, 6, .24f);
        yield return Sheet("editor_tool_on", Tint.Hex("7d6570"), .5f, 6, .45f);
        yield return ThemePicture.Sliced("input_wrong", 26, .8f, (paper, width, height) =>
        {
            // The red ticket lies below and the pale one is set in by 5 on each side, so what
            // stays visible of the red is a frame.
            using (var outer = Shapes.Ticket(0, 0, width, height, 12)) paper.Cut(outer, Buttons.Flat(Palette.Red, .8f, 26, .3f));
            using var inner = Shapes.Ticket(5, 5, width - 10, height - 10, 12);
            paper.Cut(inner, Buttons.Flat(Tint.Hex("f6e2da"), 0, 24, .7f));
        });
    }

    /// <summary>
    /// The parameter height goes to the paper's look, while high is the picture's own height. The
    /// slice is the corner plus 6, for example 13 for a corner of 7, so that the whole corner fits
    /// within it.
    /// </summary>
    static ThemePicture Sheet(string name, SKColor color, float height, float corner, float edge) =>
        ThemePicture.Sliced(name, corner + 6, height, (paper, width, high) =>
        {
            using var shape = Shapes.Ticket(0, 0, width, high, corner);
            paper.Cut(shape, Buttons.Flat(color, height, corner + 6, edge));
        }, 64);
}
