namespace MirelQuorin;

/// <summary>A view of the quest scene, which opens it when <see cref="ApiCommonDto._questViewType"/> names it.</summary>
public abstract class QuestView<T> : SingletonComponentFast<T>, IQuestView where T : QuestView<T>
{
    public abstract void Init();

    public virtual Action? Load => () => UserQuestApi.Instance.PostData($"{ApiCommonDto._questTypeId}", ApiCommonDto._questGroupId ?? "");

    public virtual void Renew() => Init();

    public virtual bool OnButtonBack() => false;

    public virtual void RefreshStamina() { }
}

public interface IQuestView
{
    /// <summary>Builds the view. Called each time it opens.</summary>
    void Init();

    /// <summary>The request for the data of the view: for most views the quests of one group. Null if the view has no data that can become outdated.</summary>
    Action? Load { get; }

    /// <summary>Called when this data has been loaded again. What the player has chosen must stay. By default the view is built again.</summary>
    void Renew();

    /// <summary>Called for the header's back button. False: the view has no way back of its own, and the player returns to the previous view.</summary>
    bool OnButtonBack();

    /// <summary>Called when the stamina has changed: quests that cost too much are marked red.</summary>
    void RefreshStamina();
}
