namespace MirelQuorin;

/// <summary>The page of a character in the Style scene, limited to characters of whom the player has a Style.</summary>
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
