/*
 * Fills the player's own profile from ApiCommonDto.userHomeInfo without asking the server. Init
 * can run repeatedly, since it resets the party and sets the labels, gauge and icon, even when
 * there is no data.
 */
namespace MirelQuorin;

/// <summary>The player's own profile, as others see it.</summary>
public sealed class ProfileView : SingletonComponentFast<ProfileView>
{
    Label _PlayerNameText, _RankText, _ExpText;
    Gauge _ExpSlider;
    CommonImage _StyleIcon;
    PartyOnBoards _Party;

    public void Init()
    {
        _Party.ResetAllFormationChara();
        if (ApiCommonDto.userHomeInfo is not { user_info: { } player } home)
        {
            (_PlayerNameText.Text, _RankText.Text, _ExpText.Text, _ExpSlider.Fill) = ("", "", "", 0);
            _StyleIcon.Hide();
            return;
        }
        (_PlayerNameText.Text, _RankText.Text, _ExpText.Text, _ExpSlider.Fill) = (player.user_name, player.player_lv, player.exp.WithCommas(), 0);
        // If either number can't be parsed, the plain experience and an empty gauge remain.
        if (int.TryParse(player.exp, out var exp) && int.TryParse(player.need_exp, out var need))
        {
            // need_exp counts as the amount still missing: 300 with 700 to go gives 300/1,000 and
            // a gauge of 0.3.
            _ExpText.Text = $"{exp:#,0}/{exp + need:#,0}";
            // A total of zero fills the gauge and avoids dividing by zero.
            _ExpSlider.Fill = exp + need == 0 ? 1 : (float)exp / (exp + need);
        }
        _StyleIcon.Shown = player.icon_style_id is { Length: > 1 };
        if (_StyleIcon.Shown) _StyleIcon.SetImage((int)FileType.Unit, player.icon_style_id!, player.icon_chara_id, FileConstants.FILE_OPTION_M, true);
        _Party.Show(home.party_info);
    }

    public void SetFormationChara(string posNo, string styleId, string charaId) => _Party.SetFormationChara(posNo, styleId, charaId);
}
