namespace MirelQuorin;

/// <summary>The quests of one Style as a card, for screens that list them without the projector.</summary>
public sealed class QuestCharaItem : Component
{
    CommonImage _CharaImage;
    Label _CharaName;
    string _CharaID = "", _StyleID = "";

    public void Init(string chara_id, UserQuestDto.QuestGroupInfo questGroupInfo)
    {
        (_CharaID, _StyleID) = (chara_id, questGroupInfo.style_id);
        _CharaName.Text = questGroupInfo.quest_group_name;
        _CharaImage.SetImage((int)FileType.Unit, _StyleID, _CharaID, FileConstants.FILE_OPTION_L, true);
    }

    public void OnButtonSubmit()
    {
        SoundManager.Tap();
        ApiCommonDto._styleId = _StyleID;
    }
}
