/*
 * Posts a transfer code and password to UserDataCopyApi after a question. OnDataCopyConfirm only
 * asks; the answers lead to OnDataCopy, which checks both inputs itself, or to OnDataCopyCancel,
 * which leaves the view open.
 */
namespace MirelQuorin;

/// <summary>Moves an account from another device to this one.</summary>
public sealed class DataTrancefarView : SingletonComponentFast<DataTrancefarView>
{
    Input _TrancefarIdInput, _PassInput;
    SceneObject _EntryButtonOff;

    /// <summary>
    /// Each input must be filled exactly to its Limit: with a limit of 8, 7 characters aren't
    /// enough.
    /// </summary>
    bool IsComplete => DataPassView.IsComplete(_TrancefarIdInput) && DataPassView.IsComplete(_PassInput);

    public void Init()
    {
        _EntryButtonOff.Show();
        (_TrancefarIdInput.Text, _PassInput.Text) = ("", "");
    }

    /// <summary>
    /// The cover goes away only when both inputs are complete.
    /// </summary>
    public void InputToSetButton() => _EntryButtonOff.Shown = !IsComplete;

    public void OnDataCopyConfirm()
    {
        SoundManager.Tap();
        CommonLoading.Instance.FinalQuestion(
            "データの引き継ぎを行います\n引き継ぎを行うと現在のゲーム情報ではプレイできなくなりますのでご注意ください。", OnDataCopy, OnDataCopyCancel);
    }

    public void OnDataCopy()
    {
        SoundManager.Tap();
        if (IsComplete) UserDataCopyApi.Instance.PostData(_TrancefarIdInput.Text, _PassInput.Text);
        else CommonLoading.Instance.SystemPopup("確認", "引き継ぎコードまたはパスワードの入力をご確認ください。", OnClose);
    }

    public void OnDataCopyCancel() => SoundManager.Tap();

    public void OnClose()
    {
        SoundManager.Tap();
        Hide();
    }
}
