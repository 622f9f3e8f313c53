/*
 * Joins a paged scroll with arrows and dots, and a carousel with a name label. OnCreate calls
 * OnCard and OnTurn itself so that labels, arrows and dots are right before anything moves.
 * GalleryCard draws the cells from Faces, the table GalleryPages also reads names from.
 */
using Engine;

namespace MirelQuorin.Tools;

sealed class GalleryPages : Component
{
    SnapScrollRect _Pages;
    Button _Before, _Next;
    List<Image> _Dots;
    Carousel _Cards;
    Label _Name;

    protected internal override void OnCreate()
    {
        _Cards.UpdateData(GalleryCard.Faces.Length);
        OnCard(0);
        OnTurn();
    }

    public void OnBefore() => _Pages.ScrollTo(_Pages.hIndex - 1, 0);
    public void OnNext() => _Pages.ScrollTo(_Pages.hIndex + 1, 0);

    public void OnTurn()
    {
        // With three pages, index 0 hides _Before and index 2 hides _Next.
        _Before.Shown = _Pages.hIndex > 0;
        _Next.Shown = _Pages.hIndex < _Pages.hPageNum - 1;
        for (var i = 0; i < _Dots.Count; i++) _Dots[i].Object.Alpha = i == _Pages.hIndex ? 1 : .3f;
    }

    public void OnCard(int card) => _Name.Text = GalleryCard.Faces[card].Name;
}

/// <summary>One of the characters in the carousel.</summary>
sealed class GalleryCard : Component, ICarouselCell
{
    /// <summary>
    /// Color completes a backdrop name such as "card_red"; File is a path below the content's files
    /// folder.
    /// </summary>
    public static readonly (string Name, string Color, string File)[] Faces =
    [
        ("ティルネ", "red", "31/01/01000010_xs.png"), ("カガロ", "blue", "31/02/02000010_xs.png"), ("モルシェ", "green", "31/03/03000010_xs.png"),
        ("ミレル 四", "blue", "31/04/04000010_xs.png"), ("ミレル 五", "red", "31/05/05000010_xs.png"), ("ミレル 六", "green", "31/06/06000010_xs.png"),
        ("ミレル 七", "red", "31/07/07000010_xs.png"), ("ミレル 八", "blue", "31/08/08000010_xs.png"), ("ミレル 九", "green", "31/09/09000010_xs.png"),
    ];

    SceneObject _Back;
    ContentImage _Face;

    /// <summary>
    /// The index must lie within Faces, whose length is the count given to UpdateData.
    /// </summary>
    public void UpdateContent(int index, int updateType)
    {
        _Back.Background = Backdrop.Parse("card_" + Faces[index].Color);
        _Face.File = Faces[index].File;
    }
}
