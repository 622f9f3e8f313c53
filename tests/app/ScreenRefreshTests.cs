using MirelQuorin.Desktop;
using File = System.IO.File;

namespace MirelQuorin.Tests;

/// <summary>A screen that the player comes back to looks as if it had just been opened, whatever was done elsewhere meanwhile.</summary>
public class ScreenRefreshTests
{
    /// <summary>A player who can afford everything below, has won a fight with three stars, and has seen all explanations.</summary>
    const string Before = """
        backend open 10000314
        backend give "雨宿りの物語師, 月灯りの占い師, 赤の台本×99, 青の台本×99, 緑の台本×99, GOLD×90000, ジェム×9000, 迷兎の懐中時計×9, 召喚の半券×100, 星飾りの杖×4"
        quest 10000102
        wait 退場 60
        wait 1
        tap OnAutoButton(true)
        wait _ResultPlayerView 120
        wait 2
        tap OnResultNextView
        wait 2
        tap OnResultNextView
        wait 2
        tap OnResultNextView
        wait 物語 60
        visit OnParty
        visit OnStyleMenu OnStyle(6)
        visit OnEqMenu OnEquipment(2)
        visit OnDungeon
        tap OnClose
        visit OnQuest 物語 OnButtonSubmitMap(0)
        visit
        tap OnPresent
        tap すべて受け取る
        tap 閉じる
        tap OnCloseButton
        """;

    const string LeaveOneOut = """
        link 34
        wait OnButtonAutoEquip
        link 61
        tap OnClickSwapMemberButton
        tap OnClickRemoveMemberButton
        tap 交代する
        wait 旗あげの陣
        """;

    const string ChangePlaces = """
        link 61
        tap OnClickCharaIcon(1)
        tap OnClickCharaIcon(3)
        """;

    /// <summary>
    /// Leaves the parties while the server is stopped, so the scene below can't refresh until something closes over it again. The tap on a member before that
    /// waits until the server has changed the places.
    /// </summary>
    const string ChangePlacesInTrouble = $"""
        {ChangePlaces}
        tap OnClickCharaIcon(1)
        backend stop
        tap CommonView.OnBack
        wait データの取得に失敗しました 60
        tap OK
        backend start
        link 61
        wait 旗あげの陣
        """;

    const string Raise = """
        link 31
        tap OnButtonSelect
        tap OnButtonOpenSelectMaterial
        tap take
        tap OnButtonSubmitStrength
        """;

    const string ShowAtHome = """
        link 34
        wait OnButtonAutoEquip
        tap CommonView.OnSettingMenu
        tap OnStyleMenu
        tap OnStyle(3)
        tap OnButtonOpenDetail
        tap OnButtonCharaSelectLeft
        tap OnButtonIconChamnge
        """;

    const string Draw = """
        link 11 40001
        tap OnGachaExecButton
        tap はい
        tap _tapScreenObject
        tap OnFirstSkip
        tap OnSkipAnimation
        tap _closeButtonObject
        """;

    const string TakeReward = """
        link 2
        tap OnReceiveButton
        tap OK
        """;

    const string BuyGems = """
        link 51
        tap 3,060
        tap 購入する
        tap 支払う
        tap OK
        tap OnClose
        """;

    const string Exchange = """
        tap OnShop
        tap 激辛なべの料理番
        tap OnBuyButton
        tap OKButton
        tap OK
        """;

    const string HurryOn = """
        link 21
        tap 物語
        tap OnButtonScroll(-1)
        wait 1
        tap OnButtonScroll(-1)
        wait 1
        tap OnButtonScroll(-1)
        wait 1
        tap "2"
        tap 支度する
        tap サポートを選ぶ
        tap OnButtonQuestSkipConfim
        tap _countUpButton
        tap OnDecideButton
        wait _nextBoardRigObject 60
        tap CloseFinishToInit
        tap GetRewardListClose
        tap OnCancelButton
        """;

    /// <summary>The way to a screen from home, what is done elsewhere, and what is opened on the screen before each look.</summary>
    static readonly (string Screen, string Deed, string Further)[] changesElsewhere =
    [
        ("", Exchange, ""),
        ("OnEqMenu OnEquipment(1)", "backend give とぎ砂×3\n" + TakeReward, "OnClickEqScrollItemButton 強化"),
        ("OnQuest 錆びた映写機 旅立ちの語り部", LeaveOneOut, "閉まらないトランク"),
        ("OnQuest 錆びた映写機", "backend give どんでん返しの魔女\n" + Draw, "どんでん返しの魔女"),
        ("OnQuest 物語", Raise, "支度する"),
        ("OnQuest 物語 支度する", ChangePlacesInTrouble, ""),
        ("OnQuest 物語", HurryOn, "支度する"),
        ("OnQuest 物語", ShowAtHome, ""),
        ("OnQuest 迷兎、まにあう", TakeReward, ""),
        ("CommonView.OnProfile", ChangePlaces, ""),
        ("OnDungeon", BuyGems, "OnStamina"),
    ];

