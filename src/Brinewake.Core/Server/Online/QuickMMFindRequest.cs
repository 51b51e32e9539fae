/*
 * Sends a base rating with an offset above and below it, a power value and the choice whether to
 * avoid earlier opponents. Offsets are checked while the object is being built.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Server.Online;

/// <summary>Searches for an opponent within a range of ratings.</summary>
public sealed class QuickMMFindRequest(int baseRating, int offsetTop, int offsetBottom, int power, bool dontTouchPreviousEnemies, MMGamemode mode)
    : QuickMMAbstractRequest<QuickMMFindResponse>(mode, "QuickMMFindRequest")
{
    [JsonProperty] public int baseRating = baseRating;
    [JsonProperty] public int offsetTop = NotNegative(offsetTop, nameof(offsetTop));
    [JsonProperty] public int offsetBottom = NotNegative(offsetBottom, nameof(offsetBottom));
    [JsonProperty("uniqueEnemy")] public bool dontTouchPreviousEnemies = dontTouchPreviousEnemies;
    [JsonProperty] public int power = power;

    [JsonConstructor] QuickMMFindRequest() : this(0, 0, 0, 0, false, MMGamemode.Client) { }

    /// <summary>
    /// A negative offset does not stop the search: -5 is logged as an error and sent as 0.
    /// </summary>
    static int NotNegative(int value, string name)
    {
        if (value < 0) World.Current.Log.Error($"QuickMMFindRequest bad value. {name}: {value}");
        return Math.Max(0, value);
    }
}
