/*
 * Turns the content folders into exhibits, one lazy query for each chapter. Archives are opened
 * through a shared cache, and their file names decide what they hold: a rig, a stage or a picture.
 * Exhibits carry functions that load the picture or rig later, so listing a chapter reads names
 * but loads no artwork. Captions come from a table of the game's master data, looked up by a
 * two-digit type and the id before the first underscore; an unknown id gives an empty caption.
 */
using System.Text.RegularExpressions;
using Engine;
using MirelQuorin.Backend;
using MirelQuorin.Desktop;
using Vector2 = System.Numerics.Vector2;

namespace MirelQuorin.Tools;

/// <summary>The content of the book, read from the drawn files. New files appear automatically.</summary>
static class Chapters
{
    const string RigFile = ".rig.json", StageFile = ".stage.json";
    static readonly Vector2 small = new(132, 168), large = new(364, 250), wide = new(606, 384);

    /// <summary>
    /// Keeps null too, so an archive that can't be opened is tried only once.
    /// </summary>
    static readonly Dictionary<string, Archive?> archives = [];
    /// <summary>
    /// Built when the first caption is needed. Keys are case-sensitive.
    /// </summary>
    static readonly Lazy<Dictionary<(string Type, string Id), string>> names = new(ReadNames);

    /// <summary>
    /// Troupe takes a wildcard for folder names, but Files takes a regular expression.
    /// </summary>
    public static readonly (string Title, Func<IEnumerable<Exhibit>> Read)[] All =
    [
        ("イデア", () => Troupe("0*", new(142, 285))),
        ("敵", () => Troupe("FF", new(306, 360))),
        ("舞台", Stages),
        ("肖像", () => Files("31", new(186, 220))),
        ("品", () => Files("3[2-7]", small)),
        ("印", () => Theme(name => name.StartsWith("icon_") && !name.EndsWith("_menu") && !name.EndsWith("_flat"))),
        ("部品", () => Theme(name => !name.StartsWith("icon_"))),
        ("絵", () => Files("[1245].", large)),
        ("効果", Effects),
        ("映像", Movies),
        ("音", Sounds),
    ];

    static string Under(params string[] folders) => Path.Combine([Installation.Content, .. folders]);

    static Archive? Open(string path) => archives.TryGetValue(path, out var known) ? known : archives[path] = Archive.Open(path);

    /// <summary>
    /// Sorting by width puts standing figures (0) first, then effects that need a third of the
    /// canvas, then those that need all of it.
    /// </summary>
    static IEnumerable<PuppetRig> Rigs(params string[] paths) =>
        from path in paths
        from file in Open(path)?.Names ?? []
        where file.EndsWith(RigFile)
        let name = file[..^RigFile.Length]
        let wide = name.EndsWith("_style_SkeletonData") ? 0 : Regex.IsMatch(path, "effect_(spells|strikes|touch|numbers)") ? Canvas.Width / 3 : Canvas.Width
        orderby wide
        select new PuppetRig(name.Replace("_SkeletonData", ""), wide, () => RigModel.Load(Open(path)!, name));

    /// <summary>
    /// The first 8 characters of a style archive's name are the id, so a shorter name would throw.
    /// The figure gets the rigs from archives that begin with this id, and from the folder's
    /// statusup archives.
    /// </summary>
    static IEnumerable<Exhibit> Troupe(string codes, Vector2 cell) =>
        from folder in Directory.GetDirectories(Under("files", "31"), codes).Order()
        from path in Directory.GetFiles(folder, "*_style.aba").Order()
        let id = Path.GetFileName(path)[..8]
        select new Puppet(id.ToUpperInvariant(), Caption("31", id.ToUpperInvariant()), cell,
            [.. Rigs([.. Directory.GetFiles(folder, id + "_*.aba"), .. Directory.GetFiles(folder, "*_statusup.aba")])]);

    /// <summary>
    /// Has no yield of its own, so the themes are added during the call, before anyone enumerates
    /// the result.
    /// </summary>
    static IEnumerable<Exhibit> Stages()
    {
        // A vignette that is already known means that this archive's pictures needn't be added
        // again.
        foreach (var path in Directory.GetFiles(Under("stages"), "*.aba").Order())
            if (!Pictures.Has(Path.GetFileNameWithoutExtension(path) + "_vignette")) Pictures.AddTheme(path);
        return from path in Directory.GetFiles(Under("ui"), "*.aba").Concat(Directory.GetFiles(Under("stages"), "*.aba"))
               from file in Open(path)?.Names ?? []
               where file.EndsWith(StageFile)
               let name = file[..^StageFile.Length]
               select new PaperStage(name);
    }

    /// <summary>
    /// The expression may match anywhere in the folder's name: "[1245]." accepts 21 and 50, but not
    /// 31, where nothing follows the 1. Loose PNG files are taken directly, archives are searched
    /// for pictures.
    /// </summary>
    static IEnumerable<Exhibit> Files(string types, Vector2 cell) =>
        from folder in Directory.GetDirectories(Under("files")).Order()
        let type = Path.GetFileName(folder)
        where Regex.IsMatch(type, types)
        from path in Directory.GetFiles(folder, "*.*", SearchOption.AllDirectories).Order(StringComparer.Ordinal)
        from still in path.EndsWith(".png") ? [(Name: Path.GetRelativePath(Under("files"), path)[..^4], Load: () => Pictures.Load(path))] : InArchive(path)
        select new StillPicture(still.Name, Caption(type, Path.GetFileName(still.Name)), still.Load, cell);

