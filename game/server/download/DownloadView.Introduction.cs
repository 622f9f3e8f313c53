/*
 * Shows a randomly chosen character and moves to the next with each tap: one fade hides the
 * picture, OnFeedOutFinish loads the next, and a second fade shows it.
 */
namespace MirelQuorin;

// One of the troupe keeps the player company. A tap calls the next.
public sealed partial class DownloadView
{
    /// <summary>The storyteller, 01, waits at home.</summary>
    const int First = 0x02, Last = 0x0D;

    SceneObject _Introduction;
    int _charaId;

    void IntroductionStart()
    {
        _charaId = Random.Shared.Next(First, Last);
        ShowIntroduction(true, null);
    }

    void ShowIntroduction(bool isAlphaEnable, Action<bool>? callback)
    {
        // Two hexadecimal digits name both the file and its folder: 12 becomes "0C".
        var code = _charaId.ToString("X2");
        var path = HttpManager.CreateContentsPath((int)FileLoadType.LOCAL, (int)FileType.Unit, code, FileConstants.EXTENTION_PNG, code,
            FileConstants.FILE_OPTION_DOWNLOAD, false);
        new Manager.HttpTextureManager(this).LoadTexture((int)FileLoadType.LOCAL, path, _Introduction, isAlphaEnable, callback);
    }

    public void OnChangeIntroduction()
    {
        // A tap that ClickManager doesn't let through changes nothing.
        if (!ClickManager.Instance.isClickEvent()) return;
        SoundManager.Tap();
        Play(0);
    }

    public void OnFeedOutFinish()
    {
        // After 0x0D it starts again at 0x02. The second fade waits for the loaded picture, so the
        // old one doesn't reappear.
        _charaId = _charaId == Last ? First : _charaId + 1;
        ShowIntroduction(false, _ => Play(1));
    }

    /// <summary>The first hides, the second shows.</summary>
    void Play(int number)
    {
        // Picks by position, so the order of the Fade components on _Introduction matters.
        var fade = _Introduction.Components.OfType<Fade>().ElementAt(number);
        fade.Restart();
        fade.Play();
    }
}
