/*
 * Sends an inquiry with its type, reply flag, mail address and text, and hands the message in the
 * answer to InquiryView. The device model is added here, so callers needn't pass it.
 */
namespace MirelQuorin;

public sealed class UserInquiryApi : Endpoint<UserInquiryApi, ApiCommonDto.BaseInfo>
{
    protected override string ApiName => ApiConstants.API_USER_INQUIRY;
    protected override string ActionName => "お問い合わせ";

    public void PostData(string inquiryTypeId, string replyFlag, string mail, string bodyText) => Post(
        (ApiConstants.INQUIRY_TYPE_ID, inquiryTypeId), (ApiConstants.REPLY_FLAG, replyFlag), (ApiConstants.MAIL_ADDRESS, mail),
        (ApiConstants.BODY_TEXT, bodyText), (ApiConstants.DEVICE_MODEL, DeviceHelper.Model()));

    protected override void OnAnswer(ApiCommonDto.BaseInfo record) => InquiryView.Instance.OnInquiryComplete(record.message);
}
