using System.Text.Json;

namespace MirelQuorin;

/// <summary>The help pages, shown as a leaflet that is folded like an accordion.</summary>
public sealed class HelpView : SingletonComponentFast<HelpView>
{
    const string Title = "ヘルプ";

    Label _PopUpTitle, _HelpText;
    SceneObject _HelpListPanel, _HelpTextPanel;
    Template _ItemBaseVerticalLayout;
    Scroll _HelpListScroll, _HelpTextScroll;
    Figure _Teacher;
    List<HelpListPanel> _HelpPanelList = [];
    List<UserDownloadDto.HelpTypeInfo> _help_type_list = [];

    public void Init()
    {
        _Teacher.Load("0D000020", CommonConstants.CHARA_0D_SHIORUNA);
        ShowList();
        if (!LoadHelpInfo())
        {
            _PopUpTitle.Text = "ヘルプが読み込めませんでした";
            return;
        }
        _HelpPanelList = _ItemBaseVerticalLayout.Fill(
            _help_type_list.Where(type => type?.help_list != null), (HelpListPanel row, UserDownloadDto.HelpTypeInfo type) => row.Init(type));
        AlternateBackgrounds();
        if (string.IsNullOrEmpty(ApiCommonDto._helpId)) return;
        foreach (var section in _HelpPanelList)
            if (section.Find(ApiCommonDto._helpId) is { } page)
            {
                section.OpenOrCloseChildHelpListPanel();
                ShowPage(page);
                return;
            }
    }

    /// <summary>Loads the help texts, which are downloaded with the content. Without the file, the help is empty.</summary>
    public bool LoadHelpInfo()
    {
        var text = LocalTextHelper.LoadText(AppAssetsHelper.GetDownloadPath() + FileConstants.LOCAL_HELP_LIST + FileConstants.EXTENTION_TXT);
        try
        {
            _help_type_list = Json.Read<List<UserDownloadDto.HelpTypeInfo>>(text) ?? [];
            return true;
        }
        catch (JsonException fault)
        {
            Log.Error(fault.Message);
            return false;
        }
    }

    /// <summary>Gives every other row the mirrored background, so that the edges of the folds meet.</summary>
    internal void AlternateBackgrounds()
    {
        var mirrored = false;
        foreach (var section in _HelpPanelList)
            foreach (var row in section.VisibleRows)
            {
                row.State = (section.IsOpenHeader(row) ? "open" : "") + (mirrored ? "turned" : "");
                mirrored = !mirrored;
            }
    }

    /// <summary>Removes all sections from the list.</summary>
    public void ClearPanelList(Template section, List<HelpListPanel>? sections)
    {
        section.Clear();
        sections?.Clear();
    }

    /// <summary>Removes all pages from a section.</summary>
    public void ClearChildPanelList(Template page, List<HelpPagePanel>? pages)
    {
        page.Clear();
        pages?.Clear();
    }

    /// <summary>Scrolls the list so that it begins with this section.</summary>
    public void ScrollToPanel(SceneObject section) => After(0, () =>
    {
        // The section's new size is only known in the next frame.
        var position = ScrollToCore(_HelpListScroll, section, 1);
        Log.Debug($"help scrolled to {position}");
    });

    /// <summary>
    /// Scrolls to a row: with an align of 1 to the upper end of the view, with 0 to the lower one. Returns the position in the list, from 0 to 1 (its
    /// beginning).
    /// </summary>
    public static float ScrollToCore(Scroll scroll, SceneObject target, float align)
    {
        var (list, view) = (scroll.Content!.Height, scroll.Object.Height);
        if (list <= view) return 0;
        var position = Math.Clamp((list + GetPosY(target) + (target.Height - view) * align) / (list - view), 0, 1);
        scroll.NormalizedPosition = new(0, position);
        return position;
    }

    /// <summary>The height of a row's lower edge, relative to the beginning of its list.</summary>
    public static float GetPosY(SceneObject rectangle) => rectangle.Parent!.ToLocal(rectangle.CanvasPosition).Y + rectangle.Area.Min.Y;

    public void OnClickOpenHelpTextPanel(HelpPagePanel sender)
    {
        SoundManager.Tap();
        ShowPage(sender.Page);
    }

    void ShowPage(UserDownloadDto.HelpInfo page)
    {
        (_PopUpTitle.Text, _HelpText.Text) = (page.help_name, page.description);
        (_HelpListPanel.Shown, _HelpTextPanel.Shown, Object.State) = (false, true, "page");
        _HelpTextScroll.ToBeginning();
    }

    void ShowList()
    {
        _PopUpTitle.Text = Title;
        (_HelpListPanel.Shown, _HelpTextPanel.Shown, Object.State) = (true, false, "");
    }

    public void OnClickCloseHelpTextPanel()
    {
        SoundManager.Tap();
        ShowList();
    }

    public void OnClickCloseHelpPanel()
    {
        SoundManager.Tap();
        Object.Destroy();
    }
}
