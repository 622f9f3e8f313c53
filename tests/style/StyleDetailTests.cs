/*
 * Checks the screens that show a Style's stats, voice lines and equipment. Each test runs inside
 * GameScreens.Play, builds a screen by its name, and compares the texts, sounds or positions of
 * the components found in it with fixed values. The screens take much of their input from static
 * state such as ApiCommonDto, HttpManager and StyleSceneManager, so a test has to fill it before
 * the step that reads it: Init, a tap, or the opening of a view.
 */
using Engine;

namespace MirelQuorin.Tests;

public class StyleDetailTests
{
    /// <summary>The player's own ティルネ wears a weapon, and so does an opponent's.</summary>
    [Theory]
    [InlineData("us", "1,900", true)]
    [InlineData("them", "1,300", false)]
    public void Stats_include_only_the_equipment_of_the_owner(string owner, string hp, bool showsWorn) => GameScreens.Play(stage =>
    {
        // The case "us" is the player's own Style only because this id equals its user_id; "them"
        // is then an opponent.
        HttpManager._userId = "us";
        EquipmentEntity.EqInfo weapon =
            new() { style_id = "01000010", image_id = "", slot_id = "11", eq_type_id = (int)EqType.WEAPON, hp = 900, skill_list = [] };
        // The weapon is stored in both cases and names the same Style, so only the owner can make
        // the difference.
        LocalTextHelper.SaveList(FileConstants.LOCAL_USER_EQ_LIST, [weapon]);
        var view = stage.Build<CommonStyleDetailView>("CommonStyleDetailView");
        view.Init(new()
        {
            user_id = owner, style_id = "01000010", image_id = "01000010", chara_id = "01", style_type_id = 1, rarity = 3, lv = "1", max_lv = "1",
            base_param_info = new() { hp = 1000 }, total_param_info = new() { hp = 1300 }, skill_list = [],
        });
        // For the player, the base of 1,000 and the weapon's 900 give 1,900, and the total that
        // was passed in isn't used. For an opponent, the passed total of 1,300 is shown as it is.
        Assert.Equal(hp, view.Object.FindAll<StatLabel>().Find(label => label.Of == Stat.Of("hp"))!.Text);
        Assert.Equal(showsWorn, view.Object.Find<WornIcons>()!.Shown);
    });

    /// <summary>Her own resistance to poison is 20%; her ring gives 12.5%, or 15% to her, since it has her colour.</summary>
    [Theory]
    [InlineData(true, true, true, "35.0")]
    [InlineData(true, true, false, "20.0")]
    [InlineData(false, true, true, "15.0")]
    [InlineData(false, true, false, "-")]
    [InlineData(false, false, true, "15.0")]
    public void Resistances_belong_to_the_character_and_to_what_is_worn(bool character, bool style, bool equipment, string poison) => GameScreens.Play(stage =>
    {
        // The toggles are set before Init, so that the text checked after it already reflects
        // them.
        var panel = stage.Build<StyleStatusPanel>("StyleStatusPanel");
        foreach (var (toggle, on) in new[] { ("_FilterButtonChara", character), ("_FilterButtonStyle", style), ("_FilterButtonEquip", equipment) })
            panel.Object.Find(toggle)!.Get<Toggle>()!.On = on;
        // The ring has the same style_type_id as the Style, so its 12.5 counts 1.2 times, which is
        // 15, and the total is 35. Without the equipment filter, 35 - 15 = 20 remains; with it
        // alone, 15 is shown. When nothing is left to show, the text is a dash instead of 0.0.
        panel.Init(
            new() { image_id = "01000010", style_type_id = 1, base_param_info = new(), total_param_info = new() { poison = 20 + 12.5f * 1.2f }, skill_list = [] },
            new(), [new() { style_type_id = 1, poison = 12.5f }], (_, _) => { });
        Assert.Equal(poison, panel.Object.FindAll<StatLabel>().Find(label => label.Of == Stat.Of("poison"))!.Text);
    });

