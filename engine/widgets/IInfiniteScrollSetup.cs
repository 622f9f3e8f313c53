namespace Engine;

/// <summary>A component on the object of an <see cref="InfiniteScroll"/> that fills its rows.</summary>
public interface IInfiniteScrollSetup
{
    void OnPostSetupItems();
    void OnUpdateItem(int itemCount, SceneObject obj);
}
