namespace MirelQuorin;

/// <summary>What others see of the player.</summary>
public sealed class ProfileView : Overlay<ProfileView>;
