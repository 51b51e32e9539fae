/*
 * Picks the character to show on one side for each phrase and reports when his portrait is in
 * place. UpdateCharacters keeps the callback, loads a portrait only if the character or his
 * variant has changed, and Show then calls back. DialogSystem waits for this report from each side
 * before it shows the text.
 */
namespace Brinewake.Lobby.Campaign.Story;

/// <summary>One side of a story dialog. All characters there share one portrait, which shows the speaker.</summary>
public sealed class DialogCharactersManager : Component
{
    /// <summary>Shown with the player's own portrait.</summary>
    public const string Player = "player";

    Action? postCharactersUpdateAction;
    string shownId = "", shownVariant = "";

    public bool isRight;
    public required DialogCharacterContainer defaultCharacterContainer;

    /// <param name="callback">Called when the portrait has been loaded.</param>
    public void UpdateCharacters(DialogPhraseTemplate phrase, Action callback)
    {
        postCharactersUpdateAction = callback;
        var wanted = isRight ? phrase.GetRightCharacters() : phrase.GetLeftCharacters();
        // The last in this order wins: an active character before a listening one, then the lowest
        // position. Of listeners at 0 and 1, the one at 0 is shown.
        var character = wanted.Values.OrderBy(one => one.isActive).ThenByDescending(one => one.position).LastOrDefault();
        if (character == null)
        {
            // Clear drops the stored callback, so the parameter is called directly. Without that
            // call the dialog would go on waiting for this side.
            Clear();
            callback();
            return;
        }
        if ((character.id, character.variant) == (shownId, shownVariant)) Show(character.isActive);
        else LoadPortrait(character);
    }

    void LoadPortrait(DialogCharacter character)
    {
        (shownId, shownVariant) = (character.id, character.variant);
        // The player's avatar is at hand and needs no loading. For others, variant "angry" of
        // "pirate" asks for pirate_angry, and "default" for pirate alone.
        if (character.id == Player) OnPortrait(character, ProfileAvatarSettings.GetAvatar(UserProfile.Instance.avatarId));
        else
            ResourcesManager.ItemsIconsFactory.GetDialogPortraitAsync(character.variant == "default"
                ? character.id : $"{character.id}_{character.variant}", portrait => OnPortrait(character, portrait));
    }

    void OnPortrait(DialogCharacter character, Sprite portrait)
    {
        // The dialog may have moved on while the portrait was loading.
        if (!this.Exists() || (character.id, character.variant) != (shownId, shownVariant)) return;
        defaultCharacterContainer.SetPortrait(portrait);
        Show(character.isActive);
    }

    void Show(bool isActive)
    {
        defaultCharacterContainer.SetActive(isActive);
        Once.Call(ref postCharactersUpdateAction);
    }

    public void Clear()
    {
        (shownId, shownVariant, postCharactersUpdateAction) = ("", "", null);
        defaultCharacterContainer.Disable();
    }
}
