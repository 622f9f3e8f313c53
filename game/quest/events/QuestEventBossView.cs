/*
 * Lets the player pick a boss battle in an event, by combining items or from a list. Init clears
 * the old choice and either draws at once or loads the quests; RefreshView then opens the archive,
 * and ShowBosses branches into ShowSummons or ShowList. Adding or deleting an item moves one unit
 * between the owned and the chosen slots, and ShowChoice recalculates the rates after each move.
 * The battle button passes the chosen items and the quest to the party list through ApiCommonDto.
 */
using static MirelQuorin.FileConstants;

namespace MirelQuorin;

/// <summary>
/// The bosses of an event. In some events three items summon one of them, and the view shows how likely each boss is. In others they are in a list.
/// </summary>
public sealed class QuestEventBossView : QuestView<QuestEventBossView>
{
    /// <summary>
    /// Up to 4 bosses use the smaller panel and more use the larger one. Cards and ShowSummons must
    /// agree on this limit.
    /// </summary>
    const int SmallPanelCount = 4;

    Image _Background;
    Template _QuesItem;
    SceneObject _QuestItemListDisplay, _NoBossText, _SummonPanel, _BossContent4, _BossContent5;
    Image _QuestEventButton, _QuestLinkButton, _BattelButtonOn, _BattelButtonOff;
    List<QuestEventBossItem> _BossContent4List, _BossContent5List;
    List<SummonItemSlot> _SelectItemList, _UserItemList;
    /// <summary>ポコト, who summons the bosses with his drum.</summary>
    Figure _Drummer;
    /// <summary>
    /// Kept after loading because OnAddItemButton needs it to draw an item in a chosen slot.
    /// </summary>
    Archive? archive;

    /// <summary>The event whose background is shown.</summary>
    string shownGroup = "";

    static UserQuestDto.UserQuestInfo Info => ApiCommonDto.userQuestInfo!;
    static string Group => ApiCommonDto._questGroupId ?? "";

    List<QuestEventBossItem> Cards => Info.monster_list.Count > SmallPanelCount ? _BossContent5List : _BossContent4List;

    public override void Init()
    {
        ApiCommonDto._questTypeId = (int)QuestType.EVENT;
        _QuesItem.Clear();
        foreach (var part in new[] { _QuestItemListDisplay, _SummonPanel, _NoBossText, _QuestEventButton.Object.Parent!, _QuestLinkButton.Object.Parent! })
            part.Hide();
        // The old background is dropped for a different event, so it isn't seen while the new
        // archive opens. For the same event it stays, which avoids an empty moment.
        if (Group != shownGroup) _Background.Picture = null;
        ResetChoice();
        InitQuestInfo();
    }

    public void InitQuestInfo()
    {
        if (QuestSceneManager.HasQuests(QuestType.EVENT, Group)) RefreshView();
        else Load!();
    }

    /// <summary>
    /// Unlike Init, this doesn't reset the choice. The chosen items survive the renewal, and
    /// ShowSummons matches them with the new stock.
    /// </summary>
    public override void Renew() => RefreshView();

    void ResetChoice()
    {
        ApiCommonDto._itemIds = null;
        foreach (var slot in _SelectItemList.Concat(_UserItemList)) slot.Clear();
    }

    public void RefreshView()
    {
        var group = Group;
        Archives.Open(this, EventPicture.Archive(group), opened =>
        {
            // Opening can finish after the player has gone to another event or left the view; such
            // a late result is dropped.
            if (group != Group || !Active) return;
            archive = opened;
            ShowBosses();
        });
    }

    void ShowBosses()
    {
        Object.State = archive == null ? "plain" : "";
        QuestSceneManager.Instance.Title = Info.quest_group_name;
        // A summoning event without any monsters falls back to the list, though its background is
        // still the summoning one, as that depends on the flag alone.
        var summons = Info is { summon_flag: "1", monster_list.Count: > 0 };
        if (Info.summon_flag == "1") EventPicture.Show(_Background, archive, $"{Group}_summon_bg_{Info.event_time}", Group + FILE_OPTION_SUMMON_BG);
        else EventPicture.Show(_Background, archive, Group + FILE_OPTION_BG);
        shownGroup = Group;
        (_SummonPanel.Shown, _QuestItemListDisplay.Shown) = (summons, !summons);
        if (summons) ShowSummons();
        else ShowList();
    }

    void ShowSummons()
    {
        var bosses = Info.monster_list;
        (_BossContent4.Shown, _BossContent5.Shown) = (bosses.Count <= SmallPanelCount, bosses.Count > SmallPanelCount);
        // Cards beyond the number of bosses are hidden: 3 bosses on a panel of 4 cards leave the
        // last one out.
        for (var i = 0; i < Cards.Count; i++)
        {
            Cards[i].Shown = i < bosses.Count;
            if (i < bosses.Count) Cards[i].Init(bosses[i], Info.quest_group_id, archive);
        }
        EventPicture.Show(_BattelButtonOn, archive, Group + FILE_OPTION_BTN_BATTLE);
        EventPicture.Show(_BattelButtonOff, archive, Group + FILE_OPTION_BTN_BATTLE_GRAY);
        _Drummer.Load("05000030", "05");
        // Pairing stops at the shorter list, so items beyond the slots aren't shown. The stock
        // must be set before the loop below subtracts the choice: if 1 unit remains and the item
        // was chosen twice, the first takes it and the second is cleared.
        foreach (var (slot, item) in _UserItemList.Zip(EventItems.Of(EventUse.BOSS))) slot.Init(item, archive);
        // Chosen items no longer count as owned.
        foreach (var chosen in _SelectItemList.Where(slot => slot.Shown))
            if (_UserItemList.Find(slot => slot.ItemId == chosen.ItemId && slot.Remaining > 0) is { } own) own.Remaining--;
            else chosen.Clear();
        ShowChoice();
    }

