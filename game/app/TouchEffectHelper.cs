namespace MirelQuorin;

/// <summary>A small spark where the player taps.</summary>
public sealed class TouchEffectHelper : SingletonComponentFast<TouchEffectHelper>
{
    const int trackIndex = 0;

    Rig Effect => Get<Rig>()!;

    protected override void OnUpdate()
    {
        if (!Pointer.WentDown || Frame.TimeScale == 0 || Stage.SceneName == "SCENE_BATTLE") return;
        Object.Position = Pointer.Now.Position;
        Effect.State.Complete -= EffectComplete;
        Effect.State.Complete += EffectComplete;
        Effect.State.Clear(trackIndex);
        Effect.State.Play(trackIndex, "ef_click");
        Effect.Enabled = true;
    }

    public void EffectComplete(RigTrack track)
    {
        Effect.State.Complete -= EffectComplete;
        Effect.Enabled = false;
    }
}
