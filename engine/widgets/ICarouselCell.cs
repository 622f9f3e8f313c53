namespace Engine;

/// <summary>A component on a card of a <see cref="Carousel"/> that shows the card's data.</summary>
public interface ICarouselCell
{
    /// <summary>Shows the data of this index. The meaning of <paramref name="updateType"/> is up to the screen and its cards.</summary>
    void UpdateContent(int index, int updateType);

    /// <summary>Called when the card has moved: 0 is the left end of the visible part, 0.5 the middle, 1 the right end.</summary>
    void UpdatePosition(float position) { }
}
