namespace MirelQuorin;

/// <summary>A row with the title of a help page.</summary>
public sealed class HelpPagePanel : Component
{
    Label _Title;

    internal UserDownloadDto.HelpInfo Page { get; private set; }

    public void Init(UserDownloadDto.HelpInfo page)
    {
        Page = page;
        _Title.Text = page.help_name;
    }

    public void OnClickOpenHelpTextPanel() => HelpView.Instance.OnClickOpenHelpTextPanel(this);
}
