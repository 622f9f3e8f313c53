namespace MirelQuorin.Backend;

/// <summary>Events that train a character: what he has learned, which items help him, and the rewards.</summary>
public sealed class TrainingBook(ServerContext context, Account player)
{
    readonly Master master = context.Master;

    /// <summary>Returns the training of an event, or null if it trains nobody.</summary>
    public Training? Find(string group)
    {
        if (master.Trainees.Find(group) is not { } trainee) return null;
        if (!player.Lessons.TryGetValue(group, out var had)) had = player.Lessons[group] = [];
        return new(master, trainee, had);
    }

    /// <summary>Some scenes need a certain level of the training.</summary>
    public QuestBook.Condition? NextCondition(Quest quest) =>
        master.TraineeLevels.FirstOrDefault(level => level.quest_id == quest.quest_id) is { } asked && Find(quest.quest_group_id) is { } training
            && training.Level.Level < asked.lv
            ? new($"{training.Trainee.chara_name}がLv.{asked.lv}になると、\n開きます。", () => training.Teach(training.Teachers[0], int.MaxValue)) : null;

    /// <summary>Whether an item would have any effect. More lessons are useless once he has had them all.</summary>
    public bool HasEffect(Boost boost) => boost.medals > 1 || Find(boost.quest_group_id) is { IsGrown: false };

    /// <summary>Uses up the items that were chosen to increase the rewards. They take effect when the fight is won.</summary>
    /// <param name="skips">True for one of several skipped runs. The items were chosen for all of them; runs after the last item go without.</param>
    public List<string> UseBoosts(Quest quest, List<string> items, bool skips)
    {
        if (items.Distinct().Count() < items.Count || !items.TrueForAll(item => master.Boosts.Find(item)?.quest_group_id == quest.quest_group_id))
            throw new RefusedException("このアイテムは、ここでは使えません。");
        items = items.FindAll(item => HasEffect(master.Boosts[item]) && (!skips || player.Count(item) > 0));
        foreach (var item in items) player.Pay(master, item, 1);
        return items;
    }

    /// <summary>Adds the lessons of a won fight, with the chosen teacher, and sends the rewards for new levels.</summary>
    public void AddLessons(Quest quest, Fight fight)
    {
        if (quest.lessons == 0 || Find(quest.quest_group_id) is not { } training) return;
        var before = training.Level.Level;
        training.Teach(fight.Helper, quest.lessons * fight.Boosts.Aggregate(1, (factor, item) => factor * master.Boosts[item].lessons));
        var reached = master.TraineeLevels.Where(level => level.quest_group_id == quest.quest_group_id
            && level.lv > before && level.lv <= training.Level.Level);
        foreach (var level in reached)
            foreach (var reward in level.rewards)
                player.Send(reward.Draw(context.Random), $"{training.Trainee.chara_name}　Lv.{level.lv}", context.Now);
    }
}
