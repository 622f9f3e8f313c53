namespace MirelQuorin;

/// <summary>A stat of the Style that is raised, compared with its highest value.</summary>
public sealed class QuestEventCharaParam : Component
{
    Label _paramText, _nameText;
    Image _paramGauge;

    /// <summary>The name of the <see cref="Stat"/> that it shows.</summary>
    public string Field { get; set; } = "";

    /// <param name="name">What the stat is called in this event.</param>
    public void Init(string name, StyleEntity.BaseParamInfo now, StyleEntity.BaseParamInfo most)
    {
        _nameText.Text = name;
        var stat = Stat.Of(Field);
        if (stat.IsWhole) Init((int)stat.Read(now), (int)stat.Read(most));
        else Init(stat.Read(now), stat.Read(most));
    }

    public void Init(int value, int maxValue) => Show($"{value:#,0}", value, maxValue);
    public void Init(float value, float maxValue) => Show($"{value:F1}", value, maxValue);

    void Show(string text, float value, float most) => (_paramText.Text, _paramGauge.Fill) = (text, most > 0 ? value / most : 0);
}
