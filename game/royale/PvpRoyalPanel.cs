/*
 * Fills the main view from ApiCommonDto.userBattle and lets the player choose a party, an opponent
 * or a popup. Init runs the whole sequence: challenge timer, required level, opponents, standing,
 * party, rank list and then the popups. Renew does the same but keeps the chosen party. The chosen
 * number and the required level are shared state: ShowPartyFrame marks members by them, and
 * CanFight decides by them whether an opponent's party may be opened. PvpSceneManager shows this
 * panel and calls its update methods when new data arrives.
 */
namespace MirelQuorin;

/// <summary>
/// The main view of the ranked fights: opponents in their mirrors, the player's party, and the player's rank. The refill of challenges is in
/// PvpRoyalPanel.Clock.cs.
/// </summary>
public sealed partial class PvpRoyalPanel : SingletonComponentFast<PvpRoyalPanel>
{
    Label _SeasonTimeLimitText, _ChargeNumberText, _BattleUserEmptyText;
    Button _UpdatePvpEnemyButton;
    List<OpponentMirror> _BattleUserFrameList = [];

    Label _PartyNoText, _PartyTotalscoreText, _PartyMpText, _NoPartyMemberText, _RoyalNeedStyleLvText;
    List<CommonImage> _PartyMemberList = [];
    List<SceneObject> _LvLackList = [];

    Label _RoyalRankNumText, _PlayerRankNo, _PlayerTotalExp, _PlayerNeedExp, _PlayerNeedRank, _PlayerItemCountVer2;
    Gauge _NeedExpGauge;
    SceneObject _PvpStatusFrame;
    SceneObject? _HeaderButtons;
    Template _RoyalRankItem;
    Scroll _RoyalRankScroll;
    PvpRoyalRankUpPopup _RoyalRankUpPopup;
    RoyalRankRewardPopup _RoyalRewardPopup;

    int _selectPartyNo = 1;

    /// <summary>The lowest level that a Style needs to fight in this rank.</summary>
    int _royalNeedStyleLv;

    static UserBattleDto.UserBattleInfo? Royale => ApiCommonDto.userBattle;

    /// <summary>
    /// Party numbers start at 1 and the list at 0, so party 1 is element 0. A number beyond the
    /// list gives null, which is shown as an empty party.
    /// </summary>
    UserPartyDto.PartyInfo? Party => Royale?.party_list?.ElementAtOrDefault(_selectPartyNo - 1);

    protected override void OnShow() => _HeaderButtons?.Show();

    protected override void OnHide() => _HeaderButtons?.Hide();

    public void Init()
    {
        _NoPartyMemberText.Hide();
        if (Royale is not { } royale) return;
        _RecoverCountText.Text = $"回数+{royale.battle_recovery_count}まで";
        // Init can run again through Renew. This call stops the earlier timer before starting
        // another, so seconds aren't counted twice.
        SetBattlerecoverTime();
        var rank = royale.battle_rank.ToInt();
        // Only the row of the player's own rank counts, and only if it names a level. Otherwise
        // the last known level stays, which is 0 at first.
        var asked = royale.battle_rank_list?.Find(row => row.battle_rank == rank && !string.IsNullOrEmpty(row.style_lv));
        if (asked != null) _royalNeedStyleLv = asked.style_lv.ToInt();
        _SeasonTimeLimitText.Text = royale.battle_limit;
        UpdatePvpEnemyFrame();
        // A required level of 0 or 1 isn't worth a notice, so the text appears from 2 on.
        _RoyalNeedStyleLvText.Shown = _royalNeedStyleLv >= 2;
        _RoyalNeedStyleLvText.Text = string.Format(MessageConstants.PVP_NEED_STYLE_LV, _royalNeedStyleLv);
        ShowStanding(royale);

        // The saved number is forced into 1 to Limits.Parties. This must come after the required
        // level is set, because Choose draws the party and marks members below that level.
        Choose(Math.Clamp(Settings.Player.Get(PrefsConstants.PVP_PARTY_ID, 1), 1, Limits.Parties));
        UpdateRoyalRankList(false);
        // "1" is a rise and "-1" a fall. The popup sets the flag to "0" when it closes, so a later
        // Init with the same data doesn't open it again.
        if (royale.rankup_flag is "1" or "-1")
        {
            _RoyalRankUpPopup.Show();
            _RoyalRankUpPopup.Init();
        }
        if (royale.battle_total_reward_info?.reward_list != null)
        {
            _RoyalRewardPopup.Show();
            _RoyalRewardPopup.Init();
        }
    }