    const string LockFromTheParties = """
        link 61
        link 41
        tap OnEqLockButton
        wait _eqLockOnButton
        tap CommonView.OnBack
        wait 旗あげの陣
        tap CommonView.OnBack
        """;

    /// <summary>Where the player is, with a choice that could be lost, and what is done on top of it.</summary>
    static readonly (string Place, string Deed)[] changesOnTop =
    [
        ("visit OnQuest 物語\nwheel _QuestScrollRect 40\nwait 1\ntap \"2\"", BuyGems),
        ("tap 支度する", LockFromTheParties),
        ("tap サポートを選ぶ\nwait 1\ntap QuestSupportItem#2", ChangePlaces + "\ntap CommonView.OnBack"),
        ("visit OnDungeon\ntap 彩色の森\ntap はい\nwait 1階", "tap 交換所\nwait _ObjectListPanelDetail\n" + BuyGems + "\ntap CommonView.OnBack"),
    ];

    /// <summary>The way to a view from home, and what is chosen there before gems are bought on top of it.</summary>
    static readonly (string View, string Choice)[] choices =
    [
        ("OnStyleMenu OnStyle(6)", "OnButtonOpenSelectMaterial, OnButtonAutoSelectMaterial"),
        ("OnStyleMenu OnStyle(8)", "OnButtonOpenSelectMaterial, _CountUpButton"),
        ("OnStyleMenu OnStyle(13)", "OnButtonSwitchResist"),
        ("OnStyleMenu OnStyle(13)", "OnButtonOpenEquipSettingPanel, _EqWeaponList[]#1, StyleEquipItem#2"),
        ("OnStyleMenu OnStyle(15)", "手拍子の宝珠"),
        ("OnEqMenu OnEquipment(2)", "EqPanel#2, 強化, EqPanel#3, EqPanel#11"),
        ("OnEqMenu OnEquipment(6)", "三日月の弓, 星飾りの杖"),
        ("OnFriend", "FriendIconPanel#2"),
        ("OnGacha", "GachaLabelObject#3, OnTab(1)"),
        ("OnItem", "装備育成, ItemIconPanel, _upButton"),
        ("OnQuest 迷兎、まにあう OnButtonCloseEventDetail", "OnCloseButton"),
    ];

    /// <summary>The way to a view from home, and what opens a dialog there. Escape closes only the dialog; pressed again, it leaves the view.</summary>
    static readonly (string View, string Opener)[] dialogs =
    [
        ("OnShop", "OnBuyButton"),
        ("OnItem 装備育成 ItemIconPanel _upButton", "SellButton"),
        ("OnParty", "おまかせ"),
        ("OnFriend", "onDeleteButton"),
        ("OnGacha", "提供割合"),
        ("OnPvP", "報酬"),
        ("OnEqMenu OnEquipment(6) 三日月の弓", "OnEqSellOpenConfirmButton"),
        ("OnStyleMenu OnStyle(13)", "_FilterDropDown"),
        ("OnStyleMenu OnStyle(3) OnButtonOpenDetail", "OnButtonZoomIn"),
        ("OnQuest 迷兎、まにあう", "OnButtonOpenEventDetail"),
    ];

    [Fact]
    public void A_screen_is_up_to_date_when_the_player_returns() => Play(
    [
        .. changesElsewhere.Select(pair => $"visit {pair.Screen}\n{pair.Deed}\nreturn {pair.Further}"),
        // The last comparison would also succeed if the list were empty on both screens.
        "wait \"+30\"",
    ]);

    [Fact]
    public void A_covered_screen_keeps_the_players_choices() => Play(
    [
        "backend friends 5",
        "backend give \"赤の台本×9, 赤の型紙×9, とぎ砂×9, 三日月の弓, 星飾りの杖×3, 手拍子の宝珠, 口笛の宝珠\"",
        "visit OnStyleMenu OnStyle(3)",
        .. changesOnTop.Concat(choices.Select(one => ($"visit {one.View}{string.Concat(one.Choice.Split(", ").Select(thing => $"\ntap {thing}\nwait 1"))}", BuyGems)))
            .Select(stay => $"{stay.Item1}\nlook\n{stay.Item2}\nstill"),
        .. dialogs.Select(one => $"visit {one.View}\nlook\ntap {one.Opener}\nkey escape\nstill\nkey escape\ngone {one.Opener}"),
    ]);

    static void Play(IEnumerable<string> steps, [System.Runtime.CompilerServices.CallerMemberName] string name = "")
    {
        var text = Path.Combine(Directory.CreateDirectory(Path.Combine(Installation.Root, "out")).FullName, $"{name}.txt");
        File.WriteAllLines(text, [Before, .. steps]);
        DrivenGame.Play($"\"{text}\" --scene SCENE_QUEST --size 640x360 --speed 8");
    }
}