    void ShowList()
    {
        var bosses = Info.quest_list.FindAll(quest => quest.IsBoss);
        _QuesItem.Fill(bosses, (QuestEventBossItem row, UserQuestDto.QuestInfo quest) => row.Init(quest, archive));
        // While there is no boss, a button leads to the quests.
        var (none, tells) = (bosses.Count == 0 && Info.summon_flag == "2", Info.event_type_id != (int)QuestEventType.QUEST);
        // With no boss and flag "2", events of a type other than QUEST get the notice and the
        // event button; those of type QUEST get just the link button. With any other flag an empty
        // list shows neither.
        _NoBossText.Shown = _QuestEventButton.Object.Parent!.Shown = none && tells;
        _QuestLinkButton.Object.Parent!.Shown = none && !tells;
        if (none) EventPicture.Show(tells ? _QuestEventButton : _QuestLinkButton, archive, Group + FILE_OPTION_BTN_QUEST);
    }

    public void OnAddItemButton(int index)
    {
        var own = _UserItemList[index];
        // Nothing happens, not even the sound, if no unit remains or all chosen slots are taken.
        if (own.Remaining < 1 || _SelectItemList.Find(slot => !slot.Shown) is not { } free) return;
        SoundManager.Tap();
        free.Fill(own.ItemId, TypeOf(own.ItemId), archive, FILE_OPTION_BTN_DELETE);
        own.Remaining--;
        ShowChoice();
        // Checked here and not in ShowChoice, so that the drummer reacts to the item that
        // completes the set and not to a redraw.
        if (Chosen.Count == Limits.ToSummon) _Drummer.PlayVictory();
    }

    public void OnDeleteItemButton(int index)
    {
        var chosen = _SelectItemList[index];
        // The unit goes back to the owned slot with the same id. An empty chosen slot finds no
        // match and is ignored.
        if (_UserItemList.Find(slot => slot.ItemId == chosen.ItemId && slot.Shown) is not { } own) return;
        SoundManager.Tap();
        own.Remaining++;
        chosen.Clear();
        ShowChoice();
    }

    static int TypeOf(string item) => Info.event_item_list.Find(one => one.item_id == item)?.item_type_id ?? 0;

    /// <summary>
    /// Ids in slot order, with repeats kept, since the same item may be chosen more than once.
    /// </summary>
    List<string> Chosen => [.. _SelectItemList.Where(slot => slot.Shown && slot.ItemId != "").Select(slot => slot.ItemId)];

    /// <summary>Updates how likely each boss is. That depends on all three items.</summary>
    void ShowChoice()
    {
        var items = Chosen;
        _BattelButtonOff.Object.Parent!.Shown = items.Count < Limits.ToSummon;
        // The rate rows are matched by position, so sorting makes the order of choosing
        // irrelevant. The order is numeric: "10", "9", "9" becomes "9", "9", "10", where sorting
        // as text would put "10" first. Ids that aren't numbers are removed beforehand, or
        // int.Parse would throw.
        var sorted = items.Where(item => int.TryParse(item, out var number) && number >= 0).OrderBy(int.Parse).ToList();
        // The length check guards the three indexes, so Limits.ToSummon must not be below 3. An
        // incomplete choice gives no rows, and every boss drops to 0 %.
        var rows = sorted.Count < Limits.ToSummon
            ? [] : Info.event_monster_rate_list.FindAll(row => row.item_a == sorted[0] && row.item_b == sorted[1] && row.item_c == sorted[2]);
        // Both lists come from the same rows, so a monster's index is also that of its rate. A
        // card whose monster isn't listed shows 0.
        var (rates, monsters) = (rows.ConvertAll(row => row.rate), rows.ConvertAll(row => row.monster_id));
        foreach (var card in Cards.Where(card => card.Shown)) card.UpdateBossAppearRate(rates, monsters);
    }

    public void OnBattleButton()
    {
        // The last boss quest is the one fought, whichever boss the items bring. Without one the
        // button does nothing.
        if (Info.quest_list.FindLast(quest => quest.IsBoss) is not { } quest) return;
        var items = Chosen;
        if (items.Count < Limits.ToSummon) return;
        SoundManager.Tap();
        (ApiCommonDto._itemIds, ApiCommonDto._questId) = (items, quest.quest_id);
        QuestSceneManager.Instance.OpenView(QuestViewType.PARTY_LIST);
    }

    public void OnQuestLink()
    {
        SoundManager.Tap();
        QuestSceneManager.Instance.OpenView(QuestViewType.EVENT_LIST);
    }

    public override bool OnButtonBack()
    {
        // Going back gives up the choice. Going on to the party list doesn't, since the item ids
        // are needed there.
        ResetChoice();
        QuestSceneManager.Instance.OpenView(QuestViewType.LANDING_PAGE);
        return true;
    }
}
