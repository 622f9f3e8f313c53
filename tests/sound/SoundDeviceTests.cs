using Engine;

namespace MirelQuorin.Tests;

public class SoundDeviceTests
{
    /// <summary>Another version of the library may do without one of them: until a headset is pulled out nobody would notice.</summary>
    [Fact]
    public void ADeviceThatIsGoneCanBeFoundAgain()
    {
        var (stops, connects, reopen) = SoundDevice.Known(0);
        Assert.All([stops, connects, reopen], known => Assert.NotEqual(0, known));
    }
}
