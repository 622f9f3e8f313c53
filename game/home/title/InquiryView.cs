/*
 * Lets the player write to the support and sends the message through UserInquiryApi after a
 * question. A change of the inputs has to end in InputToSetButton, which derives the button's
 * cover, the full-text sign and the page state from them. OnInquiryComplete saves the mail
 * address, which the next Init fills in again.
 */
namespace MirelQuorin;

/// <summary>A form for messages to the support.</summary>
public sealed class InquiryView : SingletonComponentFast<InquiryView>
{
    /// <summary>The kind of inquiry for which a reply is preselected.</summary>
    const int KindWithReply = 3;

    DropDown _InquiryDropDwon, _ReplyDropDwon;
    Input _MailInput, _BodyTextInput;
    SceneObject _SendButtonOff, _FullText;

    public void Init()
    {
        (_MailInput.Limit, _BodyTextInput.Limit) = (Limits.Mail, Limits.Inquiry);
        (_InquiryDropDwon.Value, _ReplyDropDwon.Value) = (0, 0);
        _MailInput.Text = Settings.Player.Get(PrefsConstants.MAIL_ADDRESS, "");
        _BodyTextInput.Text = "";
        InputToSetButton();
    }

    public void OnChangeInquiryTitle()
    {
        // Overwrites a reply choice made earlier: kind 3 selects 1, and each other kind selects 0.
        _ReplyDropDwon.Value = _InquiryDropDwon.Value == KindWithReply ? 1 : 0;
        InputToSetButton();
    }

    public void InputToSetButton()
    {
        // Kind 0 counts as not chosen, so it keeps the cover even when both texts are filled.
        _SendButtonOff.Shown = _InquiryDropDwon.Value == 0 || _MailInput.Text == "" || _BodyTextInput.Text == "";
        _FullText.Shown = DataPassView.IsComplete(_BodyTextInput);
        // The first Escape ends the typing, and the next one mustn't throw the message away.
        Object.State = _BodyTextInput.Text == "" ? "" : "page";
    }

    public void OnInquiryConfirm()
    {
        SoundManager.Tap();
        CommonLoading.Instance.SystemPopup("確認", "メッセージを送信しますか？", OnInquirySend, ApiCommonDto.PopupCancel);
    }

    public void OnInquirySend()
    {
        SoundManager.Tap();
        UserInquiryApi.Instance.PostData($"{_InquiryDropDwon.Value}", $"{_ReplyDropDwon.Value}", _MailInput.Text, _BodyTextInput.Text);
    }

    public void OnInquiryComplete(string message)
    {
        Settings.Player.Set(PrefsConstants.MAIL_ADDRESS, _MailInput.Text);
        Settings.Player.Save();
        (_InquiryDropDwon.Value, _ReplyDropDwon.Value, _BodyTextInput.Text) = (0, 0, "");
        // The body was just emptied, so this shows the cover again and clears the page state.
        InputToSetButton();
        CommonLoading.Instance.SystemPopup("確認", message, SoundManager.Tap);
    }

    public void OnClose()
    {
        SoundManager.Tap();
        Hide();
    }
}
