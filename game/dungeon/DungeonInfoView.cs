/*
 * Pages through the help pictures with a zero-based _pageIndex that Init resets and Turn moves.
 * Init has to run before each new showing, since closing leaves the index where it was.
 */
namespace MirelQuorin;

/// <summary>The help pages of the dungeon. Going on from the last page or back from the first closes them.</summary>
public sealed class DungeonInfoView : SingletonComponentFast<DungeonInfoView>
{
    SceneObject _InfoImage;
    Label _PageIndex, _MaxPageIndex;
    int _pageIndex;

    static int Pages => ApiCommonDto.userDungeonInfo!.popup_count;

    public void Init()
    {
        _pageIndex = 0;
        _MaxPageIndex.Text = $"{Pages}";
        SetImage();
    }

    public void SetImage()
    {
        _PageIndex.Text = $"{_pageIndex + 1}";
        new Manager.HttpTextureManager(this).LoadTexture((int)FileLoadType.LOCAL,
            ContentPath.Picture(FileType.CpBanner, DungeonSceneManager.HelpPage(_pageIndex)).Find(), _InfoImage, true, null);
    }

    public void OnNext() => Turn(1);
    public void OnBack() => Turn(-1);

    void Turn(int direction)
    {
        SoundManager.Tap();
        _pageIndex += direction;
        // With 3 pages, going on from index 2 gives 3 and going back from index 0 gives -1; both
        // hide the view.
        if (_pageIndex >= 0 && _pageIndex < Pages) SetImage();
        else Hide();
    }

    public void OnClose()
    {
        SoundManager.Tap();
        Hide();
    }
}
