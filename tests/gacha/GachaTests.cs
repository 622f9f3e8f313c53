namespace MirelQuorin.Tests;

/// <summary>Somebody who has opened today's calendar, and spends.</summary>
public class GachaTests
{
    static void Play(string platform, params string[] scripts)
    {
        var folder = Directory.CreateTempSubdirectory("mirelquorin-gacha-").FullName;
        foreach (var script in scripts)
        {
            var (code, errors) = DrivenGame.Play(
                $"tests/gacha/{script}.txt --scene SCENE_HOME --data \"{folder}\" --speed 4 --seed 4 --platform {platform}");
            Assert.True(code == 0, $"{script}: {errors}");
        }
        Directory.Delete(folder, true);
    }

    [Theory]
    [InlineData("Google")]
    [InlineData("DMM")]
    [InlineData("Niji")]
    public void Whatever_is_paid_arrives(string platform) => Play(platform, "calendar", "pack", "pack-arrives");

    [Fact]
    public void A_pass_a_chosen_role_and_a_code_are_had_once() => Play("Google", "calendar", "shopping");
}
