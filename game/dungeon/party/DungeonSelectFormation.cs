namespace MirelQuorin;

/// <summary>While the list of formations is open, the boards lie in the light.</summary>
public sealed class DungeonSelectFormation : Component
{
    protected override void OnShow() => Light(true);
    protected override void OnDestroy() => Light(false);

    /// <summary>When the scene is left, the boards may be gone before the list.</summary>
    static void Light(bool lit)
    {
        if (DungeonPartytView.Exists) DungeonPartytView.Instance.LightFormation(lit);
    }
}
