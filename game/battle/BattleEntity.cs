namespace MirelQuorin;

/// <summary>The data of a fight: fighters, running actions, lasting effects and the report.</summary>
public abstract partial class BattleEntity : BattleRecords
{
    /// <summary>An effect that lasts on a fighter.</summary>
    public class EffectStatusInfo
    {
        public int effectTypeId;
        public int effectParam;
        public int effectCount;
    }

    /// <summary>What one effect of an action does to one target.</summary>
    public class ActionInfo
    {
        public SceneObject targetObj;
        public BattleAction battleAction;
        public bool actionComplete;

        /// <summary>Whether this is the entry of the acting fighter itself.</summary>
        public bool isMyData;

        /// <summary>The advantage of the attacker's colour, in percent. The number on the screen is marked "weak" above 0 and "resist" below 0.</summary>
        public int styleTypeParam;
        public int damageParam;
        public bool isDamage;
        public int recovaryParam;
        public bool isRecovary;
        public bool isMiss;
        public bool isCritical;
        public bool isGuard;
        public bool isDarkness;
        public bool isBlock;
        public bool isMotion = true;
        public bool onEffect;
        public int effectId;
        public SkillEntity.SkillEffectInfo? effectInfo;
    }
}
