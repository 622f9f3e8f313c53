namespace MirelQuorin;

/// <summary>Shows the code with which this account can be moved to another device, and sets its password.</summary>
public sealed class DataPassView : SingletonComponentFast<DataPassView>
{
    Label _TrancefarId;
    Input _PassInput;
    SceneObject _EntryButtonOff;

    public void Init()
    {
        _EntryButtonOff.Show();
        _TrancefarId.Text = ApiCommonDto.userDeviceInfo?.trancefar_id ?? "";
        _PassInput.Text = ApiCommonDto.userDeviceInfo?.pass ?? "";
    }

    /// <summary>Whether the input has its full length.</summary>
    internal static bool IsComplete(Input input) => input.Text != "" && input.Text.Length == input.Limit;

    public void InputToSetButton() => _EntryButtonOff.Shown = !IsComplete(_PassInput);

    public void OnCopy()
    {
        SoundManager.Tap();
        Clipboard.Text = ApiCommonDto.userDeviceInfo?.trancefar_id ?? "";
        CommonLoading.Instance.SystemPopup("確認", "引き継ぎコードをコピーしました。", SoundManager.Tap);
    }

    public void OnDataPass()
    {
        SoundManager.Tap();
        if (IsComplete(_PassInput)) UserDataPassApi.Instance.PostData(_PassInput.Text);
        else CommonLoading.Instance.SystemPopup("確認", "引き継ぎコードまたはパスワードの入力をご確認ください。", OnClose);
    }

    public void OnClose()
    {
        SoundManager.Tap();
        Hide();
    }
}
