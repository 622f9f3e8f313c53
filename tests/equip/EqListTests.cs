/*
 * Checks what the equipment pages offer, choose and show. The tests of filter, automatic choice
 * and warnings call the code directly with rows from Piece, where an argument that differs from
 * its default is what the case is about. The tests of the screen, except the one for skills, run
 * inside Open, which fills the static data in ApiCommonDto, builds the scene and hands over its
 * manager and its list. They then change that shared data or the page and call ViewType or
 * OpenMaterials to make the screen follow. Simulation.Pass lets a chosen time go by, so that a
 * test can look at a movement halfway.
 */
using Engine;
using static MirelQuorin.EqSelectionView;

namespace MirelQuorin.Tests;

/// <summary>What the lists of equipment offer, and what the automatic selection takes from them.</summary>
public class EqListTests
{
    /// <summary>
    /// By default a piece is at level 1 of 40, can be awakened up to 50, and is unworn, unlocked
    /// and made for no particular Style. The first character of id becomes eq_id, so a1 and a2 are
    /// two pieces of the same kind.
    /// </summary>
    static EqPanelData Piece(string id, int type = 1, int rarity = 3, string lv = "1", string maxLv = "40",
        string wearer = "0", string locked = "0", string suits = "", int atk = 0) => new()
        {
            eqinfo = new()
            {
                user_eq_id = id, eq_id = id[..1], eq_type_id = type, style_type_id = 1, rarity = rarity, lv = lv, max_lv = maxLv, comp_lv = "50",
                style_id = wearer, lock_flag = locked, style_target_id = suits, atk = atk,
            },
        };

    /// <summary>
    /// The rows from b1 on differ from a plain piece in one property each, so a row missing from a
    /// result points to the rule that dropped it. The last is an item without eqinfo. Tests refer
    /// to rows by index, a1 as 0 and g1 as 7, so a new row belongs at the end.
    /// </summary>
    static readonly List<EqPanelData> all =
    [
        Piece("a1", lv: "9"), Piece("a2", lv: "10"), Piece("b1", lv: "40"), Piece("c1", maxLv: "50"), Piece("d1", type: 3), Piece("e1", wearer: "01000010"),
        Piece("f1", locked: "1"), Piece("g1", suits: "01000010"), Piece("h1", rarity: 5), new() { iteminfo = new() { item_id = "600001", rarity = 4 } },
    ];

    static readonly EqLists.ListOptions everything = new(FILTER_EQTYPE.NONE, FILTER_STYLETYPE.NONE, SORT_ID.RARITY_DESCENDING, true);

    /// <summary>
    /// Levels are compared as numbers, which puts a2 with 10 before a1 with 9. Strengthening drops
    /// b1, which is at its maximum, awakening drops c1, whose max_lv equals comp_lv, and both drop
    /// d1 of type 3. A sale leaves out e1, which is worn, and f1, which is locked. As materials for
    /// a1, neither a1 itself nor d1, e1, f1 and g1 are offered, and the item comes first although
    /// h1 is rarer.
    /// </summary>
    [Theory]
    [InlineData(EqViewType.EQ_LIST, "h1 b1 a2 a1 c1 d1 e1 f1 g1")]
    [InlineData(EqViewType.EQ_STR, "h1 a2 a1 c1 e1 f1 g1")]
    [InlineData(EqViewType.EQ_AWAKE, "h1 b1 a2 a1 e1 f1 g1")]
    [InlineData(EqViewType.EQ_SELL, "h1 b1 a2 a1 c1 d1 g1")]
    [InlineData(EqViewType.EQ_STR_ITEM, "600001 h1 b1 a2 c1")]
    public void Each_list_offers_what_it_is_for(EqViewType view, string expected) => Assert.Equal(expected, string.Join(' ',
        EqLists.FilterAndSortEqInfoList(all, view, all[0].eqinfo, everything).Select(row => row.eqinfo?.user_eq_id ?? row.iteminfo!.item_id)));

    [Fact]
    public void A_piece_made_for_one_Style_takes_only_its_like()
    {
        List<EqPanelData> rows = [.. all, Piece("g2", suits: "01000010")];
        // Index 7 is g1. Only g2 shares its kind and its Style, so even the item 600001, which
        // serves ordinary pieces, is left out.
        var served = EqLists.FilterAndSortEqInfoList(rows, EqViewType.EQ_STR_ITEM, rows[7].eqinfo, everything);
        Assert.Equal("g2", Assert.Single(served).eqinfo!.user_eq_id);
    }

