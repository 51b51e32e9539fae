/*
 * True if the craft template of at least one listed item is fake; an empty list gives false.
 */
namespace Brinewake.Lobby.Tutorial.Explanations;

public sealed class ItemIsLockedCondition : Component, IRunCondition
{
    public string[] items = [];

    public bool Check() => Array.Exists(items, item => UserProfile.Instance.GetCraftDataTemplate(item).IsFake);
}
