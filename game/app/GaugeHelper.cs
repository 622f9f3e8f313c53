namespace MirelQuorin;

public static class GaugeHelper
{
    /// <summary>How long a gauge is filled for a value and its maximum.</summary>
    public static float GaugeSize(float maxGaugeSize, float num, float maxNum) => maxNum == 0 ? 0 : num / maxNum * maxGaugeSize;

    /// <summary>By how much a gauge is longer now than its value asks.</summary>
    public static float GaugeSize(float nowSize, float maxGaugeSize, float num, float maxNum) =>
        maxGaugeSize == 0 || maxNum == 0 ? 0 : (nowSize / maxGaugeSize - num / maxNum) * maxGaugeSize;
}
