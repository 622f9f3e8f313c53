/*
 * Builds one foldable section of the help: a head, and below it one HelpPagePanel per page. Init
 * fills the rows and hides them; later toggles show or hide them all together. HelpView.Init calls
 * the toggle directly to open a section without the tap sound.
 */
namespace MirelQuorin;

/// <summary>A section of the help. Its pages are listed when it is opened.</summary>
public sealed class HelpListPanel : Component
{
    Label _Title;
    SceneObject _Head;
    Template _childPanel;
    List<HelpPagePanel> _childPanelList = [];
    UserDownloadDto.HelpTypeInfo _type;
    bool open;

    /// <summary>The visible rows, from top to bottom.</summary>
    internal IEnumerable<SceneObject> VisibleRows => open ? _childPanelList.Select(page => page.Object).Prepend(_Head) : [_Head];

    internal bool IsOpenHeader(SceneObject row) => open && row == _Head;

    public void Init(UserDownloadDto.HelpTypeInfo type)
    {
        _type = type;
        _Title.Text = type.help_type_name;
        _childPanelList = _childPanel.Fill(type.help_list.Where(page => page != null), (HelpPagePanel row, UserDownloadDto.HelpInfo page) => row.Init(page));
        foreach (var page in _childPanelList) page.Hide();
    }

    /// <summary>
    /// Searches the unfiltered list, which can still hold null entries, hence the null check on
    /// each page.
    /// </summary>
    public UserDownloadDto.HelpInfo? Find(string helpId) => _type.help_list.Find(page => page?.help_id == helpId);

    public void OpenOrCloseChildHelpListPanel()
    {
        if (_childPanelList.Count == 0) return;
        open = !open;
        foreach (var page in _childPanelList) page.Shown = open;
        // Must follow the change of open, because HelpView reads VisibleRows to decide which rows
        // get the mirrored background.
        HelpView.Instance.AlternateBackgrounds();
        if (open) HelpView.Instance.ScrollToPanel(Object);
    }

    public void OnClickParentTitle()
    {
        if (_childPanelList.Count == 0) return;
        SoundManager.Tap();
        OpenOrCloseChildHelpListPanel();
    }
}
