namespace Engine;

/// <summary>Real time always runs; game time is scaled by <see cref="Frame.TimeScale"/>.</summary>
public enum Clock { Real, Game }
