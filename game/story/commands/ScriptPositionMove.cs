/*
 * Slides the named object from where it is to a new place, and can change its depth.
 */
namespace MirelQuorin.Stories;

public sealed class ScriptPositionMove : ScriptControl<PositionMoveData>
{
    public override void Init(PositionMoveData data)
    {
        if (Story.SeachNameObject(data._changeObjectName) is { } thing)
        {
            // With Stays on both axes the target becomes the present position, so a command can
            // change the depth alone.
            if (data is { _movex: PositionMoveData.Stays, _movey: PositionMoveData.Stays })
                (data._movex, data._movey) = (thing.Position.X, thing.Position.Y);
            // The depth changes at once, without waiting for the tween's delay.
            if (data._depthChange) thing.Index = data._depth;
            var move = TweenOf<Move>(thing, data._delay, data._duration);
            (move.From, move.To) = (thing.Position, new(data._movex, data._movey));
            move.Replay();
        }
        Done();
    }
}
