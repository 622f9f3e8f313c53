/*
 * Compares animated rigs with plain quads to show what the rig code itself costs. Prepare fills
 * the scene with two groups laid out on the same grid: figures that share one model but have a
 * player each, and Quads components that draw as many squares straight from a vertex array. Each
 * measurement shows one group and hides the other, so both can stay in the scene while the sides
 * alternate.
 */
using Engine;
using Microsoft.Xna.Framework.Graphics;
using Color = Microsoft.Xna.Framework.Color;
using Matrix3x2 = System.Numerics.Matrix3x2;

namespace MirelQuorin.Tests;

/// <summary>100 figures in which every part moves.</summary>
sealed class ManyRigs : Benchmark
{
    const int Rigs = 100, Parts = 16, PartSize = 24;
    readonly List<RigPlayer> players = [];
    SceneObject crowd, quads;

    public override string Name => "100 rigs of 16 plain parts, advanced and drawn";
    public override string Reference => "the same quads without rigs";
    public override double Limit => 1.3;
    public override int RunsPerSample => 3;

    public override void Prepare()
    {
        // Pictures need the window.
        _ = BenchWindow.Canvas;
        Stage.Clear();
        crowd = Stage.Scene.Add("crowd");
        quads = Stage.Scene.Add("quads");
        var rig = Figure();
        for (var i = 0; i < Rigs; i++)
        {
            var figure = At(crowd, i).Add<Rig>();
            figure.Data = rig;
            figure.State.Play(0, "wave", true);
            players.Add(figure.State);
            At(quads, i).Add<Quads>();
        }
    }

    static SceneObject At(SceneObject parent, int number)
    {
        var place = parent.Add("place");
        // Ten places make a row: number 0 lies at (-880, 500) and number 99 at (740, -400).
        place.Position = new(number % 10 * 180 - 880, number / 10 * -100 + 500);
        return place;
    }

    /// <summary>Each part is attached to another one, and all turn.</summary>
    static RigModel Figure()
    {
        var rig = new RigModel { Scale = 1f / PartSize, Texture = Pictures.White };
        rig.Bones.Add(new("root", null, 0, 0));
        var clip = new RigClip(1, true);
        for (var i = 0; i < Parts; i++)
        {
            float x = i % 4 * PartSize, y = i / 4 * PartSize;
            // The bones form a binary tree: 1 and 2 hang from bone 0, and 15 hangs from 7. Turning
            // one bone therefore moves all below it.
            rig.Bones.Add(new($"bone{i}", i == 0 ? null : $"bone{(i - 1) / 2}", x, y));
            rig.Slots.Add(new($"part{i}", $"bone{i}") { Pic = "part", Pics = { ["part"] = new(0, 0, 1, 1, x, y) } });
            // The last key returns to the 0 of the first, so the loop closes without a jump.
            clip.Keys[$"bone{i}.r"] = [new(0, 0), new(.5f, 10), new(1, 0)];
        }
        rig.Clips["wave"] = clip;
        return rig;
    }

    public override double MeasureOurs()
    {
        (crowd.Shown, quads.Shown) = (true, false);
        return BenchWindow.MeasureEngine(() =>
        {
            foreach (var player in players) player.Update(1 / 30f);
        });
    }

    public override double MeasureReference()
    {
        (crowd.Shown, quads.Shown) = (false, true);
        return BenchWindow.MeasureEngine(() => { });
    }

    sealed class Quads : Component
    {
        readonly VertexPositionColorTexture[] corners = new VertexPositionColorTexture[Parts * 4];

        protected internal override void OnDraw(Batch batch, in Matrix3x2 place, float alpha)
        {
            // The corners are computed at the first draw only, while their colour is still the
            // default. A place that moved later would not be followed.
            if (corners[0].Color == default) Write(place);
            batch.Quads(Pictures.White.Texture, corners);
        }

        void Write(in Matrix3x2 place)
        {
            var white = Pictures.White;
            for (var i = 0; i < corners.Length; i++)
            {
                bool right = i % 4 is 1 or 2, low = i % 4 is 2 or 3;
                // Corner 21 belongs to part 5, in column 1 and row 1. It is a right upper corner,
                // so x is 2 and y is 1, which is 48 to the right of the place and 24 below it.
                float x = i / 4 % 4 + (right ? 1 : 0), y = i / 16 + (low ? 1 : 0);
                corners[i] = new(new(place.M31 + x * PartSize, place.M32 - y * PartSize, 0), Color.White,
                    new(right ? white.U1 : white.U0, low ? white.V1 : white.V0));
            }
        }
    }
}
