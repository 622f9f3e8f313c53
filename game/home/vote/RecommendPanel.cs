namespace MirelQuorin;

/// <summary>A character in the vote, shown as a hand fan with a portrait. A tap gives the character a ticket.</summary>
public sealed class RecommendPanel : Component
{
    SceneObject _PostOff, _Leader, _Shy;
    Label _PostCount;
    string _chraId = "";

    public void Init(string chraId, string postCount, bool isPost, bool isLeader = false)
    {
        _chraId = chraId;
        var before = _PostCount.Text;
        _PostCount.Text = postCount.WithCommas();
        _PostOff.Shown = !isPost;
        _Leader.Shown = _Shy.Shown = isLeader;
        Object.State = isPost ? "" : "off";
        if (before != "" && before != _PostCount.Text) Object.Play("hop");
    }

    public void OnPost()
    {
        var tickets = ApiCommonDto.userCharaRecommend?.post_count;
        if (tickets is null or "0" || !ClickManager.TryTap()) return;
        if (tickets == "1" || !RecommendView.Instance.isAllConfirm) Vote(0);
        else
            CommonLoading.Instance.SystemPopup(
                "確認", "すべての投票チケットを使用しますか？\n\nキャンセルした場合1枚ずつ投票されます。\n再度、投票画面を開くまでこの確認は表示されません。",
                OnALLPostApi, OnSinglePostApi);
    }

    public void OnALLPostApi()
    {
        if (ClickManager.TryTap()) Vote(1);
    }

    /// <summary>Gives one ticket, now and on all further taps until the view is opened again.</summary>
    public void OnSinglePostApi()
    {
        if (!ClickManager.TryTap()) return;
        RecommendView.Instance.isAllConfirm = false;
        Vote(0);
    }

    void Vote(int all) => UserCharaRecommendPostApi.Instance.PostData(_chraId, all);
}
