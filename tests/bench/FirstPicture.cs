/*
 * Times the start of a whole process, seen from outside. Prepare writes two pictures into a
 * temporary folder, and each measurement then starts this program again with an environment
 * variable that says what to show. In the child, Bench.Run calls RunAsChild, which draws either
 * the empty window or the scene from that folder and then prints one line. The parent stops its
 * clock when that line arrives, so the output of the child is part of the protocol. Dispose
 * deletes the folder after the last turn.
 */
using System.Diagnostics;
using Engine;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;

namespace MirelQuorin.Tests;

/// <summary>How long a player waits for the first picture. Each turn starts this program anew, once as an empty window and once as a small scene.</summary>
sealed class FirstPicture : Benchmark, IDisposable
{
    /// <summary>
    /// The variable holds either this word or the path of the picture folder; RunAsChild takes
    /// whatever isn't the word for a path.
    /// </summary>
    const string ChildVariable = "BENCH_FIRST_PICTURE", Window = "window";
    string folder;

    public override string Name => "start to first picture: two pictures and some Japanese text";
    public override string Reference => "an empty window of the framework, published alike";
    public override double Limit => 1.6;
    public override int Samples => 11;

    public override void Prepare()
    {
        folder = Directory.CreateTempSubdirectory("bench").FullName;
        for (var i = 0; i < 2; i++)
        {
            using var texture = new Texture2D(BenchWindow.Device, 512, 512);
            // Subtracting 256 puts the origin in the middle of the picture, where the rings have
            // their centre.
            texture.SetData([.. Enumerable.Range(0, 512 * 512).Select(at => Paper(at % 512 - 256, at / 512 - 256, i))]);
            using var file = File.Create(Path.Combine(folder, $"{i}.png"));
            texture.SaveAsPng(file, 512, 512);
        }
    }

    /// <summary>Rings of grainy paper on a transparent ground, about as hard to compress as our drawings.</summary>
    static Color Paper(int x, int y, int seed)
    {
        var radius = Math.Sqrt(x * x + y * y);
        // Integer arithmetic keeps the grain between -4 and 4: for x = 10, y = 0 and seed 0, 79190
        // % 97 is 38, and 38 / 24 is 1. The seed shifts the pattern, so the two pictures differ.
        var grain = (x * 7919 + y * 104729 + seed) % 97 / 24;
        return radius > 250 ? Color.Transparent : new Color(180 + grain, (int)(radius / 30) * 20 + grain, 90 + grain);
    }

    public override double MeasureOurs() => Start(folder);
    public override double MeasureReference() => Start(Window);

    public void Dispose() => Directory.Delete(folder, true);

    static double Start(string what)
    {
        var command = Environment.GetCommandLineArgs();
        var start = new ProcessStartInfo(Environment.ProcessPath!) { RedirectStandardOutput = true, RedirectStandardError = true };
        // Under the dotnet host the first word is the program itself.
        foreach (var word in command.Skip(Path.GetFileNameWithoutExtension(Environment.ProcessPath) == "dotnet" ? 0 : 1))
            start.ArgumentList.Add(word);
        start.Environment[ChildVariable] = what;
        var clock = Stopwatch.StartNew();
        using var program = Process.Start(start)!;
        // ReadLine waits for the first line, or returns null if the child ends without one, which
        // leads to the exception below. The clock is read before WaitForExit, so that the end of
        // the process doesn't count.
        var seen = program.StandardOutput.ReadLine();
        var time = clock.Elapsed.TotalMilliseconds;
        program.WaitForExit();
        if (seen != "seen")
            throw new InvalidOperationException($"the program showed nothing: {program.StandardError.ReadToEnd()}");
        return time;
    }

    /// <summary>Returns true if this program was started only to be timed; its work is then done.</summary>
    public static bool RunAsChild()
    {
        if (Environment.GetEnvironmentVariable(ChildVariable) is not { } what)
            return false;
        if (what == Window)
            ShowWindow();
        else
            ShowScene(what);
        // This line stops the clock of the parent, so it may only follow the finished picture.
        // Both methods have also disposed their window by now, so that time counts on either side.
        Console.WriteLine("seen");
        return true;
    }

    static void ShowWindow()
    {
        NativeEnvironment.Set("SDL_VIDEODRIVER", "offscreen");
        using var game = new Game();
        _ = new GraphicsDeviceManager(game) { GraphicsProfile = GraphicsProfile.HiDef };
        game.RunOneFrame();
        game.GraphicsDevice.Clear(Color.Black);
        // Reading a pixel back makes the drawing finish before the method returns.
        game.GraphicsDevice.GetBackBufferData(new Rectangle(0, 0, 1, 1), new Color[1], 0, 1);
    }

    static void ShowScene(string folder)
    {
        // Everything that needs no window begins before it is opened.
        var pictures = new[] { Pictures.Load(Path.Combine(folder, "0.png")), Pictures.Load(Path.Combine(folder, "1.png")) };
        // Nothing waits for this thread here, so the fonts are prepared while the window opens.
        new Thread(() => Fonts.Prepare(FontWeight.SemiBold)).Start();
        using var host = Host.Open("bench", offscreen: true, (800, 480));
        host.Opened += () =>
        {
            for (var i = 0; i < 2; i++)
            {
                var thing = Stage.Scene.Add("picture");
                (thing.Size, thing.Position) = (new(512, 512), new(i * 600 - 300, 100));
                thing.Add<Image>().Picture = pictures[i];
            }
            var text = Stage.Scene.Add("text");
            (text.Size, text.Position) = (new(1000, 60), new(0, -300));
            text.Add<Label>().Text = "旅の一座が、今夜も幕を上げます。";
        };
        // At least one frame runs, and more follow until both pictures have loaded.
        do
            host.RunOneFrame();
        while (!Array.TrueForAll(pictures, picture => picture.Ready));
        host.Canvas.Target!.GetData(0, new Rectangle(0, 0, 1, 1), new Color[1], 0, 1);
    }
}