    /// <summary>Each piece is worth its rarity. Pieces are taken until the goal is reached; the last one is the one that wastes least.</summary>
    [Theory]
    [InlineData("3 3 3 6 4 5", 12, 20, "3 3 3 4")]
    [InlineData("3 3 6 4", 12, 20, "3 3 6")]
    [InlineData("3 3 3", 12, 20, "3 3 3")]
    [InlineData("3 3 3 3", 12, 2, "3 3")]
    public void The_automatic_choice_wastes_little(string worths, int goal, int most, string expected)
    {
        var rows = worths.Split(' ').Select(worth => Piece("x1", rarity: int.Parse(worth))).ToList();
        // The function answers the sum once it reaches the goal, and -1 below it. In the first
        // case 3 + 3 + 3 leaves 3 to go, and 4 ends at 13 where 5 would give 14 and 6 would give
        // 15. In the second, 6 lands on 12 exactly, while 4 would stop at 10. The third never gets
        // beyond 9 and keeps all it took.
        var chosen = EqAutoChoice.Choose(rows, most, _ => false, some => some.Sum(row => row.rarity) is var sum && sum >= goal ? sum : -1, goal);
        Assert.Equal(expected, string.Join(' ', chosen.Select(row => row.rarity)));
    }

    /// <summary>Players are warned before valuable pieces are gone, once for each reason.</summary>
    [Theory]
    [InlineData(4, "1", "0", true, "")]
    [InlineData(5, "1", "0", true, "※SSRが素材に含まれています。")]
    [InlineData(3, "2", "0", true, "※強化済みの装備品が含まれています。")]
    [InlineData(5, "1", "1", false, "※★5以上が素材に含まれています。保護中の装備が素材に含まれています。")]
    public void Valuable_pieces_are_not_given_away_unawares(int rarity, string lv, string locked, bool sale, string expected) => Assert.Equal(expected,
        EqMultiSelectView.Warnings([Piece("a1"), Piece("b1", rarity: rarity, lv: lv, locked: locked), Piece("c1", rarity: rarity, lv: lv)], sale));

    /// <summary>Opens the list with a piece of each of these types.</summary>
    static void Open(string types, Action<EqSceneManager, EqSelectionView> test) => GameScreens.Play(stage =>
    {
        // Pieces and page are static, so they can be in place before the scene is built and looks
        // for them.
        SetOwned(types);
        ApiCommonDto._eqViewType = EqViewType.EQ_LIST;
        stage.Build<SceneObjectManager>("SceneServices").CreateSceneObject();
        var room = stage.Build<EqSceneManager>(Scenes.Equipment);
        Simulation.Pass(.2f);
        test(room, room.Object.Find<EqSelectionView>()!);
    });

    /// <summary>Ids count from the end, so that pieces keep theirs when others before them are removed.</summary>
    static void SetOwned(string types) => ApiCommonDto.userEqInfo = new()
    {
        eq_list = [.. types.Select((type, i) => Piece($"{type}{types.Length - i}", type - '0').eqinfo!)], user_info = new(),
    };

    [Fact]
    public void Removing_a_filter_selects_a_piece_again() => Open("11", (room, shelves) =>
    {
        // Pieces of type 3 don't pass this filter, so the refreshed list is empty and there is no
        // current piece. Without the filter the first of the three, 33, has to become current
        // without a tap.
        shelves.OnChangeFilterEqType((int)FILTER_EQTYPE.PROTECTOR);
        SetOwned("333");
        room.ViewType();
        Assert.Null(EqSceneManager.TargetEqInfo);
        shelves.OnChangeFilterEqType(0);
        Assert.Equal("33", EqSceneManager.TargetEqInfo?.user_eq_id);
    });

