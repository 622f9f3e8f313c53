namespace MirelQuorin.Backend;

/// <summary>Opens the forest, also when the player comes back from a floor.</summary>
sealed class UserQuestDungeon : ForestCall
{
    public override string Name => ApiConstants.API_USER_QUEST_DUNGEON;

    public override object Answer(Account player, Request request)
    {
        EndAbandonedFight(player);
        return Show(player);
    }
}

/// <summary>Enters one of the forests. The first time each day is free.</summary>
sealed class UserQuestDungeonStart : ForestCall
{
    public override string Name => ApiConstants.API_USER_QUEST_DUNGEON_START;

    public override object Answer(Account player, Request request)
    {
        EndAbandonedFight(player);
        // The run may have begun on another device.
        if (player.Forest != null) return Show(player);
        var book = new QuestBook(Context, player);
        if (Context.Master.QuestGroups.Find(request.Text(ApiConstants.QUEST_GROUP_ID)) is not { Type: QuestType.DUNGEON } group)
            throw new RefusedException("その森は、見つかりません。");
        if (!book.IsOpen(group)) throw new RefusedException($"{group.open_name}を\nクリアする事で開放されます。");
        if (TriesLeft(player) < 1) throw new RefusedException("本日挑戦可能な回数は終了しました。\n挑戦回数は、毎日0時に更新されます。");
        player.Forest = new() { Group = group.quest_group_id, Started = Context.UtcNow, Paid = Price(player) };
        player.SpendStamina(Context.Master, player.Forest.Paid, Context.UtcNow);
        player.CountAction(ForestRun.Tries);
        return Show(player);
    }
}

/// <summary>Leaves the forest. The player keeps what was found there; the next run begins at the bottom.</summary>
sealed class UserQuestDungeonReturn : ForestCall
{
    public override string Name => ApiConstants.API_USER_QUEST_DUNGEON_RETURN;

    public override object Answer(Account player, Request request)
    {
        EndAbandonedFight(player);
        player.Forest = null;
        return Show(player);
    }
}
