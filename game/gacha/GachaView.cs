namespace MirelQuorin;

/// <summary>The list of draws.</summary>
public sealed class GachaView : SingletonComponentFast<GachaView>
{
    /// <summary>The group to open with.</summary>
    public static string? _gachaGroupId;
}
