namespace Brinewake.Core.Campaign;

/// <summary>A character who stands beside the text of a story dialog.</summary>
public sealed class DialogCharacter
{
    public string id = "", variant = "default";
    public int position;
    /// <summary>Whether this character is speaking.</summary>
    public bool isActive;

    public DialogCharacter ShallowCopy() => (DialogCharacter)MemberwiseClone();
}
