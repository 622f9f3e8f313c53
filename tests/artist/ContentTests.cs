/*
 * Compares the names of content files, built from the master data and from fixed lists, with what
 * lies in the content folder. RequiredFiles gathers the names, with helpers for the records that
 * need several. The first test looks up each name in the folder or in an archive; the second reads
 * only the archives of the ui folder and needs no master data. When the game starts to ask for
 * another file, its name has to be added here, or its absence goes unnoticed.
 */
using Engine;
using MirelQuorin.Desktop;
using File = System.IO.File;

namespace MirelQuorin.Tests.Artist;

/// <summary>The game makes the names of content files from the master data. Every file that it may ask for must have been drawn.</summary>
public class ContentTests
{
    /// <summary>
    /// Holds no space, so it can also stand in the space-separated lists that WithEndings splits.
    /// </summary>
    const string Rig = "_SkeletonData.rig.json";

    static readonly MirelQuorin.Backend.Master master = MirelQuorin.Backend.Master.Load();

    /// <summary>
    /// Splits at every single space: "a/1" with "_s.png _ss.png" gives "a/1_s.png" and
    /// "a/1_ss.png". A doubled space or one at the end would add the bare path as a required file.
    /// </summary>
    static IEnumerable<string> WithEndings(string path, string endings) => endings.Split(' ').Select(ending => path + ending);
    static string CharaOf(string id) => id[..2];

    /// <summary>Files below out/content; after a "!", entries of archives.</summary>
    static IEnumerable<string> RequiredFiles() =>
    [
        .. master.Styles.SelectMany(style => Figure(style.style_id)),
        .. master.Characters.SelectMany(chara => Character(chara.chara_id)),
        .. master.Enemies.SelectMany(enemy => new[] { 0, 1 }.SelectMany(form => Enemy(ContentPath.EnemyId(int.Parse(enemy.enemy_id), form)))),
        .. master.Trainees.SelectMany(trainee => Enemy(trainee.StyleId)),
        .. master.Skills.Select(skill => $"files/32/{skill.Icon}_s.png"),
        .. master.Equipment.SelectMany(piece => WithEndings($"files/33/{piece.eq_type_id}/{piece.eq_id}", "_s.png _ss.png _l.png")),
        .. master.Items.SelectMany(item => WithEndings($"files/34/{Folder(item.item_id)}/{item.item_id}", "_s.png _ss.png")),
        .. WithEndings("files/34/1/", "100000_plus.png 100002_plus.png 100004_s_jpy.png 110003_s.png 110003_ss.png"),
        .. master.Formations.SelectMany(formation => WithEndings($"files/36/{formation.formation_id}", "_icon.png _s.png _ss.png")),
        .. master.Orbs.SelectMany(orb => WithEndings($"files/37/{orb.orb_id}", "_s.png _ss.png")),
        .. master.Products.Where(product => product.product_id != "").Select(product => $"files/35/1/{product.product_id}_ss.png"),
        .. master.Products.Where(product => product.pass_days > 0).Select(product => $"files/35/{product.product_id}_bg.png"),

        .. master.News.Select(news => $"files/11/{news.news_id}.png"),
        .. master.Banners.Select(banner => $"files/12/{banner.banner_id}{(banner.banner_type_id == 3 ? "_l" : "_s")}.png"),
        .. master.GachaGroups.SelectMany(group => WithEndings($"files/13/{group.gacha_group_id}", group.tab_id == "0" ? "_ss.png _l.png" : "_ss.png _l.png _tab.png")),
        .. master.GachaGroups.SelectMany(group => group.banner_list).Select(leaflet => $"files/13/{leaflet}.png"),
        .. master.GachaGroups.Where(group => group.option_image != "").Select(group => $"files/13/{group.gacha_group_id}{group.option_image}.png"),
        .. master.GachaButtons.Where(button => button.button_file != "").Select(button => $"ui/sprites.aba!gacha_btn_blue_s{button.button_file}.png"),
        .. WithEndings("files/13/", "dmm_gacha.png niji_gacha.png"),
        .. WithEndings("files/14/tutorial_popup_",
            "party.png weapon_strengthen.png weapon_awaken.png idea_strengthen.png idea_awaken.png present.png skill.png pvp.png dungeon_0.png"),
        .. WithEndings("files/14/vote_", "bg.png detail.png"),

        .. master.Quests.SelectMany(Quest),
        .. master.QuestGroups.SelectMany(QuestGroup),
        .. master.QuestPosters.Select(poster => $"files/50/quest/{poster.banner_id}_quest.aba!{poster.banner_id}_bn{Rig}"),
        .. master.Events.SelectMany(Event),
        .. master.EventBosses.Select(boss => $"files/50/quest/{boss.quest_group_id}_quest.aba!{boss.monster_id}_shadow.png"),
        .. WithEndings("files/21/0/", "quest_frame.png quest_frame_story.png quest_frame_party.png quest_bg.png"),
        "files/50/quest/500000_quest.aba!dungeon_reward" + Rig,

        .. WithEndings("files/40/common/",
            "common_bg.png party_bg.png party_formation_bg.png shop_bg.png mission_bg.png gacha_bg.png gacha_curtain_bg.png style_detail_light_bg1.png style_detail_light_bg2.png"),
        .. WithEndings("files/40/style/",
            "gift_bg.png style_bg_1.png style_bg_3.png style_eq_bg.png chara_select_bg.png revolution_status_bg.png revolution_bg.png wings.png hanger.png words_tail.png"),
        .. master.Characters.Select(chara => $"files/40/style/costume_{chara.chara_id}.png"),
        .. WithEndings("files/40/quest/", "worldmap_bg_1.png worldmap_bg_2.png chara_quest_select_bg.png daily_quest_bg.png time_run_bg.png lamp_bg.png"),
        .. WithEndings("files/40/battle/", "battle_continue_bg.png battle_result_bg_frame.png battle_statusup_bg.png pvp_bg_top_v1.png pvp_bg_top_v2.png"),
        $"files/40/home/{master.Rules.home_bg}.png", "files/40/story/story_100030.png",

        .. master.LoginBonuses.Select(week => week.login_bonus_id).Distinct().SelectMany(id =>
            WithEndings($"files/50/loginbonus/loginbonus_{id}.aba!loginbonus_{id}", $"_bg.png {Rig}")),
        .. master.PanelCells.Select(cell => cell.panel_mission_id).Distinct().SelectMany(id =>
            WithEndings($"files/50/mission/panelmission_{id}.aba!", $"panelmission_bg_{id}.png panelmission_{id}{Rig}")),
        .. WithEndings("files/50/gacha/",
            "gacha_loop_bg.usm gacha_0.usm gacha_1.usm gacha_2.usm gacha_3.usm gacha_4.usm gacha_5.usm gacha_splash_add.usm gacha_hit_add.usm"),
        "files/50/tutorial/pv_30s.usm",

        .. SoundFiles("Android/", "CS-BGM-Main CS-SE-System"),
        .. SoundFiles("files/90/3/", "CS-BGM-Gacha CS-BGM-BattleClear CS-BGM-Story CS-BGM-StoryEvent CS-BGM-PV CS-SE-StyleEQ CS-SE-Gacha CS-SE-Battle"),
        .. master.Enemies.Select(enemy => enemy.boss_music).Where(music => music != "").Concat([master.Rules.wave_music, master.Rules.boss_music])
            .SelectMany(music => SoundFiles("files/90/3/", SoundConstants.CUESHEET_BGM_BATTLE + music)),
        .. master.Styles.SelectMany(style => SoundFiles("files/90/3/", $"CS-SE-Unit-{style.style_id} CS-SE-UnitBattle-{style.style_id}")),
    ];

