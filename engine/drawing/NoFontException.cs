namespace Engine;

/// <summary>Thrown if no font with Japanese letters is installed. The message tells the player what to install.</summary>
public sealed class NoFontException() : Exception("No font with Japanese letters was found. Please install M PLUS 1 " +
    "(Debian, Ubuntu: apt install fonts-mplus) or Noto Sans CJK, then start again.");