    [Fact]
    public void Each_voice_button_says_a_line_of_its_own() => GameScreens.Play(stage =>
    {
        const string teller = "01000010";
        Stage.Kept.Build<SoundManager>("KeptObjects");
        // The lines are spread over two cue sheets, so both must be loaded and both must be asked
        // after a tap.
        string[] sheets = [SoundConstants.CUESHEET_UNIT + teller, SoundConstants.CUESHEET_UNIT_BATTLE + teller];
        foreach (var sheet in sheets)
        {
            // Another test may have looked for it before the file was there.
            CueSheet.Remove(sheet);
            // A cue sheet consists of two files, and both must be in place before it is
            // registered.
            foreach (var part in new[] { FileConstants.EXTENTION_ACB, FileConstants.EXTENTION_AWB }) EditorStage.CopyContent($"90/3/{sheet}{part}");
            SoundManager.Instance.RegisterCueSheet(sheet);
        }
        // Registering a sheet doesn't mean that it can be played yet, so the test waits for both
        // before it taps anything.
        Assert.True(GameScreens.WaitFor(() => sheets.All(SoundManager.Instance.IsReady)));
        var view = stage.Build<StyleDetailView>("StyleDetailView");
        (ApiCommonDto.userStyleInfo, ApiCommonDto._styleId) = (new() { style_list = [new() { style_id = teller, image_id = teller }] }, teller);
        StyleSceneManager.CurrentStyleInfo = ApiCommonDto.userStyleInfo.style_list[0];
        var said = new List<string?>();
        foreach (var button in view.Object.FindAll<VoiceButton>())
        {
            button.Object.Tap();
            // The cue names of both sheets are joined, because a button may use either. A sheet
            // without a source adds an empty part, so two silent buttons would give the same text
            // and fail the test.
            said.Add(string.Join(' ', sheets.Select(sheet => SoundManager.Instance.GetSoundSource((int)SoundManager.PlayType.VOICE, sheet)?.CueName)));
            Simulation.Pass(.6f);
        }
        Assert.Equal(said.Count, said.Distinct().Count());
    });

    /// <summary>Two accessories that have no stats in common.</summary>
    [Fact]
    public void All_stats_of_two_pieces_fit_on_their_tags() => GameScreens.Play(stage =>
    {
        const string teller = "01000010";
        (ApiCommonDto._styleId, ApiCommonDto._styleViewType) = (teller, StyleViewType.STYLE_EQUIPMENT_ITEM);
        // The first piece is worn in slot 31 and has three stats; the second is free and has five
        // others. Together that makes eight different stats, one of them negative.
        ApiCommonDto.userStyleInfo = new()
        {
            style_list =
            [
                new()
                {
                    style_id = teller, image_id = teller, chara_id = "01", user_style_id = "0", skill_flag = "0", rarity = 3, lv = "1", max_lv = "1",
                    base_param_info = new(), total_param_info = new(), skill_list = [],
                },
            ],
            eq_list =
            [
                new() { user_eq_id = "1", eq_type_id = 3, image_id = "3105", style_id = teller, slot_id = "31", lv = "1", atk = 100, cri_rate = -3, cri_dmg = 40 },
                new()
                {
                    user_eq_id = "2", eq_type_id = 3, image_id = "3108", style_id = "0", slot_id = "", lv = "1", hp = 700, def = 100, sleep = 30,
                    confusion = 30, silence = 30,
                },
            ],
        };
        stage.Build<SceneObjectManager>("SceneServices").CreateSceneObject();
        var room = stage.Build<StyleSceneManager>(Scenes.Style);
        Simulation.Pass(.2f);
        // The slot is chosen before the view opens, because OpenStyleEquipItemSet takes no
        // argument that could name it.
        room.SlotType = SlotType.ACCESSORY_A;
        room.OpenStyleEquipItemSet();
        StyleEquipView.Instance.UpdateAfterEq(1);
        Simulation.Pass(.2f);
        // Lists without a single value row are left out, so that exactly the tags of the two
        // pieces remain.
        var tags = StyleEquipView.Instance.Object.FindAll<StyleParameterList>(hidden: false).Where(tag => tag.Object.Find<StatValueRow>() != null).ToList();
        Assert.Equal(2, tags.Count);
        // Positions are relative to the middle of the tag and Y grows upwards, so the lower edge
        // is at minus half the height. On a tag 200 high, the middle of each visible row must lie
        // above -100.
        Assert.All(tags, tag => Assert.All(tag.Object.FindAll<StatValueRow>(hidden: false), row =>
            Assert.True(tag.Object.ToLocal(row.Object.Middle).Y > -tag.Object.Size.Y / 2)));
    });
}
