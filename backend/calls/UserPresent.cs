/*
 * Serves the present box in two ways: opening it returns the box's tabs with every receipt field
 * empty, and paging returns one tab at a chosen page. Both build their answer from
 * PlayerRecords.Presents.
 */
namespace MirelQuorin.Backend;

/// <summary>Opens the present box.</summary>
sealed class UserPresent : Call
{
    public override string Name => ApiConstants.API_USER_PRESENT;

    public override object Answer(Account player, Request request) => new UserPresentDto.UserPresentInfo
    {
        present_type_list = RecordsOf(player).Presents(),
        receive_list = [],
        receive_message = "",
        contents_list = [],
    };
}

/// <summary>Returns another page of the present box.</summary>
sealed class UserPresentPage : Call
{
    public override string Name => ApiConstants.API_USER_PRESENT_PAGE;

    /// <summary>
    /// Tabs count from 1 up to PresentTabs, while pages count from 0.
    /// </summary>
    public override object Answer(Account player, Request request) => new UserPresentDto.UserPresentTypeInfo
    {
        present_type_info = RecordsOf(player).Presents(
            request.Number(ApiConstants.PRESENT_TYPE_ID, 1, PlayerRecords.PresentTabs), request.Number(ApiConstants.PAGE_NO, 0, int.MaxValue)),
    };
}
