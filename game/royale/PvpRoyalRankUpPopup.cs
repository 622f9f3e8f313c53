namespace MirelQuorin;

/// <summary>Tells that the player has reached a higher rank, or has lost one at the end of a season. Then it may offer a fight for the lost rank.</summary>
public sealed class PvpRoyalRankUpPopup : SingletonComponentFast<PvpRoyalRankUpPopup>
{
    Label _PlayerRankingNumText, _PlayerRankingUpNumText, _GetNumText, _NextRankNumText;
    SceneObject _KakeruText, _NextRankNumDisplay;
    CommonImage _GetIcon;

    static UserBattleDto.UserBattleInfo Royale => ApiCommonDto.userBattle!;

    public void Init()
    {
        var rank = Royale.battle_rank.ToInt();
        var risen = Royale.rankup_flag == "1";
        Object.State = risen ? "" : "fallen";
        (_PlayerRankingNumText.Text, _PlayerRankingUpNumText.Text) = ($"{(risen ? rank - 1 : rank + 1)}", $"{rank}");
        var reward = risen ? Royale.battle_rank_list?.Find(row => row.battle_rank == rank && row.reward_flag == "0") : null;
        _KakeruText.Shown = reward != null;
        _GetNumText.Text = (reward?.reward_count ?? "0").WithCommas();
        if (reward == null) _GetIcon.Clear();
        else _GetIcon.SetImage(reward.reward_type_id, reward.reward_id, FileConstants.FILE_OPTION_S, true);
        var next = Royale.battle_need_max_exp.ToInt();
        _NextRankNumDisplay.Shown = risen && next > 0;
        if (risen) Log.Info("次のロワイヤル" + Royale.battle_need_max_exp);
        _NextRankNumText.Text = $"{next:#,0}";
    }

    public void OnButtonSubmit()
    {
        SoundManager.Tap();
        if (Royale.rankup_flag == "-1" && Royale.battle_need_exp == Royale.battle_need_max_exp)
        {
            CommonLoading.Instance.SuddenPopup("昇格戦発生", "昇格戦に勝利でランクアップ！\n昇格戦にすることができます。", OnRankupBattle, OnBattleCancel);
            return;
        }
        Close();
    }

    void Close()
    {
        Royale.rankup_flag = "0";
        Hide();
    }

    public void OnRankupBattle()
    {
        if (!PvpRoyalPanel.Instance.CanFight())
        {
            // The player must be able to choose another party. The fight is offered again after the next win.
            Close();
            return;
        }
        if (!ClickManager.TryTap()) return;
        ApiCommonDto._directRankupBattle = true;
        NextSceneManager.Go(Scenes.Battle);
    }

    public void OnBattleCancel()
    {
        if (ClickManager.TryTap()) NextSceneManager.Go(Scenes.Home);
    }
}
