/*
 * Turns through an event's explanatory pictures in a panel. ReadPages collects them from the
 * archive and, if there are any, asks for the one automatic opening, which the player's settings
 * remember. Opening starts at the first page, and the buttons for next and previous go through
 * Turn, which owns the page index.
 */
namespace MirelQuorin;

// Pages that explain the event. They open by themselves once.
public sealed partial class QuestLandingPageView
{
    SceneObject _EventDetailPanel;
    List<SceneObject> _EventDetailButton;
    Image _EventDetailImage;
    Label _EventCurrentPageIndex, _EventPageMax;
    readonly List<Picture> _EventDetailTexList = [];
    int _EventDetailPageIndex;

    /// <summary>
    /// The group is part of the key, so having seen one event's pages does not suppress another's.
    /// </summary>
    static string SeenKey => Group + "_detail";

    void ReadPages(Archive? archive)
    {
        _EventDetailTexList.Clear();
        // Pages keep the order of the names in the archive. A null archive gives an empty
        // sequence, so the loop body never runs without one.
        foreach (var name in archive?.Names.Where(name => name.Contains(Group + "_detail") && name.EndsWith(".png")) ?? [])
            _EventDetailTexList.Add(Pictures.Load(archive!, name[..^".png".Length]));
        foreach (var button in _EventDetailButton) button.Shown = _EventDetailTexList.Count > 0;
        if (_EventDetailTexList.Count > 0) OpenEventDetailPanelOneTime();
    }

    public void OpenEventDetailPanelOneTime()
    {
        if (Settings.Player.Get(SeenKey, 0) == 1) return;
        OpenEventDetailPanel();
        Settings.Player.Set(SeenKey, 1);
        Settings.Player.Save();
    }

    public void OpenEventDetailPanel()
    {
        _EventDetailPanel.Show();
        _EventPageMax.Text = $"/ {_EventDetailTexList.Count}";
        // Turning by the negated index lands on 0 from anywhere: 2 - 2 = 0, and also -1 + 1 = 0
        // after leaving by the front.
        Turn(-_EventDetailPageIndex);
    }

    /// <summary>Beyond the first and the last page there is none: they are put away.</summary>
    void Turn(int pages)
    {
        // With three pages, going on from index 2 gives 3, which hides the panel. The index stays
        // at 3 until the next opening resets it.
        _EventDetailPageIndex += pages;
        _EventCurrentPageIndex.Text = $"{_EventDetailPageIndex + 1}";
        if (_EventDetailPageIndex >= 0 && _EventDetailPageIndex < _EventDetailTexList.Count) _EventDetailImage.Picture = _EventDetailTexList[_EventDetailPageIndex];
        else _EventDetailPanel.Hide();
    }

    public void OnButtonOpenEventDetail()
    {
        SoundManager.Tap();
        OpenEventDetailPanel();
    }

    public void OnButtonCloseEventDetail()
    {
        SoundManager.Tap();
        _EventDetailPanel.Hide();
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
