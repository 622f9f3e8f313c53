namespace Engine;

/// <summary>A component that places the children of its object: column, row, grid, scroll.</summary>
public interface ILayout
{
    /// <summary>Sets the <c>Slot</c> of each child: its lower left corner, measured from the container's lower left corner.</summary>
    void Arrange();
    /// <summary>Length of a child that fills the space left by the others.</summary>
    float Fill(SceneObject child, bool vertical);
}
