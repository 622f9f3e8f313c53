/*
 * Shows the vote counts from ApiCommonDto.userCharaRecommend and fills a RecommendPanel for each
 * character. Init loads the background first and calls UpdateList when that is done; OnUpdate
 * requests the answer again when DailyReload says it is due. The panels read isAllConfirm and
 * clear it when the player chooses single tickets, until Init sets it again.
 */
using Manager;

namespace MirelQuorin;

/// <summary>The vote for the favourite Mirel, shown as an audience that holds up hand fans.</summary>
public sealed class RecommendView : SingletonComponentFast<RecommendView>
{
    const int CharaCount = CommonConstants.CHARA_COUNT;

    readonly DailyReload day = new();

    Image _Background, _InfomationImage;
    SceneObject _Infomation, _CharaGroup, _InfoButton, _CloseButton;
    List<RecommendPanel> _charaList;
    Label _PostLastCount;

    /// <summary>Whether to ask on a tap if all tickets shall be spent, when there is more than one.</summary>
    public bool isAllConfirm = true;

    static UserHomeDto.UserCharaRecomend? Vote => ApiCommonDto.userCharaRecommend;

    public void Init()
    {
        day.MarkLoaded();
        Load(_Background, Vote?.post_image_bg, () =>
        {
            CommonLoading.Instance.SetLoadingActive(false, true);
            isAllConfirm = true;
            UpdateList();
        });
    }

    protected override void OnUpdate()
    {
        if (day.IsDue()) UserCharaRecommendApi.Instance.PostData();
    }

    /// <summary>
    /// Uses the host's address even if a local copy exists, and runs done whatever value the
    /// callback receives.
    /// </summary>
    void Load(Image image, string? name, Action done) => new HttpTextureManager(this).LoadTexture(
        (int)FileLoadType.DOWNLOAD, ContentPath.Picture(FileType.CpBanner, name ?? "").FindOnHost(), image.Object, true, _ => done());

    public void UpdateList()
    {
        if (Vote is not { } vote) return;
        var votes = vote.recomend_list ?? [];
        _PostLastCount.Text = vote.post_count.WithCommas();
        foreach (var part in new[] { _CharaGroup, _InfoButton, _CloseButton, _PostLastCount.Object }) part.Show();
        // A full list shows the first panel and one fewer hides it; any other count leaves it as
        // it was.
        if (votes.Count is CharaCount or CharaCount - 1) _charaList[0].Shown = votes.Count == CharaCount;
        // With only twelve characters, the first place of the circle stays empty.
        var first = votes.Count == CharaCount - 1 ? 1 : 0;
        for (var i = first; i < _charaList.Count && i - first < votes.Count; i++)
        {
            var chara = votes[i - first];
            // Ties share the lead: with 5, 5 and 3 votes the first two are both leaders, and with
            // all at 0 everyone is.
            var isLeader = votes.TrueForAll(other => other.post_count.ToInt() <= chara.post_count.ToInt());
            _charaList[i].Init(chara.chara_id, chara.post_count, vote.post_count != "0", isLeader);
        }
    }

    public void OnInformation()
    {
        SoundManager.Tap();
        Load(_InfomationImage, Vote?.post_image_detail, _Infomation.Show);
    }

    public void OnCloseInformation()
    {
        SoundManager.Tap();
        _Infomation.Hide();
    }

    public void OnClose()
    {
        SoundManager.Tap();
        // UpdateList shows these parts again, except the information and Object itself.
        foreach (var part in new[] { _Infomation, _CharaGroup, _InfoButton, _CloseButton, _PostLastCount.Object, Object }) part.Hide();
    }
}
