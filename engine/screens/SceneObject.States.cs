namespace Engine;

[Flags]
public enum WidgetState { None = 0, Pressed = 1, Disabled = 2, Selected = 4, Over = 8 }

public sealed partial class SceneObject
{
    /// <summary>A property whose value depends on the state, and the value that is restored afterwards.</summary>
    sealed class StateProperty(Member member, object on)
    {
        public readonly Member Member = member;
        public readonly object On = on;
        public readonly List<(string State, object? Value)> States = [];
        public object? NormalValue;
        public int CurrentState = -1;
    }

    List<StateProperty>? stateProperties;
    string state = "";
    WidgetState widget;

    /// <summary>True while the object is being built from a screen file. During that time nothing in it counts as shown.</summary>
    internal bool Building;

    /// <summary>State of the object and everything in it: <c>size.halves</c> applies while the object or one of its parents has the state "halves".</summary>
    public string State
    {
        get => state;
        set
        {
            if (state == value) return;
            state = value;
            ChangeStates();
        }
    }

    /// <summary>States set by widgets. They don't apply to other widgets inside this one.</summary>
    internal WidgetState WidgetFlags
    {
        get => widget;
        set
        {
            if (widget == value) return;
            widget = value;
            ChangeStates();
        }
    }

    internal void Set(WidgetState flag, bool on) => WidgetFlags = on ? widget | flag : widget & ~flag;

    internal void AddStateValue(Member member, object on, string state, object? value)
    {
        var known = (stateProperties ??= []).Find(c => c.Member == member && c.On == on);
        if (known == null) stateProperties.Add(known = new(member, on));
        known.States.Add((state, value));
    }

    void ChangeStates()
    {
        for (var i = 0; i < stateProperties?.Count; i++)
        {
            var one = stateProperties[i];
            var now = one.States.FindLastIndex(s => HasState(s.State));
            if (now == one.CurrentState) continue;
            // Code may have changed the normal value since the screen was built.
            if (one.CurrentState < 0) one.NormalValue = one.Member.Get(one.On);
            one.CurrentState = now;
            one.Member.Set(one.On, now < 0 ? one.NormalValue : one.States[now].Value);
        }
        foreach (var component in components) component.OnStateChanged();
        foreach (var child in children) child.ChangeStates();
    }

    bool HasState(string asked)
    {
        var flag = FlagOf(asked);
        for (var at = this; at != null; at = at.Parent)
        {
            if (at.state == asked || (at.widget & flag) != 0) return true;
            if (at.Get<IStated>() != null) flag = WidgetState.None;
        }
        return false;
    }

    static WidgetState FlagOf(string word) => word switch
    {
        "pressed" => WidgetState.Pressed,
        "disabled" => WidgetState.Disabled,
        "selected" => WidgetState.Selected,
        "over" => WidgetState.Over,
        _ => WidgetState.None,
    };

    /// <summary>Ends the build: applies the states and calls <c>OnShow</c>.</summary>
    internal void EndBuild()
    {
        ChangeStates();
        Building = false;
        if (Active) Notify(true);
    }

    internal Component? FindClass(Type type)
    {
        if (Get(type) is { } own) return own;
        foreach (var child in children)
            if (child.FindClass(type) is { } found) return found;
        return null;
    }
}

/// <summary>Marks a widget with its own states: pressed, disabled, selected.</summary>
public interface IStated;
