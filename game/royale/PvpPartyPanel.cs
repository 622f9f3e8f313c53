/*
 * Shows the party of one opponent from ApiCommonDto.userBattle and starts the fight against them.
 * A caller sets _battleUserListIndex and then calls Init, because Opponent, Party and Members are
 * looked up through that index on each access. Init also keeps the opponent's id, with which Renew
 * finds them again in a changed list and which OnClickBattleButton hands to the battle scene. The
 * challenge count is read from PvpRoyalPanel, which calls UpdateBattleButtonAndCountState when a
 * refill changes it.
 */
namespace MirelQuorin;

/// <summary>The party of an opponent, shown before the fight.</summary>
public sealed class PvpPartyPanel : SingletonComponentFast<PvpPartyPanel>
{
    const string Nobody = "未設定";

    Label _UserNameText, _BattleRank, _FormationNameText, _PartyTotalscoreText, _PartyMpText, _ChallengePossibleCountText;
    FormationFloor _Floor;
    SideSwitch _SideSwitch;
    Button _BattleButton;
    List<PartyMemberPanel> _PartyMemberPanelList = [];

    public int _battleUserListIndex;
    string _battleUserId = "";
    bool _isShowEqMode;

    /// <summary>
    /// An index outside the list, such as -1, gives null rather than an exception. Renew relies on
    /// that.
    /// </summary>
    UserBattleDto.BattleUserInfo? Opponent => ApiCommonDto.userBattle?.battle_user_list?.ElementAtOrDefault(_battleUserListIndex);
    UserPartyDto.PartyInfo? Party => Opponent?.party_info;
    List<UserPartyDto.PartyStyleInfo> Members => Party?.party_style_list?.FindAll(FormationFloor.IsPlaced) ?? [];

    public void Init()
    {
        UpdateBattleButtonAndCountState();
        var members = Members;
        // Every member carries the opponent's id. If the party is empty, the id comes from the opponent's own record.
        _battleUserId = members.Find(member => !string.IsNullOrEmpty(member.user_id))?.user_id ?? Opponent?.user_id ?? "";
        (_UserNameText.Text, _BattleRank.Text) = (Opponent?.user_name ?? "", Opponent?.battle_rank ?? "");
        _Floor.Party = _battleUserId;
        UpdateFormationInfo();
        UpdatePartyScores();
        // Panels count from 0 and pos_id from "1", so panel 0 shows the member at "1". If two
        // members share a place, the last one wins.
        for (var i = 0; i < _PartyMemberPanelList.Count; i++)
            if (members.FindLast(one => one.pos_id == $"{i + 1}") is { } member) _PartyMemberPanelList[i].Init(member, _battleUserId);
            else _PartyMemberPanelList[i].InitEmptyPanelWithPosId($"{i + 1}");
        SwichPanelInfo();
    }

    /// <summary>Updates the opponent. Closes the panel if they aren't offered any more, for example in a new season.</summary>
    public void Renew()
    {
        // The opponent may now be at another index, so they are looked up by id. If they are gone,
        // the index becomes -1, Opponent is null and the panel closes.
        _battleUserListIndex = ApiCommonDto.userBattle?.battle_user_list?.FindIndex(other => other.user_id == _battleUserId) ?? -1;
        if (Opponent == null) Hide();
        else Init();
    }

    public void UpdateFormationInfo()
    {
        _FormationNameText.Text = Party?.formation_name ?? "";
        // The floor gets all places of the formation, also those without a placed member, which
        // are labelled with Nobody.
        var places = (Party?.party_style_list ?? []).ConvertAll(member => new UserPartyDto.FormationNoInfo { pos_id = member.pos_id, pos_no = member.pos_no });
        _Floor.Show(new() { formation_no_list = places }, Members, (_, member) => member == null ? Nobody : NameOf(member));
    }

    public void UpdatePartyScores() =>
        (_PartyTotalscoreText.Text, _PartyMpText.Text) = ((Party?.total_score).WithCommasOrDash(), (Party?.total_mp).WithCommasOrDash());

    /// <summary>
    /// Party members carry only a chara_id here, so the name comes from battle_style_list, skipping
    /// entries without a name. The member comes from userBattle itself, hence the "!".
    /// </summary>
    static string NameOf(UserPartyDto.PartyStyleInfo member) =>
        ApiCommonDto.userBattle!.battle_style_list?.Find(style => style.chara_id == member.chara_id
            && !string.IsNullOrEmpty(style.chara_name))?.chara_name ?? "";

    /// <summary>Updates the number of challenges and the button to fight.</summary>
    public void UpdateBattleButtonAndCountState()
    {
        var royale = PvpRoyalPanel.Instance;
        _ChallengePossibleCountText.Text = $"{royale._battlerecover:#,0}/{royale._battlerecoverMax:#,0}";
        _BattleButton.Enabled = royale._battlerecover > 0;
    }

    public void OnClickSwichInfoButton()
    {
        SoundManager.Tap();
        _isShowEqMode = !_isShowEqMode;
        SwichPanelInfo();
    }

    public void SwichPanelInfo() => _SideSwitch.ShowSide(_isShowEqMode, Object, _PartyMemberPanelList);

    public void OnClickBattleButton()
    {
        // Without an id there is nobody to fight, so the tap only makes its sound and the scene
        // stays.
        if (_battleUserId == "")
        {
            SoundManager.Tap();
            Log.Info("対戦者が選ばれてない");
        }
        else if (ClickManager.TryTap())
        {
            ApiCommonDto._battleUserId = _battleUserId;
            NextSceneManager.Go(Scenes.Battle);
        }
    }

    public void OnClickClosePvpPartyPanel()
    {
        SoundManager.Tap();
        Hide();
    }
}
