/*
 * Checks the life of objects and components, the order of calls in a frame, and the timers,
 * routines and scenes that depend on it. CallRecorder writes its calls to a shared diary, and
 * Since hands them over and empties it, so an assertion sees what happened after the previous one.
 * Time passes through Pass, Press, Release and Tap of the simulation. What is asserted before such
 * a call has to take effect at once.
 */
using System.Collections;
using Engine;
using static MirelQuorin.Tests.Simulation;

namespace MirelQuorin.Tests;

public class ObjectTests
{
    /// <summary>Notes the calls that it gets.</summary>
    sealed class CallRecorder : Component
    {
        /// <summary>
        /// All recorders share this list, and lambdas in the tests write to it as well, so that
        /// calls from different sources appear in one order.
        /// </summary>
        public static readonly List<string> Diary = [];
        void Note(string what) => Diary.Add(Name + " " + what);
        protected internal override void OnCreate() => Note("create");
        protected internal override void OnStart() => Note("start");
        protected internal override void OnUpdate() => Note("update");
        protected internal override void OnAnimate() => Note("animate");
        protected internal override void OnLateUpdate() => Note("late");
        protected internal override void OnShow() => Note("show");
        protected internal override void OnHide() => Note("hide");
        protected internal override void OnDestroy() => Note("destroy");

        /// <summary>
        /// Copies the entries before it clears the list. Tests also call it just to drop what was
        /// noted earlier.
        /// </summary>
        public static string[] Since()
        {
            string[] all = [.. Diary];
            Diary.Clear();
            return all;
        }
    }

    /// <summary>
    /// A type of its own, so that no other component can count as its instance.
    /// </summary>
    sealed class Only : SingletonComponentFast<Only>;

    [Fact]
    public void A_frame_has_its_order() => OnStage(stage =>
    {
        CallRecorder.Since();
        var one = stage.Place("a", 100, 100);
        one.Add<CallRecorder>();
        one.Tapped += () => CallRecorder.Diary.Add("tap");
        // One and a half frames, so that the timer isn't due in the first frame but is in the
        // second.
        one.Get<CallRecorder>()!.After(FrameTime * 1.5f, () => CallRecorder.Diary.Add("timer"));
        Frame.Post(() => CallRecorder.Diary.Add("posted"));
        // Creating and showing happen within Add, before a frame has passed. The start waits for
        // the first frame.
        Assert.Equal(["a create", "a show"], CallRecorder.Since());
        Press(default);
        Assert.Equal(["a start", "a update", "posted", "a animate", "a late"], CallRecorder.Since());
        Release();
        // The release brings the tap before the update, whereas the timer runs after it. A start
        // doesn't come again.
        Assert.Equal(["tap", "a update", "timer", "a animate", "a late"], CallRecorder.Since());
    });

    [Fact]
    public void Hidden_things_rest_but_keep_their_timers() => OnStage(stage =>
    {
        // The object itself isn't hidden, but its parent is, and that is enough to hold back show,
        // start and update.
        var around = stage.Add("around");
        around.Hide();
        CallRecorder.Since();
        var inner = around.Add("a").Add<CallRecorder>();
        var ticks = 0;
        inner.Every(.1f, () => ticks++);
        Pass(.5f);
        Assert.Equal(["a create"], CallRecorder.Since());
        // Timers don't depend on visibility: five periods of .1 fit into .5 seconds.
        Assert.Equal(5, ticks);
        around.Show();
        Pass();
        Assert.Equal(["a show", "a start", "a update", "a animate", "a late"], CallRecorder.Since());
        around.Hide();
        // Hiding is noted at once, without a frame.
        Assert.Equal(["a hide"], CallRecorder.Since());
    });

    [Fact]
    public void A_destroyed_object_is_removed_at_once_and_ends_with_the_frame() => OnStage(stage =>
    {
        var thing = stage.Add("a");
        var inner = thing.Add("b").Add<CallRecorder>();
        var late = 0;
        // The timer and the routine would both raise the count if they outlived their object. The
        // count is set back before the object is destroyed.
        inner.After(FrameTime, () => late++);
        inner.Run(Steps());
        Pass();
        late = 0;
        CallRecorder.Since();

        thing.Destroy();
        // References to destroyed things aren't null but count as false, and this holds for the
        // children too.
        Assert.False(inner || thing || inner.Active);
        Assert.Null(Stage.Find<CallRecorder>());
        Assert.DoesNotContain(thing, stage.Children);
        // Code that still has a reference to a destroyed object may finish its work.
        inner.Object.Hide();
        thing.Destroy();
        // Neither the late Hide nor the second Destroy is noted. OnDestroy follows in the next
        // frames, once.
        Assert.Empty(CallRecorder.Since());
        Pass(.2f);
        Assert.Equal(["b destroy"], CallRecorder.Since());
        Assert.Equal(0, late);

        IEnumerator Steps()
        {
            while (true)
            {
                late++;
                yield return null;
            }
        }
    });

    [Fact]
    public void A_timer_may_end_its_own_object() => OnStage(stage =>
    {
        var one = stage.Add("a").Add<CallRecorder>();
        var rounds = 0;
        // Fifty rounds would fit into the time that passes. The timer has to end with its object,
        // even if further rounds are due in the same frame.
        one.Every(.01f, () =>
        {
            rounds++;
            one.Object.Destroy();
        });
        Pass(.5f);
        Assert.Equal(1, rounds);
    });

