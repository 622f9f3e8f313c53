/*
 * Lets code set the filled part of a Gauge or Image alike.
 */
namespace Engine;

public interface IFilled
{
    float Fill { get; set; }
}
