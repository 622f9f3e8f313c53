/*
 * Calls SDL2 directly for windows, screens, clipboard, screen saver, text input and events.
 * Windows are raw SDL_Window pointers and results come back unchecked, so callers must test the
 * codes themselves. TextInput shows a typical path: Listen sets a hint and adds an event watch,
 * Start and Stop switch text input, and the watch releases long composed texts with Free.
 */
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>SDL functions that the framework doesn't expose. Strings are UTF-8.</summary>
static unsafe partial class Sdl
{
    /// <summary>
    /// The framework must use this same library, since window pointers and events belong to one
    /// loaded copy of SDL.
    /// </summary>
    const string Library = "libSDL2-2.0.so.0";

    /// <summary>
    /// Passed to SDL as an SDL_Rect, so the four ints must keep this order.
    /// </summary>
    [StructLayout(LayoutKind.Sequential)]
    public struct Rectangle
    {
        public int X, Y, Width, Height;
    }

    /// <summary>Name of the video driver. "offscreen" and "dummy" don't show windows.</summary>
    public static string VideoDriver => Marshal.PtrToStringUTF8(GetCurrentVideoDriver()) ?? "";

    /// <summary>
    /// The text belongs to SDL and must not be freed. It is null before video is initialised, which
    /// VideoDriver turns into an empty text.
    /// </summary>
    [LibraryImport(Library, EntryPoint = "SDL_GetCurrentVideoDriver")]
    private static partial nint GetCurrentVideoDriver();

    [LibraryImport(Library, EntryPoint = "SDL_SetClipboardText", StringMarshalling = StringMarshalling.Utf8)]
    public static partial int SetClipboardText(string text);

    /// <summary>
    /// The caller owns the returned UTF-8 text: read it first, then pass the pointer to Free.
    /// </summary>
    [LibraryImport(Library, EntryPoint = "SDL_GetClipboardText")]
    public static partial nint GetClipboardText();

    [LibraryImport(Library, EntryPoint = "SDL_free")]
    public static partial void Free(nint memory);

    /// <summary>
    /// FullScreenDesktop contains the FullScreen bit (0x1001 = 0x1000 | 0x1), so a test for that
    /// bit finds both modes; telling them apart needs the whole value.
    /// </summary>
    [Flags]
    public enum WindowState : uint { FullScreen = 0x1, Minimised = 0x40, Maximised = 0x80, FullScreenDesktop = 0x1001 }

    [LibraryImport(Library, EntryPoint = "SDL_GetWindowFlags")]
    public static partial WindowState GetWindowState(nint window);

    /// <summary>
    /// Takes FullScreen, FullScreenDesktop or 0, which returns to a window.
    /// </summary>
    [LibraryImport(Library, EntryPoint = "SDL_SetWindowFullscreen")]
    public static partial int SetFullScreen(nint window, WindowState state);

    [LibraryImport(Library, EntryPoint = "SDL_MinimizeWindow")]
    public static partial void MinimiseWindow(nint window);

    [LibraryImport(Library, EntryPoint = "SDL_MaximizeWindow")]
    public static partial void MaximiseWindow(nint window);

    [LibraryImport(Library, EntryPoint = "SDL_RestoreWindow")]
    public static partial void RestoreWindow(nint window);

    [LibraryImport(Library, EntryPoint = "SDL_SetWindowPosition")]
    public static partial void SetWindowPosition(nint window, int x, int y);

    [LibraryImport(Library, EntryPoint = "SDL_GetWindowPosition")]
    public static partial void GetWindowPosition(nint window, out int x, out int y);

    [LibraryImport(Library, EntryPoint = "SDL_GetWindowSize")]
    public static partial void GetWindowSize(nint window, out int width, out int height);

    /// <summary>Size of the window's frame; 0 until the window is shown.</summary>
    [LibraryImport(Library, EntryPoint = "SDL_GetWindowBordersSize")]
    public static partial int GetBorders(nint window, out int top, out int left, out int bottom, out int right);

    [LibraryImport(Library, EntryPoint = "SDL_GetWindowID")]
    public static partial uint GetWindowId(nint window);

    /// <summary>
    /// GetUsable numbers screens from 0 to this count less 1; a negative count is an error.
    /// </summary>
    [LibraryImport(Library, EntryPoint = "SDL_GetNumVideoDisplays")]
    public static partial int GetScreenCount();

    /// <summary>The part of a screen that isn't covered by panels and docks.</summary>
    [LibraryImport(Library, EntryPoint = "SDL_GetDisplayUsableBounds")]
    public static partial int GetUsable(int screen, out Rectangle free);

    [LibraryImport(Library, EntryPoint = "SDL_RaiseWindow")]
    public static partial void RaiseWindow(nint window);

    [LibraryImport(Library, EntryPoint = "SDL_DisableScreenSaver")]
    public static partial void DisableScreenSaver();

    /// <summary>Lets the screen saver start again after the time set in the system.</summary>
    [LibraryImport(Library, EntryPoint = "SDL_EnableScreenSaver")]
    public static partial void EnableScreenSaver();

    [LibraryImport(Library, EntryPoint = "SDL_SetHint", StringMarshalling = StringMarshalling.Utf8)]
    public static partial int SetHint(string name, string value);

    [LibraryImport(Library, EntryPoint = "SDL_StartTextInput")]
    public static partial void StartTextInput();

    [LibraryImport(Library, EntryPoint = "SDL_StopTextInput")]
    public static partial void StopTextInput();

    [LibraryImport(Library, EntryPoint = "SDL_SetTextInputRect")]
    public static partial void SetTextInputRect(in Rectangle place);

    /// <summary>
    /// The watch runs on whichever thread adds the event, and its function must stay valid while
    /// registered.
    /// </summary>
    [LibraryImport(Library, EntryPoint = "SDL_AddEventWatch")]
    public static partial void AddEventWatch(delegate* unmanaged[Cdecl]<nint, byte*, int> watch, nint data);

    /// <summary>
    /// SDL copies the event, so a stack buffer will do if it holds a full SDL_Event. 1 means
    /// queued, 0 filtered out, negative failed.
    /// </summary>
    [LibraryImport(Library, EntryPoint = "SDL_PushEvent")]
    public static partial int PushEvent(byte* sdlEvent);
}
