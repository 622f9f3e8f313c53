namespace MirelQuorin.Backend;

/// <summary>The progress of a character whom an event trains.</summary>
public sealed class Training(Master master, Trainee trainee, Dictionary<string, int> had)
{
    public Trainee Trainee => trainee;

    public int Total => (int)Math.Min(int.MaxValue, had.Values.Sum(lessons => (long)lessons));

    public Growth.LevelProgress Level => trainee.need_exp.At(Total, trainee.max_lv);

    public int Rarity => (int)RarityType.R + trainee.star_lv.Count(lv => lv <= Level.Level);

    /// <summary>Whether all his teachers have taught him everything.</summary>
    public bool IsGrown => Teachers.TrueForAll(teacher => LessonsWith(teacher) >= trainee.full);

    /// <summary>The characters who can teach him.</summary>
    public List<string> Teachers => [.. Lessons.Select(lesson => lesson.teacher).Where(teacher => teacher != "").Distinct()];

    IEnumerable<Lesson> Lessons => master.Lessons.Where(lesson => lesson.quest_group_id == trainee.quest_group_id);

    /// <summary>
    /// Adds lessons with a teacher. What this teacher can't teach him any more goes to the one with the fewest lessons, so the final result doesn't
    /// depend on the order.
    /// </summary>
    public void Teach(string teacher, int lessons)
    {
        while (lessons > 0)
        {
            var room = Math.Min(lessons, trainee.full - LessonsWith(teacher));
            if (room > 0) had[teacher] = LessonsWith(teacher) + room;
            lessons -= room;
            teacher = Teachers.MinBy(LessonsWith)!;
            if (LessonsWith(teacher) >= trainee.full) return;
        }
    }

    /// <summary>Fills in his stats, as they are now or at the end of the training.</summary>
    public void Fill(StyleEntity.BaseParamInfo stats, bool atEnd)
    {
        foreach (var lesson in Lessons)
        {
            var part = atEnd ? 1 : lesson.teacher == "" ? 0 : LessonsWith(lesson.teacher) / (float)trainee.full;
            Stat.Of(lesson.figure).Write(stats, MathF.Round(lesson.first + (lesson.last - lesson.first) * part, 1));
        }
    }

    int LessonsWith(string teacher) => had.GetValueOrDefault(teacher);
}
