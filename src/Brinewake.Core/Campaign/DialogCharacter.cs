namespace Brinewake.Core.Campaign;

/// <summary>Somebody who stands beside the text of a story dialog.</summary>
public sealed class DialogCharacter
{
    public string id = "", variant = "default";
    public int position;
    /// <summary>He is the one who speaks.</summary>
    public bool isActive;

    public DialogCharacter ShallowCopy() => (DialogCharacter)MemberwiseClone();
}
