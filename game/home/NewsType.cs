namespace MirelQuorin;

/// <summary>The tabs of the news.</summary>
public enum NewsType
{
    EVENT = 1,
    INFO = 2,
    UPDATE = 3,
}
