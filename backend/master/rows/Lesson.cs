using System.ComponentModel.DataAnnotations;

namespace MirelQuorin.Backend;

/// <summary>A stat of a character whom an event trains: its value at first and at the end, and who teaches it. Some stats have no teacher.</summary>
public class Lesson
{
    public required string lesson_id;
    [IdOf(typeof(Trainee))] public required string quest_group_id;
    [AllowedValues("hp", "atk", "def", "skt", "agi", "avd", "cri_rate", "cri_dmg", "guard_rate", "guard_dmg")] public required string figure;
    public required string name;
    [IdOf(typeof(Chara))] public string teacher = "";
    public required float first, last;
}
