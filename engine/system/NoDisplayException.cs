namespace Engine;

/// <summary>There is no screen on which a window could stand.</summary>
public sealed class NoDisplayException() : Exception("No display was found, so the game can't open its window.");
