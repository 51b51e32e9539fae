/*
 * One phrase of a story dialog, with the characters shown to the left and right of it. ReadData
 * fills both sides from their columns, marking as active the character whose id equals
 * speakingCharacterId, so that field must have its value by then.
 */
namespace Brinewake.Core.Campaign;

public sealed class DialogPhraseTemplate : AbstractTemplate
{
    [Needed("dialog_id")] public string dialogId = "";
    [Column("text_localization_id")] public string textLocalizationId = "";
    [Column("speaking_character")] public string speakingCharacterId = "";
    public Dictionary<string, DialogCharacter> rightCharacters = [], leftCharacters = [];

    public override void ReadData(IReadOnlyDictionary<string, string> row)
    {
        ReadCharacters(row, "characters_right", rightCharacters);
        ReadCharacters(row, "characters_left", leftCharacters);
    }

    /// <summary>Reads "pip,quill/hurt": character ids, optionally with a variant of the picture.</summary>
    void ReadCharacters(IReadOnlyDictionary<string, string> row, string key, Dictionary<string, DialogCharacter> characters)
    {
        string[] entries = [];
        Utils.ReadStringArray(row, key, ref entries, isOptional: true);
        foreach (var entry in entries)
        {
            var parts = entry.Split('/');
            // An entry with two or more slashes is logged and skipped, and the rest of the side is
            // still read.
            if (parts.Length > 2)
            {
                World.Current.Log.Warn($"Некорректные данные персонажа. Dialog: {dialogId} Id: {id} Part: {entry}");
                continue;
            }
            // The position counts the characters accepted so far on this side, so
            // "pip,a/b/c,quill" puts pip at 0 and quill at 1, with no gap for the skipped entry.
            var character = new DialogCharacter { id = parts[0], position = characters.Count, isActive = parts[0] == speakingCharacterId };
            if (parts.Length == 2) character.variant = parts[1];
            // Add throws if an id occurs twice on one side.
            characters.Add(character.id, character);
        }
    }

    public string GetTextLocalizationId() => "dialog_text_" + textLocalizationId;
    public string GetSpeakerNameLocalizationId() => "dialog_character_" + speakingCharacterId;
    public string GetSpeakingCharacterId() => speakingCharacterId;
    public Dictionary<string, DialogCharacter> GetLeftCharacters() => leftCharacters;
    public Dictionary<string, DialogCharacter> GetRightCharacters() => rightCharacters;
    public bool IsRightCharacterActive() => rightCharacters.ContainsKey(speakingCharacterId);
}
