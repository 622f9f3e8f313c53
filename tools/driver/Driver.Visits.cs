using System.Collections;
using Engine;

namespace MirelQuorin.Tools;

// Steps that check a screen to which the player returns: it must show the same as when opened anew, and lists must keep their position.
sealed partial class Driver
{
    /// <summary>The last screen of a visit step: what to tap on the home screen to get there, and how to recognise it.</summary>
    (string[] Way, object Place)? visited;

    /// <summary>What the last look step has seen.</summary>
    Page? looked;

    static readonly object home = (Scenes.Home, (int)HomeViewType.HOME, false);

    static object Place => (Stage.SceneName, Scenes.Of(Stage.SceneName).View(), CommonView.Exists && CommonView.Instance.IsPartyOpen);

    IEnumerator Visit(string[] targets)
    {
        for (var step = WaitForScreen(); CommonLoading.Exists && step.MoveNext();) yield return null;
        if (!CommonLoading.Exists || Stage.SceneName == Scenes.Start) throw new StepFailedException("the game hasn't begun: add --scene SCENE_HOME");
        // On the first visit of a day, the home screen shows the calendar, posters and news first.
        do
        {
            ApiCommonDto._homeViewType = HomeViewType.HOME;
            NextSceneManager.Go(Scenes.Home);
            for (var step = WaitForScreen(); step.MoveNext();) yield return null;
        }
        while (HomeSceneManager.IsShowingLoginViews);
        for (var step = TapAll(targets); step.MoveNext();) yield return null;
        visited = (targets, Place);
    }

    /// <param name="further">What to tap on the screen before each comparison.</param>
    IEnumerator Return(string[] further)
    {
        if (visited is not var (targets, place)) throw new StepFailedException("nothing was visited");
        for (var step = WaitForScreen(); step.MoveNext();) yield return null;
        while (!Place.Equals(place))
        {
            if (Place.Equals(home)) throw new StepFailedException("the back button doesn't lead to the visited screen");
            for (var step = TapAll(["CommonView.OnBack"]); step.MoveNext();) yield return null;
        }
        for (var step = TapAll(further); step.MoveNext();) yield return null;
        var kept = Page.Of(Stage.Root, idle);
        for (var step = Visit(targets); step.MoveNext();) yield return null;
        for (var step = TapAll(further); step.MoveNext();) yield return null;
        Compare(kept, Page.Of(Stage.Root, idle));
    }

    IEnumerator Look()
    {
        for (var step = TapAll([]); step.MoveNext();) yield return null;
        looked = Page.AsLeft(Stage.Root, idle);
    }

    IEnumerator Still()
    {
        if (looked is not { } left) throw new StepFailedException("there was no look before");
        for (var step = TapAll([]); step.MoveNext();) yield return null;
        Compare(left, Page.AsLeft(Stage.Root, idle));
    }

    void Compare(Page before, Page now)
    {
        foreach (var difference in before.Differences(now))
        {
            Faults++;
            Report(difference);
        }
    }

    /// <summary>Taps one thing after another, and waits until the result of the last tap is completely shown.</summary>
    IEnumerator TapAll(string[] targets)
    {
        foreach (var asked in targets)
        {
            for (var step = Hold(asked, 0); step.MoveNext();) yield return null;
            for (var step = WaitForScreen(); step.MoveNext();) yield return null;
        }
        for (idle.BeginStep(); !idle.IsAtRest();) yield return null;
        for (var step = WaitForScreen(); step.MoveNext();) yield return null;
    }

    /// <summary>Waits until the screen is open, and closes explanations for new players.</summary>
    IEnumerator WaitForScreen()
    {
        for (var deadline = new Deadline(Timeout); CommonLoading.Instance._isFeeder || !CommonLoading.Instance.CanTap;)
        {
            if (deadline.IsOver) throw new StepFailedException("the game waits for something else");
            yield return null;
        }
        while (ScreenQuery.Find(nameof(CommonTutorialPopUp)) != null)
            for (var step = Hold(nameof(CommonTutorialPopUp.OnButtonClose), 0); step.MoveNext();) yield return null;
    }
}
