namespace MirelQuorin;

/// <summary>An enemy on a floor, with its remaining HP.</summary>
public sealed class DungeonEnemyInfo : Component
{
    CommonImage _StyleIcon;
    Gauge _HpGauge;

    public void Init(StyleEntity.BattleStyleInfo enemyInfo)
    {
        _HpGauge.Fill = enemyInfo.max_hp > 0 ? (float)enemyInfo.hp / enemyInfo.max_hp : 0;
        _StyleIcon.SetImage((int)FileType.Unit, enemyInfo.image_id, enemyInfo.chara_id, FileConstants.FILE_OPTION_ICON, true);
    }
}
