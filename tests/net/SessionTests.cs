/*
 * Checks which static data in ApiCommonDto outlives a change of scene or of user, and how the
 * figures of worn equipment are added up. The first two tests fill static fields and settings,
 * make a change and compare what is left, so each sets the values that it relies on. The last one
 * calls StyleStats with plain records and needs no screen.
 */
using Engine;

namespace MirelQuorin.Tests;

public class SessionTests
{
    [Fact]
    public void Answers_of_other_scenes_are_dropped() => Offscreen.Do(_ =>
    {
        ApiCommonDto.userHomeInfo = new();
        ApiCommonDto.userQuestInfo = new();
        ApiCommonDto.userPartyInfo = new();
        ApiCommonDto.userDeviceInfo = new();

        // Home is the argument and Quest is in the list, and their data stays. Party data is
        // dropped, although Style is in the list too.
        NextSceneManager._beforeSceneList = [new() { SceneName = Scenes.Quest }, new() { SceneName = Scenes.Style }];
        ApiCommonDto.DeleteJsonData(Scenes.Home);
        Assert.NotNull(ApiCommonDto.userHomeInfo);
        Assert.NotNull(ApiCommonDto.userQuestInfo);
        Assert.Null(ApiCommonDto.userPartyInfo);

        NextSceneManager._beforeSceneList = [];
        ApiCommonDto._homeViewType = HomeViewType.ITEM;
        ApiCommonDto.DeleteJsonData(Scenes.Start);
        Assert.Null(ApiCommonDto.userHomeInfo);
        Assert.Null(ApiCommonDto.userQuestInfo);
        Assert.NotNull(ApiCommonDto.userDeviceInfo);
        Assert.Equal(HomeViewType.HOME, ApiCommonDto._homeViewType);
    });

    /// <summary>The first fight of a new player is refused with a party that is still empty, or with a supporter who teaches somebody else.</summary>
    [Fact]
    public void Another_player_inherits_only_the_settings_of_the_device() => GameScreens.Play(stage =>
    {
        Stage.Kept.Build<SoundManager>("KeptObjects");
        HttpManager.Instance.SaveUserId("1");
        (ApiCommonDto._partyId, ApiCommonDto._friendUserId) = ("3", "04");
        string[] ofPlayer = [PrefsConstants.QUEST_DECK_ID, PrefsConstants.P_PARTY_LIST_FILTER, "tutorial_popup_party"];
        string[] ofDevice =
            [PrefsConstants.VOLUME_SWITCH_BGM, PrefsConstants.GRAPHIC_SETTING, "window_width", PrefsConstants.TERMS_APPLY, PrefsConstants.UNREAD_NEWS];
        // 2 differs from the default 0 that Get is given below, so a removed setting can be told
        // from a kept one.
        foreach (var name in ofPlayer.Concat(ofDevice)) Settings.Player.Set(name, 2);
        // The same id again must reset nothing.
        HttpManager.Instance.SaveUserId("1");
        Assert.Equal(("3", "04"), (ApiCommonDto._partyId, ApiCommonDto._friendUserId));
        Assert.All(ofPlayer, name => Assert.Equal(2, Settings.Player.Get(name, 0)));

        HttpManager.Instance.SaveUserId("2");
        Assert.Equal(("1", "0"), (ApiCommonDto._partyId, ApiCommonDto._friendUserId));
        Assert.All(ofPlayer, name => Assert.Equal(0, Settings.Player.Get(name, 0)));
        Assert.All(ofDevice, name => Assert.Equal(2, Settings.Player.Get(name, 0)));
        Assert.Equal("2", Settings.Player.Get(PrefsConstants.COMMON_USER_ID, ""));
    });

    [Fact]
    public void Figures_are_truncated_piece_by_piece()
    {
        var style = new StyleEntity.StyleInfo { image_id = "01000010", style_type_id = 1, base_param_info = new() { hp = 1000 } };
        EquipmentEntity.EqInfo[] worn =
        [
            new() { style_type_id = 1, hp = 100, atk = 3, style_target_id = "01000010", style_target_rate = 1.5f },
            new() { style_type_id = 1, atk = 3, style_target_id = "", avd = 129.9f },
        ];
        // hp is 1000 + 200 + 100 × 1.5 × 1.2 = 1380. For atk, the first piece gives 3 × 1.5 × 1.2
        // = 5.4, cut to 5, and the second, made for nobody, 3 × 1.2 = 3.6, cut to 3. Cutting only
        // the sum would give 9 instead of 8.
        var total = StyleStats.Total(style, new() { hp = 200 }, worn, 1.2f);
        Assert.Equal((1380, 5 + 3), (total.hp, total.atk));
        Assert.Equal(10391, StyleStats.Score(new() { avd = 129.9f }));
    }
}