    /// <summary>Other programs ask for them on any page of the scene: first in the list, then during a sale, when there is no current piece.</summary>
    [Fact]
    public void Without_materials_their_totals_are_empty_and_nothing_is_sent() => Open("11", (room, shelves) =>
    {
        ApiCommonDto.userEqStrengthInfo = new() { eq_lv_list = [new() { lv = "1" }] };
        // Both buttons are used where there are no materials, and must leave nothing behind that
        // Ask would count.
        shelves.OnClickOmakaseSelectButton();
        room.OnEqClearSelectButton();
        Ask();
        ApiCommonDto._eqViewType = EqViewType.EQ_SELL;
        room.ViewType();
        Ask();
        // The row fits rarity 3 but has no style_same_info, and eq_awake_info is missing as well.
        // The chance then falls back to 0 and the next maximum level to an empty text.
        ApiCommonDto.userEqAwakeInfo = new() { eq_awake_rate_list = [new() { rarity = "3" }] };
        Assert.Equal((0, ""), (EqAwakeView.Instance.CalcAwakeRate(new() { eqinfo = new() { rarity = 3 } }), EqAwakeView.Instance.GetNextMaxLv()));

        void Ask()
        {
            var (strength, awakening) = (EqStrengthView.Instance, EqAwakeView.Instance);
            // Sums of nothing are 0, but the two questions about too much material answer -1, as
            // the function given to EqAutoChoice.Choose does for a goal that is not reached.
            Assert.Equal((0, 0, -1), (strength.CalcSumAddExp(), strength.CalcSumCostGold(), strength.GetTooMuchMaterialTotalExp()));
            Assert.Equal(("0.0", -1), (awakening.GetTotalAwakeRate(), awakening.GetTooMuchMaterialAwakeRate()));
            strength.UpdateDisplay();
            awakening.UpdateDisplay();
            // A request or a complaint would show in the popup, so it has to stay hidden after all
            // three calls.
            strength.EqStrengthApiSend();
            awakening.EqAwakeApiSend();
            EqSellView.Instance.EqSellApiSend();
            Assert.False(CommonLoading.Instance.Object.Find("_SystemPopup")!.Shown);
        }
    });

    /// <summary>
    /// The chances are those of the materials, one after the other; + means that the piece has reached the level that gives it a better one. Their tenths add
    /// up without rounding errors.
    /// </summary>
    [Theory]
    [InlineData("33.3 33.3 33.3", "99.9", true)]
    [InlineData("+60 45 1", "105.0", false)]
    [InlineData("60 none 1", "61.0", true)]
    public void Materials_are_taken_until_an_awakening_is_certain(string chances, string total, bool takesLast) => Open("1111", (room, _) =>
    {
        var piece = EqSceneManager.TargetEqInfo!;
        var materials = chances.Split(' ').Select(chance => (Grown: chance[0] == '+', Chance: chance.TrimStart('+'))).ToList();
        // Each of the three materials gets a rarity of its own, from 0 to 2, and with it its own
        // row of chances below. Pieces have a max_lv of 40, so 40 is fully raised and 39 is just
        // short of it.
        foreach (var (i, other) in ApiCommonDto.userEqInfo!.eq_list.Where(other => other != piece).Index())
            (other.rarity, other.lv) = (i, materials[i].Grown ? "40" : "39");
        // The chance of the case goes into the field that has to be used: max_rate for a raised
        // piece, default_rate for the others. The other field holds 7, which would show in the
        // total if it were read by mistake.
        ApiCommonDto.userEqAwakeInfo = new()
        {
            eq_id = piece.eq_id, eq_awake_info = new() { max_lv = "41" },
            eq_awake_rate_list = [.. materials.Select((material, i) => new EquipmentEntity.EqAwakeRateInfo
            {
                rarity = $"{i}", style_same_info = material.Grown ? new() { default_rate = "7", max_rate = material.Chance }
                    : new() { default_rate = material.Chance, max_rate = "7" },
            })],
        };
        room.OpenMaterials(EqViewType.EQ_AWAKE_ITEM);
        // Ordering by rarity restores the order of the text. The list holds one answer per
        // attempt, so it has three entries even if a material is refused. With 60 + 45 the
        // awakening is certain, so the third is refused and the total stays at 105.0. The word
        // none is no number and counts as 0, which gives 60 + 0 + 1 = 61.0.
        var taken = room.GetCurrentSelectionView()._sortFilterList.OrderBy(row => row.rarity).Select(EqAwakeView.Instance.AddOrRemoveSelectMaterial).ToList();
        Assert.Equal((3, total, takesLast), (taken.Count, EqAwakeView.Instance.GetTotalAwakeRate(), taken[^1]));
    });

