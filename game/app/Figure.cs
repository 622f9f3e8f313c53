using System.Numerics;

namespace MirelQuorin;

/// <summary>An animated figure: a Mirel in one of their Styles, an enemy, or any other rig of the content.</summary>
public class Figure : Rig
{
    /// <summary>Seconds from a held pose back to rest.</summary>
    const float BlendSeconds = .3f;

    /// <summary>The phase difference between neighbours, as part of a breath. With this value no two of them move in step.</summary>
    const float PhaseStep = .618f;

    (ContentPath, string) wanted;

    /// <summary>The width of the shadow on the floor, in the figure's own points; 0 for none. The shadow stays in place when the figure jumps.</summary>
    public float Ground { get; set; }

    /// <summary>The number of a figure that stands beside others. Without it, equal figures would breathe and blink in step.</summary>
    public int Number { get; set => State.Phase = (field = value) * PhaseStep % 1; }

    public Figure() => Shadow = .42f;

    /// <summary>Shows the rig of a Style or an enemy.</summary>
    public void Load(string imageId, string charaId, Action<bool>? done = null) =>
        Load(ContentPath.Style(imageId, charaId), imageId + FileConstants.FILE_OPTION_STYLE, done);

    /// <summary>
    /// Shows a rig, which is downloaded first if it isn't on this machine. If it isn't available, nothing changes. Only the last request counts.
    /// </summary>
    /// <param name="rig">The name in the archive, without the usual ending.</param>
    public void Load(ContentPath archive, string rig, Action<bool>? done = null)
    {
        wanted = (archive, rig);
        Archives.Open(this, archive, opened =>
        {
            if (wanted != (archive, rig)) return;
            var data = opened == null ? null : RigModel.Load(opened, rig + FileConstants.FILE_RIG_DATA);
            if (data != null) Data = data;
            done?.Invoke(data != null);
        });
    }

    /// <summary>The rig that was requested last.</summary>
    public string Wanted => wanted.Item2 ?? "";

    /// <summary>Removes the rig, and cancels a request that is still loading.</summary>
    public void Clear() => (wanted, Data) = (default, null);

    /// <summary>Loads a rig in advance that may be needed soon.</summary>
    public static void Preload(Component owner, string imageId, string charaId) => Archives.Open(owner, ContentPath.Style(imageId, charaId), opened =>
    {
        if (opened != null) RigModel.Load(opened, imageId + FileConstants.FILE_OPTION_STYLE + FileConstants.FILE_RIG_DATA);
    });

    /// <summary>Plays the victory clip once, and then rests again.</summary>
    public void PlayVictory()
    {
        if (State.Playing(0)?.Clip == CommonConstants.STYLE_ACTION_VICTORY) return;
        var rest = StartingAnimation == "" ? CommonConstants.STYLE_ACTION_WAIT : StartingAnimation;
        State.Play(0, CommonConstants.STYLE_ACTION_VICTORY).Then(() => State.Play(0, rest, true, BlendSeconds));
    }

    protected override void OnDraw(Batch batch, in Matrix3x2 place, float alpha)
    {
        if (Ground > 0 && Enabled && Data != null)
            Pictures.Get("shadow").Draw(batch, place, new Area(-Ground / 2, -Ground / 8, Ground / 2, Ground / 8), Rgba.White.Premultiplied(alpha));
        base.OnDraw(batch, place, alpha);
    }
}
