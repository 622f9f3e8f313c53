/*
 * Sets the lock flag of one piece. The answer isn't read, so the change is made in the local list.
 */
namespace MirelQuorin;

public sealed class UserEqLockApi : ChangeEndpoint<UserEqLockApi, ApiCommonDto.BaseInfo>
{
    /// <summary>
    /// Kept from PostData for OnAnswer; another PostData overwrites them.
    /// </summary>
    string _userEqId = "", _lockFlag = "";

    protected override string ApiName => ApiConstants.API_USER_EQ_LOCK;
    protected override string ActionName => "";

    public void PostData(string eqId, string userEqId, string lockFlag)
    {
        (_userEqId, _lockFlag) = (userEqId, lockFlag);
        Post((ApiConstants.EQ_ID, eqId), (ApiConstants.USER_EQ_ID, userEqId), (ApiConstants.LOCK_FLAG, lockFlag));
    }

    protected override void OnAnswer(ApiCommonDto.BaseInfo record)
    {
        var pieces = ApiCommonDto.userEqInfo!.eq_list;
        // If the piece is no longer listed, nothing is saved and no animation starts.
        if (pieces.Find(piece => piece.user_eq_id == _userEqId) is not { } locked) return;
        locked.lock_flag = _lockFlag;
        LocalTextHelper.SaveList(FileConstants.LOCAL_USER_EQ_LIST, pieces);
        EqListView.Instance.StartLockAnimation();
    }
}
