/*
 * Reports currency gained or spent, and what was bought or received for it. The item, ship and
 * product are optional and stay null when not given.
 */
namespace Brinewake.Core.Server.Events;

public sealed class CurrencyEvent : ServerEvent
{
    public enum ActionType { BoughtItem, AcquireCurrency, SpentCurrency, GetFreeItem, BoughtInapp, BoughtShopProduct, CollectAFK, GetAdsItem }

    public ActionType action;
    public int softCount, hardCount;
    public ServerEquipmentData? item;
    public ServerShipData? ship;
    public string? productTemplateId;
    public RewardSourceTag[] rewardSourceTags = [];
    public override ServerEventType Type => ServerEventType.Currency;
}
