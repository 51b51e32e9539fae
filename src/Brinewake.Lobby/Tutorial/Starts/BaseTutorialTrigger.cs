namespace Brinewake.Lobby.Tutorial.Starts;

/// <summary>Decides whether a sequence may start. This base class always refuses.</summary>
public class BaseTutorialTrigger : Component
{
    public virtual bool Evaluate() => false;
}
