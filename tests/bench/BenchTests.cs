using System.Diagnostics;

namespace MirelQuorin.Tests;

public class BenchTests
{
    /// <summary>The rows use classes of the tests, and would otherwise break unnoticed when those change.</summary>
    [Fact]
    public async Task Every_row_runs()
    {
        var start = new ProcessStartInfo("dotnet", $"\"{typeof(Bench).Assembly.Location}\" {Bench.Once}")
        {
            RedirectStandardOutput = true, RedirectStandardError = true,
        };
        using var program = Process.Start(start)!;
        var errors = program.StandardError.ReadToEndAsync();
        await program.StandardOutput.ReadToEndAsync();
        await program.WaitForExitAsync();
        Assert.True(program.ExitCode == 0, await errors);
    }
}
