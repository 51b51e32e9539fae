/*
 * Builds and takes apart short texts for dialogs, prices and products, and works out whether a
 * piece of equipment is unlocked. The methods are independent of each other and keep no state.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Brinewake.Core.Helpers;

public static partial class Utils
{
    /// <summary>Id of the story dialog before a campaign battle; empty for an unknown stage.</summary>
    public static string CampaignIdToDialogId(string stageId)
    {
        if (!CampaignTemplateList.TryGetValue(stageId, out var stage)) return "";
        // The switch binds tighter than '+', so it only chooses the ending. Map 2, region 3, way
        // point 4 gives "campaign_2_3_4", a boss there "campaign_2_3_boss", and a super boss
        // "campaign_2_superboss" without the region.
        return $"campaign_{stage.mapIndex}" + stage.type switch
        {
            CampaignType.Boss => $"_{stage.regionIndex}_boss",
            CampaignType.SuperBoss => "_superboss",
            _ => $"_{stage.regionIndex}_{stage.wayPoint}",
        };
    }

    public static string RegionIndexToDialogId(int mapIndex, int regionIndex) => $"campaign_{mapIndex}_{regionIndex}_region";

    /// <summary>The price before the discount, formatted like the current one. "benefit" contains the discount as a percentage below 100.</summary>
    public static string CalculateOldPrice(string price, decimal decimalPrice, string benefit)
    {
        // 7.50 with "-25%" gives 7.50 / 0.75 = 10. The 100m keeps the division decimal; with
        // integers 25 / 100 would be 0. A benefit without digits throws.
        var old = decimalPrice / (1 - int.Parse(FirstNumber().Match(benefit).ValueSpan, CultureInfo.InvariantCulture) / 100m);
        // The separator comes from the player's culture, not from the price text.
        var number = old.ToString(price.AsSpan().ContainsAny('.', ',') ? "0.00" : "0", CultureInfo.CurrentCulture);
        var currency = PartsOfNumbers().Replace(price, "");
        // The currency stays on its side of the number: "7,50 €" leads to "10,00 €" and "$7.50" to
        // "$ 10.00". The price must not be empty.
        return char.IsAsciiDigit(price[0]) ? $"{number} {currency}" : $"{currency} {number}";
    }

    [GeneratedRegex(@"\d+")] private static partial Regex FirstNumber();
    [GeneratedRegex(@"[\d.,\s]")] private static partial Regex PartsOfNumbers();

    /// <summary>
    /// "shop.pack.gold" gives "gold". Without a dot LastIndexOf returns -1, so the cut starts at 0
    /// and the whole id remains.
    /// </summary>
    public static string CutProductId(string productId) => productId[(productId.LastIndexOf('.') + 1)..];
    /// <summary>
    /// Pass hexColor without '#', which is added here.
    /// </summary>
    public static string ColorTextHex(string text, string hexColor) => $"<color=#{hexColor}>{text}</color>";

    /// <summary>
    /// Known templates are checked first, so one that is already crafted stays unlocked whatever
    /// the player's level.
    /// </summary>
    public static ItemUnlockState GetTemplateUnlockState(AbstractEquipmentTemplate template, ProfileData profileData) =>
        profileData.craftDataTemplates.Exists(known => known.itemTemplateId == template.id) ? ItemUnlockState.Unlocked
        : template.IsAvailableForUser(profileData.level) ? ItemUnlockState.ReadyToUnlock
        : ItemUnlockState.Locked;
}
