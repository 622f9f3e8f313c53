/*
 * Lists the jobs that produce the troupe's pictures. Each Work holds a function that draws and
 * saves only when it is called with the target folder; Pictures supplies the contents of the sheet
 * in the last job.
 */
using MirelQuorin.Artist.Stages;

namespace MirelQuorin.Artist;

/// <summary>The scenes in which the troupe lines up before a fight: the open wagon, and the rehearsal stage.</summary>
static class TroupeWork
{
    public static IEnumerable<Work> All()
    {
        yield return new("troupe/wagons", folder =>
        {
            // "any" joins the real places but is saved without a place name and in folder 0
            // instead of 1.
            foreach (var place in StageWork.Places.Append("any"))
                using (var wagon = PartyWagon.Draw(QuestWork.Ground(place)))
                    wagon.Save(place == "any" ? $"{folder}/files/21/0/quest_frame_party.png" : $"{folder}/files/21/1/{place}_quest_frame_party.png");
        }, 3);
        foreach (var (name, draw) in Rehearsal.All)
            yield return new($"troupe/{name}", folder =>
            {
                using var picture = Bitmaps.Draw(1920, 1080, draw);
                picture.SaveJpeg($"{folder}/files/40/common/{name}.png");
            }, 2);
        yield return new("troupe/floor", folder =>
            SheetWork.Write($"{folder}/ui/troupe.aba", Pictures()), 1);
    }

    static IEnumerable<ThemePicture> Pictures()
    {
        var thread = Tint.Hex("f4e2c0");
        yield return PartyWagon.Floor.Lit("board_wagon", PartyWagon.LitWood, thread);
        // Uses the same floor object as the background, so the lit boards match the painted ones
        // in shape.
        yield return Rehearsal.Floor.Lit("board_party", Rehearsal.LitWood, thread);
        yield return Rehearsal.LargeFloor.Lit("board_formation", Rehearsal.LitWood, thread);
        foreach (var tape in Tapes.All()) yield return tape;
    }
}
