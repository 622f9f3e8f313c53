/*
 * Places its children from left to right by choosing Stack's horizontal case.
 */
namespace Engine;

public sealed class Row : Stack
{
    internal override bool Vertical => false;
}
