using System.IO.Pipes;
using System.Security.Cryptography;
using System.Text;

namespace Engine;

/// <summary>
/// Keeps a folder to one program: two would write their memories over each other. Whoever comes second can knock. The system takes the key
/// back however its program ends.
/// </summary>
public sealed class FolderKey : IDisposable
{
    static readonly TimeSpan patience = TimeSpan.FromSeconds(3);

    const string Door = ".open";

    readonly FileStream door;
    readonly CancellationTokenSource gone = new();

    FolderKey(FileStream door) => this.door = door;

    /// <summary>Null: another program has it. Throws as any writing does where nothing can be written.</summary>
    /// <param name="knocked">Somebody is at the door. Called on another thread; answers true once this program has shown itself.</param>
    public static FolderKey? Take(string folder, Action<Action<bool>> knocked)
    {
        PrivateFolder.Make(folder);
        try
        {
            var isOurs = MayEmpty(folder);
            var key = new FolderKey(new(Path.Combine(folder, Door), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None));
            // The sign is for all times: what lay here before belongs to somebody.
            if (!isOurs) key.door.SetLength(1);
            Task.Run(() => key.Listen(NameOf(folder), knocked));
            return key;
        }
        catch (IOException fault) when (IsTaken(fault))
        {
            return null;
        }
    }

    /// <summary>Whether all in a folder belongs to whoever takes its key: it is empty, or was when it got one.</summary>
    public static bool MayEmpty(string folder) =>
        !Directory.Exists(folder) || new FileInfo(Path.Combine(folder, Door)) is { Exists: true, Length: 0 }
            || !Directory.EnumerateFileSystemEntries(folder).Any();

    /// <summary>Removes all in the folder but the key.</summary>
    public void Empty()
    {
        foreach (var entry in new DirectoryInfo(Path.GetDirectoryName(door.Name)!).EnumerateFileSystemInfos().Where(entry => entry.Name != Door))
            if (entry is DirectoryInfo { LinkTarget: null } folder) folder.Delete(true);
            else entry.Delete();
    }

    /// <summary>Asks the program that has the folder to show itself. False if it doesn't.</summary>
    public static bool Knock(string folder)
    {
        using var patient = new CancellationTokenSource(patience);
        while (!patient.IsCancellationRequested)
            try
            {
                using var pipe = new NamedPipeClientStream(".", NameOf(folder), PipeDirection.In, PipeOptions.Asynchronous | PipeOptions.CurrentUserOnly);
                pipe.ConnectAsync(patient.Token).GetAwaiter().GetResult();
                var answer = new byte[1];
                if (pipe.ReadAsync(answer, patient.Token).AsTask().GetAwaiter().GetResult() == 1) return answer[0] == 1;
            }
            catch (IOException)
            {
                // The door was just closing behind somebody else.
                Thread.Sleep(10);
            }
            catch (Exception fault) when (fault is UnauthorizedAccessException or OperationCanceledException)
            {
                return false;
            }
        return false;
    }

    async Task Listen(string name, Action<Action<bool>> knocked)
    {
        while (!gone.IsCancellationRequested)
            try
            {
                using var pipe = new NamedPipeServerStream(name, PipeDirection.Out, 1, PipeTransmissionMode.Byte,
                    PipeOptions.Asynchronous | PipeOptions.CurrentUserOnly);
                await pipe.WaitForConnectionAsync(gone.Token);
                var answer = new TaskCompletionSource<bool>(TaskCreationOptions.RunContinuationsAsynchronously);
                knocked(answer.SetResult);
                pipe.WriteByte((byte)(await answer.Task.WaitAsync(patience, gone.Token) ? 1 : 0));
            }
            catch (Exception fault) when (fault is IOException or UnauthorizedAccessException or OperationCanceledException or TimeoutException)
            {
                // Who knocked has left. A moment's rest, or a system without pipes would keep a core busy.
                await Task.Delay(100);
            }
    }

    /// <summary>"Taken" among all that can go wrong with a file, as Linux, macOS and Windows number it.</summary>
    static bool IsTaken(IOException fault) => (fault.HResult & 0xffff) is 11 or 35 or 32;

    static string NameOf(string folder) => "folder-" + Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(Path.GetFullPath(folder))))[..16];

    public void Dispose()
    {
        gone.Cancel();
        door.Dispose();
    }
}
