/*
 * Turns a plan into live objects in two passes, because a link may name an object that is made
 * later. Make creates an object with its components, then calls itself for the children; Create
 * and ApplyAttribute set plain values at once and put links and events into a waiting list. Build
 * works through that list when the whole tree stands, then calls OnCreate and ends the build. The
 * lists and the top object belong to one build, so each plan needs a new builder.
 */
using System.Text.RegularExpressions;

namespace Engine;

/// <summary>Builds one plan: first objects, components and values, then links and handlers, then <c>OnCreate</c>, parents first.</summary>
sealed partial class ScreenBuilder
{
    /// <summary>
    /// Parents come before their children, since Make creates an object's own components first.
    /// OnCreate is called in this order.
    /// </summary>
    readonly List<Component> created = [];
    readonly List<(Plan.Attribute Word, Member Member, object On, SceneObject Thing, string Where)> late = [];
    SceneObject? top;

    public SceneObject Build(Plan plan, SceneObject parent, int index = int.MaxValue)
    {
        var thing = Make(plan, parent, index);
        foreach (var (attribute, member, on, at, where) in late)
            if (member.IsEvent)
            {
                Handlers.Bind(member, on, at, attribute.Value, where);
                if (attribute.Name == "tap") at.Handler = attribute.Value;
            }
            else if (Links.Find(at, attribute.Value, member.Type) is { } found) member.Set(on, found);
            else Screens.LogError(where, $"{attribute.Name}=\"{attribute.Value}\" names nothing");
        foreach (var component in created)
            if (component.Enter()) Frame.Guard(component, static c => c.OnCreate());
        thing.EndBuild();
        return thing;
    }

    SceneObject Make(Plan plan, SceneObject parent, int index)
    {
        var thing = new SceneObject(plan.Name ?? plan.Class.Name) { Plan = plan };
        // The first object made is the top. It is marked as building before it joins its parent,
        // so that it doesn't count as shown while half finished.
        if (top == null)
        {
            top = thing;
            thing.Building = true;
        }
        thing.MoveTo(parent, index);
        Create(plan, thing);
        foreach (var part in plan.Components) Create(part, thing);
        // Templates aren't built here. They wait for the next sibling that is: with the children
        // T1, T2, A, T3, both T1 and T2 get A as Next, and T3 gets none.
        List<Template>? waiting = null;
        foreach (var child in plan.Children)
            if (child.Template is { } field)
            {
                var template = new Template(child, thing);
                Fill(field, thing, template, child.Where);
                (waiting ??= []).Add(template);
            }
            else
            {
                var built = Make(child, thing, int.MaxValue);
                foreach (var template in waiting ?? []) template.Next = built;
                waiting = null;
            }
        // Lower-case names are for links only: as fields they would clash with the widgets' own.
        if (plan.Name is { } name && thing != top && !char.IsLower(name[0])) Fill(name, parent, thing, plan.Where);
        return thing;
    }

    void Create(Plan plan, SceneObject thing)
    {
        var component = (Component)Activator.CreateInstance(plan.Class, true)!;
        thing.Attach(component);
        created.Add(component);
        foreach (var attribute in plan.Attributes)
            if (attribute.State == null) ApplyAttribute(attribute, plan, thing, component);
        // State values are only recorded here. ChangeStates reads the normal value from the member
        // before it first applies one, so the plain values must be set by then.
        foreach (var attribute in plan.Attributes)
            if (attribute.State != null) ApplyAttribute(attribute, plan, thing, component);
    }

    void ApplyAttribute(Plan.Attribute attribute, Plan plan, SceneObject thing, Component component)
    {
        if (attribute.Member is not { } member)
        {
            Screens.LogError(plan.Where, $"{plan.Class.Name} knows no word {attribute.Name}");
            return;
        }
        // The member may belong to the object or to the component, and its declaring class tells
        // which one receives the value.
        var on = member.Owner == typeof(SceneObject) ? (object)thing : component;
        if (member.IsEvent || member.IsLink)
        {
            late.Add((attribute, member, on, thing, plan.Where));
            return;
        }
        try
        {
            // Attribute instances are shared between plans, so the converted value serves them
            // all. A text that can't be converted is logged, and the remaining attributes still
            // apply.
            var value = attribute.Converted ??= Member.Convert(attribute.Value, member.Type);
            if (attribute.State == null) member.Set(on, value);
            else thing.AddStateValue(member, on, attribute.State, value);
        }
        catch (Exception fault)
        {
            Screens.LogError(plan.Where, $"{attribute.Name}=\"{attribute.Value}\": {fault.Message}");
        }
    }

    /// <summary>Assigns an object to the field of this name in the nearest component around it that has one.</summary>
    void Fill(string name, SceneObject from, object thing, string where)
    {
        // "_Icon" sets the field itself, "_List[2]" sets the element at index 2, and "_List[]"
        // appends.
        var match = Place().Match(name);
        var field = match.Groups[1].Value;
        var place = int.TryParse(match.Groups[3].Value, out var number) ? number : (int?)null;
        // The search ends at the top object, so a name can't fill a field of the scene outside.
        // The first component with the field ends it too, even if the field can't hold the object.
        for (var at = from; at != null; at = at == top ? null : at.Parent)
            foreach (var component in at.Components)
            {
                if (Member.Of(component.GetType(), field) is not { IsEvent: false } member) continue;
                if (!member.Fill(component, thing, place, match.Groups[2].Success && place == null))
                    Screens.LogError(where, $"{component.GetType().Name}.{field} can't hold this: it is a {member.Type.Name}");
                return;
            }
        Screens.LogError(where, $"no field {field} around it");
    }

    [GeneratedRegex(@"^(\w+)(\[(\d*)\])?$")]
    private static partial Regex Place();
}
