namespace Brinewake.Lobby.Developers;

/// <summary>Asks before a step that would lose what has been drawn and not saved.</summary>
public sealed class UnsavedWork : Component
{
    Action? next;

    public Func<bool> IsThere { get; set; } = () => false;

    protected override void OnCreated() => Object.Active = false;

    /// <summary>Asked for again, as by a second Escape, the question goes away.</summary>
    public void Before(Action step)
    {
        if (IsThere()) (next, Object.Active) = (step, !Object.Active);
        else step();
    }

    public void Stay() => Object.Active = false;

    public void Drop()
    {
        Stay();
        next!();
    }
}
