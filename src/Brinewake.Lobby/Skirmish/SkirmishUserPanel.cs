/*
 * Fills one row from Init, after which ChangeIndexText and ChangeRatingText can update place and
 * rating separately.
 */
namespace Brinewake.Lobby.Skirmish;

/// <summary>A player's row in a league table: place, name and rating.</summary>
public sealed class SkirmishUserPanel : Component
{
    public required Text userName, rating;
    public PaintKey playerBackground = "row.ready", enemyBackground = "row";

    public int index { get; private set; }
    public string playerName { get; private set; } = "";
    public Rect RectTransform => Object.Rect!;

    public void Init(int index, string playerName, int ratingValue, bool isPlayer)
    {
        // Stored before ChangeIndexText runs, because that method builds the label from this
        // property.
        this.playerName = playerName;
        ChangeIndexText(index);
        ChangeRatingText(ratingValue);
        RectTransform.Paint = isPlayer ? playerBackground : enemyBackground;
    }

    public void ChangeRatingText(int ratingValue) => rating.Value = $"{ratingValue}";

    public void ChangeIndexText(int index)
    {
        // The index counts from zero but is shown from one: index 0 with the name "Ann" reads "1.
        // Ann".
        this.index = index;
        userName.Value = $"{index + 1}. {playerName}";
    }
}
