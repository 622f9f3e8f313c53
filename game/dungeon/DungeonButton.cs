/*
 * Shows one quest group as a painting and leads the player from a tap to the start request. Init
 * stores the group, which the later handlers depend on. OnSelectConfirm checks the lock, the tries
 * and the price in that order and opens the matching popup; OnSelect, passed on as its confirming
 * callback, posts the start.
 */
namespace MirelQuorin;

/// <summary>A painting that leads into a dungeon. Locked ones are covered.</summary>
public sealed class DungeonButton : Component
{
    CommonImage _Painting;
    Label _Name;
    SceneObject _LockImage, _LockText, _Complete;
    UserQuestDto.QuestGroupInfo _questGroupInfo;

    public string Group => _questGroupInfo.quest_group_id;

    static UserQuestDto.UserDungeonInfo Info => ApiCommonDto.userDungeonInfo!;
    /// <summary>
    /// play_count counts down: it holds the tries that are left, not those used.
    /// </summary>
    static bool HasTries => Info.play_count.ToInt() > 0;
    static int Price => Info.stamina.ToInt();

    public void Init(UserQuestDto.QuestGroupInfo questGroupInfo, bool left = false)
    {
        _questGroupInfo = questGroupInfo;
        _Name.Text = questGroupInfo.quest_group_name;
        _Painting.SetImage((int)FileType.QuestEvent, questGroupInfo.quest_group_id, "5", FileConstants.FILE_OPTION_DUNGEON_AREA, true);
        // Cover and completion mark are reset first, so that a second Init with another group
        // doesn't keep the old ones.
        _LockImage.Hide();
        _Complete.Hide();
        Object.State = left ? "left" : "";
        // A locked group loses its "left" state to "closed", and its completion flag isn't looked
        // at.
        if (questGroupInfo.open_flag == "0")
        {
            Object.State = "closed";
            _LockImage.Show();
            new Manager.HttpTextureManager(this).LoadTexture((int)FileLoadType.LOCAL,
                ContentPath.Picture(FileType.QuestEvent, questGroupInfo.quest_group_id + FileConstants.FILE_OPTION_DUNGEON_LOCK, "5").Find(),
                    _LockText, true, null);
        }
        else _Complete.Shown = questGroupInfo.complete_flag == "1";
    }

    public void OnSelectConfirm()
    {
        SoundManager.Tap();
        var question = $"{_questGroupInfo.quest_group_name}に挑戦しますか？\n\n";
        // The lock comes first, so a locked group explains how to open it even when no tries are
        // left.
        if (_questGroupInfo.open_flag == "0") Ask(_questGroupInfo.open_name + "を\nクリアする事で開放されます。", ApiCommonDto.PopupCancel);
        else if (!HasTries) CommonLoading.Instance.Notice("本日挑戦可能な回数は終了しました。\n挑戦回数は、毎日0時に更新されます。");
        else if (Price < 1)
            CommonLoading.Instance.FinalQuestion(question + SystemPopup.SmallPrint(42, $"すべてのイデアが現在のHPで\n{QuestNames.Forest}を開始します。"),
                OnSelect, ApiCommonDto.PopupCancel);
        else
        {
            var body = question + SystemPopup.SmallPrint(42, $"2回目以降の挑戦はスタミナを消費します。\n消費スタミナ：{Price}");
            // Having exactly the price is enough: at a price of 20, a stamina of 20 leads to the
            // start and 19 to the stamina page.
            if (Info.user_info.stamina >= Price) CommonLoading.Instance.FinalQuestion(body, OnSelect, ApiCommonDto.PopupCancel);
            else Ask(body + "\n\n<color=red>スタミナが不足しています。</color>", CommonView.Instance.OnStamina, ApiCommonDto.PopupCancel);
        }
    }

    static void Ask(string body, Action yes, Action? no = null) => CommonLoading.Instance.SystemPopup("確認", body, yes, no);

    public void OnSelect()
    {
        if (ClickManager.TryTap()) UserQuestDungeonStartApi.Instance.PostData(_questGroupInfo.quest_group_id);
    }
}
