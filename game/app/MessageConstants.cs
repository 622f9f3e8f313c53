namespace MirelQuorin;

/// <summary>Texts of dialogs and labels that may be needed in several places. Those with placeholders in braces are format strings.</summary>
public static class MessageConstants
{
    public const string DATA_COPY_WARNING =
        "引き継ぎコードとパスワードは\n必ずメモをして大切に保管してください\n\n保管の際は第三者に知られないよう注意してください。";

    public const string PVP_NEED_STYLE_LV = "イデアLv{0}以上";
    public const string PVP_NOT_FOUND_OPPONENT = "ドッペルが見つかりません。";
    public const string PVP_PREPARTION = "開催準備中です。";
    public const string PVP_CANT_START = "Lvが不足しているイデアがいます。\nパーティには指定以上のイデアを設定してください。";
    public const string PVP_NOT_FOUND_IDEA = "バトルに参加するイデアがいません。";
    public const string PVP_ROYALE_FORMAT40 = "ROYALE <size='40'>{0}</size>";
    public const string PVP_ROYALE_FORMAT50 = "ROYALE <size='50'>{0}</size>";
}
