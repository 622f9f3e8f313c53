using System.ComponentModel.DataAnnotations;

namespace MirelQuorin.Backend;

/// <summary>A figure of somebody who is raised: what it is at first and at last, and who teaches it. Some can't be taught.</summary>
public class Lesson
{
    public required string lesson_id;
    [Of(typeof(Trainee))] public required string quest_group_id;
    [AllowedValues("hp", "atk", "def", "skt", "agi", "avd", "cri_rate", "cri_dmg", "guard_rate", "guard_dmg")] public required string figure;
    public required string name;
    [Of(typeof(Chara))] public string teacher = "";
    public required float first, last;
}
