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
    public void Another_player_inherits_no_party_supporter_chapter_or_stage() => GameScreens.Play(stage =>
    {
        using var player = new AnotherPlayer();
        Stage.Kept.Build<SoundManager>("KeptObjects");
        HttpManager.Instance.SaveUserId("1");
        (ApiCommonDto._partyId, ApiCommonDto._friendUserId) = ("3", "04");
        Settings.Player.Set(PrefsConstants.PVP_PARTY_ID, 4);
        Settings.Player.Set(PrefsConstants.QUEST_GROUP_ID, "100003");
        Settings.Player.Set(PrefsConstants.QUEST_LATEST_ID, "10000305");
        HttpManager.Instance.SaveUserId("1");
        Assert.Equal(("3", "04", 4, "100003", "10000305"), Choices());
        HttpManager.Instance.SaveUserId("2");
        Assert.Equal(("1", "0", 1, "", ""), Choices());

        static (string, string, int, string, string) Choices() =>
            (ApiCommonDto._partyId, ApiCommonDto._friendUserId, Settings.Player.Get(PrefsConstants.PVP_PARTY_ID, 1),
                Settings.Player.Get(PrefsConstants.QUEST_GROUP_ID, ""), Settings.Player.Get(PrefsConstants.QUEST_LATEST_ID, ""));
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
        var total = StyleStats.Total(style, new() { hp = 200 }, worn, 1.2f);
        Assert.Equal((1380, 5 + 3), (total.hp, total.atk));
        Assert.Equal(10391, StyleStats.Score(new() { avd = 129.9f }));
    }
}
