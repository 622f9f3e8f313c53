namespace MirelQuorin;

/// <summary>Somebody's face, and what earlier fights have left them.</summary>
public sealed class DungeonEnemyInfo : Component
{
    CommonImage _StyleIcon;
    Gauge _HpGauge;

    public void Init(StyleEntity.BattleStyleInfo enemyInfo)
    {
        _HpGauge.Fill = enemyInfo.max_hp > 0 ? (float)enemyInfo.hp / enemyInfo.max_hp : 0;
        _StyleIcon.SetImage((int)FileType.Unit, enemyInfo.image_id, enemyInfo.chara_id, FileConstants.FILE_OPTION_ICON, true);
    }

    public void Init(StyleEntity.QuestStyleInfo member, float weak)
    {
        _HpGauge.Fill = member.max_hp > 0 ? (float)member.hp / member.max_hp : 0;
        Object.State = member.hp < 1 ? "fallen" : _HpGauge.Fill < weak ? "weak" : "";
        _StyleIcon.SetImage((int)FileType.Unit, member.style_id, member.chara_id, FileConstants.FILE_OPTION_SS, true);
    }
}
