namespace MirelQuorin;

/// <summary>Asks once more for all that the player owns, which may have changed on another device, without leaving the scene.</summary>
public abstract class AgainApi<T> : Endpoint<T, UserStyleDto.LocalStyleInfo> where T : AgainApi<T>
{
    protected override string ApiName => ApiConstants.API_USER_STYLE;

    string shown = "";

    public void PostData()
    {
        shown = State();
        Post();
    }

    protected override void Take(UserStyleDto.LocalStyleInfo record)
    {
        UserStyleApi.Store(record);
        Keep(record);
        // Whoever chose something keeps the choice, unless it was chosen from what isn't there any more.
        if (State() != shown) Renew();
    }

    protected virtual void Keep(UserStyleDto.LocalStyleInfo record) { }

    /// <summary>All that the scene shows.</summary>
    protected abstract string State();
    protected abstract void Renew();
}
