/*
 * Shows one puppet and lets the user choose its rig, clip and face, with an optional film strip of
 * the clip. Open offers the rigs, and ShowChoices clicks the first button itself, so ShowRig and
 * then Play follow without a tap. The chosen rig and clip are kept in fields, because OnTurn and
 * OnFilm redraw the strip without being given them.
 */
using Engine;
using MirelQuorin.Desktop;

namespace MirelQuorin.Tools;

sealed class BookPuppet : Component, IPage
{
    const float Floor = 96;

    SceneObject _Film, _Rigs, _Clips, _Faces;
    Image _Backdrop;
    Rig _Puppet;
    FilmStrip _Strip;
    Label _Events;
    Button _AsFilm, _Turned;
    Template _choiceTemplate;

    string clip = "";
    PuppetRig rig;

    public void Open(Exhibit shown)
    {
        _Backdrop.Picture = Pictures.Load(Path.Combine(Installation.Content, "files/40/common/party_bg.png"));
        var rigs = ((Puppet)shown).Rigs;
        ShowChoices(_Rigs, rigs.Select(rig => rig.Name), name => ShowRig(rigs.First(rig => rig.Name == name)));
    }

    void ShowRig(PuppetRig chosen)
    {
        rig = chosen;
        _Backdrop.Shown = rig.Stands;
        // A standing rig has a fixed scale and stands at Floor. Others are scaled to the width of
        // the film: with a width of 1200 and Wide = 600, the scale is 2.
        _Puppet.Object.Scale = new(rig.Stands ? .8f : _Film.Width / rig.Wide);
        _Puppet.Object.Position = new(0, rig.Stands ? Floor : _Film.Height / 2);
        _Puppet.Data = rig.Load();
        _Puppet.State.Event += (_, name) => _Events.Text += $" {name}";
        ShowChoices(_Clips, _Puppet.Data?.Clips.Keys ?? Enumerable.Empty<string>(), Play);
        // No face is chosen at once, so the rig keeps its own until a button is tapped. Without a
        // slot named "face", the list is hidden.
        ShowChoices(_Faces, _Puppet.Data?.Slots.Find(slot => slot.Name == "face")?.Pics.Keys ?? Enumerable.Empty<string>(), ShowFace, false);
    }

    void Play(string name)
    {
        clip = name;
        _Events.Text = "";
        _Puppet.State.Play(0, clip, _Puppet.Data!.Clips[clip].Loop);
        UpdateFilm();
    }

    void ShowFace(string name)
    {
        foreach (var slot in new[] { "face", "brows" }) _Puppet.State.SetPicture(slot, name);
    }

    public void OnTurn()
    {
        // Both values become the opposite of what the button showed before, so the button and the
        // puppet can't disagree.
        _Turned.Selected = _Puppet.State.Flip = !_Turned.Selected;
        UpdateFilm();
    }

    public void OnFilm()
    {
        _AsFilm.Selected = !_AsFilm.Selected;
        UpdateFilm();
    }

    void UpdateFilm()
    {
        _Film.Shown = _AsFilm.Selected;
        // The strip is made only while it is visible, so switching it on has to come through here
        // too.
        if (_Film.Shown) _Strip.Show(_Puppet.Data!, clip, rig.Wide, _Turned.Selected);
    }

    void ShowChoices(SceneObject choices, IEnumerable<string> names, Action<string> choose, bool atOnce = true)
    {
        choices.DestroyChildren();
        var buttons = new List<Button>();
        foreach (var name in names)
        {
            var button = _choiceTemplate.Copy<Button>(choices);
            buttons.Add(button);
            button.Text = name;
            button.Click = () =>
            {
                foreach (var other in buttons) other.Selected = other == button;
                choose(name);
            };
        }
        choices.Shown = buttons.Count > 0;
        // This comes after the loop, since a click deselects the other buttons and needs the
        // complete list. Without names, nothing is chosen.
        if (atOnce) buttons.FirstOrDefault()?.Click!();
    }
}
