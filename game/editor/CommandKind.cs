/*
 * Holds one row for each kind of command, with its caption, colour, panel, description and the
 * rules for its two switches. Of finds the row by the number of the kind, and the editor's other
 * code asks that row instead of testing the type of the command. CommandEditing uses it to open
 * panels, to describe a command in the list and to set flags that the kind prescribes; the buttons
 * of EditorToolsManager use it to open a panel for a new command.
 */
using static MirelQuorin.Stories.DataTemplateConstants;
using static MirelQuorin.Stories.ScriptDataManager;

namespace MirelQuorin.Stories.Editor;

/// <summary>Whether a switch in a command's row is shown. If it is Hidden, the command keeps its value; Off and On also hide it, but set the value.</summary>
enum RowSwitch { Shown, Hidden, Off, On }

/// <summary>How the editor shows a kind of command, and which panel it has.</summary>
sealed record CommandKind(
    string Caption, string Color, string Panel, Func<ScriptBaseData, string> Description, RowSwitch Click, RowSwitch Delete)
{
    /// <summary>
    /// The position of a row is the number of its SCRIPT_ID, so a row that is inserted, removed or
    /// moved out of step gives the kinds after it the wrong caption and panel. An empty panel name
    /// means that the command can't be edited or duplicated. Where a row names no switches, Kind's
    /// defaults apply: ForceWaitData sets only click to On, so ApplyFixedFlags writes 1 into
    /// _clickFlag and, as delete is Off by default, 0 into _selfDelete.
    /// </summary>
    static readonly CommandKind[] all =
    [
        Kind<TextData>("テキスト作成", "#ddddffff", TEXT_CONFIG_TEMPLATE, c => c._message, delete: RowSwitch.Shown),
        Kind<TextChangeData>("テキスト変更", "#ddbbffff", TEXT_CHANGE_CONFIG_TEMPLATE, c => c._message),
        Kind<ImageData>("画像作成", "#ddffddff", IMAGE_CONFIG_TEMPLATE, c => c._fileName, delete: RowSwitch.Shown),
        Kind<ImageChangeData>("画像変更", "#ddffddff", IMAGE_CHANGE_CONFIG_TEMPLATE, c => c._filename),
        Kind<PositionMoveData>("オブジェクト移動", "#ffffddff", POSITION_MOVE_CONFIG_TEMPLATE,
            c => $"{c._changeObjectName} x= {c._movex} y= {c._movey}", delete: RowSwitch.Shown),
        Kind<ChangeScaleData>("オブジェクト拡縮", "#ddddffff", CHANGE_SCALE_CONFIG_TEMPLATE,
            c => $"{c._changeObjectName} scalex= {c._scalex} scaley= {c._scaley}"),
        Kind<ChangeColorData>("オブジェクト色変更", "#dd88ffff", CHANGE_COLOR_CONFIG_TEMPLATE, c => c._changeObjectName),
        Kind<DeleteOrderData>("オブジェクト削除", "#888888ff", CHANGE_DELETE_ORDER_TEMPLATE, c => c._deleteObjectName),
        Kind<ForceWaitData>("強制待ち", "#ffaaaaff", CHANGE_FORCE_WAIT_TEMPLATE, c => $"{c._waitTime}", RowSwitch.On),
        Kind<RigData>("人形画像", "#bbaaaaff", RIG_EDITOR_TEMPLATE, c => $"{c._subfolderID}   {c._imageID}", delete: RowSwitch.Shown),
        Kind<RigChangeAnimationData>("人形アニメーション変更", "#55aaaaff", RIG_CHANGE_ANIMATION_CONFIG_TEMPLATE,
            c => c._changeObjectName + c._changeAnimationName),
        Kind<USMData>("USM作成", "#cfaa1aff", USM_EDITOR_TEMPLATE, c => c._fileName, delete: RowSwitch.Shown),
        Kind<SoundPlayData>("サウンド再生", "#5cac1aff", SOUND_EDITOR_TEMPLATE,
            c => $"{c._TypeID} {c._cueSheetName} {c._cueID}", delete: RowSwitch.Hidden),
        Kind<LabelSetData>("ラベル名と値", "#1caf1aff", LABEL_SET_EDITOR_TEMPLATE, c => $"{c._labelName} {c._labelValue}", RowSwitch.Off),
        Kind<LabelEndData>("ラベルの終端", "#aca1b0ff", LABEL_END_EDITOR_TEMPLATE, c => c._labelName, RowSwitch.Off),
        Kind<LabelComparisonData>("ラベルの状態を判断して分岐", "#aca1b0ff", LABEL_COMPARISON_EDITOR_TEMPLATE,
            c => $"{c._labelName} {c._labelComparison} {c._labelValue}", RowSwitch.Off),
        Kind<BranchMessageData>("会話選択", "#acd1b0ff", BRANCH_MESSAGE_EDITOR_TEMPLATE,
            c => string.Concat(c._branchList.Select(choice => choice._message + " ")), RowSwitch.On),
        Kind<TextAndColorChangeData>("テキストと色変更", "#ddbbffff", TEXT_AND_COLOR_CHANGE_CONFIG_TEMPLATE, c => $"{c._message} {c._colorChange}"),
        Kind<GroupChangeColorData>("グループ色変更", "#dd88ffff", GROUP_CHANGE_COLOR_CONFIG_TEMPLATE,
            c => $"{c._changeSearchName} {c._changeSearchExceptName} {c._changeColor}"),
        Kind<VertexAnimationImageData>("頂点アニメーション", "#dd3388ff", VERTEX_ANIMATION_CONFIG_TEMPLATE, c => c._fileName, delete: RowSwitch.Shown),
        Kind<SceneStateData>("シーンの設定", "#acd1b0ff", SCENE_STATE_CONFIG_TEMPLATE, c => string.Concat(c._List.Select(chara =>
            $"{chara._typeID} {chara._charaObjectName} {chara._characterName} {chara._textColor} {chara._voiceID} ")), RowSwitch.Off),
        Kind<TextAllChangeData>("テキスト変更(シーン設定確認)", "#ddbbffff", TEXT_ALL_CHANGE_CONFIG_TEMPLATE, c => c._message),
        Kind<SoundVoiceCountChangeData>("キャラボイス自動番号の変更", "#5cac1aff", "", c => $"{c._charaName} {c._charaSetCount}", delete: RowSwitch.Hidden),
    ];

    /// <summary>
    /// Lets a row describe its command by the fields of its own type, while the record stores one
    /// signature for all. The cast runs only when a description is asked for, so a row at the wrong
    /// position throws there and not when the table is built.
    /// </summary>
    static CommandKind Kind<T>(string caption, string color, string panel, Func<T, string> description,
        RowSwitch click = RowSwitch.Shown, RowSwitch delete = RowSwitch.Off) where T : ScriptBaseData =>
        new(caption, color, panel, command => description((T)command), click, delete);

    /// <summary>
    /// There is no fallback: a number outside the table throws an IndexOutOfRangeException.
    /// </summary>
    public static CommandKind Of(SCRIPT_ID kind) => all[(int)kind];

    /// <summary>Opens the kind's panel. Returns null for a kind that can only come from files.</summary>
    public BaseConfig? OpenPanel() => Panel == "" ? null : Resources.Load(Panel)!.Copy<BaseConfig>(Stage.Scene);
}
