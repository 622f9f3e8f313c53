namespace MirelQuorin;

/// <summary>
/// The frame round the views of a scene: header, menus, the way back, and what opens over any scene. Which parts of it are seen stands in
/// CommonView.Frame.cs, what the menus do in CommonView.Menu.cs, what opens over a scene in CommonView.Overlays.cs.
/// </summary>
public sealed partial class CommonView : SingletonComponentFast<CommonView>
{
    CommonHeader _HeaderStatus, _HeaderTitle, _HeaderStamina, _ItemGroup;
    SceneObject _HomeButton, _SideMenuView, _MenuGroup, _BackButton;
    CommonImage _ProfileIcon;
    CoinFlight _Coins;

    IEnumerable<CommonHeader> Headers => [_HeaderStamina, _HeaderStatus, _HeaderTitle];

    /// <summary>Brings what the player has up to date.</summary>
    public void SetHeader(UserInfoEntity.UserInfo userInfo)
    {
        Possessions.Learn(userInfo);
        ShowPossessions();
    }

    /// <summary>The header tells what the player has now. Every answer calls it.</summary>
    public void ShowPossessions()
    {
        Possessions.CatchUp();
        if (Possessions.Player is not { } player || GetHeader() is not { } header) return;
        header.SetHeader(player);
        if (_ItemGroup.Shown) _ItemGroup.Recount();
        if (QuestSceneManager.Exists) QuestSceneManager.Instance.RefreshStamina();
    }

    /// <summary>The counter beside the title is about this thing from now on.</summary>
    public void Count(string itemId, int itemTypeId = 1) => SetHeader(itemId, itemTypeId, Possessions.Held(itemId));

    public void SetHeader(string itemId, int itemTypeId, int itemCount)
    {
        if (_ItemGroup.Shown) _ItemGroup.SetHeader(itemId, itemTypeId, itemCount);
    }

    /// <summary>What was sold there is paid.</summary>
    public void Pay(SceneObject there) => _Coins.Fly(there.Middle, _ItemGroup.Icon.Middle);

    public CommonHeader? GetHeader() => Headers.FirstOrDefault(header => header.Shown);

    public void SetHeaderTilte(string headerTitle) => _HeaderTitle.SetTitle(headerTitle);

    /// <summary>The header with stamina has a title of its own: it is still there when the parties, which have another, are closed.</summary>
    public void SetStaminaTitle(string headerTitle) => _HeaderStamina.SetTitle(headerTitle);
}
