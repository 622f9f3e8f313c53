namespace MirelQuorin;

/// <summary>One awakening, shown as a button on a strip of cloth.</summary>
public sealed class CoatButton : Component
{
    public enum StepState { Open, Chosen, Done }

    Label _Level;
    StepState? state;

    public void Init(string level) => _Level.Text = level;

    public void Show(StepState now)
    {
        if (now == StepState.Chosen && state == StepState.Open) Object.Play("drop");
        state = now;
        Object.State = now switch { StepState.Done => "sewn", StepState.Chosen => "chosen", _ => "" };
    }

    /// <summary>Shows a chosen button as sewn on.</summary>
    public void Complete()
    {
        if (state == StepState.Chosen) Show(StepState.Done);
    }
}
