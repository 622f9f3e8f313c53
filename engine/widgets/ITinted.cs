/*
 * Lets code set the colour of a Gauge or Image alike.
 */
namespace Engine;

public interface ITinted
{
    Rgba Color { get; set; }
}
