namespace MirelQuorin;

/// <summary>A view of the quest scene, which opens it when <see cref="ApiCommonDto._questViewType"/> names it.</summary>
public abstract class QuestView<T> : SingletonComponentFast<T>, IQuestView where T : QuestView<T>
{
    public abstract void Init();

    public virtual Action? Call => () => UserQuestApi.Instance.PostData($"{ApiCommonDto._questTypeId}", ApiCommonDto._questGroupId ?? "");

    public virtual void Renew() => Init();

    public virtual bool OnButtonBack() => false;

    public virtual void RefreshStamina() { }
}

public interface IQuestView
{
    /// <summary>Draws the view anew, each time that it opens.</summary>
    void Init();

    /// <summary>The call that brings what the view shows: most show the quests of one group. Null: nothing here can grow old.</summary>
    Action? Call { get; }

    /// <summary>That has come again: it is shown as it is now, and what the player has chosen stays. By itself the view is drawn anew.</summary>
    void Renew();

    /// <summary>The header's back button was tapped. False: the view has no way back of its own, and the player returns to where they came from.</summary>
    bool OnButtonBack();

    /// <summary>There may be more stamina than before, or less: what costs too much is red.</summary>
    void RefreshStamina();
}
