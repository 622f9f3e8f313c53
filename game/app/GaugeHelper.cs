namespace MirelQuorin;

public static class GaugeHelper
{
    /// <summary>Returns the filled length of a gauge for a value and its maximum.</summary>
    public static float GaugeSize(float maxGaugeSize, float num, float maxNum) => maxNum == 0 ? 0 : num / maxNum * maxGaugeSize;

    /// <summary>Returns by how much a gauge exceeds the length for its value.</summary>
    public static float GaugeSize(float nowSize, float maxGaugeSize, float num, float maxNum) =>
        maxGaugeSize == 0 || maxNum == 0 ? 0 : (nowSize / maxGaugeSize - num / maxNum) * maxGaugeSize;
}
