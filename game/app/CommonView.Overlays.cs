/*
 * Opens views over the current scene and handles the step back inside the party screen. News,
 * sound and serial views already exist and are only opened, while the others are copied from
 * templates on demand. ShowParty and PartyViewAction share two pieces of state:
 * ApiCommonDto._partyViewType names the current party view, and _directBack decides whether the
 * formations close or return to the list. ShowParty saves one step in the history of
 * NextSceneManager and CloseParty removes it, so the two must stay balanced.
 */
namespace MirelQuorin;

// The views that can open over any scene.
public sealed partial class CommonView
{
    NewsView _NewsView;
    SoundSetting _SoundView;
    SerialView _SerialView;
    Template _HelpViewTemplate, _PartyViewTemplate, _CommonStyleDetailViewTemplate, _PurchaseViewTemplate, _StaminaViewTemplate;
    ContentPicture _PartyBg, _PartyFormationBg;

    /// <summary>What the scene shows in front of its header. Hidden while the party screen is open.</summary>
    SceneObject _SceneParts;

    public HelpView? _HelpView;
    public PartyView? _PartyView;
    public CommonStyleDetailView? _CommonStyleDetailView;
    public PurchaseView? _PurchaseView;
    public StaminaView? _StaminaView;

    /// <summary>Whether the formations were opened directly, so that one step back closes the party screen.</summary>
    bool _directBack;

    public void OnNews()
    {
        if (TryTap()) ShowNews();
    }

    public void ShowNews()
    {
        _NewsView.Show();
        _NewsView.Init();
    }

    public void OnSound() => _SoundView.OnOpen();

    public void OnHelp(string helpId)
    {
        SoundManager.Tap();
        _SettingMenuView.Hide();
        // A second tap still plays the sound and hides the menu, but keeps the open help view and
        // its help id.
        if (_HelpView) return;
        _HelpView = _HelpViewTemplate.Copy<HelpView>();
        ApiCommonDto._helpId = helpId;
        _HelpView.Init();
    }

    public void OnSerial() => _SerialView.OnOpen();

    public void OnPanelMission()
    {
        if (TryTap() && HomeSceneManager.Exists) HomeSceneManager.Instance.ShowPanelMission();
    }

    public void OnBuyMoney()
    {
        if (!IsSummonTutorial && TryTap()) OpenPurchaseView();
    }

    public void OnShopToSpecialTab()
    {
        if (!IsSummonTutorial && TryTap()) OpenPurchaseViewFromSpecialTab();
    }

    public void OpenPurchaseView()
    {
        _PurchaseView = _PurchaseViewTemplate.Copy<PurchaseView>();
        _PurchaseView.Init();
    }

    public void OpenPurchaseViewFromSpecialTab()
    {
        _PurchaseView = _PurchaseViewTemplate.Copy<PurchaseView>();
        // Set between copying and Init, so that Init already finds the tab chosen.
        _PurchaseView.TabNo = 2;
        _PurchaseView.Init();
    }

    public void OnStamina()
    {
        SoundManager.Tap();
        if (_StaminaView) return;
        _StaminaView = _StaminaViewTemplate.Copy<StaminaView>();
        _StaminaView.Init();
    }

    public void OnCommonStyleDetail(StyleEntity.StyleInfo styleInfo, SceneObject? parentObject = null)
    {
        // One copy is reused: later calls show it again, initialise it with the new style and move
        // it under the new parent, or under this object if none is given.
        if (!_CommonStyleDetailView) _CommonStyleDetailView = _CommonStyleDetailViewTemplate.Copy<CommonStyleDetailView>();
        _CommonStyleDetailView!.Show();
        _CommonStyleDetailView.Init(styleInfo);
        _CommonStyleDetailView.Object.MoveTo(parentObject ?? Object);
    }

    /// <summary>Shows an explanatory picture, once for each player. A setting with the picture's name remembers that.</summary>
    public void OnTutorial(string filePath, SceneObject? parentObject = null)
    {
        // The path doubles as the key of the setting: a missing entry reads as 0 and lets the
        // picture open, 1 ends the call.
        if (Settings.Player.Get(filePath, 0) == 1) return;
        Resources.Load(ResourcesConstants.COMMON_TUTORIAL_POPUP_TEMPLATE)!.Copy<CommonTutorialPopUp>(parentObject ?? Object).Init(filePath);
        Settings.Player.Set(filePath, 1);
        Settings.Player.Save();
    }

    public void OnParty() => OpenParty(PartyViewType.PARTY_LIST);
    public void OnPartyFormation() => OpenParty(PartyViewType.FORMATION);

    void OpenParty(PartyViewType view)
    {
        if (TryTap()) ShowParty(view);
    }

    void ShowParty(PartyViewType view)
    {
        // Must precede the picture choice below, which reads it. Opening the formations while the
        // list is showing also sets it, so a step back then closes the screen.
        _directBack = view == PartyViewType.FORMATION;
        // Within the party screen no steps are saved: one step leads out of it.
        if (!IsPartyOpen)
        {
            NextSceneManager.Instance.SaveNowView();
            NextSceneManager.Instance.SaveView();
        }
        // Stored before PartyMenuSetting, which takes the title from it.
        ApiCommonDto._partyViewType = view;
        PartyMenuSetting();
        _SceneParts.Hide();
        _PartyBg.Show();
        _PartyFormationBg.Shown = _directBack;
        if (!_PartyView) _PartyView = _PartyViewTemplate.Copy<PartyView>();
        _PartyView!.Show();
        _PartyView.Init();
    }

    public void PartyMenuSetting()
    {
        ApplyFrame(ViewFrame.Full(ApiCommonDto._partyViewType switch
        {
            PartyViewType.PARTY_EDIT => "パーティ編成",
            PartyViewType.FORMATION => "陣形設定",
            _ => "パーティ",
        }));
        _HomeButton.Show();
        _ProfileIcon.Hide();
    }

    /// <summary>
    /// The view is kept after closing, so its existence alone isn't enough; it must also be shown.
    /// </summary>
    public bool IsPartyOpen => _PartyView && _PartyView!.Shown;

    public SceneObject PartyFormationBg => _PartyFormationBg.Object;

    /// <summary>Goes one step back within the party screen. Returns false if it isn't open.</summary>
    public bool PartyViewAction()
    {
        if (!IsPartyOpen) return false;
        var view = ApiCommonDto._partyViewType;
        // With FORMATION, a direct opening closes the screen, while one reached from the list
        // returns there. PARTY_EDIT returns to the list whatever _directBack says.
        if (view == PartyViewType.PARTY_LIST || view == PartyViewType.FORMATION && _directBack) CloseParty();
        else
        {
            ApiCommonDto._partyViewType = PartyViewType.PARTY_LIST;
            PartyMenuSetting();
            _PartyView!.ViewType();
        }
        // True in both cases: the step has been used up here, even if the screen has just closed.
        return true;
    }

    /// <summary>Closes the party screen, and removes the step that was saved for it.</summary>
    void CloseParty()
    {
        // Hidden first, so that IsPartyOpen is already false when MenuSetting runs.
        _PartyView!.Hide();
        MenuSetting();
        if (Stage.SceneName == Scenes.Royale) PvpSceneManager.Instance.BackFromPartyView();
        _PartyBg.Hide();
        _PartyFormationBg.Hide();
        _SceneParts.Show();
        _directBack = false;
        // The pattern also covers a missing or empty history, where there is nothing to remove.
        if (NextSceneManager._beforeSceneList is { Count: > 0 } views) views.RemoveAt(views.Count - 1);
    }
}