    /// <summary>Returns the pictures of an archive, without those that are parts of a rig.</summary>
    static IEnumerable<(string Name, Func<Picture> Load)> InArchive(string path) =>
        from file in path.EndsWith(".aba") ? Open(path)?.Names ?? [] : []
        where file.EndsWith(".png")
        let name = file[..^4]
        where !Open(path)!.Has(name + RigFile)
        select (name, (Func<Picture>)(() => Pictures.Load(Open(path)!, name)));

    /// <summary>
    /// Skips effect and stage archives, which other chapters show. Pictures are fetched by name
    /// alone, not from the archive in which they were found.
    /// </summary>
    static IEnumerable<Exhibit> Theme(Func<string, bool> wanted) =>
        from path in Directory.GetFiles(Under("ui"), "*.aba").Order()
        where !Path.GetFileName(path).StartsWith("effect_") && !Path.GetFileName(path).StartsWith("stage_")
        from file in Open(path)?.Names.Order(StringComparer.Ordinal) ?? Enumerable.Empty<string>()
        where file.EndsWith(".png")
        let name = file[..^4]
        where wanted(name)
        select new StillPicture(name, Path.GetFileNameWithoutExtension(path), () => Pictures.Get(name), small);

    /// <summary>
    /// An archive with several rigs gives several exhibits with the same caption, that of the
    /// archive's id.
    /// </summary>
    static IEnumerable<Exhibit> Effects() =>
        from path in Directory.GetFiles(Under("ui"), "effect_*.aba").Order()
            .Concat(Directory.GetFiles(Under("files", "50"), "*.aba", SearchOption.AllDirectories).Order())
        from rig in Rigs(path)
        select new Puppet(rig.Name, Caption("21", Path.GetFileNameWithoutExtension(path)), large, rig);

    /// <summary>
    /// Movie files are opened as archives too, and appear only if they contain a rig. The caption
    /// is the name of their folder.
    /// </summary>
    static IEnumerable<Exhibit> Movies() =>
        from path in Directory.GetFiles(Under("files", "50"), "*.usm", SearchOption.AllDirectories).Order()
        from rig in Rigs(path)
        select new Puppet(rig.Name, Path.GetFileName(Path.GetDirectoryName(path)!), wide, rig);

    /// <summary>
    /// The id follows the last hyphen: "a-b-123" gives "123". Without a hyphen, LastIndexOf returns
    /// -1 and the whole name is used. The path loses its extension because BookSounds appends one
    /// for each of the two files.
    /// </summary>
    static IEnumerable<Exhibit> Sounds() =>
        from path in Directory.GetFiles(Under("Android"), "*.acb").Concat(Directory.GetFiles(Under("files", "90"), "*.acb", SearchOption.AllDirectories))
        let name = Path.GetFileNameWithoutExtension(path)
        orderby name
        select new SoundSheet(name, Caption("31", name[(name.LastIndexOf('-') + 1)..]), path[..^4]);

    /// <summary>Returns the name that players know for the id at the beginning of a file's name.</summary>
    static string Caption(string type, string file) =>
        names.Value.GetValueOrDefault((type is "50" or "13" ? "21" : type, file.Split('_')[0]), "");

    /// <summary>
    /// The types here must agree with those passed to Caption, which looks up 50 and 13 as 21.
    /// </summary>
    static Dictionary<(string Type, string Id), string> ReadNames()
    {
        var master = Master.Load();
        var known = new Dictionary<(string, string), string>();
        void Add<T>(string type, IEnumerable<T> rows, Func<T, string> id, Func<T, string> name)
        {
            // The first name for an id wins, so the order of the calls below matters.
            foreach (var row in rows) known.TryAdd((type, id(row)), name(row));
        }
        Add("31", master.Styles, style => style.style_id, style => style.style_name);
        // Enemies share type 31 with the styles, under an id computed from their number. The next
        // call adds the strong form under a second id.
        Add("31", master.Enemies, enemy => ContentPath.EnemyId(int.Parse(enemy.enemy_id)), enemy => enemy.style_name);
        Add("31", master.Enemies, enemy => ContentPath.EnemyId(int.Parse(enemy.enemy_id), 1), enemy => enemy.strong_name);
        // Keyed by icon, since the files are pictures: skills with the same icon show the name of
        // the first.
        Add("32", master.Skills, skill => skill.Icon, skill => skill.skill_name);
        Add("33", master.Equipment, piece => piece.eq_id, piece => piece.eq_name);
        Add("34", master.Items, item => item.item_id, item => item.item_name);
        Add("36", master.Formations, formation => formation.formation_id, formation => formation.formation_name);
        Add("37", master.Orbs, orb => orb.orb_id, orb => orb.name);
        Add("21", master.QuestGroups, group => group.quest_group_id, group => group.quest_group_name);
        // Shares type 21 with the quest groups, whose names win if an id occurs in both.
        Add("21", master.GachaGroups, group => group.gacha_group_id, group => group.gacha_title);
        return known;
    }
}
