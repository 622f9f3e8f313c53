namespace Engine;

/// <summary>What fills the rows of a recycling list. It stands on the list's own object.</summary>
public interface IInfiniteScrollSetup
{
    void OnPostSetupItems();
    void OnUpdateItem(int itemCount, SceneObject obj);
}
