using System.IO.Pipes;
using System.Security.Cryptography;
using System.Text;

namespace Engine;

/// <summary>
/// Locks a folder for one process, since two would overwrite each other's data. A second process can ask the first one to show its window. The
/// operating system releases the lock however the process ends.
/// </summary>
public sealed class FolderLock : IDisposable
{
    static readonly TimeSpan timeout = TimeSpan.FromSeconds(3);

    const string LockFileName = ".open";

    readonly FileStream lockFile;
    readonly CancellationTokenSource disposed = new();

    FolderLock(FileStream lockFile) => this.lockFile = lockFile;

    /// <summary>Locks a folder. Returns null if another process has locked it. Throws, like any write, if the folder can't be written.</summary>
    /// <param name="windowRequested">
    /// Called on another thread when a second process asks for this one's window. Must call its argument, with true if the window has been shown.
    /// </param>
    public static FolderLock? Take(string folder, Action<Action<bool>> windowRequested)
    {
        PrivateFolder.Make(folder);
        try
        {
            var isOurs = MayEmpty(folder);
            var folderLock = new FolderLock(new(Path.Combine(folder, LockFileName), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None));
            // A length of 1 marks the folder for good as one that held other files before: they must never be deleted.
            if (!isOurs) folderLock.lockFile.SetLength(1);
            Task.Run(() => folderLock.Listen(PipeName(folder), windowRequested));
            return folderLock;
        }
        catch (IOException fault) when (IsTaken(fault))
        {
            return null;
        }
    }

    /// <summary>Whether everything in the folder belongs to the game and may be deleted: the folder is empty, or was when it was first locked.</summary>
    public static bool MayEmpty(string folder) =>
        !Directory.Exists(folder) || new FileInfo(Path.Combine(folder, LockFileName)) is { Exists: true, Length: 0 }
            || !Directory.EnumerateFileSystemEntries(folder).Any();

    /// <summary>Deletes everything in the folder except the lock file.</summary>
    public void Empty()
    {
        foreach (var entry in new DirectoryInfo(Path.GetDirectoryName(lockFile.Name)!).EnumerateFileSystemInfos().Where(entry => entry.Name != LockFileName))
            if (entry is DirectoryInfo { LinkTarget: null } folder) folder.Delete(true);
            else entry.Delete();
    }

    /// <summary>Asks the process that has locked the folder to show its window. Returns false if it doesn't.</summary>
    public static bool RequestWindow(string folder)
    {
        using var timeLimit = new CancellationTokenSource(timeout);
        while (!timeLimit.IsCancellationRequested)
            try
            {
                using var pipe = new NamedPipeClientStream(".", PipeName(folder), PipeDirection.In, PipeOptions.Asynchronous | PipeOptions.CurrentUserOnly);
                pipe.ConnectAsync(timeLimit.Token).GetAwaiter().GetResult();
                var answer = new byte[1];
                if (pipe.ReadAsync(answer, timeLimit.Token).AsTask().GetAwaiter().GetResult() == 1) return answer[0] == 1;
            }
            catch (IOException)
            {
                // The pipe was just being closed after another call.
                Thread.Sleep(10);
            }
            catch (Exception fault) when (fault is UnauthorizedAccessException or OperationCanceledException or ArgumentException)
            {
                // An ArgumentException means that the path of TMPDIR is too long for a pipe.
                return false;
            }
        return false;
    }

    async Task Listen(string name, Action<Action<bool>> windowRequested)
    {
        while (!disposed.IsCancellationRequested)
            try
            {
                using var pipe = new NamedPipeServerStream(name, PipeDirection.Out, 1, PipeTransmissionMode.Byte,
                    PipeOptions.Asynchronous | PipeOptions.CurrentUserOnly);
                await pipe.WaitForConnectionAsync(disposed.Token);
                var answer = new TaskCompletionSource<bool>(TaskCreationOptions.RunContinuationsAsynchronously);
                windowRequested(answer.SetResult);
                pipe.WriteByte((byte)(await answer.Task.WaitAsync(timeout, disposed.Token) ? 1 : 0));
            }
            catch (Exception fault) when (fault is IOException or UnauthorizedAccessException or OperationCanceledException or TimeoutException)
            {
                // The caller has gone, or the system has no pipes: without a pause that would be a busy loop.
                await Task.Delay(100);
            }
    }

    /// <summary>Whether the error means that the file is in use (EAGAIN).</summary>
    public static bool IsTaken(IOException fault) => fault.HResult == 11;

    static string PipeName(string folder) => "folder-" + Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(Path.GetFullPath(folder))))[..16];

    public void Dispose()
    {
        disposed.Cancel();
        lockFile.Dispose();
    }
}
