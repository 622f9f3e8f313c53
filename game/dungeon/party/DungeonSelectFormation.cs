namespace MirelQuorin;

/// <summary>Lights the boards while the list of formations is open.</summary>
public sealed class DungeonSelectFormation : Component
{
    protected override void OnShow() => Light(true);
    protected override void OnDestroy() => Light(false);

    /// <summary>The boards may be destroyed before the list when the scene is left.</summary>
    static void Light(bool lit)
    {
        if (DungeonPartytView.Exists) DungeonPartytView.Instance.LightFormation(lit);
    }
}
