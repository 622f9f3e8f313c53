using Manager;

namespace MirelQuorin;

/// <summary>The daily fortune slip, drawn from ユエナ's box.</summary>
public sealed class OmikuziView : Overlay<OmikuziView>
{
    /// <summary>The state while a slip is drawn, in which no button works.</summary>
    const string Drawing = "draws";

    readonly DailyReload day = new();

    Image _Background;
    Figure _Seller;
    Button _GachaButton;
    Label _TitleText, _LastCount, _RewardName;
    Rig _RigEffect;
    SceneObject _Unroll, _ResultView;
    CommonImage _RewardImage;

    /// <summary>The slip that can be drawn: the first of the last group that isn't empty.</summary>
    public static (UserGachaDto.GachaGroupInfo Group, UserGachaDto.GachaInfo Lot)? Offer =>
        ApiCommonDto.userOmikuziInfo?.gacha_group_list.FindLast(group => group.gacha_list is { Count: > 0 }) is { } group ? (group, group.gacha_list[0]) : null;

    static int Held(UserGachaDto.GachaInfo lot) => Possessions.AmountOf(lot.item_id);

    public override void Init()
    {
        day.MarkLoaded();
        _Seller.Load("06000030", CommonConstants.CHARA_06_YUENA);
        Object.State = "";
        _Unroll.Hide();
        _ResultView.Hide();
        _RigEffect.Perform("rest");
        _GachaButton.Enabled = false;
        if (Offer is not var (group, lot)) return;
        _TitleText.Text = string.Join('\n', group.gacha_title.AsEnumerable());
        _LastCount.Text = lot.counter;
        _GachaButton.Enabled = lot.disable_flag != "1" && Held(lot) >= lot.price;
        var poster = ContentPath.Picture(FileType.GachaBanner, group.gacha_group_id + FileConstants.FILE_OPTION_L).Find();
        new HttpTextureManager(this).LoadTexture((int)FileLoadType.LOCAL, poster, _Background.Object, true, null);
    }

    protected override void OnUpdate()
    {
        if (Object.State != Drawing && day.IsDue()) UserOmikuziApi.Instance.PostData();
    }

    /// <summary>Called after an error, so that the player can try again.</summary>
    public void Retry()
    {
        if (Shown) Init();
    }

    public void OnGacha()
    {
        SoundManager.Tap();
        if (Offer is not var (group, lot)) return;
        var held = Held(lot);
        CommonLoading.Instance.SystemPopup("確認",
            $"{group.gacha_title}\n\n{lot.item_name}\n消費数：{lot.price}\n\n{held}  →  {held - lot.price}\n\n召喚しますか？", OnGachaExec, ApiCommonDto.PopupCancel);
    }

    public void OnGachaExec()
    {
        if (!ClickManager.TryTap()) return;
        Object.State = Drawing;
        UserOmikuziExecApi.Instance.PostData();
    }

    /// <summary>Called when a slip is drawn. The animation of the box shows how good it is.</summary>
    public void GachaExecApiCallBack()
    {
        var best = EffectOf(ApiCommonDto.userOmikuziExec?.gacha_loto_list);
        _ResultView.State = best;
        var effect = _RigEffect.Perform(best);
        effect.Then(() => EffectComplete(effect));
    }

    /// <summary>Called when the animation has ended. From now on, a tap unrolls the slip.</summary>
    public void EffectComplete(RigTrack track) => _Unroll.Show();

    /// <summary>Returns the name of the animation. It depends on the last reward with a rarity from 3 to 6.</summary>
    public static string EffectOf(List<UserGachaDto.GachaLotoInfo>? lots) =>
        lots?.FindLast(lot => lot.reward_info.rarity is "3" or "4" or "5" or "6")?.reward_info.rarity switch { "4" => "2", "5" or "6" => "3", _ => "1" };

    /// <summary>Unrolls the slip on a tap, and shows the reward.</summary>
    public void OnGachaResult()
    {
        SoundManager.Tap();
        _Unroll.Hide();
        if (ApiCommonDto.userOmikuziExec?.gacha_loto_list is { Count: > 0 } lots)
        {
            var prize = lots[^1].reward_info;
            _RewardName.Text = prize.reward_name;
            _RewardImage.SetImage(prize.reward_type_id, prize.reward_id, FileConstants.FILE_OPTION_SS, true);
            _RewardImage.SetName(prize.reward_count > 1 ? $"×{prize.reward_count:#,0}" : "");
        }
        _ResultView.Show();
        HttpManager.MarkAnswerShown();
        if (_ResultView.State != "1") _Seller.PlayVictory();
        SoundManager.Instance.PlayCue((int)SoundManager.PlayType.SE, SoundConstants.CUESHEET_SYSTEM, SoundConstants.SYSTEM_REWARD);
    }

    public void OnGachaResultClose()
    {
        SoundManager.Tap();
        _ResultView.Hide();
        UserOmikuziApi.Instance.PostData();
    }
}
