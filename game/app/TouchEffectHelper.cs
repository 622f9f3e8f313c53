/*
 * Watches for a press in each frame, moves its single rig there and plays the click clip, whose
 * end disables the rig again.
 */
namespace MirelQuorin;

/// <summary>Shows a small spark where the player taps.</summary>
public sealed class TouchEffectHelper : SingletonComponentFast<TouchEffectHelper>
{
    const int trackIndex = 0;

    Rig Effect => Get<Rig>()!;

    protected override void OnUpdate()
    {
        // Time scale 0 and the battle scene show no spark.
        if (!Pointer.WentDown || Frame.TimeScale == 0 || Stage.SceneName == Scenes.Battle) return;
        Object.Position = Pointer.Now.Position;
        Effect.State.Clear(trackIndex);
        var track = Effect.State.Play(trackIndex, "ef_click");
        track.Then(() => EffectComplete(track));
        Effect.Enabled = true;
    }

    public void EffectComplete(RigTrack track) => Effect.Enabled = false;
}