    /// <summary>
    /// Each name stands for a pair: "CS-BGM-Main" requires both CS-BGM-Main.acb and
    /// CS-BGM-Main.awb.
    /// </summary>
    static IEnumerable<string> SoundFiles(string folder, string names) => names.Split(' ').SelectMany(name => WithEndings(folder + name, ".acb .awb"));

    /// <summary>
    /// The first two characters decide before the first alone: "110003" gives "11" and "410001"
    /// gives "8", while "100000" gives "1".
    /// </summary>
    static string Folder(string item) => item[..2] switch { "41" => "8", "11" or "12" => item[..2], _ => item[..1] };

    /// <summary>
    /// The _ss and _xs pictures are loose files, the others entries of archives. Archive files have
    /// the id in lower case while their entries keep its own case, and entries are compared
    /// case-sensitively, so the two spellings must not be mixed. Character "01" needs no archive
    /// below files/30.
    /// </summary>
    static IEnumerable<string> Figure(string style) =>
    [
        .. WithEndings($"files/31/{CharaOf(style)}/{style}", "_ss.png _xs.png"),
        .. WithEndings($"files/31/{CharaOf(style)}/{style.ToLowerInvariant()}_style.aba!{style}", $"_s.png _m.png _l.png _icon.png _style{Rig} _cut{Rig}"),
        $"files/31/{CharaOf(style)}/{style.ToLowerInvariant()}_gacha.aba!{style}_gacha{Rig}",
        .. CharaOf(style) == "01" ? [] : new[] { $"files/30/{CharaOf(style)}/{style.ToLowerInvariant()}_style.aba!{style}_style{Rig}" },
    ];

    static IEnumerable<string> Character(string chara) =>
    [
        $"files/31/{chara}/{chara.ToLowerInvariant()}_statusup.aba!{chara}_statusup{Rig}",
        .. chara == "01" ? [] : new[] { $"files/31/{chara}/{chara}_download.png" },
    ];

    /// <summary>
    /// Unlike in Figure, the _ss and _xs pictures lie inside the archive, and the folder is FF for
    /// all. RequiredFiles asks for forms 0 and 1 of each enemy, so both ids need the full set.
    /// </summary>
    static IEnumerable<string> Enemy(string style) =>
        WithEndings($"files/31/FF/{style.ToLowerInvariant()}_style.aba!{style}", $"_s.png _m.png _l.png _icon.png _ss.png _xs.png _style{Rig}");

