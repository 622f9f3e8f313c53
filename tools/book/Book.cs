/*
 * Lets the user browse chapters of exhibits, either one at a time or all on one sheet. Turn reads
 * a chapter and starts an empty search; OnSearch filters it into found, rebuilds the rows and then
 * calls Spread or Open. Both go through Choose, which clears the old view before a new one is
 * built. The lists found and rows have the same order, so an index in one is valid in the other.
 */
using Engine;

namespace MirelQuorin.Tools;

/// <summary>Shows everything that the artist has made: the chapters at the top, the names at the side, and an overview of each chapter.</summary>
sealed class Book : Component
{
    SceneObject _Page, _Side, _List, _Sheet;
    Scroll _Names;
    Input _Search;
    Button _Glance;
    Template _tabTemplate, _rowTemplate;

    readonly List<Button> tabs = [];
    List<Button> rows = [];
    List<Exhibit> chapter = [], found = [];

    protected internal override void OnCreate()
    {
        for (var i = 0; i < Chapters.All.Length; i++)
        {
            // The loop has a single variable i, which a click would see with its final value, so
            // each tab keeps its own copy.
            var number = i;
            var tab = _tabTemplate.Copy<Button>();
            tab.Text = Chapters.All[i].Title;
            tab.Click = () => Turn(number);
            tabs.Add(tab);
        }
        Turn(0);
    }

    void Turn(int number)
    {
        for (var i = 0; i < tabs.Count; i++) tabs[i].Selected = i == number;
        chapter = [.. Chapters.All[number].Read()];
        _Search.Text = "";
        OnSearch("");
    }

    public void OnSearch(string words)
    {
        // Each word must occur in the name or caption, in any order and with the same case. An
        // empty search gives one empty word, which matches everything.
        found = chapter.FindAll(exhibit => words.Split(' ').All($"{exhibit.Name} {exhibit.Caption}".Contains));
        rows = _rowTemplate.Fill(found, (Button row, Exhibit exhibit) =>
        {
            row.Object.Find("caption")!.Get<Label>()!.Text = exhibit.Caption == "" ? exhibit.Name : exhibit.Caption;
            row.Object.Find("id")!.Get<Label>()!.Text = exhibit.Caption == "" ? "" : exhibit.Name;
            row.Click = () => Open(exhibit);
        }, _List);
        _Names.ToBeginning();
        if (_Glance.Selected) Spread();
        else if (found.Count > 0) Open(found[0]);
    }

    public void OnSheet()
    {
        // _Glance still holds the old state here; Choose changes it. Without hits, the sheet stays
        // open.
        if (!_Glance.Selected) Spread();
        else if (found.Count > 0) Open(found[0]);
    }

    void Spread()
    {
        // No row has the index -1, so none remains selected.
        Choose(true, -1);
        Screens.Build("BookSheet", _Sheet)!.Find<BookSheet>()!.Open(found, Open);
    }

    void Open(Exhibit exhibit)
    {
        Choose(false, found.IndexOf(exhibit));
        Screens.Build(exhibit.Page, _Page)!.Find<IPage>()!.Open(exhibit);
    }

    void Choose(bool all, int row)
    {
        (_Glance.Selected, _Side.Shown) = (all, !all);
        _Page.DestroyChildren();
        _Sheet.DestroyChildren();
        for (var i = 0; i < rows.Count; i++) rows[i].Selected = i == row;
    }
}
