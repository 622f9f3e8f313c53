namespace MirelQuorin;

/// <summary>The menu of the home screen and the views that it opens there.</summary>
public sealed class HomeMenu : SingletonComponentFast<HomeMenu>
{
    public void OnProfile() { }
}
