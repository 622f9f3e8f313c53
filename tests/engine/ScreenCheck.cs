using System.Collections;
using System.Reflection;
using Engine;

namespace MirelQuorin.Tests;

/// <summary>Builds screens and lists their faults: all logged errors, fields without an element, keys that do nothing.</summary>
sealed class ScreenCheck : IDisposable
{
    const int Edge = 10;

    readonly NullabilityInfoContext nullability = new();
    readonly HashSet<string> copied = [];

    public Faults Faults { get; } = [];

    public void Dispose() => Faults.Dispose();

    /// <summary>Builds a screen alone, with one copy of each of its templates.</summary>
    public void Build(string screen)
    {
        Stage.Clear();
        if (Screens.Build(screen, Stage.Scene) is { } built) Check(built, screen);
        Stage.Clear();
    }

    void Check(SceneObject thing, string screen)
    {
        var components = thing.FindAll<Component>().ToList();
        foreach (var deaf in components.Select(component => component.Object).Distinct().Where(part => part is { Key: not Key.None, TakesTaps: false }))
            Faults.Add($"{screen}: {deaf.Path} has a key but takes no taps");
        foreach (var move in components.OfType<Move>()) move.Object.Position = move.To;
        foreach (var button in components.OfType<Button>().Where(IsCut)) Faults.Add($"{screen}: the window cuts {button.Object.Path}, \"{button.Text}\"");
        foreach (var scroll in components.OfType<Scroll>().Where(HidesItsEnd)) Faults.Add($"{screen}: nobody can scroll to the end of {scroll.Object.Path}");
        foreach (var component in components)
            foreach (var field in Fields(component.GetType()))
                switch (field.GetValue(component))
                {
                    case null when nullability.Create(field).ReadState == NullabilityState.NotNull:
                        Faults.Add($"{screen}: no element fills {component.GetType().Name}.{field.Name}");
                        break;
                    case Template template: Copy(template, screen); break;
                    case List<Template> templates: templates.ForEach(template => Copy(template, screen)); break;
                }
    }

    /// <summary>Whether the edge of the window cuts a button that can't be scrolled into view. A button completely outside is only waiting to enter.</summary>
    static bool IsCut(Button button)
    {
        var (place, half) = (button.Object.Middle, button.Object.Area.Size / 2);
        bool Crosses(float middle, float half, float edge) => Math.Abs(middle) + half > edge + Edge && Math.Abs(middle) - half < edge;
        return button.Object.FindInParents<Scroll>() == null && (Crosses(place.X, half.X, Canvas.Width / 2) || Crosses(place.Y, half.Y, Canvas.Height / 2));
    }

    /// <summary>Whether the content is larger than the view in a direction in which it doesn't scroll.</summary>
    static bool HidesItsEnd(Scroll scroll) => !scroll.Horizontal && scroll.Reach.X > 0 || !scroll.Vertical && scroll.Reach.Y > 0;

    void Copy(Template template, string screen)
    {
        if (copied.Add(template.Where)) Check(template.Copy(), screen);
    }

    static IEnumerable<FieldInfo> Fields(Type type)
    {
        for (var at = type; at != null && at != typeof(Component); at = at.BaseType)
            foreach (var field in at.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                if (!field.IsInitOnly && !field.Name.StartsWith('<') && IsFilled(field.FieldType)) yield return field;
    }

    static bool IsFilled(Type type) => type == typeof(SceneObject) || type == typeof(Template) || typeof(Component).IsAssignableFrom(type)
        || type.IsGenericType && typeof(IList).IsAssignableFrom(type) && IsFilled(type.GetGenericArguments()[0]);
}
