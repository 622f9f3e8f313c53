using System.Collections.Concurrent;
using Engine;
using Microsoft.Xna.Framework;
using SkiaSharp;
using Matrix3x2 = System.Numerics.Matrix3x2;

namespace MirelQuorin.Artist;

/// <summary>Plays clips in the engine, in a window that nobody sees, and lays their moments side by side.</summary>
static class FilmStrip
{
    static readonly BlockingCollection<Action<Canvas>> work = [];

    // The framework draws only on the thread that touched it first.
    static readonly Lazy<Thread> thread = new(() =>
    {
        var thread = new Thread(Live) { IsBackground = true };
        thread.Start();
        return thread;
    });

    /// <summary>Fourteen moments of one clip. <paramref name="foot"/>: how high the root stands above the foot of its cell.</summary>
    public static void Save(string path, Func<RigData> rig, string clip, float scale = .42f, float foot = 70) => Do(canvas =>
    {
        var player = Ready(rig(), clip);
        var step = 0f;
        Draw(canvas, path, 7, 2, scale, foot, (_, _) =>
        {
            player.Update(step);
            step = player.Data!.Clips[clip].Length / 13;
            return player;
        });
    });

    /// <summary>One clip for many figures: a column for each, a row for each of some moments.</summary>
    public static void Save(string path, IEnumerable<Func<RigData>> cast, string clip, float[] moments) => Do(canvas =>
    {
        var players = cast.Select(rig => Ready(rig(), clip)).ToList();
        Draw(canvas, path, players.Count, moments.Length, 1.05f / moments.Length, 40, (column, row) =>
        {
            players[column].Update(moments[row] - (row == 0 ? 0 : moments[row - 1]));
            return players[column];
        });
    });

    /// <summary>Four moments of a clip that fills the canvas round its middle.</summary>
    public static void Save(string path, Func<RigData> rig, string clip, float[] moments, Action<RigPlayer>? prepare = null) => Do(canvas =>
    {
        var player = Ready(rig(), clip);
        prepare?.Invoke(player);
        var now = 0f;
        Draw(canvas, path, 2, 2, .5f, Canvas.Height / 4f, (column, row) =>
        {
            var next = moments[row * 2 + column];
            player.Update(next - now);
            now = next;
            return player;
        }, false);
    });

    /// <summary>Somebody on a stage: the soles at x,y, counted from the top left, in the middle of a clip.</summary>
    public readonly record struct Actor(Func<RigData> Rig, string Clip, float Time, float X, float Y, float Size, bool ToTheRight = true);

    /// <summary>A scene that holds still: a backdrop, and actors from back to front.</summary>
    public static void Save(string path, SKBitmap backdrop, IReadOnlyList<Actor> actors) => Do(canvas =>
    {
        var scene = Pictures.Load(backdrop.Png(), "backdrop");
        var players = actors.Select(actor => Ready(actor.Rig(), actor.Clip)).ToList();
        while (!scene.Ready) Pictures.Update();
        var batch = canvas.Begin();
        scene.Draw(batch, Matrix3x2.Identity, Canvas.Area, Color.White);
        for (var i = 0; i < players.Count; i++)
        {
            var actor = actors[i];
            players[i].Flip = actor.ToTheRight;
            players[i].Update(actor.Time);
            players[i].Draw(batch, Matrix3x2.CreateScale(actor.Size)
                * Matrix3x2.CreateTranslation(actor.X - Canvas.Width / 2f, Canvas.Height / 2f - actor.Y), Color.White);
        }
        canvas.End();
        canvas.Shot(path);
    });

    /// <summary>A rig with its texture, straight from the artist's hands.</summary>
    public static Func<RigData> Fresh((RigData Rig, SKBitmap Texture) made)
    {
        var png = made.Texture.Png();
        made.Texture.Dispose();
        return () =>
        {
            made.Rig.Texture = Pictures.Load(png, "fresh");
            return made.Rig;
        };
    }

    /// <summary>A rig as the game reads it.</summary>
    public static Func<RigData> Written(string archive, string name) =>
        () => RigData.Load(Engine.Archive.Open(archive)!, name) ?? throw new InvalidDataException($"{archive} has no rig {name}.");

    static void Draw(Canvas canvas, string path, int columns, int rows, float scale, float foot, Func<int, int, RigPlayer> player,
        bool floor = true)
    {
        float width = Canvas.Width / (float)columns, height = Canvas.Height / (float)rows;
        var batch = canvas.Begin();
        batch.Fill(Matrix3x2.Identity, Canvas.Area, new Color(0x5e, 0x45, 0x60));
        for (var row = 0; row < rows; row++)
        {
            var low = Canvas.Height / 2f - (row + 1) * height;
            if (floor) batch.Fill(Matrix3x2.Identity, new Area(-Canvas.Width / 2, low, Canvas.Width / 2, low + foot),
                new Color(0x6e, 0x48, 0x4a));
            for (var column = 0; column < columns; column++)
            {
                var left = column * width - Canvas.Width / 2f;
                if (!floor) batch.PushClip(new Area(left, low, left + width - 6, low + height - 6));
                player(column, row).Draw(batch, Matrix3x2.CreateScale(scale) * Matrix3x2.CreateTranslation(left + width / 2, low + foot),
                    Color.White);
                if (!floor) batch.PopClip();
            }
        }
        canvas.End();
        canvas.Shot(path);
    }

    // A clip begins from the way that a figure usually stands, with its cloth at rest.
    static RigPlayer Ready(RigData rig, string clip)
    {
        while (rig.Texture is { Ready: false })
        {
            Pictures.Update();
            Thread.Sleep(1);
        }
        var player = new RigPlayer(rig);
        if (rig.Clips.ContainsKey("wait"))
        {
            player.Play(0, "wait", true);
            player.Update(2);
        }
        player.Play(0, clip, rig.Clips[clip].Loop);
        return player;
    }

    static void Do(Action<Canvas> draw)
    {
        _ = thread.Value;
        var done = new TaskCompletionSource();
        work.Add(canvas =>
        {
            try
            {
                draw(canvas);
                done.SetResult();
            }
            catch (Exception e)
            {
                done.SetException(e);
            }
        });
        done.Task.GetAwaiter().GetResult();
    }

    static void Live()
    {
        Environment.SetEnvironmentVariable("SDL_VIDEODRIVER", "offscreen");
        using var game = new Game();
        _ = new GraphicsDeviceManager(game) { GraphicsProfile = Microsoft.Xna.Framework.Graphics.GraphicsProfile.HiDef };
        game.RunOneFrame();
        Pictures.Start(game.GraphicsDevice);
        using var canvas = new Canvas(game.GraphicsDevice, true);
        foreach (var each in work.GetConsumingEnumerable()) each(canvas);
    }
}
