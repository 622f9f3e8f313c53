using MirelQuorin.Artist.Stages;

namespace MirelQuorin.Artist;

/// <summary>Where the troupe lines up before a fight: the open wagon, and the floor on which it rehearses.</summary>
static class TroupeWork
{
    public static IEnumerable<Work> All()
    {
        var drawn = Sources.Fingerprint("troupe/", "stages/scenery/", "stages/quests/QuestWork.cs");
        yield return new("troupe/wagons", drawn, folder =>
        {
            foreach (var place in StageWork.Places.Append("any"))
                using (var wagon = PartyWagon.Draw(QuestWork.Ground(place)))
                    wagon.Save(place == "any" ? $"{folder}/files/21/0/quest_frame_party.png" : $"{folder}/files/21/1/{place}_quest_frame_party.png");
        }, 3);
        yield return new("troupe/floor", Sources.Fingerprint("troupe/", "sheets/"), folder =>
            SheetWork.Write($"{folder}/ui/troupe.aba", Pictures()), 1);
    }

    static IEnumerable<ThemePicture> Pictures()
    {
        yield return PartyWagon.Floor.Lit("board_wagon", PartyWagon.LitWood, Tint.Hex("f4e2c0"));
    }
}