    /// <summary>Updates the view, without changing the chosen party.</summary>
    public void Renew()
    {
        // Init goes back to the party saved in the settings, so the current choice is remembered
        // first and restored afterwards.
        var party = _selectPartyNo;
        Init();
        Choose(party);
    }

    /// <summary>Shows the player's rank. In version 1 of the Royale the next rank depends on the place, in later ones on points.</summary>
    void ShowStanding(UserBattleDto.UserBattleInfo royale)
    {
        _RoyalRankNumText.Text = royale.battle_rank;
        _PlayerRankNo.Text = royale.rank_no == 0 ? "-" : $"{royale.rank_no:#,0}";
        _PlayerTotalExp.Text = $"{royale.battle_exp.ToInt():#,0}";
        var (need, all) = (royale.battle_need_exp.ToInt(), royale.battle_need_max_exp.ToInt());
        // Version "1" takes precedence. In other versions a maximum of 0 means that no further
        // rank is to be reached, which gives "top".
        _PvpStatusFrame.State = royale.battle_version == "1" ? "places" : all > 0 ? "" : "top";
        _PlayerNeedExp.Text = royale.battle_version == "1" ? $"{need:#,0}" : $"{need:#,0}<size=24> / {all:#,0}</size>";
        _PlayerNeedRank.Text = royale.battle_need_rank == "0" ? "-" : $"{royale.battle_need_rank.ToInt():#,0}";
        _PlayerItemCountVer2.Text = $"{royale.item_count:#,0}";
        // The need is what is still missing, so the gauge shows the rest: 30 missing of 120 gives
        // 1 - 0.25 = 0.75. A maximum of 0 gives a full gauge and avoids a division by zero.
        _NeedExpGauge.Fill = all > 0 ? 1 - (float)need / all : 1;
    }

    public void UpdatePvpEnemyFrame()
    {
        if (Royale is not { } royale) return;
        _ChargeNumberText.Text = $"{royale.update_count}/{royale.update_max_count}";
        _UpdatePvpEnemyButton.Enabled = royale.update_count > 0;
        var opponents = royale.battle_user_list ?? [];
        // Each mirror is updated, also those beyond the end of the list: they get null and go
        // dark.
        for (var i = 0; i < _BattleUserFrameList.Count; i++) _BattleUserFrameList[i].Init(opponents.ElementAtOrDefault(i));
        _BattleUserEmptyText.Shown = opponents.Count == 0;
        _BattleUserEmptyText.Text = royale.battle_open_flag == "1" ? MessageConstants.PVP_NOT_FOUND_OPPONENT : MessageConstants.PVP_PREPARTION;
    }

    public void ShowPartyFrame()
    {
        _PartyNoText.Text = $"パーティ{_selectPartyNo}";
        _PartyTotalscoreText.Text = $"{(Party?.total_score).ToInt():#,0}";
        _PartyMpText.Text = $"{(Party?.total_mp).ToInt():#,0}";
        var nobody = true;
        for (var place = 0; place < _PartyMemberList.Count; place++)
        {
            // Places are named from "1", so index 0 looks for pos_id "1". A member that isn't
            // placed counts as missing, as in CanFight.
            var member = Party?.party_style_list?.Find(one => one.pos_id == $"{place + 1}" && FormationFloor.IsPlaced(one));
            if (member == null) _PartyMemberList[place].Clear();
            else _PartyMemberList[place].SetImage((int)FileType.Unit, member.style_id, member.chara_id, FileConstants.FILE_OPTION_SS, true);
            _LvLackList[place].Shown = member != null && member.style_lv.ToInt() < _royalNeedStyleLv;
            nobody &= member == null;
        }
        _NoPartyMemberText.Shown = nobody;
    }

