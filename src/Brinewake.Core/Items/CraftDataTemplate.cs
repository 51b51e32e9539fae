namespace Brinewake.Core.Items;

/// <summary>The recipe of an item, which allows the player to make it.</summary>
public sealed class CraftDataTemplate
{
    public string itemTemplateId = "";
    /// <summary>A placeholder: the player does not have this recipe.</summary>
    public bool IsFake;

    public CraftDataTemplate() { }
    public CraftDataTemplate(string itemTemplateId) => (this.itemTemplateId, IsFake) = (itemTemplateId, true);

    public override string ToString() => itemTemplateId;
}
