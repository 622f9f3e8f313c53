/*
 * Hands scripts for the Style scene to DrivenGame.Evenings, with one set of options for each test;
 * where two are named, the second goes on from the first.
 */
namespace MirelQuorin.Tests;

public class RaisingRoadTests
{
    [Fact]
    public void A_Style_is_raised_over_lost_answers_and_is_the_same_the_next_evening() =>
        DrivenGame.Evenings("--scene SCENE_STYLE --speed 4", "style/raising", "style/next-evening");

    [Fact]
    public void A_Style_is_made_over_once_although_the_answer_is_lost() =>
        DrivenGame.Evenings("--scene SCENE_STYLE --speed 4", "style/grown", "style/made-over");

    [Fact]
    public void Nobody_finds_on_a_table_what_was_laid_there_for_somebody_else() => DrivenGame.Evenings("--scene SCENE_STYLE --speed 4", "style/other-tables");
}
