namespace MirelQuorin;

/// <summary>A card with nine missions. Each completed one uncovers a part of a poster.</summary>
public sealed class PanelMissionView : SingletonComponentFast<PanelMissionView>
{
    /// <summary>Values of a cell's status. Fresh: completed, but not shown to the player yet.</summary>
    public const string Open = "1", Cleared = "2", NewlyCleared = "3";

    /// <summary>Link types for which the card closes first. The shop (51) and the parties (61) would open below it.</summary>
    static readonly string[] closingLinks = ["33", "51", "52", "61"];

    Image _MissionClearPanel;
    Template _MissionClearRigObjectCopyBase;
    Rig? _MissionClearRigObject;
    List<SceneObject> _PanelMissionButtonList;

    /// <summary>The sign that invites the player to tap while there are more completed missions to show.</summary>
    Rig _NextRig;
    Archive? _archive;
    bool _closeViewOnClick = true;

    static List<UserMissionDto.PanelMissionInfo> Cells => ApiCommonDto.userPanelMissionInfo?.mission_list ?? [];

    public void Init()
    {
        _archive = null;
        _MissionClearPanel.Hide();
        UserPanelMissionApi.Instance.PostData();
    }

    public void InitApiCallback()
    {
        _archive = null;
        _MissionClearPanel.Hide();
        RefreshView();
    }

    /// <summary>Shows the card with the next completed mission, or in its final state.</summary>
    public void RefreshView()
    {
        var id = ApiCommonDto.userPanelMissionInfo?.panel_mission_id;
        var name = "panelmission_" + id;
        string[] pictures = ["panelmission_bg_" + id, name + FileConstants.FILE_RIG_DATA];
        Archives.Open(this, ContentPath.Archive(FileType.Animation, name, "mission"), pictures, archive =>
        {
            _archive = archive;
            if (archive != null) InitLoadedArchiveCallBack();
            else
            {
                Log.Error($"the mission card {name} has no archive");
                AssetLoadFailed();
            }
        });
    }

    public void InitLoadedArchiveCallBack()
    {
        var id = ApiCommonDto.userPanelMissionInfo!.panel_mission_id;
        _MissionClearPanel.Picture = Pictures.Load(_archive!, "panelmission_bg_" + id);
        _MissionClearPanel.Color = Rgba.White;
        _MissionClearPanel.Show();
        if (_MissionClearRigObject) _MissionClearRigObject!.Object.Destroy();
        var rig = _MissionClearRigObject = _MissionClearRigObjectCopyBase.Copy<Rig>();
        rig.Data = RigModel.Load(_archive!, $"panelmission_{id}{FileConstants.FILE_RIG_DATA}");

        var fresh = Cells.Find(cell => cell.status == NewlyCleared && !string.IsNullOrEmpty(cell.panel_id));
        _closeViewOnClick = fresh == null;
        rig.Perform(fresh == null ? "noupdate" : "update");
        if (fresh != null)
        {
            rig.ShowPicture("clear_mission", "clear_mission_" + fresh.panel_id);
            fresh.status = Cleared;
            SoundManager.Instance.PlayCue((int)SoundManager.PlayType.SE, SoundConstants.CUESHEET_SYSTEM, SoundConstants.SYSTEM_REWARD);
        }
        foreach (var cell in Cells.Where(cell => cell.status == Cleared && !string.IsNullOrEmpty(cell.panel_id)))
            rig.ShowPicture("mission_clear" + cell.panel_id, "mission_clear");
        if (fresh == null && Cells.TrueForAll(cell => cell.status == Cleared)) rig.ShowPicture("whole", "whole");
        if (fresh == null) _NextRig.Hide();
        else if (!_NextRig.Shown) _NextRig.Perform("next_in");
        UpdatePanelMissionButtonState();
    }

    public void UpdatePanelMissionButtonState()
    {
        foreach (var button in _PanelMissionButtonList) button.Hide();
        if (!_closeViewOnClick) return;
        foreach (var cell in Cells.Where(cell => cell.status == Open && int.TryParse(cell.link_id, out _)))
            if (int.TryParse(cell.panel_id, out var number) && number >= 1 && number <= _PanelMissionButtonList.Count)
                _PanelMissionButtonList[number - 1].Show();
    }

    public void OnClickPanelLink(int panelId)
    {
        var cell = Cells.Find(cell => cell.panel_id == $"{panelId}" && !string.IsNullOrEmpty(cell.link_id));
        if (!int.TryParse(cell?.link_id, out var link)) return;
        // A link that is tapped too early is followed a moment later. The card stays open until then.
        if (closingLinks.Contains(cell!.link_id) && ClickManager.CanTap) Close();
        CommonLink.Instance.LinkButton(link, "");
    }

    /// <summary>A tap on the card shows the next completed mission. It doesn't close the card, so a tap beside a button does no harm.</summary>
    public void OnCard()
    {
        if (!_closeViewOnClick && ClickManager.TryTap()) RefreshView();
    }

    public void OnClosePanel()
    {
        if (!ClickManager.TryTap()) return;
        if (_closeViewOnClick) Close();
        else RefreshView();
    }

    public void AssetLoadFailed() => Close();

    void Close()
    {
        _MissionClearPanel.Picture = null;
        _MissionClearPanel.Hide();
        _NextRig.Hide();
        Hide();
        _archive = null;
    }
}
