namespace Brinewake.Lobby.Hints;

/// <summary>Tells more about an element until the player clicks the element again, or turns to anything else.</summary>
public class Bubble : Component
{
    const float FadeSeconds = 0.15f, SmallScale = 0.6f;

    SceneObject? opener;
    IFocus? focusBefore;
    Tween? fading;

    /// <summary>Opens it for this element, or closes it if it is already open for it.</summary>
    /// <returns>Whether it has been opened.</returns>
    public bool Toggle(SceneObject opener)
    {
        if (this.opener == opener)
        {
            Close();
            return false;
        }
        (this.opener, focusBefore, Object.Active) = (opener, World.Ui.Focus, true);
        Fade(0, 1);
        return true;
    }

    public void Close()
    {
        opener = null;
        Fade(1, 0).Then(() => Object.Active = false);
    }

    /// <summary>Those without a group appear at once.</summary>
    Tween Fade(float from, float to)
    {
        fading?.Stop();
        var group = Object.Get<Group>();
        return fading = Tween(from, to, group == null ? 0 : FadeSeconds, share =>
        {
            if (group == null) return;
            group.Alpha = share;
            Object.Scale = new(float.Lerp(SmallScale, 1, share));
        });
    }

    protected override void OnFrame(float seconds)
    {
        var isLeft = World.Ui.PressedThisFrame && !Concerns(World.Ui.Pointer.Over)
            || World.Ui.Focus is Component focus && focus != focusBefore && !Concerns(focus.Object);
        if (isLeft && opener != null) Close();
    }

    /// <summary>Does not return with a screen that was hidden meanwhile.</summary>
    protected override void OnDisabled() => (opener, Object.Active) = (null, false);

    bool Concerns(SceneObject? thing)
    {
        for (; thing != null; thing = thing.Parent)
            if (thing == Object || thing == opener) return true;
        return false;
    }
}
