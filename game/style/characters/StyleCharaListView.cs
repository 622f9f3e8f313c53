namespace MirelQuorin;

/// <summary>The list of characters in the Style scene, its first view.</summary>
public sealed class StyleCharaListView : SingletonComponentFast<StyleCharaListView>, IStyleView
{
    CommonCharaListView _CommonCharaListView;

    public void Init() => _CommonCharaListView.Init(ApiCommonDto.userStyleInfo!.style_list);
    void IStyleView.Renew() => Init();
}
