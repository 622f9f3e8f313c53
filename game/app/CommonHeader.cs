namespace MirelQuorin;

/// <summary>The strip at the top: who plays, and what they have. Each variant shows some of it.</summary>
public sealed class CommonHeader : Component
{
    Label? _Title, _Stamina, _MaxStamina, _Gold, _Money;

    public void SetTitle(string title)
    {
        if (_Title) _Title!.Text = title;
    }

    public void SetHeader(UserInfoEntity.UserInfo userInfo)
    {
        Say(_Gold, $"{userInfo.gold:#,0}");
        Say(_Money, $"{userInfo.total_money:#,0}");
        Say(_Stamina, $"{userInfo.stamina:#,0}");
        Say(_MaxStamina, $"/{userInfo.stamina_max:#,0}");
    }

    static void Say(Label? label, string text)
    {
        if (label) label!.Text = text;
    }
}
