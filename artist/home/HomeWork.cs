/*
 * Lists the pictures of the home screen with their sizes and drawing methods, and turns them into
 * works that draw and save when they are run. All is an iterator, so the names of the characters
 * are read only once the works of the table have been taken.
 */
using MirelQuorin.Artist.Stages;

namespace MirelQuorin.Artist;

/// <summary>The parts around the stage of the home screen: the board of the missions, parcels, the stall, the desk, the hall.</summary>
static class HomeWork
{
    public static IEnumerable<Work> All()
    {
        (string File, int Width, int Height, Action<Paper> Draw)[] pictures =
        [
            ("40/common/mission_bg", PaintedStage.Width, PaintedStage.Height, Board.Draw), ("40/home/parcels", 420, 250, Parcels.Pile),
            ("40/home/parcel_open", PaintedStage.Width, PaintedStage.Height, Parcels.Open), ("13/70001_l", Stall.Width, Stall.Height, Stall.Back),
            ("40/home/stall", Stall.Width, Stall.Height, Stall.Front), ("40/home/sun", 480, 480, Stall.Round),
            ("40/home/sun_1", 800, 800, paper => Stall.Sun(paper, 1)), ("40/home/sun_2", 800, 800, paper => Stall.Sun(paper, 2)),
            ("40/home/sun_3", 800, 800, paper => Stall.Sun(paper, 3)),
            ("40/home/desk", 760, Desk.Height, Desk.Draw), ("14/vote_bg", PaintedStage.Width, PaintedStage.Height, Hall.Draw),
            ("40/home/ruff", 360, 360, Hall.Ruff), ("40/home/postman", 360, 214, Postcards.Postman), ("40/home/postman_empty", 820, 800, Postcards.NoPost),
            ("40/home/news_sheet", 1328, 446, Newspaper.Draw), ("40/home/card_stage", 1880, 920, Postcards.Opened),
            ("40/home/counter", PaintedStage.Width, PaintedStage.Height, Postcards.Counter),
        ];
        // A work is named after the last part of the path: 13/70001_l becomes home/70001_l. These
        // last parts therefore have to differ.
        foreach (var (file, width, height, draw) in pictures)
            yield return new("home/" + Path.GetFileName(file), folder => Save(folder, file, width, height, draw));
        var names = Sources.Rows("data/characters.txt").ToDictionary(row => row["chara_id"], row => row["chara_name"]);
        yield return new("home/fans", folder =>
        {
            // The first two characters of a style are the id of the character, so each style gives
            // a pair such as fan_0A and fan_0A_shy. An id missing from the names would throw.
            foreach (var style in Cast.DefaultStyles)
                foreach (var leads in new[] { false, true })
                    Save(folder, $"40/home/fan_{style[..2]}{(leads ? "_shy" : "")}", Hall.FanWidth, Hall.FanHeight,
                        paper => Hall.Fan(paper, style, names[style[..2]], leads));
        }, 3);
    }

    static void Save(string folder, string file, int width, int height, Action<Paper> draw)
    {
        using var picture = Bitmaps.Draw(width, height, draw);
        // JPEG has no alpha, so only opaque pictures go that way. The path is the same in both
        // cases.
        if (picture.IsOpaque()) picture.SaveJpeg($"{folder}/files/{file}.png");
        else picture.Save($"{folder}/files/{file}.png");
    }
}
