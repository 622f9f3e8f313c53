namespace MirelQuorin;

/// <summary>The vote for the favourite Mirel.</summary>
public sealed class RecommendView : Overlay<RecommendView>;
