/*
 * Keeps one currency with its amount and leaves the player's balance to UserProfile, which answers
 * whether there is enough and takes the charge. Populate sets the values that all the other price
 * calls read, so it must come before them.
 */
namespace Brinewake.Lobby.Widgets;

/// <summary>One price, as the currency's icon and an amount.</summary>
public sealed class CurrencyPanel : Component
{
    const string NotEnough = "description_resourse_tips_not_enough_";

    public required Image icon;
    public required Text value;
    public required SceneObject container, amount;

    public RewardItemType CurrencyType { get; private set; }
    public int Amount { get; private set; }

    public void Populate(RewardItemType currencyType, int amount)
    {
        (CurrencyType, Amount) = (currencyType, amount);
        value.Value = $"{amount}";
        icon.Sprite = RewardItemSpritesData.GetItemSprite(currencyType);
    }

    /// <summary>A hidden price must still be paid.</summary>
    public void Show(bool value) => container.Active = value;

    public bool Enough(string templateId) => UserProfile.HasEnoughResource(Checked, Amount, templateId);

    /// <summary>
    /// Only fragments need the template to choose the text: their ending depends on whether
    /// CaptainTemplateList contains it. The others end in the text that Utils writes for their
    /// type.
    /// </summary>
    public string GetNotEnoughLocalizationKey(string templateId) => NotEnough + (Checked != RewardItemType.Fragment ? Utils.WriteEnum(Checked)
        : CaptainTemplateList.Contains(templateId) ? "captain_fragments" : "fragments");
    public void Charge(string templateId, string purpose) => UserProfile.Charge(Checked, Amount, purpose, templateId);

    /// <summary>
    /// Populate stores any type, so an unlisted one throws only here, at the first check, message
    /// key or charge.
    /// </summary>
    RewardItemType Checked => CurrencyType is RewardItemType.Soft or RewardItemType.Hard or RewardItemType.Fragment or RewardItemType.CaptainMedals
        ? CurrencyType : throw new InvalidOperationException($"Необрабатываемый тип {CurrencyType} тип валюты.");

    /// <summary>Marks the amount while the player cannot pay it.</summary>
    public void ShowPayable(string templateId) => amount.Rect!.Paint = Enough(templateId) ? null : "price.missing";

    public void SetComponentsAlpha(float alpha) => (Object.Get<Group>() ?? Object.Add<Group>()).Alpha = alpha;
}
