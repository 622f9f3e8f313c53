namespace MirelQuorin;

/// <summary>One Mirel of those whose Styles the player has.</summary>
public sealed class StyleCharaDetailView : SingletonComponentFast<StyleCharaDetailView>, IStyleView
{
    CommonCharaDetailView _CommonCharaListView;

    public void Init()
    {
        var info = ApiCommonDto.userStyleInfo!;
        _CommonCharaListView.Init([.. info.user_chara_list.Where(chara => info.style_list.Exists(style => style.chara_id == chara.chara_id))]);
    }

    void IStyleView.Renew() => Init();
    bool IStyleView.StepBack() => _CommonCharaListView.StepBack();
}
