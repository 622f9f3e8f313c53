using Engine;
using MirelQuorin.Desktop;
using Matrix3x2 = System.Numerics.Matrix3x2;

namespace MirelQuorin.Tools;

/// <summary>A figure that is shown at a fixed moment of a clip.</summary>
sealed class Actor : Rig
{
    static readonly Area shadow = new(-210, -34, 210, 30);

    /// <summary>The id of a Style or an enemy. Effects are set through <see cref="Rig.Data"/> instead.</summary>
    public string Who { get; set; } = "";
    public string Clip { get; set; } = "wait";
    public float Time { get; set; }
    public string Face { get; set; } = RigKey.Own;

    protected internal override void OnCreate()
    {
        if (Who != "" && Archive.Open(Path.Combine(Installation.Content, $"files/31/{Who[..2]}/{Who.ToLowerInvariant()}_style.aba")) is { } archive)
            Data = RigModel.Load(archive, Who + "_style_SkeletonData");
        if (Data == null) return;
        // The troupe stands on the left, so its figures are mirrored to face the enemies.
        State.Flip = Who.StartsWith('0');
        if (Who != "") State.Play(0, "wait", true);
        State.Update(2);
        State.Play(0, Clip);
        State.Update(Time);
        if (Face != RigKey.Own)
            foreach (var slot in new[] { "face", "brows" }) State.SetPicture(slot, Face);
    }

    protected internal override void OnAnimate() { }

    protected internal override void OnDraw(Batch batch, in Matrix3x2 place, float alpha)
    {
        if (Who != "") Pictures.Get("shadow").Draw(batch, place, shadow, Rgba.White.Premultiplied(alpha));
        base.OnDraw(batch, place, alpha);
    }
}
