using Engine;

namespace MirelQuorin.Tests;

public class SoundDeviceTests
{
    /// <summary>Another version of the library may lack one of these functions, which would go unnoticed until a headset is unplugged.</summary>
    [Fact]
    public void The_functions_that_reopen_a_lost_device_exist()
    {
        var (stops, connects, reopen) = SoundDevice.FindExtensions(0);
        Assert.All([stops, connects, reopen], known => Assert.NotEqual(0, known));
    }
}
