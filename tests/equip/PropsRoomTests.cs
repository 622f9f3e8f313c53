/*
 * Runs the game twice on one temporary folder, first to give the player equipment, materials and
 * gold, then to play props-room.txt with them.
 */
namespace MirelQuorin.Tests;

public class PropsRoomTests
{
    [Fact]
    public void Equipment_is_protected_raised_and_sold()
    {
        var folder = Directory.CreateTempSubdirectory("mirelquorin-props-").FullName;
        try
        {
            var options = $"--data \"{folder}\" --scene SCENE_EQ --speed 4";
            // The next start brings the list of what was given.
            Assert.Equal(0, DrivenGame.Play($"- {options}", "backend give \"三日月の弓, 星飾りの杖×3, とぎ砂×3, 消えない火花, 予備のボタン×2, GOLD×50000\"\n").Code);
            var (code, errors) = DrivenGame.Play($"tests/equip/props-room.txt {options}");
            // The game's own error text becomes the message of the failed test.
            Assert.True(code == 0, errors);
        }
        finally
        {
            Directory.Delete(folder, true);
        }
    }
}
