namespace MirelQuorin;

/// <summary>Shows the login bonus calendars one after the other, then the home screen.</summary>
public sealed partial class LoginBonusView : SingletonComponentFast<LoginBonusView>
{
    /// <summary>The sign that invites the player to tap.</summary>
    Rig _NextRig;

    SceneObject _weeklyBonusPanel, _monthlyBonusPanel, _otherBonusPanel;
    Image _weeklyBonusBackground, _monthlyBonusBackground, _otherBonusBackground;
    Rig _weeklyBonusRigObject, _monthlyBonusRigObject;
    Template _otherBonusRigObjectCopyBase;
    Rig? _otherBonusRigObject;

    /// <summary>Whether taps are ignored.</summary>
    bool _isNextClick = true;

    /// <summary>The index of the next calendar in <see cref="Bonuses"/>.</summary>
    int _currentIndex;

    /// <summary>The open calendar. Kept here because it still plays while the scene is left, when the server's answer is already gone.</summary>
    UserHomeDto.LoginBonusInfo _bonus;
    Archive? _archive;

    static List<UserHomeDto.LoginBonusInfo> Bonuses => ApiCommonDto.userHomeInfo?.login_bonus_list ?? [];

    public void Init()
    {
        _archive = null;
        _isNextClick = true;
        _NextRig.Hide();
        _weeklyBonusPanel.Hide();
        _monthlyBonusPanel.Hide();
        _otherBonusPanel.Hide();
        if (_currentIndex >= Bonuses.Count)
        {
            _currentIndex = 0;
            Hide();
            HomeSceneManager.Instance.SetHomeInfo();
            return;
        }
        var bonus = _bonus = Bonuses[_currentIndex++];
        switch (bonus.login_bonus_type_id)
        {
            case "1": InitWeekLogin(bonus); break;
            case "2": InitMonthlyLogin(bonus); break;
            case "3": OtherLogin(bonus); break;
            default: Init(); break;
        }
    }

    public void InitWeekLogin(UserHomeDto.LoginBonusInfo bonus) => Open(bonus, InitLoadedWeekLoginCallBack);
    public void InitMonthlyLogin(UserHomeDto.LoginBonusInfo bonus) => Open(bonus, InitLoadedMonthlyLoginCallBack);
    public void OtherLogin(UserHomeDto.LoginBonusInfo bonus) => Open(bonus, InitLoadedOtherLoginCallBack);

    void Open(UserHomeDto.LoginBonusInfo bonus, Action<UserHomeDto.LoginBonusInfo> show)
    {
        CommonLoading.Instance.SetLoadingActive(true, true);
        var name = ArchiveName(bonus);
        string[] pictures = [name + FileConstants.FILE_OPTION_BG, name + FileConstants.FILE_RIG_DATA];
        Archives.Open(this, ContentPath.Archive(FileType.Animation, name, FileConstants.SUB_FOLDER_LOGIN_BONUS), pictures, archive =>
        {
            CommonLoading.Instance.SetLoadingActive(false, true);
            _archive = archive;
            if (_archive != null) show(bonus);
            else
            {
                Log.Error($"login bonus {bonus.login_bonus_id} has no archive");
                Init();
            }
        });
    }

    static string ArchiveName(UserHomeDto.LoginBonusInfo bonus) => "loginbonus_" + bonus.login_bonus_id;

    /// <summary>Handles the events of the calendar's clip: "next" lets the player go on.</summary>
    public void NextEvent(RigTrack track, string eventName)
    {
        if (eventName == "next") EnableNext();
        else if (eventName == "comment" && Today(_bonus) is { } today)
            track.Rig!.ShowPicture("coment", today.reward_info.reward_id + "_come");
    }

    void EnableNext()
    {
        if (_NextRig.Shown) return;
        _isNextClick = false;
        _NextRig.Perform("next_in");
    }

    public void OnClosePanel()
    {
        if (_isNextClick || !ClickManager.Instance.isClickEvent()) return;
        SoundManager.Tap();
        _isNextClick = true;
        var leaving = _NextRig.Perform("next_out");
        leaving.Then(() => CompleteNextInit(leaving));
    }

    /// <summary>Called when the sign has left.</summary>
    public void CompleteNextInit(RigTrack track) => Init();
}
