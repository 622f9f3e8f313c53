namespace Engine;

public sealed partial class SceneObject
{
    Backdrop? background;

    /// <summary>A theme colour or a picture, drawn below everything in the object.</summary>
    public Backdrop? Background
    {
        get => background;
        set
        {
            if (background == value) return;
            background = value;
            Layout.Invalidate();
        }
    }

    /// <summary>Default colour of texts in this object.</summary>
    public Rgba? Ink { get; set; }

    internal Rgba InheritedInk
    {
        get
        {
            for (var at = this; at != null; at = at.Parent)
                if (at.Ink is { } ink) return ink;
            return Engine.Rgba.White;
        }
    }

    /// <summary>Shader effects for the object and everything in it: flash, shine, soft edges … Created on first use.</summary>
    public ShaderEffects Effects => effects ??= new();

    ShaderEffects? effects;

    /// <summary>Whether the object is drawn without colour, to show that it can't be used now.</summary>
    public bool Grey
    {
        get => effects is { Grey: > 0 };
        set
        {
            if (Grey != value) Effects.Grey = value ? 1 : 0;
        }
    }

    /// <summary>Whether children are cut off at the object's edges.</summary>
    public bool Clips { get; set; }

    internal void Draw(Batch batch, in Matrix3x2 above, float opacity)
    {
        if (!shown) return;
        opacity *= alpha;
        if (opacity <= 0) return;
        var place = Matrix * above;
        var special = effects is { Plain: false };
        if (special)
        {
            effects!.EffectArea = Area.Transform(place);
            batch.PushEffects(effects);
        }
        background?.Draw(batch, place, Area, opacity);
        DrawSelf(batch, place, opacity);
        if (Clips) batch.PushClip(Area.Transform(place));
        for (var i = 0; i < children.Count; i++) children[i].Draw(batch, place, opacity);
        if (Clips) batch.PopClip();
        for (var i = 0; i < components.Count; i++) components[i].OnDrawOver(batch, place, opacity);
        if (special) batch.PopEffects();
    }

    void DrawSelf(Batch batch, in Matrix3x2 place, float opacity)
    {
        try
        {
            for (var i = 0; i < components.Count; i++) components[i].OnDraw(batch, place, opacity);
        }
        catch (Exception fault)
        {
            Log.ErrorOnce($"{this} can't be drawn: {fault}");
        }
    }
}