    /// <param name="grayoutCurrentReceiveItem">Whether the reward of the player's own rank was just received.</param>
    public void UpdateRoyalRankList(bool grayoutCurrentReceiveItem)
    {
        if (Royale is not { } royale) return;
        var rank = royale.battle_rank.ToInt();
        var rows = _RoyalRankItem.Fill(royale.battle_rank_list?.Where(row => row.reward_flag != null),
            (RoyalRankItem item, UserBattleDto.BattleRankInfo row) => item.Init(row, grayoutCurrentReceiveItem && row.battle_rank == rank));
        // Scrolls the player's own rank to the middle.
        var own = rows.FindIndex(item => item.IsCurrent);
        // The formula takes the view as four rows high. With 10 rows and own = 5, it is 1 - 3.5 /
        // 6, or about 0.42. Clamping keeps the first and last ranks at the ends, where 1 is the
        // top and 0 the bottom.
        if (own >= 0 && rows.Count > 1) _RoyalRankScroll.NormalizedPosition = new(0, 1 - Math.Clamp((own - 1.5f) / (rows.Count - 4), 0, 1));
    }

    public void OnClickInfoButton() => CommonView.Instance.OnHelp(CommonConstants.HELP_ID_PVP);

    public void OnClickUpdateBattleUserButton()
    {
        if (ClickManager.TryTap()) UserBattlePlayerApi.Instance.PostData();
    }

    public void OnClickOpenBattleUserPartyPanelButton(int battleUserIndex)
    {
        // A tap on a dark mirror does nothing. CanFight comes second because it shows a notice
        // when it fails.
        if (Royale?.battle_user_list?.ElementAtOrDefault(battleUserIndex) == null || !CanFight()) return;
        SoundManager.Tap();
        PvpSceneManager.Instance.OpenBattleUserPartyPanel(battleUserIndex);
    }

    /// <summary>Whether the chosen party may fight in this rank. If not, a notice tells why.</summary>
    public bool CanFight()
    {
        var members = Party?.party_style_list?.FindAll(FormationFloor.IsPlaced) ?? [];
        // One member below the level blocks the whole party. An empty party has no weak member, so
        // the count is checked as well, and it gets the other notice.
        var weak = members.Exists(member => member.style_lv.ToInt() < _royalNeedStyleLv);
        if (!weak && members.Count > 0) return true;
        CommonLoading.Instance.Notice(weak ? MessageConstants.PVP_CANT_START : MessageConstants.PVP_NOT_FOUND_IDEA);
        return false;
    }

    public void OnClickOpenRankingButton()
    {
        SoundManager.Tap();
        PvpSceneManager.Instance.OpenRankingPopupPanel();
    }

    public void OnClickOpenPvpRewardButton()
    {
        SoundManager.Tap();
        PvpSceneManager.Instance.OpenRewardPopupPanel();
    }

    public void OnClickExchangeButton() => CommonLink.Instance.LinkButton(52, "");

    public void OnClickOpenPartyTemplateButton()
    {
        CommonView.Instance.OnParty();
        // The panel hides only if the party view really opened. PvpSceneManager.BackFromPartyView
        // shows it again.
        if (CommonView.Instance.IsPartyOpen) Hide();
    }

    public void OnClickPartyLeftArrow() => Select(_selectPartyNo > 1 ? _selectPartyNo - 1 : Limits.Parties);

    /// <summary>
    /// The remainder wraps the last party to 1: with 10 parties, 10 % 10 + 1 = 1, while 3 becomes
    /// 4.
    /// </summary>
    public void OnClickPartyRightArrow() => Select(_selectPartyNo % Limits.Parties + 1);

    void Select(int party)
    {
        SoundManager.Tap();
        Choose(party);
    }

    /// <summary>Chooses the party that is shown here and used in all ranked fights.</summary>
    void Choose(int party)
    {
        // The number must be set before ShowPartyFrame, because Party is looked up through it.
        _selectPartyNo = party;
        ApiCommonDto._partyId = ApiCommonDto._battlePvpPartyIndex = $"{party}";
        ShowPartyFrame();
    }
}