    /// <summary>Players may leave while the gauge still moves.</summary>
    [Fact]
    public void The_gauge_shows_the_progress_of_the_piece_that_is_open() => Open("11", (room, _) =>
    {
        ApiCommonDto.userEqInfo!.eq_list.ForEach(piece => piece.exp_add = 80);
        // One material brings 80 of the 100 points that level 1 needs, enough to set the gauge
        // moving.
        ApiCommonDto.userEqStrengthInfo = new() { eq_id = EqSceneManager.TargetEqInfo!.eq_id, eq_lv_list = [new() { lv = "1", need_exp = 100 }] };
        room.OpenMaterials(EqViewType.EQ_STR_ITEM);
        EqStrengthView.Instance.AddOrRemoveSelectMaterial(room.GetCurrentSelectionView()._sortFilterList[0]);
        Simulation.Pass(.1f);
        // Leaving the page drops the selection, so the reopened page has no progress to show. A
        // movement that outlived the change of page would leave some other fill.
        foreach (var page in new[] { EqViewType.EQ_LIST, EqViewType.EQ_STR_ITEM })
        {
            ApiCommonDto._eqViewType = page;
            room.ViewType();
            Simulation.Pass(.3f);
        }
        Assert.Equal(0, EqStrengthView.Instance.Object.Find("_Tape")!.Get<Image>()!.Fill);
    });

    /// <summary>Players may choose and scroll through materials for one piece, and then open another one.</summary>
    [Fact]
    public void Materials_open_without_traces_of_the_piece_before() => Open(new string('1', 60), (room, _) =>
    {
        ApiCommonDto.userEqAwakeInfo = new()
        {
            eq_id = EqSceneManager.TargetEqInfo!.eq_id, eq_awake_info = new() { max_lv = "41" },
            eq_awake_rate_list = [new() { rarity = "3", style_same_info = new() { default_rate = "50" } }],
        };
        room.OpenMaterials(EqViewType.EQ_AWAKE_ITEM);
        var materials = room.GetCurrentSelectionView();
        var (scroll, moon) = (materials.Object.Find<Scroll>()!, EqAwakeView.Instance.Object.Find("_MoonShade")!);
        EqAwakeView.Instance.AddOrRemoveSelectMaterial(materials._sortFilterList[0]);
        // Sixty pieces make the list long enough for this offset. The chosen material, with its
        // chance of 50, is what moves the moon.
        scroll.Offset = (0, 300);
        Simulation.Pass(.5f);
        Assert.NotEqual((0, 0), (scroll.Offset.Y, moon.Position.X));
        // An awakening updates the list. For the next one, the player goes on choosing at the same place.
        room.ViewType();
        Assert.Equal(300, scroll.Offset.Y);
        // Unlike the refresh above, this really leaves the materials, and the next opening has to
        // start at the top with nothing chosen.
        ApiCommonDto._eqViewType = EqViewType.EQ_LIST;
        room.ViewType();
        Simulation.Pass(.2f);
        room.OpenMaterials(EqViewType.EQ_AWAKE_ITEM);
        Assert.Equal((0, 0), (scroll.Offset.Y, moon.Position.X));
    });

    /// <summary>The game's own server leaves the skill as it is.</summary>
    [Fact]
    public void An_awakening_shows_what_changes_on_the_skill() => GameScreens.Play(stage =>
    {
        stage.Build<SceneObjectManager>("SceneServices").CreateSceneObject();
        var view = stage.Build<EqSkillView>("EqSkillView");
        SkillEntity.SkillInfo Skill(string level, int cost) => new() { skill_id = "1", icon_id = "1", description = "", skill_lv = level, cost_mp = cost };
        // Level 2 stands against 1 and cost 30 against 40, while id, icon and description are the
        // same, so just two labels may be marked.
        view.Init(Skill("2", 30), new(), [Skill("1", 40)]);
        Assert.Equal(["_skillLvText", "_skillCostMPText"],
            view.Object.FindAll<Label>().Where(label => label.Object.State == "changed").Select(label => label.Object.Name));
    });

    /// <summary>The twenty pieces that were used up to strengthen it stood above it in the list, and are gone.</summary>
    [Fact]
    public void A_raised_piece_stays_in_sight() => Open(new string('1', 20) + new string('2', 40), (room, shelves) =>
    {
        // This is the eighth piece of type 2. Its id is 233 in both lists, from 60 - 27 and later
        // from 40 - 7, but it moves up from row 27 to row 7, so the offset has to shrink by as
        // much.
        room.Choose(shelves._sortFilterList[27]);
        shelves.Object.Find<Scroll>()!.Offset = (0, 1200);
        Simulation.Pass(.2f);
        var place = Place();
        SetOwned(new string('2', 40));
        room.ViewType();
        Simulation.Pass(.2f);
        Assert.Equal(place, Place());

        // Single throws unless exactly one visible cell is chosen, so this also checks that the
        // piece is in sight.
        float Place() => shelves.Object.FindAll<EqPanel>(hidden: false).Single(cell => cell.Object.State == "chosen").Object.Middle.Y;
    });
}
