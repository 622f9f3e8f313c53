namespace Engine;

/// <summary>Thrown if there is no display for the game's window.</summary>
public sealed class NoDisplayException() : Exception("No display was found, so the game can't open its window.");
