namespace MirelQuorin;

/// <summary>
/// The frame around the views of a scene: header, menus, back button, and the views that can open over any scene. CommonView.Frame.cs decides which
/// parts are visible, CommonView.Menu.cs contains what the menus do, CommonView.Overlays.cs what opens over a scene.
/// </summary>
public sealed partial class CommonView : SingletonComponentFast<CommonView>
{
    CommonHeader _HeaderStatus, _HeaderTitle, _HeaderStamina, _ItemGroup;
    SceneObject _HomeButton, _SideMenuView, _MenuGroup, _BackButton;
    CommonImage _ProfileIcon;
    CoinFlight _Coins;

    IEnumerable<CommonHeader> Headers => [_HeaderStamina, _HeaderStatus, _HeaderTitle];

    /// <summary>Updates what the player has, and shows it.</summary>
    public void SetHeader(UserInfoEntity.UserInfo userInfo)
    {
        Possessions.Update(userInfo);
        ShowPossessions();
    }

    /// <summary>Shows in the header what the player has now. Called after every answer.</summary>
    public void ShowPossessions()
    {
        Possessions.UpdateStamina();
        if (Possessions.Player is not { } player || GetHeader() is not { } header) return;
        header.SetHeader(player);
        if (_ItemGroup.Shown) _ItemGroup.Recount();
        if (QuestSceneManager.Exists) QuestSceneManager.Instance.RefreshStamina();
    }

    /// <summary>Makes the counter beside the title show this item.</summary>
    public void ShowItemCount(string itemId, int itemTypeId = 1) => SetHeader(itemId, itemTypeId, Possessions.AmountOf(itemId));

    public void SetHeader(string itemId, int itemTypeId, int itemCount)
    {
        // The party screen hides the counter of the view below it.
        if (_ItemGroup.Shown || IsPartyOpen) _ItemGroup.SetHeader(itemId, itemTypeId, itemCount);
    }

    /// <summary>Lets coins fly from a sold item to the counter.</summary>
    public void FlyCoins(SceneObject from) => _Coins.Fly(from.Middle, _ItemGroup.Icon.Middle);

    public CommonHeader? GetHeader() => Headers.FirstOrDefault(header => header.Shown);

    public void SetHeaderTilte(string headerTitle) => _HeaderTitle.SetTitle(headerTitle);

    /// <summary>Sets the title of the header with stamina. It is separate, so that it is still there after the party screen has shown its own title.</summary>
    public void SetStaminaTitle(string headerTitle) => _HeaderStamina.SetTitle(headerTitle);
}
