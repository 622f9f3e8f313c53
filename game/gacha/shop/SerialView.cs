/*
 * Sends a typed campaign code to the server, or asks for one if the input is empty.
 */
namespace MirelQuorin;

/// <summary>An input for campaign codes.</summary>
public sealed class SerialView : Overlay<SerialView>
{
    Input _SerialCodeInput;

    public override void Init() => _SerialCodeInput.Text = "";

    public void OnSendSerial()
    {
        SoundManager.Tap();
        var code = _SerialCodeInput.Text;
        // Only an empty input is stopped here; whether a code is valid isn't checked in this view.
        if (code != "") UserSerialEntryApi.Instance.PostData(code);
        else CommonLoading.Instance.SystemPopup("確認", "シリアルコードを入力をしてください。", OnConfirm);
    }

    public void OnConfirm() => SoundManager.Tap();
}
