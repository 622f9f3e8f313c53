namespace MirelQuorin;

// A lent member waits on the bench. They replace another member when the player chooses so, or when somebody falls.
public sealed partial class BattleUIView
{
    /// <summary>The place of the bench, and the seconds until the player can change members again.</summary>
    public const int Bench = 10, ChangeTime = 20;
    const int WithSupport = 6;
    const float PanelLeaves = 1.1f, PanelComes = .4f;
    static readonly Vector2 benchPanelPosition = new(-1285, 125), onFigure = new(0, 36);

    SceneObject _SupportButton, _SupportChosen;
    CommonImage _SupportIcon;
    Button _SupportIconFrame;
    Label _SupportWaitTime;
    List<SceneObject?> _ChangeIconList = [];

    bool _isChangeSelect;

    /// <summary>Whether the player has chosen a member to be replaced. The change happens before the next action.</summary>
    public bool isChange;

    /// <summary>The place of the member on the bench, and the place that was chosen last.</summary>
    int _changePosNo = Bench, _reservePosNo = Bench;
    int _changeWaiteTime = ChangeTime;
    Timer? _changeTimeObject;

    public SceneObject SupportButton => _SupportButton;

    static bool HasSupport => Start.party_info.party_style_list.Count == WithSupport;

    void InitChange()
    {
        _SupportButton.Shown = HasSupport;
        ShowChangeIcons(false);
        if (!HasSupport) return;
        var lent = Start.party_info.party_style_list[^1];
        ShowOnBench(lent.image_id, lent.chara_id, Start.battle_style_list.Find(style => style.style_id == lent.style_id)?.style_type_id ?? 0);
    }

    void ShowOnBench(string imageId, string charaId, int colour)
    {
        _SupportButton.State = $"colour{colour}";
        _SupportIcon.SetImage((int)FileType.Unit, imageId, charaId, FileConstants.FILE_OPTION_S, true);
    }

    public void ShowSupport()
    {
        if (HasSupport) _SupportButton.Show();
    }

    BattleStyleSkill? PanelOf(int posNo) => _SkillViewList.Find(panel => panel?._battleStyle?.PosNo == posNo);

    public void OnChangeStyleSelect()
    {
        if (!ClickManager.TryTap()) return;
        if (_isChangeSelect || isChange) OnChangeCanceForward();
        else ShowChangeIcons(true);
    }

    void ShowChangeIcons(bool visible)
    {
        _isChangeSelect = visible;
        for (var i = 0; i < _ChangeIconList.Count; i++)
        {
            if (_ChangeIconList[i] is not { } icon) continue;
            var member = PanelOf(i + 1)?._battleStyle;
            icon.Shown = visible && member is { InBattle: true, Hp: > 0 };
            // After a change a member stands in the place of the one they replaced.
            if (icon.Shown) icon.Position = member!.EntryMove.To + onFigure;
        }
    }

    public void OnChangeStyle(int posNo)
    {
        if (!ClickManager.TryTap()) return;
        (isChange, _reservePosNo) = (true, posNo);
        ShowChangeIcons(false);
        _SupportChosen.Show();
    }

    /// <summary>Makes the change that the player has chosen. Returns false if the member can't leave: then the fight goes on.</summary>
    public bool OnChangeStyle()
    {
        isChange = false;
        ShowChangeIcons(false);
        _SupportChosen.Hide();
        if (PanelOf(_reservePosNo) is not { } leaves || PanelOf(_changePosNo) is not { } comes
            || leaves._battleStyle.Hp == 0 || !leaves._battleStyle.IsAction(false, -1, false)) return false;
        _SupportIconFrame.Enabled = false;
        _changeWaiteTime = ChangeTime;
        _SupportWaitTime.Text = $"{_changeWaiteTime}";
        _changeTimeObject = Every(1, OnChangeWaitTime);
        Swap(comes, leaves, walks: true);
        return true;
    }

    /// <summary>Called when a member has fallen. The one on the bench takes their place, or that of the member whom the player had chosen to replace.</summary>
    public void AutoChangeStyle(int backPos, int changePos)
    {
        _SupportButton.Hide();
        if (isChange && PanelOf(_reservePosNo) is { _battleStyle.InBattle: true }) changePos = _reservePosNo;
        OnChangeCanceForward();
        _reservePosNo = changePos;
        Swap(PanelOf(backPos)!, PanelOf(changePos)!, walks: false);
    }

    void Swap(BattleStyleSkill comes, BattleStyleSkill leaves, bool walks)
    {
        _changePosNo = _reservePosNo;
        var (newcomer, old) = (comes._battleStyle, leaves._battleStyle);
        ShowOnBench(old.battleParamater.imageId, old.battleParamater.charaId, old.battleParamater.styleTypeId);
        leaves.DropReserves();

        var (from, to) = (old.EntryMove.From, old.EntryMove.To);
        (newcomer.Object.Position, newcomer.StatusObj.Position) = (from, old.StatusObj.Position);
        (newcomer.Object.Index, old.Object.Index) = (old.Object.Index, newcomer.Object.Index);
        (newcomer.EntryMove.From, newcomer.EntryMove.To) = (from, to);
        if (walks)
        {
            (old.EntryMove.From, old.EntryMove.To) = (to, from);
            old.BattleChangeOut();
        }
        else
        {
            old.Object.Position = from;
            old.InBattle = false;
        }

        comes.Object.Position = leaves.Object.Position;
        Fade(comes, 0, 1, PanelComes);
        Fade(leaves, 1, 0, 0);
        After(PanelLeaves, () => leaves.Object.Position = benchPanelPosition);
        newcomer.BattleChangeIn();
    }

    static void Fade(BattleStyleSkill panel, float from, float to, float delay)
    {
        var fade = panel.Get<Fade>()!;
        (fade.From, fade.To, fade.Delay) = (from, to, delay);
        fade.Replay();
    }

    public void OnChangeWaitTime()
    {
        if (timePaose) return;
        _changeWaiteTime--;
        _SupportWaitTime.Text = _changeWaiteTime > 0 ? $"{_changeWaiteTime}" : "";
        if (_changeWaiteTime > 0) return;
        _SupportIconFrame.Enabled = true;
        _changeTimeObject?.Stop();
    }

    /// <summary>Cancels a change that was offered or chosen.</summary>
    public void OnChangeCanceForward()
    {
        isChange = false;
        ShowChangeIcons(false);
        _SupportChosen.Hide();
    }
}
