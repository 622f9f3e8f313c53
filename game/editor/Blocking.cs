/*
 * Replays commands in order, without waiting or drawing, and returns who would be on the stage
 * after the last one. After keeps a list with at most one actor per name: scene and figure
 * commands enter actors, and move, scale, colour and delete commands find them by name. A command
 * that names nobody present has no effect on the list.
 */
namespace MirelQuorin.Stories.Editor;

/// <summary>Who stands where after some commands, if the story runs straight through them.</summary>
public static class Blocking
{
    /// <param name="Picture">As scenes write them: TYPE/FOLDER/NAME/OPTION. Without one it is a figure.</param>
    public sealed record Actor(string Name, RigData? Figure, string Picture)
    {
        public Vector2 Place { get; internal set; }
        public Vector2 Scale { get; internal set; } = Vector2.One;
        public bool Seen { get; internal set; } = true;
    }

    public static List<Actor> After(IEnumerable<ScriptBaseData> commands)
    {
        var actors = new List<Actor>();
        string? leaves = null;
        foreach (var command in commands)
        {
            // A figure whose _selfDelete is 1 goes just before the next command, whatever its
            // kind. A move right after it finds nobody, but if the figure is the last command, it
            // is still in the result.
            if (leaves != null) Leave(leaves);
            leaves = null;
            switch (command)
            {
                case SceneStateData scene:
                    foreach (var chara in scene._List)
                        if (chara._typeID == (int)SCENE_STATE_TYPE_ID.CHARA) Enter(new(chara._charaObjectName, null, chara._textColor));
                    break;
                case RigData figure:
                    Enter(new(figure._objectName, figure, "") { Place = new(figure._x, figure._y) });
                    if (figure._selfDelete == 1) leaves = figure._objectName;
                    break;
                case PositionMoveData { _movex: not PositionMoveData.Stays } move:
                    if (Find(move._changeObjectName) is { } mover) mover.Place = new(move._movex, move._movey);
                    break;
                case ChangeScaleData zoom:
                    if (Find(zoom._changeObjectName) is { } grown) grown.Scale = new(zoom._scalex, zoom._scaley);
                    break;
                case ChangeColorData color:
                    if (Find(color._changeObjectName) is { } seen) seen.Seen = color._alphaTo > 0;
                    break;
                case DeleteOrderData order: Leave(order._deleteObjectName); break;
            }
        }
        // Unseen actors are dropped only here, so one that was faded to alpha 0 can still be
        // moved, and a later fade to 1 shows it there.
        return actors.FindAll(actor => actor.Seen);

        Actor? Find(string name) => actors.Find(actor => actor.Name == name);

        // Two of one name would be a slip of the pen, and hide each other.
        void Enter(Actor actor)
        {
            Leave(actor.Name);
            actors.Add(actor);
        }

        void Leave(string name)
        {
            if (Find(name) is { } actor) actors.Remove(actor);
        }
    }
}
