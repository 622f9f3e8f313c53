namespace MirelQuorin;

/// <summary>Announcements of the operator.</summary>
public sealed class NewsView : Overlay<NewsView>;
