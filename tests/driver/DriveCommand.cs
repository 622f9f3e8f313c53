/*
 * Runs the game with a driver that plays steps from a file, from standard input, or none if just a
 * scene is given. Options are read before the launcher is created, so a wrong call ends with code
 * 2 and no game. The driver is attached to the host before Run, and its failure is looked at once
 * Run returns: code 0 without one, otherwise 1 with the logged errors.
 */
using Engine;
using MirelQuorin.Desktop;
using File = System.IO.File;

namespace MirelQuorin.Tests;

/// <summary><c>drive FILE</c>, or <c>-</c> for steps that come from standard input.</summary>
static class DriveCommand
{
    public static int Run(string[] args)
    {
        StartOptions options;
        IEnumerable<string?> lines;
        try
        {
            options = StartOptions.Read(args);
            // SingleOrDefault throws InvalidOperationException for more than one file, which is
            // why that type is caught below.
            var file = options.Rest.SingleOrDefault() ?? (options.Scene != "" ? "" : throw new ArgumentException("drive FILE, or - for standard input"));
            lines = file switch
            {
                "-" => Driver.Live(Console.In),
                "" => [],
                _ => File.ReadAllLines(file),
            };
        }
        catch (Exception fault) when (fault is ArgumentException or InvalidOperationException or IOException)
        {
            Console.Error.WriteLine(fault.Message);
            return 2;
        }
        using var launcher = new Launcher(options, !options.Window, typeof(Driver).Assembly);
        Screens.Include(Path.Combine(House.Root, "tests", "gallery"));
        var driver = new Driver(launcher.Host, lines, options.Speed, line => More(launcher, line));
        launcher.Host.Run();
        if (driver.Failure == null) return 0;
        Console.Error.WriteLine(driver.Failure);
        foreach (var line in Log.Last.Where(l => l.Level == LogLevel.Error)) Console.Error.WriteLine(line);
        return 1;
    }

    /// <summary>
    /// Handles the verb that needs the launcher's server; false tells the driver that the step
    /// isn't known here either.
    /// </summary>
    static bool More(Launcher launcher, Line line)
    {
        if (line.Verb != "backend") return false;
        if (launcher.Server is not { } server) throw new StepFailed("this build starts no server");
        server.Faults.Apply(line.Words);
        return true;
    }
}
