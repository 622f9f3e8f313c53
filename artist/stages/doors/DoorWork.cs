/*
 * Lists the jobs that write the door pictures: the hall background, three pictures for each daily
 * quest group, and the archives for the stage and the lock. Drawing happens inside the delegates,
 * so listing the jobs paints nothing. The quest groups are read once, when the listing starts.
 */
namespace MirelQuorin.Artist.Stages;

/// <summary>七曜の大扉: the hall with its revolving stage, and the seven doors: closed, open and chained.</summary>
static class DoorWork
{
    public static IEnumerable<Work> All()
    {
        var doors = QuestList.Groups.Value.Values.Where(group => group.Type == (int)QuestType.DAILY).Select(group => (group.Id, group.Day)).ToList();
        yield return new("doors/hall", folder =>
        {
            using var hall = Bitmaps.Draw(PaintedStage.Width, PaintedStage.Height, TurningStage.Hall);
            hall.SaveJpeg($"{folder}/files/40/quest/daily_quest_bg.png");
        });
        yield return new("doors/days", folder =>
        {
            foreach (var (id, name) in doors)
            {
                // The place of the character in the string is the day number, so a name that
                // starts with 水 gives 3. Each name must start with one of these seven, as any
                // other gives -1, which has no entry in the colour tables.
                var day = "日月火水木金土".IndexOf(name[0]);
                using var shut = Bitmaps.Draw(DayDoor.Width, DayDoor.Height, paper => DayDoor.DrawClosed(paper, day));
                shut.Save($"{folder}/files/21/4/{id}_list.png");
                using var open = Bitmaps.Draw(DayDoor.Width, DayDoor.Height, paper => DayDoor.DrawOpen(paper, day));
                open.Save($"{folder}/files/21/4/{id}_open.png");
                using var leaf = Bitmaps.Draw(DayDoor.Width, DayDoor.Height, paper => DayDoor.DrawLeaf(paper, day));
                leaf.Save($"{folder}/files/21/4/{id}_leaf.png");
            }
        }, 3);
        yield return new("doors/stage", folder =>
        {
            SheetWork.Write($"{folder}/ui/doors.aba", TurningStage.Pictures());
            using var archive = new DrawnArchive($"{folder}/ui/doors_lock.aba");
            DoorLock.Save(archive);
        });
    }
}
