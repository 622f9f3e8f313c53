namespace MirelQuorin;

// The header and the menus around the open view.
public sealed partial class CommonView
{
    /// <summary>Adapts the header and the menus to the open view. Scenes must call it after opening a view.</summary>
    public void MenuSetting()
    {
        _SerialButton.Shown = ApiCommonDto.serialFlag;
        var scene = Stage.SceneName;
        _UpdateButton.Shown = scene == Scenes.Home;
        // The view may have opened below the party screen.
        if (IsPartyOpen)
        {
            PartyMenuSetting();
            return;
        }
        if (Scenes.Of(scene).Frame() is { } frame)
        {
            if (overlayHeader.View is { Alive: true, Shown: true }) frame = frame with { Title = overlayHeader.Title, Counter = overlayHeader.Counter };
            ApplyFrame(frame);
            var home = scene == Scenes.Home && ApiCommonDto._homeViewType == HomeViewType.HOME;
            if (home) _HomeButton.Hide();
            else if (scene == Scenes.Home || frame == ViewFrame.Shop) _HomeButton.Show();
            _ProfileIcon.Shown = home;
            _HeaderStatus.Object.State = home ? "" : "plain";
            if (home && ApiCommonDto.userHomeInfo is { } info) ShowProfileIcon(info.user_info);
        }
        if (GetHeader() is not { } header) return;
        header.Init();
        ShowPossessions();
    }

    void ApplyFrame(ViewFrame frame)
    {
        _HeaderStatus.Shown = frame.Header == Header.Status;
        _HeaderTitle.Shown = frame.Header == Header.Title;
        _HeaderStamina.Shown = frame.Header == Header.Stamina;
        if (frame.Title != "") SetHeaderTilte(frame.Title);
        _ItemGroup.Shown = frame.Counter;
        _MenuGroup.Shown = frame.HomeButton;
        _BackButton.Shown = frame.Back;
        _SideMenuView.Shown = frame.MenuButton;
    }

    (Component? View, string Title, bool Counter) overlayHeader;

    /// <summary>Gives a view that covers another one its own title, and an item count if needed, as long as it is shown.</summary>
    public void SetOverlayHeader(Component view, string title, bool counter)
    {
        overlayHeader = (view, title, counter);
        MenuSetting();
    }

    void ShowProfileIcon(UserInfoEntity.UserInfo player)
    {
        if (_ProfileIcon.IsSeen) return;
        _ProfileIcon.SetImage((int)FileType.Unit, player.icon_style_id, player.icon_chara_id, FileConstants.FILE_OPTION_ICON, true);
    }
}
