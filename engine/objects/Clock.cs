namespace Engine;

/// <summary>Real time goes on whatever happens; game time follows <see cref="Frame.TimeScale"/>.</summary>
public enum Clock { Real, Game }
