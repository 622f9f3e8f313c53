/*
 * Plays the card game on an empty stage by tapping cards, letting simulated time pass and reading
 * the result from the cards' buttons and two labels. One test turns a matching and a non-matching
 * pair, the other finishes a round and shows the game again.
 */
using Engine;

namespace MirelQuorin.Tests;

public class ConcentrationGameTests
{
    [Fact]
    public void Two_of_a_rank_stay_open_others_turn_back() => GameScreens.Play(stage =>
    {
        stage.Build<ConcentrationGameManager>("ConcentrationGame");
        Simulation.Pass(.2f);
        var cards = stage.FindAll<CardObjectControl>();
        Assert.Equal(20, cards.Select(card => card.GetCardName()).Distinct().Count());

        CardObjectControl Card(string name) => cards.Find(card => card.GetCardName() == name)!;
        // A card counts as open while its button is disabled, so an open card is also one that
        // takes no tap.
        bool IsOpen(string name) => !Card(name).Get<Button>()!.Enabled;
        void Turn(params string[] names)
        {
            foreach (var name in names)
            {
                Simulation.Tap(Card(name).Object.Middle);
                Simulation.Pass(.4f);
            }
        }

        Turn("s_1", "h_1");
        Turn("s_2", "s_3");
        Assert.Equal((true, true), (IsOpen("s_2"), IsOpen("s_3")));
        Simulation.Pass(1);
        Assert.Equal((false, false), (IsOpen("s_2"), IsOpen("s_3")));
        Assert.Equal((true, true), (IsOpen("s_1"), IsOpen("h_1")));
        // Four taps make two choices, and of these only s_1 with h_1 is a pair, hence 2 and 1.
        Assert.Equal("選んだ回数　 2", stage.Find("_countTextObject")!.Get<Label>()!.Text);
        Assert.Equal("揃っているカード　 1 組", stage.Find("_pairTextObject")!.Get<Label>()!.Text);
    });

    [Fact]
    public void After_a_finished_round_the_cards_are_dealt_again() => GameScreens.Play(stage =>
    {
        var game = stage.Build<ConcentrationGameManager>("ConcentrationGame");
        Simulation.Pass(.2f);
        // Sorting by the third character puts s_1 next to h_1, so that two taps in a row open a
        // pair.
        foreach (var card in stage.FindAll<CardObjectControl>().OrderBy(card => card.GetCardName()[2]).ToList())
        {
            Simulation.Tap(card.Object.Middle);
            Simulation.Pass(.4f);
        }
        Assert.Equal("揃っているカード　 10 組", stage.Find("_pairTextObject")!.Get<Label>()!.Text);

        Stage.Kept.Build<SoundManager>("KeptObjects");
        game.OnClose();
        game.Show();
        Simulation.Pass(.2f);
        Assert.Equal("揃っているカード　 0 組", stage.Find("_pairTextObject")!.Get<Label>()!.Text);
        Assert.All(stage.FindAll<CardObjectControl>(), card => Assert.True(card.Get<Button>()!.Enabled));
    });
}
