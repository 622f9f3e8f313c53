namespace MirelQuorin.Tools;

/// <summary>Why a step of a script couldn't be played.</summary>
sealed class StepFailed(string why) : Exception(why);
