namespace Engine;

[Flags]
public enum WidgetState { None = 0, Pressed = 1, Disabled = 2, Selected = 4, Over = 8 }

public sealed partial class SceneObject
{
    /// <summary>One value that changes with the state, and the value that returns afterwards.</summary>
    sealed class Changing(Member member, object on)
    {
        public readonly Member Member = member;
        public readonly object On = on;
        public readonly List<(string State, object? Value)> States = [];
        public object? Usual;
        public int Now = -1;
    }

    List<Changing>? changing;
    string state = "";
    WidgetState widget;

    /// <summary>Set while a file is being built: nothing in it counts as shown yet.</summary>
    internal bool Building;

    /// <summary>Holds for the object and all in it: <c>size.halves</c> counts while an object around it is in the state "halves".</summary>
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

    /// <summary>States that widgets add by themselves. They end at the next widget inside.</summary>
    internal WidgetState Widget
    {
        get => widget;
        set
        {
            if (widget == value) return;
            widget = value;
            ChangeStates();
        }
    }

    internal void Set(WidgetState flag, bool on) => Widget = on ? widget | flag : widget & ~flag;

    internal void Say(Member member, object on, string state, object? value)
    {
        var known = (changing ??= []).Find(c => c.Member == member && c.On == on);
        if (known == null) changing.Add(known = new(member, on));
        known.States.Add((state, value));
    }

    void ChangeStates()
    {
        for (var i = 0; i < changing?.Count; i++)
        {
            var one = changing[i];
            var now = one.States.FindLastIndex(s => Holds(s.State));
            if (now == one.Now) continue;
            // Code may have changed the usual value since the screen was built.
            if (one.Now < 0) one.Usual = one.Member.Get(one.On);
            one.Now = now;
            one.Member.Set(one.On, now < 0 ? one.Usual : one.States[now].Value);
        }
        foreach (var component in components) component.OnStateChanged();
        foreach (var child in children) child.ChangeStates();
    }

    bool Holds(string asked)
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

    /// <summary>Ends building: now its components learn that they are seen.</summary>
    internal void Rise()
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

/// <summary>A widget with states of its own: pressed, disabled, selected.</summary>
public interface IStated;
