namespace MirelQuorin.Tools;

/// <summary>The reason why a step of a script has failed.</summary>
sealed class StepFailed(string why) : Exception(why);
