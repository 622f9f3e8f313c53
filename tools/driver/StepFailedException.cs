namespace MirelQuorin.Tools;

/// <summary>The reason why a step of a script has failed.</summary>
sealed class StepFailedException(string why) : Exception(why);
