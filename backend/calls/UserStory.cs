namespace MirelQuorin.Backend;

/// <summary>Opens a story. No call reports its end, so it counts as read from now on: its quest is cleared, and what follows is open.</summary>
sealed class UserStory : Call
{
    public override string Name => ApiConstants.API_USER_STORY;

    /// <summary>Whether the player is close enough to a Style to hear its own story.</summary>
    bool IsClose(Account player, Style? teller) => teller != null && player.Styles.Exists(style =>
        style.Id == teller.style_id && Context.Master.Rules.Closeness(style.GiftExp).Level >= CommonConstants.GIFT_STORY_LV);

    public override object Answer(Account player, Request request)
    {
        var id = request.Text(ApiConstants.STORY_ID);
        var quest = Context.Master.Quests.FirstOrDefault(quest => !quest.IsFight && quest.story_id == id);
        var book = new QuestBook(Context, player);
        var teller = Context.Master.Styles.FirstOrDefault(style => style.story_id == id);
        if (Context.Master.Stories.Find(id) is not { } story) throw new RefusedException("この物語は見つかりません。");
        var why = IsClose(player, teller) ? null : quest != null ? book.WhyClosed(quest)
            : teller != null ? $"「{teller.style_name}」の物語は、\nなじみ度{CommonConstants.GIFT_STORY_LV}で読めます。" : null;
        if (why != null) throw new RefusedException(why);

        // A story without a quest is open to everybody: it is there for developers.
        var cleared = quest == null ? new() : book.Clear(quest);
        var voices = Context.Contents.List(request.PlayerType, file => file.FileTypeId == (int)FileType.Sound && file.Name == "CS-SE-Story-" + id);
        return new UserStoryDto.UserStoryInfo
        {
            story_id = id,
            file_type_id = story.file_type_id,
            sub_folder = story.sub_folder,
            aduld_flag = "0",
            sound_flag = Flag(voices.Count > 0),
            next_map_flag = Flag(cleared.Opened.Count > 0),
            next_map_text = cleared.News,
            contents_list =
            [
                .. Context.Contents.List(request.PlayerType, file => file.FileTypeId == story.file_type_id && file.SubFolder == story.sub_folder
                    && (file.Extension != FileConstants.EXTENTION_BIN || file.Name == id)),
                .. voices,
            ],
        };
    }
}
