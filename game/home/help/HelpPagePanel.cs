namespace MirelQuorin;

/// <summary>A row with the title of a help page.</summary>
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
