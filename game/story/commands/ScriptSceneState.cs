/*
 * Sets up a scene: registers its characters, puts figures and backgrounds on the stage and chooses
 * the message window.
 */
using static MirelQuorin.Stories.SCENE_STATE_TYPE_ID;

namespace MirelQuorin.Stories;

public sealed class ScriptSceneState : ScriptControl<SceneStateData>
{
    public override void Init(SceneStateData data)
    {
        foreach (var chara in data._List)
        {
            // Face-to-face characters are only registered here; ScriptAllChangeText shows their
            // pictures when they speak.
            Story.AddSceneCharacter(chara);
            if ((SCENE_STATE_TYPE_ID)chara._typeID is CHARA or BACK_GROUND) Show(chara);
        }
        // One face-to-face character is enough to choose that view.
        if (data._List.Exists(chara => (SCENE_STATE_TYPE_ID)chara._typeID is FACE_TO_FACE_CHARA_LEFT or FACE_TO_FACE_CHARA_RIGHT))
            Story.SetActivateFaceToFaceUIObject();
        else Story.SetActivateMessageDefaultUIObject();
        if (data._List.Exists(chara => chara._typeID == (int)RIG_MOVIE_OBJECT)) Story.SetRigOnlyMovieUI();
        Done();
    }

    static void Show(SceneStateScriptChara chara)
    {
        var (type, folder, file, option) = ("", "", "", "");
        // Exactly four parts count: "1/a/b/c" gives type 1, folder a, file b and option c.
        // Otherwise all four stay empty, and the command is still run.
        if (chara._textColor.Split('/') is [_, _, _, _] parts) (type, folder, file, option) = (parts[0], parts[1], parts[2], parts[3]);
        else if (chara._textColor != "") Log.Error($"{chara._characterName} has no picture: \"{chara._textColor}\"");
        ImageData.SceneStateDataInit(chara, file, type, folder, option).MainControlScript();
    }
}
