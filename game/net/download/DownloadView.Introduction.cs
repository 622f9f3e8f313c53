namespace MirelQuorin;

// During the download, a member of the troupe says something about the game. A tap calls the next one.
public sealed partial class DownloadView
{
    /// <summary>The first and the last character. The storyteller, 01, is seen only at home.</summary>
    const int First = 0x02, Last = 0x0D;

    /// <summary>The colour of each character's Style: a digit of its id.</summary>
    const string Colours = "231323112312";

    SceneObject _Introduction;
    Label _IntroductionName;
    Image _IntroductionImage;
    Figure _IntroductionFigure;
    int _charaId;

    string Code => _charaId.ToString("X2");

    void IntroductionStart()
    {
        _charaId = GameRandom.Any.Next(First, Last);
        ShowIntroduction(came =>
        {
            // The picture may still have to be made.
            _Introduction.Shown = came || ContentGeneration.Progress == null;
            if (!_Introduction.Shown) After(2, IntroductionStart);
        });
    }

    void ShowIntroduction(Action<bool>? callback)
    {
        _Introduction.State = Code;
        _IntroductionName.Text = ApiCommonDto.downloadInfo?.chara_names.GetValueOrDefault(Code) ?? "";
        var path = ContentPath.Picture(FileType.Unit, Code + FileConstants.FILE_OPTION_DOWNLOAD, Code).Find();
        new Manager.HttpTextureManager(this).LoadTexture((int)FileLoadType.LOCAL, path, _IntroductionImage.Object, true, callback);
        // The still picture is shown until the animated figure is loaded.
        _IntroductionImage.Show();
        _IntroductionFigure.Hide();
        _IntroductionFigure.Load($"{Code}0000{Colours[_charaId - First]}0", Code, there =>
        {
            _IntroductionImage.Shown = !there;
            _IntroductionFigure.Shown = there;
        });
    }

    public void OnChangeIntroduction()
    {
        if (!ClickManager.Instance.isClickEvent()) return;
        SoundManager.Tap();
        _Introduction.Play("leave");
    }

    public void OnFeedOutFinish()
    {
        var before = _charaId;
        _charaId = _charaId == Last ? First : _charaId + 1;
        ShowIntroduction(came =>
        {
            if (came) _Introduction.Play("enter");
            else
            {
                // The next character isn't available, so the previous one comes back.
                _charaId = before;
                ShowIntroduction(_ => _Introduction.Play("enter"));
            }
        });
    }
}
