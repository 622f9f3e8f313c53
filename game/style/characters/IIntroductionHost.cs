namespace MirelQuorin;

/// <summary>
/// Implemented by views on which new Styles introduce themselves. A <see cref="SimpleCharaMessagePanel"/> inside the view calls these methods.
/// </summary>
public interface IIntroductionHost
{
    /// <summary>Called when the panel covers the screen.</summary>
    void OnCovered();

    /// <summary>Called when the player has read the last paragraph.</summary>
    void OnTextRead() { }

    /// <summary>Called when the panel has faded out.</summary>
    void OnFaded();

    /// <summary>Called after the panel was destroyed, so the next one can open.</summary>
    void OnClosed() { }
}
