/*
 * Keeps the numbers of a fight masked in their fields, while ids and names stay plain. A
 * property's setter masks the value on its way into the field, and its getter applies Mask to the
 * field again, so the code relies on Mask undoing itself when the same protector is used twice.
 */
namespace MirelQuorin;

// The numbers that decide a fight. They are masked in memory, each record with its own key.
public partial class BattleEntity
{
    /// <summary>The stats of one fighter.</summary>
    public class BattleParamater
    {
        /// <summary>
        /// Must stay the same object as long as the record holds values, because they can only be
        /// read back with the key that masked them. To copy a stat, read the property and assign it
        /// to the property of the other record.
        /// </summary>
        readonly DataProtector dataProc = new();

        public string userId, charaId, styleId, imageId;
        public int styleTypeId, styleRoleId, rarity;
        public string styleName, charaName, lv;

        /// <summary>
        /// An untouched field holds a raw 0 that was never masked, so assign each property before
        /// reading it.
        /// </summary>
        int totalMp, hp, maxHp, atk, def, skt, agi;
        float avd, criRate, criDmg, guardRate, guardDmg;
        float poison, paralysis, sleep, confusion, seal, darkness, curse, enchant, silence;

        /// <summary>
        /// Compound assignments work as usual: after Hp = 100, Hp -= 30 unmasks 100, subtracts, and
        /// stores 70 masked. The setters check no range, so limits such as 0 or MaxHp are up to the
        /// caller.
        /// </summary>
        public int TotalMp { get => dataProc.Mask(totalMp); set => totalMp = dataProc.Mask(value); }
        public int Hp { get => dataProc.Mask(hp); set => hp = dataProc.Mask(value); }
        public int MaxHp { get => dataProc.Mask(maxHp); set => maxHp = dataProc.Mask(value); }
        public int Atk { get => dataProc.Mask(atk); set => atk = dataProc.Mask(value); }
        public int Def { get => dataProc.Mask(def); set => def = dataProc.Mask(value); }
        public int Skt { get => dataProc.Mask(skt); set => skt = dataProc.Mask(value); }
        public int Agi { get => dataProc.Mask(agi); set => agi = dataProc.Mask(value); }
        public float Avd { get => dataProc.Mask(avd); set => avd = dataProc.Mask(value); }
        public float CriRate { get => dataProc.Mask(criRate); set => criRate = dataProc.Mask(value); }
        public float CriDmg { get => dataProc.Mask(criDmg); set => criDmg = dataProc.Mask(value); }
        public float GuardRate { get => dataProc.Mask(guardRate); set => guardRate = dataProc.Mask(value); }
        public float GuardDmg { get => dataProc.Mask(guardDmg); set => guardDmg = dataProc.Mask(value); }
        public float Poison { get => dataProc.Mask(poison); set => poison = dataProc.Mask(value); }
        public float Paralysis { get => dataProc.Mask(paralysis); set => paralysis = dataProc.Mask(value); }
        public float Sleep { get => dataProc.Mask(sleep); set => sleep = dataProc.Mask(value); }
        public float Confusion { get => dataProc.Mask(confusion); set => confusion = dataProc.Mask(value); }
        public float Seal { get => dataProc.Mask(seal); set => seal = dataProc.Mask(value); }
        public float Darkness { get => dataProc.Mask(darkness); set => darkness = dataProc.Mask(value); }
        public float Curse { get => dataProc.Mask(curse); set => curse = dataProc.Mask(value); }
        public float Enchant { get => dataProc.Mask(enchant); set => enchant = dataProc.Mask(value); }
        public float Silence { get => dataProc.Mask(silence); set => silence = dataProc.Mask(value); }
    }

    /// <summary>The skill points that one side shares.</summary>
    public class MpInfo
    {
        readonly DataProtector dataProc = new();

        /// <summary>
        /// The names differ only in their first letter: capitalized ones are masked fields, the
        /// others are properties with the plain number.
        /// </summary>
        float MpFloatTotal;
        int MpIntTotal, MpMaxTotal;

        /// <summary>The exact points, with fractions. Unlike the whole points they are never limited to the maximum.</summary>
        public float mpFloatTotal { get => dataProc.Mask(MpFloatTotal); set => MpFloatTotal = dataProc.Mask(value); }

        /// <summary>The whole points, which are shown and spent.</summary>
        public int mpIntTotal { get => dataProc.Mask(MpIntTotal); set => MpIntTotal = dataProc.Mask(value); }
        /// <summary>
        /// Setting one of the three values leaves the other two alone, so callers must keep
        /// fraction and whole points in step and apply this maximum themselves.
        /// </summary>
        public int mpMaxTotal { get => dataProc.Mask(MpMaxTotal); set => MpMaxTotal = dataProc.Mask(value); }
    }
}
