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

    /// <summary>What the player had when the server last told, and when that was: scenes begin with it.</summary>
    static UserInfoEntity.UserInfo? known;
    static long knownSince;

    /// <summary>Brings what the player has up to date, wherever it is seen.</summary>
    public void SetHeader(UserInfoEntity.UserInfo userInfo)
    {
        (known, knownSince) = (userInfo, Environment.TickCount64);
        // Home shows it again on the way back from its other views.
        if (ApiCommonDto.userHomeInfo is { } home) home.user_info = userInfo;
        foreach (var header in Headers)
            if (header.Shown) header.SetHeader(userInfo);
    }

    /// <summary>Shows what is known in a header that has just come into view.</summary>
    void ShowKnown(CommonHeader header)
    {
        if (known == null) return;
        header.SetHeader(known);
        header.Pass((int)((Environment.TickCount64 - knownSince) / 1000));
        if (header == _HeaderTitle) SetHeader(CommonConstants.ITEM_FREE_MONEY_ID, 1, known.total_money);
    }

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
