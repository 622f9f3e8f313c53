namespace Engine;

/// <summary>A component that places the children of its object: column, row, grid, scroll.</summary>
public interface ILayout
{
    /// <summary>Lower left corner of the child's place in the container, counted from the container's lower left corner.</summary>
    void Arrange();
    /// <summary>The length that a child gets which fills what the others leave.</summary>
    float Fill(SceneObject child, bool upright);
}
