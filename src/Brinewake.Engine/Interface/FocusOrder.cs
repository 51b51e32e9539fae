namespace Brinewake.Engine.Interface;

/// <summary>Which widgets the keyboard can reach: all that take the focus and are not covered, so it never leaves the top window.</summary>
static class FocusOrder
{
    /// <summary>How much more a distance to the side counts than one straight ahead.</summary>
    const float Sideways = 3;

    public static IFocus? Next(Ui ui, int step)
    {
        var all = Reachable(ui);
        if (all.Count == 0) return null;
        var at = ui.Focus == null ? -1 : all.IndexOf(ui.Focus);
        return all[at < 0 ? step > 0 ? 0 : ^1 : (at + step + all.Count) % all.Count];
    }

    /// <summary>The nearest widget in a direction. Without a focus, the main button or else the first widget.</summary>
    public static IFocus? Towards(Ui ui, Vector2 way)
    {
        if (!(ui.Focus as Component).Exists()) return Main(ui) ?? Next(ui, 1);
        var from = PointOf((Component)ui.Focus!);
        return Reachable(ui).Where(other => other != ui.Focus).Select(other => (Focus: other, Way: PointOf((Component)other) - from))
            .Where(other => Vector2.Dot(other.Way, way) > 1).DefaultIfEmpty()
            .MinBy(other => Vector2.Dot(other.Way, way) + Sideways * MathF.Abs(other.Way.X * way.Y - other.Way.Y * way.X)).Focus;
    }

    /// <summary>What Enter clicks when nothing has the focus: the button with the highest Main, unless several share it.</summary>
    public static Button? Main(Ui ui)
    {
        var buttons = Reachable(ui).OfType<Button>().Where(button => button.Main > 0).ToList();
        return buttons.Count == 0 ? null : buttons.FindAll(button => button.Main == buttons.Max(other => other.Main)) is [var only] ? only : null;
    }

    public static Button? Called(Ui ui, string letter) =>
        Reachable(ui).OfType<Button>().FirstOrDefault(button => button.Shortcut.Length > 0
            && button.Shortcut.Equals(letter, StringComparison.OrdinalIgnoreCase));

    public static bool IsReachable(Ui ui, IFocus focus) => (Component)focus is var at && at.Exists() && at.Running && IsFree(ui, at.Object);

    static List<IFocus> Reachable(Ui ui)
    {
        var all = new List<IFocus>();
        foreach (var surface in ui.Surfaces) if (surface.Running) Collect(surface.Object, true);
        return all;

        void Collect(SceneObject at, bool usable)
        {
            if (!at.Active || at.Group is { Enabled: true, Alpha: 0 }) return;
            if (at.Group is { Enabled: true } group) usable = (usable || group.IgnoreParent) && group.Interactable && group.Blocks;
            if (usable && at.Get<IFocus>() is { } focus && at.Get<Button>() is not { Interactable: false } && IsFree(ui, at)) all.Add(focus);
            foreach (var child in at.Children) Collect(child, usable);
        }
    }

    /// <summary>Widgets scrolled out of sight count as well, if the list itself is not covered.</summary>
    static bool IsFree(Ui ui, SceneObject thing) => IsUncovered(ui, (Component?)thing.FindAbove<Scroll>() ?? (Component)thing.Get<IFocus>()!);

    public static bool IsUncovered(Ui ui, Component component)
    {
        for (var hit = ui.Hit(PointOf(component)); hit != null; hit = hit.Parent)
            if (hit == component.Object) return true;
        return false;
    }

    static Vector2 PointOf(Component component) => component.Object.FindAbove<Surface>()!.ToScreen(component.Rect.Corners.Centre);
}