    static IEnumerable<string> Quest(MirelQuorin.Backend.Quest quest)
    {
        var group = master.QuestGroups[quest.quest_group_id];
        // Quests of one group with the same stage_file_option yield the same name; the test
        // removes such duplicates.
        yield return $"files/21/{group.quest_type_id}/{group.quest_group_id}{quest.stage_file_option}.png";
        if (quest.place != "") yield return $"files/21/1/{quest.place}_battle_bg.png";
    }

    /// <summary>
    /// Backgrounds go by image_id, so groups may share them, while the additional pictures of types
    /// 4 and 5 go by the group's own id. A group of type 5 thus needs two battle backgrounds, one
    /// in files/21/1 and one in files/21/5.
    /// </summary>
    static IEnumerable<string> QuestGroup(MirelQuorin.Backend.QuestGroup group) =>
    [
        .. WithEndings($"files/21/1/{group.image_id}", "_battle_bg.png _quest_bg.png _quest_frame_party.png"),
        .. group.quest_type_id == 4 ? new[] { $"files/21/4/{group.quest_group_id}_list.png" } : [],
        .. group.quest_type_id == 5 ? WithEndings($"files/21/5/{group.quest_group_id}", "_dungeon_area.png _dungeon_lock.png _battle_bg.png") : [],
    ];

    /// <summary>
    /// Ten entries are needed in any case, two buttons more if quests are waiting, and six more if
    /// there are summon items. The pictures of single things follow the summon items if there are
    /// some, otherwise the waiting quests: two waiting quests alone make 10 + 2 + 2 = 14 names, and
    /// three summon items beside them make 10 + 2 + 6 + 3 = 21.
    /// </summary>
    static IEnumerable<string> Event(MirelQuorin.Backend.QuestEvent questEvent)
    {
        // Joins the archive's path and the usual start of its entry names. Entries that begin with
        // another id take only the part before the "!".
        var archive = $"files/50/quest/{questEvent.quest_group_id}_quest.aba!{questEvent.quest_group_id}";
        var waiting = master.Quests.Where(quest => quest.quest_group_id == questEvent.quest_group_id && quest.event_group_id == 2).ToList();
        var called = questEvent.summon_items.Count > 0;
        return
        [
            .. WithEndings(archive, "_bg.png _lp.png _front.png _cast.json _btn_quest.png _btn_gacha.png _btn_detail.png _btn_story_l.png _btn_story_s.png _btn_mission.png"),
            .. waiting.Count > 0 ? WithEndings(archive, "_btn_boss.png _btn_battle.png") : [],
            .. called ? WithEndings(archive, "_summon_bg.png _btn_add.png _btn_delete.png _btn_battle_gray.png _item_number_bg.png _balloon.png") : [],
            .. called ? questEvent.summon_items.Select(item => $"{archive.Split('!')[0]}!{item}_hanging.png")
                : waiting.Select(quest => $"{archive.Split('!')[0]}!{quest.quest_id}_list.png"),
        ];
    }

    [Fact]
    public void Nothing_is_missing_that_the_game_asks_for()
    {
        // Keeps the entry names of each archive by its path, since many required names lie in the
        // same archive and each would otherwise open it again.
        var archives = new Dictionary<string, IReadOnlyCollection<string>>();
        bool Lies(string name)
        {
            var parts = name.Split('!');
            var path = Path.Combine(Installation.Content, parts[0]);
            // Answers for loose files, and also for entries whose archive doesn't exist: they
            // count as missing without an attempt to open it.
            if (parts.Length == 1 || !File.Exists(path)) return File.Exists(path);
            if (!archives.TryGetValue(path, out var names))
            {
                // Open can return null. An empty set then stands for the archive, so that its
                // entries are reported as missing instead of an exception ending the test.
                using var archive = Archive.Open(path);
                archives[path] = names = archive?.Names.ToHashSet() ?? [];
            }
            return names.Contains(parts[1]);
        }
        var missing = RequiredFiles().Distinct().Where(name => !Lies(name)).ToList();
        Assert.True(missing.Count == 0, $"Missing files; artist/README.md explains where each is drawn:\n{string.Join('\n', missing)}");
    }

    /// <summary>The theme's pictures are found by their file names alone, so one of two with the same name would never be seen.</summary>
    [Fact]
    public void No_picture_of_the_theme_hides_another()
    {
        var names = Directory.GetFiles(Path.Combine(Installation.Content, "ui"), "*.aba").SelectMany(path =>
        {
            using var archive = Archive.Open(path);
            // ToList reads the names while the archive is still open. A lazy query would run only
            // after the lambda has returned and the archive has been disposed.
            return archive!.Names.Where(name => name.EndsWith(".png")).Select(name => (Name: name, File: Path.GetFileName(path))).ToList();
        });
        // Turns each clash into a text such as "a.png in x.aba, y.aba", which xUnit shows when the
        // sequence isn't empty.
        Assert.Empty(names.GroupBy(picture => picture.Name).Where(alike => alike.Count() > 1)
            .Select(alike => $"{alike.Key} in {string.Join(", ", alike.Select(picture => picture.File))}"));
    }
}
