/*
 * Distinguishes the kinds of lobby news, from offers and patch notes to reminders about social
 * services. Each member also has a text name in its attribute, as OfferTrial has offer_trial.
 */
namespace Brinewake.Core.News;

/// <summary>Kinds of news that the lobby shows one after another.</summary>
public enum InformationType
{
    [Name("offer")] Offer,
    [Name("rate_me")] RateMe,
    [Name("afk_income")] AFKIncome,
    [Name("offer_trial")] OfferTrial,
    [Name("ads_info")] AdsInfo,
    [Name("scuti_reward")] ScutiReward,
    [Name("patch_notes")] PatchNotes,
    [Name("event_info")] EventInfo,
    [Name("social_authorization_reminder")] SocialAuthorizationReminder,
    [Name("sales_announcement")] SalesAnnouncement,
    [Name("social_serivces")] SocialServices,
}
