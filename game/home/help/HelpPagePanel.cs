namespace MirelQuorin;

/// <summary>The name of a page of the help.</summary>
public sealed class HelpPagePanel : Component
{
    Label _Title;
    UserDownloadDto.HelpInfo _page;

    public void Init(UserDownloadDto.HelpInfo page)
    {
        _page = page;
        _Title.Text = page.help_name;
    }

    public void OnClickOpenHelpTextPanel()
    {
        SoundManager.Tap();
        HelpView.Instance.ShowPage(_page);
    }
}
