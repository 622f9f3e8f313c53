/*
 * Fixes the direction of a Stack to vertical and inherits the rest.
 */
namespace Engine;

public sealed class Column : Stack
{
    internal override bool Vertical => true;
}
