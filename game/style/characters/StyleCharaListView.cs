namespace MirelQuorin;

/// <summary>The Style scene opens on the troupe.</summary>
public sealed class StyleCharaListView : SingletonComponentFast<StyleCharaListView>, IStyleView
{
    CommonCharaListView _CommonCharaListView;

    public void Init() => _CommonCharaListView.Init(ApiCommonDto.userStyleInfo!.style_list);
    void IStyleView.Renew() => Init();
}