    [Fact]
    public void Handlers_may_change_the_list_that_they_are_called_from() => OnStage(stage =>
    {
        var thing = stage.Place("a", 100, 100);
        var calls = new List<string>();
        void Once()
        {
            calls.Add("once");
            thing.Tapped -= Once;
        }
        void Twice() => calls.Add("twice");
        // Once removes itself during the first tap, and the handlers after it must not be skipped.
        // Twice is added two times and so runs two times for each tap.
        thing.Tapped += Once;
        thing.Tapped += Twice;
        thing.Tapped += Twice;
        Tap(default);
        Tap(default);
        Assert.Equal(["once", "twice", "twice", "twice", "twice"], calls);
    });

    [Fact]
    public void Timers_run_when_they_are_due_on_the_clock_they_name() => OnStage(stage =>
    {
        var one = stage.Add("a").Add<Box>();
        var order = "";
        // Added in the wrong order and due close together, so the due time has to decide, not the
        // order of adding.
        one.After(.31f, () => order += "c");
        one.After(.302f, () => order += "b");
        one.After(.2f, () => order += "g", Clock.Game);
        var stopped = one.After(.25f, () => order += "x");
        // At speed 0 the game's clock stands still. So "g" is missing after .4 seconds, while the
        // timers on the real clock have run.
        GameSpeed.Chosen = 0;
        Pass(.2f);
        // Stopped after .2 seconds, before it is due at .25.
        stopped.Stop();
        Pass(.2f);
        Assert.Equal("bc", order);
        // At double speed .1 seconds count as .2 on the game's clock, which is just what "g" waits
        // for.
        GameSpeed.Chosen = 2;
        Pass(.1f);
        Assert.Equal("bcg", order);
        // No beat is skipped when the clock runs faster.
        var beats = 0;
        one.Every(.02f, () => beats++, Clock.Game);
        Pass(1);
        // One second at double speed holds 2 / .02 = 100 beats. One may be missing because of
        // rounding.
        Assert.InRange(beats, 99, 100);
    });

    [Fact]
    public void Routines_wait_for_frames_seconds_conditions_and_each_other() => OnStage(stage =>
    {
        var one = stage.Add("a").Add<Box>();
        var (at, open) = ("", false);
        one.Run(Outer());
        // A routine runs up to its first yield within Run. After that null waits for a frame, a
        // number for seconds, a function until it returns true, and another routine until it has
        // ended.
        Assert.Equal("1", at);
        Pass();
        Assert.Equal("12", at);
        // The .5 seconds of Inner aren't over after .4, but they are after .6.
        Pass(.4f);
        Assert.Equal("12", at);
        Pass(.2f);
        Assert.Equal("123", at);
        open = true;
        Pass(.1f);
        Assert.Equal("1234", at);

        IEnumerator Outer()
        {
            at += "1";
            yield return null;
            yield return Inner();
            at += "4";
        }

        IEnumerator Inner()
        {
            at += "2";
            yield return .5f;
            at += "3";
            yield return () => open;
        }
    });

    [Fact]
    public void A_singleton_exists_only_once_even_if_it_is_hidden() => OnStage(stage =>
    {
        Assert.False(Only.Exists);
        var first = stage.Add("a");
        first.Hide();
        var only = first.Add<Only>();
        var second = stage.Add("b");
        // The second component is refused and counts as false, although the first is hidden. The
        // object that it was meant for stays.
        Assert.False(second.Add<Only>());
        Assert.True(second);
        Assert.Equal(only, Only.Instance);
        first.Destroy();
        // The place is free as soon as the first is destroyed, without a frame, so another can
        // follow at once.
        Assert.False(Only.Exists);
        Assert.Equal(second.Add<Only>(), Only.Instance);
    });

    [Fact]
    public void A_new_scene_begins_after_the_frame_that_asked_for_it() => OnStage(stage =>
    {
        var kept = stage.Add("kept");
        // What hangs below Stage.Kept survives the change of scenes; the rest goes.
        kept.MoveTo(Stage.Kept);
        var left = stage.Add("left");
        // The builder fills the new scene. Here it adds an object with the name of the scene,
        // which the last assertion looks for.
        Stage.Builder = (name, scene) => scene.Add(name);
        Stage.Load("next");
        Assert.True(left);
        Pass();
        Assert.False(left);
        Assert.True(kept);
        Assert.Equal(("next", "next"), (Stage.SceneName, Stage.Scene.Children[0].Name));
    });

    [Fact]
    public void A_fault_stops_neither_the_frame_nor_the_others() => OnStage(stage =>
    {
        // Added before the recorder, so its exception comes first in each frame. A timer and the
        // condition of a routine throw as well.
        stage.Add("a").Add<Broken>();
        CallRecorder.Since();
        stage.Add("b").Add<CallRecorder>();
        stage.Get<Box>();
        Timers.Add(null, 0, 0, () => throw new InvalidOperationException(), Clock.Real);
        Timers.Run(null, Wait(), Clock.Real);
        Pass(.1f);
        // A tenth of a second has three frames, and the recorder must be updated in each.
        Assert.Equal(3, CallRecorder.Since().Count(line => line == "b update"));

        static IEnumerator Wait()
        {
            yield return new Func<bool>(() => throw new InvalidOperationException());
        }
    });

    sealed class Broken : Component
    {
        protected internal override void OnUpdate() => throw new InvalidOperationException();
    }
}
