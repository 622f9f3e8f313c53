namespace MirelQuorin;

/// <summary>A member of the troupe with the gained experience. A new level is celebrated.</summary>
public sealed class ResultStyle : Component
{
    Figure _StyleRig;
    Label _Name, _Lv, _NextExp;
    Gauge _ExpGauge, _HadGauge;
    SceneObject _Lvup;
    Rig _Confetti;

    public Figure StyleRig => _StyleRig;

    public void SetStyleRig(RigModel? rig) => _StyleRig.Data = rig;

    public void Init(BattleEntity.ExpInfo expInfo)
    {
        _StyleRig.State.Play(0, CommonConstants.STYLE_ACTION_WAIT, true);
        (_Name.Text, _NextExp.Text) = (expInfo.style_name, $"{expInfo.after_need_exp:#,0}");
        ShowLevel(expInfo.before_lv);
        ExpGainAnimation.Show(this, _ExpGauge, _HadGauge, expInfo, () =>
        {
            // Several members may rise at the same moment. Only one of them speaks.
            if (!SoundManager.Instance.IsVoicePlaying)
                SoundManager.Instance.PlayCue(
                    (int)SoundManager.PlayType.VOICE, SoundConstants.CUESHEET_UNIT_BATTLE + expInfo.image_id, SoundConstants.STYLE_LVUP);
            ShowLevel(expInfo.after_lv);
            _Lvup.Show();
            Object.State = "risen";
            Object.Play("rise");
            _Confetti.Perform("throw").Then(_Confetti.Hide);
            _StyleRig.State.Play(0, CommonConstants.STYLE_ACTION_VICTORY);
        });
    }

    void ShowLevel(int level) => _Lv.Text = $"<size=40>Lv.</size>{level}";
}
