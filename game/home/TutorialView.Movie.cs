/*
 * Offers the opening movie, plays it with its separate music, and finishes this tutorial step.
 * After a yes, OnMovie fetches the film and starts the Play coroutine, while OnUpdate watches for
 * the end. Declining, skipping and reaching the end all lead to OnTutorialMovieComp, which cleans
 * up and reports the step through OnTutorialUpdate. _isMovie tells OnUpdate and the skip button
 * that the film was started.
 */
using System.Collections;
using Manager;

namespace MirelQuorin;

// The opening movie.
public sealed partial class TutorialView
{
    /// <summary>The longest time to wait for the music, in seconds.</summary>
    const float MusicTimeout = 2;

    SceneObject _OpeningMovieView;
    Movie _Movie;
    bool _isMovie;

    public void OnMovieConfirm() => CommonLoading.Instance.SystemQuestion(
        "確認", "ムービーを再生しますか？\n再生後にスキップすることも可能です。", OnMovie, OnTutorialMovieComp);

    public void OnMovie()
    {
        SoundManager.Tap();
        SoundManager.Instance.RegisterCueSheet(SoundConstants.CUESHEET_BGM_PV);
        var film = new ContentPath((int)FileType.Animation, "tutorial", "pv_30s", FileConstants.EXTENTION_USM);
        CommonLoading.Instance.SetLoadingActive(true, true);
        // The result passed to the callback is ignored, so Play runs whatever the download
        // reports.
        new HttpTextureManager(this).UrlDownload((int)FileLoadType.LOCAL, film.FindOnHost(), film.OnThisMachine, _ => Run(Play(film)));
    }

    /// <summary>Starts the movie and its music together.</summary>
    IEnumerator Play(ContentPath film)
    {
        // Real time limits the wait: after two seconds the film starts even if the music isn't
        // ready.
        for (var deadline = Frame.RealTime + MusicTimeout; Frame.RealTime < deadline && !SoundManager.Instance.IsReady(SoundConstants.CUESHEET_BGM_PV);)
            yield return null;
        CommonLoading.Instance.SetLoadingActive(false, true);
        _Movie.Source = film.OnThisMachine;
        _Movie.Play();
        _OpeningMovieView.Show();
        _isMovie = true;
        while (_Movie.Status == MovieStatus.Loading) yield return null;
        // A film that doesn't get from loading to playing starts no music.
        if (_Movie.Status == MovieStatus.Playing)
            SoundManager.Instance.PlayCue((int)SoundManager.PlayType.BGM, SoundConstants.CUESHEET_BGM_PV, SoundConstants.BGM_PV);
    }

    /// <summary>Ends the step when the movie is over, or can't be played.</summary>
    protected override void OnUpdate()
    {
        if (_isMovie && _Movie.Status == MovieStatus.Ended) OnTutorialMovieComp();
    }

    public void OnMovieSkip()
    {
        if (!_isMovie) return;
        SoundManager.Tap();
        SetPaused(true);
        CommonLoading.Instance.SystemSkipPopup("確認", "ムービーをスキップしますか？", OnTutorialMovieComp, OnSkipCancel);
    }

    public void OnSkipCancel()
    {
        SoundManager.Tap();
        SetPaused(false);
    }

    void SetPaused(bool paused)
    {
        _Movie.Paused = paused;
        SoundManager.Instance.Pause((int)SoundManager.PlayType.BGM, paused, SoundConstants.CUESHEET_BGM_PV);
    }

    public void OnTutorialMovieComp()
    {
        // Must be cleared, or OnUpdate would report the step again in the next frame.
        _isMovie = false;
        _OpeningMovieView.Hide();
        SoundManager.Instance.Stop((int)SoundManager.PlayType.BGM, true, SoundConstants.CUESHEET_BGM_PV);
        // Lifts the pause that OnMovieSkip put on the music.
        SoundManager.Instance.Pause((int)SoundManager.PlayType.BGM, false, SoundConstants.CUESHEET_BGM_PV);
        OnTutorialUpdate();
    }
}
