using Engine;
using SkiaSharp;

namespace MirelQuorin.Artist.Monsters;

/// <summary>Packs a monster's parts into a texture and adapts the shared clips (clips.txt) to it.</summary>
static class MonsterRig
{
    static readonly Lazy<Dictionary<string, ClipText>> texts = new(() => ClipText.Read(Sources.Text("monsters/clips.txt")));

    /// <param name="special">Tracks titled "CLIP, SPECIAL" replace the common ones.</param>
    public static (RigModel Rig, SKBitmap Texture) Make(Monster monster, string special, float scale)
    {
        var rig = new RigModel { Scale = scale };
        rig.Bones.AddRange(monster.Bones);
        using var sheet = new PartSheet(scale);
        foreach (var part in monster.Parts)
        {
            var lids = part.Name == Monster.Lids;
            var slot = new RigSlot(part.Name, part.Bone) { Strip = part.Strip, Color = [lids ? 0 : 1, 1, 1, 1] };
            rig.Slots.Add(slot);
            sheet.Add(slot, part.Name, paper =>
            {
                part.Draw(paper);
                Monster.Shade(paper.Canvas, new(-50, -50, Monster.Frame + 50, Monster.Frame + 50), SKBlendMode.SrcATop);
            }, !lids);
        }
        var texture = sheet.Pack();
        // Each monster has its own speed, so that they don't breathe or blink in time.
        var tempo = new Dice(special).Between(.84f, 1.26f);
        foreach (var (title, text) in texts.Value.Where(pair => !pair.Key.Contains(',')))
        {
            var clip = (texts.Value.TryGetValue($"{title}, {special}", out var own) ? text.With(own) : text).For(rig);
            foreach (var bone in monster.Opposite)
                if (clip.Keys.TryGetValue(bone + ".r", out var keys))
                    clip.Keys[bone + ".r"] = [.. keys.Select(key => key with { Value = -key.Value })];
            rig.Clips[title] = clip.Loop ? FigureClips.Stretched(clip, tempo) : clip;
        }
        return (rig, texture);
    }
}
