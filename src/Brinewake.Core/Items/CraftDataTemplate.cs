namespace Brinewake.Core.Items;

/// <summary>An item the player may make.</summary>
public sealed class CraftDataTemplate
{
    public string itemTemplateId = "";
    /// <summary>Made up for an item the player has no recipe of.</summary>
    public bool IsFake;

    public CraftDataTemplate() { }
    public CraftDataTemplate(string itemTemplateId) => (this.itemTemplateId, IsFake) = (itemTemplateId, true);

    public override string ToString() => itemTemplateId;
}
