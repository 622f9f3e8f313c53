/*
 * Collects an event's explanation pictures from its archive and lets the player leaf through them
 * in a panel. Read replaces the page list and opens the panel if the player's settings have no
 * mark for this event yet. Opening and both arrow buttons go through Turn, which moves the index
 * and closes the panel when it leaves the list.
 */
using static MirelQuorin.FileConstants;

namespace MirelQuorin;

/// <summary>The pages that explain an event. They are opened automatically once.</summary>
public sealed class EventPages : Component
{
    Image _EventDetailImage;
    Label _EventCurrentPageIndex, _EventPageMax;
    readonly List<Picture> _EventDetailTexList = [];
    int _EventDetailPageIndex;
    string group = "";

    public bool HasPages => _EventDetailTexList.Count > 0;

    string SeenKey => group + "_detail";

    public void Read(Archive? archive, string questGroupId)
    {
        group = questGroupId;
        _EventDetailTexList.Clear();
        // The extension is cut off because Pictures.Load takes the bare name. Pages keep the order
        // of the archive's names, and without an archive the list stays empty.
        foreach (var name in archive?.Names.Where(name => name.Contains(group + FILE_OPTION_DETAIL) && name.EndsWith(EXTENTION_PNG)) ?? [])
            _EventDetailTexList.Add(Pictures.Load(archive!, name[..^EXTENTION_PNG.Length]));
        if (HasPages) OpenEventDetailPanelOneTime();
    }

    public void OpenEventDetailPanelOneTime()
    {
        // The mark is kept per event under SeenKey, and it is set even if there are no pages to
        // show, so Read checks HasPages first.
        if (Settings.Player.Get(SeenKey, 0) == 1) return;
        OpenEventDetailPanel();
        Settings.Player.Set(SeenKey, 1);
        Settings.Player.Save();
    }

    public void OpenEventDetailPanel()
    {
        Show();
        _EventPageMax.Text = $"{_EventDetailTexList.Count}";
        // Turning back by the current index lands on the first page. After closing past the end of
        // 3 pages the index is 3, and 3 - 3 = 0; after closing before the start it is -1, and -1 +
        // 1 = 0.
        Turn(-_EventDetailPageIndex);
    }

    /// <summary>Turns the pages. Before the first and after the last one the panel closes.</summary>
    void Turn(int pages)
    {
        _EventDetailPageIndex += pages;
        _EventCurrentPageIndex.Text = $"{_EventDetailPageIndex + 1}";
        if (_EventDetailPageIndex >= 0 && _EventDetailPageIndex < _EventDetailTexList.Count)
            _EventDetailImage.Picture = _EventDetailTexList[_EventDetailPageIndex];
        else Hide();
    }

    public void OnButtonCloseEventDetail()
    {
        SoundManager.Tap();
        Hide();
    }

    public void OnButtonNextEventDetail()
    {
        SoundManager.Tap();
        Turn(1);
    }

    public void OnButtonPreviewEventDetail()
    {
        SoundManager.Tap();
        Turn(-1);
    }
}
