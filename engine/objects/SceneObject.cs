using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A node of the scene tree: it has a place, children that are drawn above it, and components that define its look and behaviour.</summary>
public sealed partial class SceneObject
{
    readonly List<SceneObject> children = [];
    readonly List<Component> components = [];
    bool shown = true;

    static int lastId;
    int id;

    public SceneObject(string name = "") => Name = name;

    /// <summary>A number that no other object has.</summary>
    public int InstanceId => id != 0 ? id : id = ++lastId;

    public string Name { get; set; }

    /// <summary>The element of a screen file that the object was built from; null if code has created it.</summary>
    internal Plan? Plan { get; init; }

    public SceneObject? Parent { get; private set; }
    public IReadOnlyList<SceneObject> Children => children;
    /// <summary>The children as a span: loops that run in every frame then don't allocate an enumerator.</summary>
    internal ReadOnlySpan<SceneObject> ChildSpan => CollectionsMarshal.AsSpan(children);
    public IReadOnlyList<Component> Components => components;
    public bool Alive { get; private set; } = true;

    public static implicit operator bool(SceneObject? thing) => thing is { Alive: true };

    /// <summary>Whether the object itself is switched on. Whether it can be seen also depends on its parents: see <see cref="Active"/>.</summary>
    public bool Shown
    {
        get => shown;
        set
        {
            if (shown == value || !Alive) return;
            var before = Active;
            shown = value;
            Layout.Invalidate();
            if (before != Active) Notify(!before);
        }
    }

    public bool Active
    {
        get
        {
            for (var at = this; at != null; at = at.Parent)
                if (!at.shown || !at.Alive || at.Building) return false;
                else if (at == Stage.Root) return true;
            return false;
        }
    }

    public void Show() => Shown = true;
    public void Hide() => Shown = false;

    /// <summary>When the object last became visible, in <see cref="Frame.RealTime"/>.</summary>
    internal double VisibleSince { get; private set; }

    internal void MarkAsNew() => VisibleSince = Frame.RealTime;

    void Notify(bool visible)
    {
        if (visible) MarkAsNew();
        foreach (var component in components.ToArray())
            if (!component.Alive) continue;
            else if (visible) component.OnShow();
            else component.OnHide();
        foreach (var child in children.ToArray())
            if (child.shown && child.Alive) child.Notify(visible);
    }

    public int Index
    {
        get => Parent?.children.IndexOf(this) ?? 0;
        set
        {
            if (Parent is not { } parent) return;
            parent.children.Remove(this);
            parent.children.Insert(Math.Clamp(value, 0, parent.children.Count), this);
            Layout.Invalidate();
        }
    }

    /// <summary>Moves the object into another one, above the children already there.</summary>
    public void MoveTo(SceneObject? parent, int index = int.MaxValue)
    {
        if (!Alive || parent is { Alive: false }) return;
        for (var at = parent; at != null; at = at.Parent)
            if (at == this) throw new InvalidOperationException($"{Name} can't stand inside itself");
        var before = Active;
        var old = Parent;
        old?.children.Remove(this);
        Parent = parent;
        parent?.children.Insert(Math.Min(index, parent.children.Count), this);
        Layout.Invalidate();
        old?.NotifyChildrenChanged();
        parent?.NotifyChildrenChanged();
        foreach (var component in components.ToArray()) component.OnParentChanged();
        if (before != Active) Notify(!before);
    }

    void NotifyChildrenChanged()
    {
        for (var i = components.Count - 1; i >= 0; i--) components[i].OnChildrenChanged();
    }

    public SceneObject Add(string name)
    {
        var child = new SceneObject(name);
        child.MoveTo(this);
        return child;
    }

    /// <summary>Adds a component to a finished object and calls its hooks at once.</summary>
    public T Add<T>() where T : Component, new() => (T)Add(new T());

    public Component Add(Component component)
    {
        Attach(component);
        if (component.Enter()) component.OnCreate();
        if (component.Alive && Active) component.OnShow();
        return component;
    }

    /// <summary>Adds a component without calling its hooks: the screen builder does that when the whole file is built.</summary>
    internal void Attach(Component component)
    {
        component.Object = this;
        components.Add(component);
        Container ??= component as ILayout;
        Content ??= component as IMeasured;
        Layout.Invalidate();
    }

    internal void Remove(Component component)
    {
        if (!component.Alive) return;
        component.Alive = false;
        components.Remove(component);
        Container = Get<ILayout>();
        Content = Get<IMeasured>();
        Layout.Invalidate();
        Stage.QueueDestroyed(component);
    }

    /// <summary>Removes the object from the stage at once; its last hooks run at the end of the frame.</summary>
    public void Destroy()
    {
        if (!Alive || this == Stage.Root) return;
        var parent = Parent;
        parent?.children.Remove(this);
        MarkDestroyed();
        Parent = null;
        Layout.Invalidate();
        parent?.NotifyChildrenChanged();
    }

    void MarkDestroyed()
    {
        Alive = false;
        foreach (var component in components)
        {
            component.Alive = false;
            Stage.QueueDestroyed(component);
        }
        foreach (var child in children) child.MarkDestroyed();
    }

    public void DestroyChildren()
    {
        foreach (var child in children.ToArray()) child.Destroy();
    }

    public T? Get<T>() where T : class
    {
        foreach (var component in components)
            if (component is T found) return found;
        return null;
    }

    public Component? Get(Type type)
    {
        foreach (var component in components)
            if (type.IsInstanceOfType(component)) return component;
        return null;
    }

    /// <summary>Default clock of timers here: the scene's clock inside the scene, real time outside it.</summary>
    internal Clock Clock
    {
        get
        {
            if (Stage.Clock == Clock.Real) return Clock.Real;
            for (var at = this; at != null; at = at.Parent)
                if (at == Stage.Scene) return Stage.Clock;
            return Clock.Real;
        }
    }

    /// <summary>Returns the first component of this type in the object or its descendants.</summary>
    public T? Find<T>(bool hidden = true) where T : class
    {
        if (!hidden && !shown) return null;
        if (Get<T>() is { } own) return own;
        foreach (var child in children)
            if (child.Find<T>(hidden) is { } found) return found;
        return null;
    }

    public void FindAll<T>(List<T> into, bool hidden = true) where T : class
    {
        if (!hidden && !shown) return;
        foreach (var component in components)
            if (component is T found) into.Add(found);
        foreach (var child in children) child.FindAll(into, hidden);
    }

    public List<T> FindAll<T>(bool hidden = true) where T : class
    {
        var found = new List<T>();
        FindAll(found, hidden);
        return found;
    }

    public SceneObject? Find(string name)
    {
        if (Name == name) return this;
        foreach (var child in children)
            if (child.Find(name) is { } found) return found;
        return null;
    }

    /// <summary>Returns the nearest component of this type on the object or its parents.</summary>
    public T? FindInParents<T>() where T : class
    {
        for (var at = this; at != null; at = at.Parent)
            if (at.Get<T>() is { } found) return found;
        return null;
    }

    /// <summary>Names from the outermost parent to this object, for the log.</summary>
    public string Path => Parent is { } parent && parent != Stage.Root ? parent.Path + "/" + Name : Name;

    public override string ToString() => Path;
}
