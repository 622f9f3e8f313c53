/*
 * Draws the pages of help and saves each as a PNG. An entry of the table holds the words and a
 * lambda for the scene; All wraps the whole table in one Work, which takes the pages from Drawn,
 * where Leaflet lays them out. Thing turns an item of a catalogue into a step of a scene.
 */
using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>
/// Explanations that players see when they first open a part of the game. They must be correct; "{vote_count}" is replaced with the value of the rule.
/// </summary>
static class Hints
{
    /// <summary>
    /// Name decides the file name, and each line break in Text starts a new line on the page. Night
    /// colours only the sheet behind the scene; the lambdas pass their own colours to Steps, so
    /// change both.
    /// </summary>
    sealed record Hint(string Name, string Mark, string Text, string Light, string Night, Action<Paper> Scene);

    /// <summary>
    /// Steps appear from left to right with arrows between them, and one without a drawing shows
    /// the icon its sign names. Catalogues are searched only when a scene is drawn, not when this
    /// table is built.
    /// </summary>
    static readonly Hint[] all =
    [
        new("party", "?", "舞台に立つのは五人。\n陣形で、立つ場所と力が変わります。", "c07a6a", "33243a", paper =>
            Leaflet.Steps(paper, "c07a6a", "33243a", "05000030", "laugh", Thing(Formations.All(), "1"), ("party", null))),
        new("idea_strengthen", "?", "書き抜きや台本で、イデアが強くなります。\n同じ色のものが、よく効きます。", "8f7fc4", "2a2148", paper =>
            Leaflet.Steps(paper, "8f7fc4", "2a2148", "0D000020", "smile", Thing(Materials.All(), "300011"), Thing(Materials.All(), "300012"), ("idea", null))),
        new("idea_awaken", "?", "型紙で覚醒すると、レベルの上限が上がり、\nダメージを与えるスキルが強くなります。", "7f9fc4", "24304e", paper =>
            Leaflet.Steps(paper, "7f9fc4", "24304e", "01000010", "laugh", Thing(Materials.All(), "400002"), ("idea", null), ("up", null))),
        new("present", "?", "贈り物で、なじみ度が上がります。\nだれが何を好きかは、話を読むとわかります。", "d9907a", "42243a", paper =>
            Leaflet.Steps(paper, "d9907a", "42243a", "0C000020", "wink", Thing(Gifts.All(), "500005"), ("heart", null), ("book", null))),
        new("skill", "?", "芸の写しを使うと、同じミレルの、\nほかのイデアのスキルを覚えられます。", "c4a05a", "3a2c28", paper =>
            Leaflet.Steps(paper, "c4a05a", "3a2c28", "0A000020", "laugh", ("idea", null), Thing(Materials.All(), "410001"), ("star", null))),
        new("weapon_strengthen", "?", "みがき素材や、使わない装備で、\n武器と防具が強くなります。", "c08a5a", "35252a", paper =>
            Leaflet.Steps(paper, "c08a5a", "35252a", "08000010", "laugh", Thing(Materials.All(), "600001"), Thing(Weapons.All(), "1003"), ("up", null))),
        new("weapon_awaken", "?", "装備の覚醒は、成功することも、\nしないこともあります。割合は画面に出ます。", "7a8fb4", "242c48", paper =>
            Leaflet.Steps(paper, "7a8fb4", "242c48", "08000010", "worry", Thing(Materials.All(), "700001"), Thing(Protectors.All(), "2006"), ("rate", null))),
        new("pvp", "?", "鏡の一座と、どちらが役を演じきるか競います。\n勝っても負けても、ポイントがもらえます。", "c4504f", "3a1830", paper =>
            Leaflet.Scene(paper, Posters.Get("royale"))),
        new("dungeon_0", "1", "画家のdezaが描いた、とても深い森。\n上の階ほど、敵が強くなります。", "7fae7a", "1f3634", paper =>
            Leaflet.Scene(paper, Posters.Get("forest"))),
        new("dungeon_1", "2", "1日{forest_count}回まで入れて、1回めは無料です。\n一度入ると、{forest_seconds}のあいだ、のぼれます。", "7fae7a", "1f3634", paper =>
            Leaflet.Steps(paper, "7fae7a", "1f3634", "07000030", "bold", ("tree", null), ("clock", null))),
        new("dungeon_2", "3", "階をのぼるごとに絵の具がもらえます。\n絵の具は、交換所で使えます。", "7fae7a", "1f3634", paper =>
            Leaflet.Steps(paper, "7fae7a", "1f3634", "07000030", "smile", ("tree", null), Thing(Gifts.All(), "110102"), ("shop", null))),
        new("vote_detail", "!", "好きなミレルに、1日{vote_count}回まで投票できます。\n一番になった人は、ちょっと照れます。", "d9907a", "42243a", paper =>
            Leaflet.Steps(paper, "d9907a", "42243a", "0B000030", "smile", ("party", null), ("heart", null), ("trophy", null))),
    ];

    public static IEnumerable<Work> All()
    {
        yield return new("posters/hints", folder =>
        {
            // Pages are drawn one at a time, and each bitmap is released before the next. "party"
            // becomes tutorial_popup_party.png, while "vote_detail" keeps its bare name.
            foreach (var (name, picture) in Drawn())
                using (picture) picture.Save($"{folder}/files/14/{(name.StartsWith("vote") ? name : "tutorial_popup_" + name)}.png");
        }, 3);
    }

    /// <summary>
    /// Lazy: each enumeration draws anew, and the caller must dispose the bitmaps. The rules'
    /// values are filled in before the text is split into lines.
    /// </summary>
    static IEnumerable<(string, SKBitmap)> Drawn() => all.Select(hint => (hint.Name,
        Leaflet.Draw(hint.Mark, Sources.WithRules(hint.Text), hint.Night, hint.Scene)));

    /// <summary>
    /// Throws if no thing has the id, so a wrong id stops the work. The sign can be empty because
    /// Steps reads it only when there is no drawing.
    /// </summary>
    internal static (string, Action<Cutter>?) Thing(IEnumerable<Thing> things, string id) => ("", things.First(thing => thing.Id == id).Draw);
}
