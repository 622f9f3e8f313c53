namespace Engine;

/// <summary>What fills the cards of a <see cref="Carousel"/>. It stands on the card.</summary>
public interface ICarouselCell
{
    /// <summary>Shows the data of this index. What the kind means is between the screen and its cards.</summary>
    void UpdateContent(int index, int updateType);

    /// <summary>The card moved: 0 is the left end of what is seen, 1 the right one, the middle lies between.</summary>
    void UpdatePosition(float position) { }
}
