/*
 * Plays each script in a fresh data folder with two runs of the game: the first only gives the
 * player the things needed, the second uses and sells them.
 */
namespace MirelQuorin.Tests;

public class EquipmentScriptTests
{
    [Theory]
    [InlineData("equipment", Scenes.Equipment, "三日月の弓, 星飾りの杖×3, とぎ砂×3, 消えない火花, 予備のボタン×2, 段ボールの胸当て, GOLD×50000")]
    [InlineData("items", Scenes.Home, "とぎ砂×3")]
    [InlineData("orbs", Scenes.Style, "くすくす笑いの宝珠")]
    [InlineData("all-items", Scenes.Home, "everything")]
    public void What_the_troupe_owns_is_used_and_sold(string script, string scene, string given)
    {
        var folder = Directory.CreateTempSubdirectory("mirelquorin-props-").FullName;
        try
        {
            // Both runs need the same folder, since it carries the gifts from the first to the
            // second.
            var options = $"--data \"{folder}\" --scene {scene} --speed 4";
            // The given items are on the lists from the next start on.
            DrivenGame.Play($"- {options}", $"backend give \"{given}\"\n");
            DrivenGame.Play($"tests/equip/{script}.txt {options}");
        }
        finally
        {
            Directory.Delete(folder, true);
        }
    }
}
