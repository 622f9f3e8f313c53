/*
 * Draws one floor from its quest info: title, picture, chalk effect and, unless the floor is
 * cleared, its enemy. Init keeps the index, side and id, then hands over to SetAsset, which reads
 * index and side to place the figure. A tap passes the stored id to DungeonQuestView.
 */
namespace MirelQuorin;

/// <summary>A floor of the dungeon. Floors that aren't open yet are drawn in chalk.</summary>
public sealed class DungeonQuestContent : Component
{
    const float MonsterSize = .29f, MirelSize = .4166667f;

    /// <summary>The colour of the board behind the chalk. Must be the same as in <c>DungeonQuestView.xml</c>.</summary>
    static readonly Rgba board = Rgba.Parse("#2a2036");

    SceneObject _QuestStep;
    CommonImage _QuestIcon;
    Figure _EnemyRig;
    SceneObject _CharaParent, _SelectObject;
    Label _Title;
    int _index;
    bool _isLeft;
    string _questId = "";

    public SceneObject CharaParent => _CharaParent;
    public SceneObject SelectObject => _SelectObject;

    public void Init(UserQuestDto.QuestInfo questInfo, bool isLeft, int index)
    {
        (_isLeft, _index, _questId) = (isLeft, index, questInfo.quest_id);
        var info = ApiCommonDto.userDungeonInfo!;
        var status = (QuestStatus)questInfo.status;
        Object.State = status switch { QuestStatus.NO_OPEN => "closed", QuestStatus.CLEAR => "cleared", _ => "" };
        // Both cases are written out, so a floor that has opened since the last Init loses its
        // chalk again.
        foreach (var drawn in new[] { _QuestStep, _QuestIcon.Object, _EnemyRig.Object })
            (drawn.Effects.Chalk, drawn.Effects.ChalkFill) = status == QuestStatus.NO_OPEN ? (1, board.Premultiplied()) : (0, default);
        _Title.Text = questInfo.quest_no;
        // The index counts from 1, so this is the last floor of the list.
        if (index == info.quest_list.Count) _QuestStep.Hide();
        _QuestIcon.SetImage((int)FileType.QuestEvent, info.quest_group_id, "5", questInfo.stage_file_option, true);
        if (index == 1) _CharaParent.Position = new(-550, -38);

        // Also returns if there is no monster, which is why SetAsset can rely on monster_info.
        if (string.IsNullOrEmpty(questInfo.monster_info?.image_id) || status == QuestStatus.CLEAR) return;
        SetAsset(questInfo, ContentPath.Style(questInfo.monster_info.image_id, questInfo.monster_info.chara_id));
    }

    /// <summary>Shows the floor's enemy. Downloads its figure if necessary.</summary>
    public void SetAsset(UserQuestDto.QuestInfo questInfo, ContentPath path)
    {
        // Scale and ground belong together: figures with the monster id are drawn smaller and need
        // a ground of their own.
        var foe = questInfo.monster_info!;
        (_EnemyRig.Object.Scale, _EnemyRig.Ground) = foe.chara_id == CommonConstants.CHARA_FF_MONSTER ? (new Vector2(MonsterSize), 820) : (new(MirelSize), 560);
        if (_index == 1) _EnemyRig.Object.Position = new(70, -85);
        // The first floor never flips its enemy, whichever side it is on; it has a fixed position
        // instead.
        _EnemyRig.Flip = _index > 1 && _isLeft;
        _EnemyRig.Load(path, foe.image_id + FileConstants.FILE_OPTION_STYLE, worn =>
        {
            // If loading fails, the figure is neither shown nor animated, and the rest of the
            // floor stays usable.
            if (!worn) return;
            _EnemyRig.Show();
            _EnemyRig.State.Play(0, CommonConstants.STYLE_ACTION_WAIT, true);
        });
    }

    public void OnSelect()
    {
        SoundManager.Tap();
        DungeonQuestView.Instance.OnSelect(_questId);
    }
}
