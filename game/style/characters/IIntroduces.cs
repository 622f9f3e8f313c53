namespace MirelQuorin;

/// <summary>Lets new Styles introduce themselves on a <see cref="SimpleCharaMessagePanel"/>, which stands in it and tells it how far they are.</summary>
public interface IIntroduces
{
    /// <summary>The Style covers the screen.</summary>
    void OnCovered();

    /// <summary>The last word is read.</summary>
    void OnLastWord() { }

    /// <summary>The Style can't be seen any more.</summary>
    void OnFaded();

    /// <summary>The panel is gone; the next one can come.</summary>
    void OnOver() { }
}
