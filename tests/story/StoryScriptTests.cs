namespace MirelQuorin.Tests;

public class StoryScriptTests
{
    /// <summary>From the home screen through a whole story and back, as a player does it.</summary>
    [Theory]
    [InlineData("tapping")]
    [InlineData("by-itself")]
    [InlineData("skipping")]
    public void A_story_can_be_read_and_left(string way) =>
        DrivenGame.Play($"tests/story/{way}.txt --scene SCENE_HOME --size 1280x720 --speed 8");
}
