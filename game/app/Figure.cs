using System.Numerics;

namespace MirelQuorin;

/// <summary>Somebody alive on the screen: a Mirel in one of their Styles, an enemy, or any other rig of the content.</summary>
public class Figure : Rig
{
    /// <summary>Seconds from a held pose back to rest.</summary>
    const float Settling = .3f;

    /// <summary>Neighbours breathe so far apart, as part of a breath: however many they are, no two are alike.</summary>
    const float Apart = .618f;

    (ContentPath, string) wanted;

    /// <summary>How wide the shadow on the floor is, in its own points; 0: it stands on nothing that is seen. It stays there when somebody jumps.</summary>
    public float Ground { get; set; }

    /// <summary>Where several stand side by side, each has a number: two of one kind would breathe and blink as one.</summary>
    public int Number { get; set => State.Phase = (field = value) * Apart % 1; }

    public Figure() => Shadow = .42f;

    /// <summary>Puts on the figure of a Style or an enemy.</summary>
    public void Wear(string imageId, string charaId, Action<bool>? done = null) =>
        Wear(ContentPath.Style(imageId, charaId), imageId + FileConstants.FILE_OPTION_STYLE, done);

    /// <summary>Puts on a rig, fetched first if it isn't on this machine. If it can't be had, nothing changes. Only the last wish counts.</summary>
    /// <param name="rig">Its name in the archive, without the usual ending.</param>
    public void Wear(ContentPath archive, string rig, Action<bool>? done = null)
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

    /// <summary>The rig that was asked for last.</summary>
    public string Wanted => wanted.Item2 ?? "";

    /// <summary>Nobody is seen any more, and whoever was still on the way doesn't come.</summary>
    public void Leave() => (wanted, Data) = (default, null);

    /// <summary>Reads somebody ahead who may be wanted soon, so that nobody waits for them then.</summary>
    public static void Expect(Component owner, string imageId, string charaId) => Archives.Open(owner, ContentPath.Style(imageId, charaId), opened =>
    {
        if (opened != null) RigModel.Load(opened, imageId + FileConstants.FILE_OPTION_STYLE + FileConstants.FILE_RIG_DATA);
    });

    /// <summary>Jumps for joy, and goes on as before.</summary>
    public void React()
    {
        if (State.Playing(0)?.Clip == CommonConstants.STYLE_ACTION_VICTORY) return;
        var rest = StartingAnimation == "" ? CommonConstants.STYLE_ACTION_WAIT : StartingAnimation;
        State.Play(0, CommonConstants.STYLE_ACTION_VICTORY).Then(() => State.Play(0, rest, true, Settling));
    }

    protected override void OnDraw(Batch batch, in Matrix3x2 place, float alpha)
    {
        if (Ground > 0 && Enabled && Data != null)
            Pictures.Get("shadow").Draw(batch, place, new Area(-Ground / 2, -Ground / 8, Ground / 2, Ground / 8), Ink.White.Premultiplied(alpha));
        base.OnDraw(batch, place, alpha);
    }
}
