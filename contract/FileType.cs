namespace MirelQuorin;

/// <summary>The type of a content file: the first folder of its path, in two digits.</summary>
public enum FileType
{
    News = 11,
    HomeBanner = 12,
    GachaBanner = 13,
    CpBanner = 14,
    QuestEvent = 21,
    StoryQuest = 22,
    StoryUnit = 23,
    StoryEvent = 24,
    UnitLight = 30,
    Unit = 31,
    Skill = 32,
    Equipment = 33,
    Item = 34,
    Shop = 35,
    Formation = 36,
    SkillOrb = 37,
    Background = 40,
    Animation = 50,
    Sound = 90,
}
