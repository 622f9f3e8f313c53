/*
 * Handles the taps on the page of the current Style. Handlers that post data first ask
 * ClickManager.TryTap and do nothing if it refuses, while the slot, arrow, panel and zoom handlers
 * call SoundManager.Tap and go straight on. The Style is read at the moment of the tap and must
 * not be null where its id is sent or a panel is opened for it.
 */
namespace MirelQuorin;

// The buttons of the page.
public sealed partial class StyleDetailView
{
    static StyleSceneManager Scene => StyleSceneManager.Instance;

    public void OnButtonPresent()
    {
        if (ClickManager.TryTap()) UserStyleGiftInfoApi.Instance.PostData(Style!.style_id);
    }

    public void OnButtonStrength()
    {
        if (ClickManager.TryTap()) UserStyleStrengthInfoApi.Instance.PostData(Style!.style_id, Style.user_style_id);
    }

    public void OnButtonAwake()
    {
        if (!ClickManager.TryTap()) return;
        var style = Style!;
        // The awakening list, to which the back button may lead, then shows this Style, too.
        StyleAwakeView.Instance.Remember(style);
        UserStyleAwakeInfoApi.Instance.PostData(style.style_id, style.user_style_id, IsReadyForRevolution(style));
    }

    public void OnButtonEquipChange()
    {
        if (ClickManager.TryTap()) Scene.OpenStyleEquipItem();
    }

    public void OnButtonEquipWeapon() => OpenSlot(SlotType.WEAPON_A);
    public void OnButtonEquipProtector() => OpenSlot(SlotType.PROTECTOR_A);
    public void OnButtonEquipAccessoryA() => OpenSlot(SlotType.ACCESSORY_A);
    public void OnButtonEquipAccessoryB() => OpenSlot(SlotType.ACCESSORY_B);
    public void OnButtonEquipAccessoryC() => OpenSlot(SlotType.ACCESSORY_C);

    static void OpenSlot(SlotType slot)
    {
        SoundManager.Tap();
        // Stored before the call, because OpenStyleEquipItemSet gets no argument that names the
        // slot.
        Scene.SlotType = slot;
        Scene.OpenStyleEquipItemSet();
    }

    public void OnButtonFirend()
    {
        if (!ClickManager.TryTap()) return;
        // The marker lit by RefreshFirend doubles as the state: if it is shown, this Style is
        // already the lent one and no request is sent. It therefore has to be refreshed whenever
        // friend_style_id changes.
        if (_FirendButtonOn.Shown) CommonLoading.Instance.Notice("サポートに設定済みです。");
        else UserSupportApi.Instance.PostData(Style!.style_id);
    }

    public void OnButtonIconChamnge()
    {
        if (!ClickManager.TryTap()) return;
        if (_HomeIconButtonOn.Shown) CommonLoading.Instance.Notice("ホーム表示に設定済みです。");
        else UserIconApi.Instance.PostData(Style!.style_id);
    }

    public void OnButtonCharaSelectRight() => Step(1);
    public void OnButtonCharaSelectLeft() => Step(-1);

    void Step(int direction)
    {
        SoundManager.Tap();
        SetSelectCharaIndex(direction);
    }

    public void OnButtonOpenStaus() => ShowPanel(true);
    public void OnButtonOpenProfile() => ShowPanel(false);

    void ShowPanel(bool status)
    {
        SoundManager.Tap();
        IsShowStatus = status;
        // Not forced, since the Style stays the same: ShowPanels runs on every refresh with a
        // Style and swaps the two panels.
        RefreshView(false);
    }

    public void OnButtonZoomIn()
    {
        SoundManager.Tap();
        _Zoom.Open(Style!);
    }

    public void OpenSkillSuccessionPanel() => _SkillSuccessioPanel.Init(Style!);

    /// <summary>Called when the skill has been passed on.</summary>
    public void CloseSkillSuccessioPanel()
    {
        _SkillSuccessioPanel.Hide();
        RefreshView(true);
    }
}
