/*
 * Checks when rigs and movies on the stage start, wait and report their end. The tests put one
 * object on a stage, count the calls of Ended, and let time pass with Pass or WaitFor. A missing
 * clip serves as a short animation, since it still ends after half a second, and MovieFile
 * supplies real movies of a chosen length. Pass moves the time by a given amount, so the waits are
 * set just before or after an expected end.
 */
using Engine;
using static MirelQuorin.Tests.GameScreens;
using static MirelQuorin.Tests.Simulation;

namespace MirelQuorin.Tests.Rigs;

public sealed class RigOnStageTests
{
    static void WithObject(Action<SceneObject> test) => OnStage(stage => test(stage.Add("rig")));

    [Fact]
    public void A_starting_animation_plays_when_shown_and_waits_while_hidden_or_disabled() => WithObject(thing =>
    {
        thing.Hide();
        var ends = 0;
        var rig = new Rig { StartingAnimation = "hit" };
        rig.Ended += () => ends++;
        thing.Add(rig);
        Pass(.75f);
        // Longer than the clip would last, and still nothing has begun, because the object is
        // hidden.
        Assert.Null(rig.State.Playing(0));
        rig.Enabled = false;
        thing.Show();
        Pass(.75f);
        // Shown but disabled, the rig waits as well.
        Assert.Equal(0, ends);
        rig.Enabled = true;
        // A missing clip still ends, after half a second.
        Pass(.45f);
        Assert.Equal(0, ends);
        Pass(.15f);
        // .6 seconds since it was enabled, so the half second is over.
        Assert.Equal(1, ends);
        // Hiding and showing starts the animation anew, which gives the second end.
        thing.Hide();
        thing.Show();
        Pass(.6f);
        Assert.Equal(2, ends);
    });

    [Fact]
    public void Initialize_removes_handlers_of_the_state_but_not_those_of_the_screen() => WithObject(thing =>
    {
        var rig = thing.Add<Rig>();
        int screen = 0, state = 0;
        rig.Ended += () => screen++;
        // A call for another rig would add 100 and be seen in the sum.
        rig.State.Complete += track => state += track.Rig == rig ? 1 : 100;
        rig.State.Play(0, "hit");
        Pass(.6f);
        rig.Flip = true;
        // A new Flip reaches the state only with Initialize.
        Assert.False(rig.State.Flip);
        rig.Initialize();
        Assert.True(rig.State.Flip);
        rig.State.Play(0, "hit");
        Pass(.6f);
        // The rig's own handler hears both ends, the state's only the one before Initialize.
        Assert.Equal((2, 1), (screen, state));
    });

    [Fact]
    public void Rigs_follow_the_game_clock_and_movies_the_real_one() => WithObject(thing =>
    {
        var rig = thing.Add<Rig>();
        var movie = thing.Add<Movie>();
        int rigs = 0, movies = 0;
        rig.Ended += () => rigs++;
        movie.Ended += () => movies++;
        using var file = new MovieFile(.2f);
        movie.Source = file.Path;
        // Stops the game's clock, so the rig's clip can't advance while the movie does.
        GameSpeed.Paused = true;
        rig.State.Play(0, "hit");
        movie.Play();
        WaitFor(() => movies > 0);
        Assert.Equal((0, 1, MovieStatus.Ended), (rigs, movies, movie.Status));
    });

    [Fact]
    public void A_missing_movie_ends_in_the_next_frame() => WithObject(thing =>
    {
        var movie = new Movie { Source = "/nowhere/pv.usm", Loop = true };
        var ends = 0;
        movie.Ended += () => ends++;
        thing.Add(movie);
        Pass(FrameTime * 2);
        Assert.Equal(0, ends);
        movie.Play();
        // Play itself doesn't report the end, so a caller can still finish its own work first.
        Assert.Equal(0, ends);
        Pass(FrameTime * 2);
        Assert.Equal((1, MovieStatus.Ended), (ends, movie.Status));
        Pass(1);
        // Although Loop is set, a movie that is missing ends just once.
        Assert.Equal(1, ends);
    });

    [Fact]
    public void A_movie_can_pause_go_round_and_be_exchanged() => WithObject(thing =>
    {
        using MovieFile first = new(.2f), second = new(.3f);
        var movie = new Movie { Source = first.Path, Loop = true, PlaysWhenShown = true };
        var ends = 0;
        movie.Ended += () => ends++;
        thing.Add(movie);
        WaitFor(() => movie.Status == MovieStatus.Playing);
        Pass(1);
        // A second is several rounds of .2, and a round is no end.
        Assert.Equal(0, ends);
        movie.Loop = false;
        movie.Source = second.Path;
        WaitFor(() => movie.Status == MovieStatus.Playing);
        // The second movie lasts .3, so without the pause it would end within the next second.
        movie.Paused = true;
        Pass(1);
        Assert.Equal(0, ends);
        movie.Paused = false;
        Pass(.35f);
        Assert.Equal(1, ends);
    });

    [Fact]
    public void A_movie_is_downloaded_and_ignored_if_another_one_was_chosen_meanwhile() => WithObject(thing =>
    {
        using var file = new MovieFile(.1f);
        var answers = 0;
        // The same movie is sent for any address, and the answers are counted.
        using var host = new ContentHost(_ =>
        {
            answers++;
            return File.ReadAllBytes(file.Path);
        });
        var ends = 0;
        var movie = thing.Add<Movie>();
        movie.Ended += () => ends++;
        movie.Source = host.Address("splash.usm");
        movie.Play();
        WaitFor(() => ends > 0);
        Assert.Equal((1, 1), (answers, ends));

        movie.Source = host.Address("late.usm");
        movie.Source = "/nowhere/other.usm";
        // Waits for the late download, so its answer is there before the other movie starts.
        WaitFor(() => !Http.Busy);
        movie.Play();
        Pass(FrameTime * 2);
        // The download was answered but not played; the second end comes from the missing file.
        Assert.Equal((2, 2, MovieStatus.Ended), (answers, ends, movie.Status));
    });

    /// <summary>The test doll, saved as a movie of this length.</summary>
    sealed class MovieFile : IDisposable
    {
        /// <summary>
        /// A random name keeps movies apart that exist at the same time. The property hides the
        /// class Path, hence the full names.
        /// </summary>
        public string Path { get; } = System.IO.Path.Combine(System.IO.Path.GetTempPath(), $"{Guid.NewGuid()}.usm");

        public MovieFile(float seconds)
        {
            var doll = new TestRig();
            // The clip has no keys; it only gives the movie its length.
            doll.Data.Clips["movie"] = new RigClip(seconds);
            doll.Save(Path);
        }

        public void Dispose() => File.Delete(Path);
    }
}
