/*
 * Checks that SortOptions orders records by the chosen option and keeps the choice under its key,
 * so that a second instance with that key starts from it.
 */
namespace MirelQuorin.Tests;

public class SortOptionsTests
{
    sealed record Guest(string Name, int Age, int Row);

    [Fact]
    public void The_sort_order_is_remembered_and_keeps_equal_records_in_order() => Offscreen.Do(_ =>
    {
        var sorts = new SortOptions<Guest>("TEST_SORT", order => order.Down(guest => guest.Age).Up(guest => guest.Row), order => order.Up(guest => guest.Row));
        Guest[] guests = [new("a", 10, 2), new("b", 20, 2), new("c", 10, 1), new("d", 10, 2)];
        string Names() => string.Concat(sorts.Sort(guests).Select(guest => guest.Name));

        Assert.Equal((0, "bcad"), (sorts.SelectedIndex, Names()));
        Assert.Equal((1, "cabd"), (sorts.Next(), Names()));
        Assert.Equal(1, new SortOptions<Guest>("TEST_SORT", order => order, order => order).SelectedIndex);
        Assert.Equal(0, sorts.Next());
        // No order has index 9. Such a saved number must not break the sorting; here it gives the
        // same result as index 1.
        Engine.Settings.Player.Set("TEST_SORT", 9);
        Assert.Equal("cabd", Names());
    });
}
