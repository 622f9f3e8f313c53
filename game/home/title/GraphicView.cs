namespace MirelQuorin;

/// <summary>Settings for the quality of pictures and for the cut-ins of skills. They apply from the next download or fight on.</summary>
public sealed class GraphicView : SingletonComponentFast<GraphicView>
{
    SceneObject _GraphicHighOff, _GraphicLowOff, _CutinOn;

    /// <summary>1 normal, 0 light.</summary>
    int _graphic;
    /// <summary>1 on, 0 off.</summary>
    int _cutin;

    public void Init()
    {
        _graphic = Settings.Player.Get(PrefsConstants.GRAPHIC_SETTING, 1);
        _cutin = Settings.Player.Get(PrefsConstants.GRAPHIC_CUTIN, 1);
        Refresh();
    }

    void Refresh()
    {
        _GraphicHighOff.Shown = _graphic == 0;
        _GraphicLowOff.Shown = _graphic != 0;
        _CutinOn.Shown = _cutin != 0;
    }

    public void OnGraphicHighOff() => Choose(ref _graphic, 1);
    public void OnGraphicLowOff() => Choose(ref _graphic, 0);
    public void OnCutin(bool isCutin) => Choose(ref _cutin, isCutin ? 1 : 0);

    void Choose(ref int choice, int value)
    {
        SoundManager.Tap();
        choice = value;
        Refresh();
    }

    public void OnClose()
    {
        SoundManager.Tap();
        Hide();
    }

    public void OnSetting()
    {
        OnClose();
        Settings.Player.Set(PrefsConstants.GRAPHIC_SETTING, _graphic);
        Settings.Player.Set(PrefsConstants.GRAPHIC_CUTIN, _cutin);
        Settings.Player.Save();
        StartMenuView.Instance.OnClose();
    }
}
