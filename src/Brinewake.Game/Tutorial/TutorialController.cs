namespace Brinewake.Tutorial;

/// <summary>Leads a new player. Without one in the scene nothing is locked.</summary>
public sealed class TutorialController : SingletonBehaviour<TutorialController>
{
    public bool IsTutorialInProgress => false;
}
