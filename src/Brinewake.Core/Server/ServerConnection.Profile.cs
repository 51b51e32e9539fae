/*
 * Sends small profile changes and community actions to the server. Methods that need an answer
 * hand it to the caller's callback, while those using Tell take none. The two that note what the
 * player has seen also update the client's profile at once.
 */
namespace Brinewake.Core.Server;

/// <summary>The player's name, boosters, rating of the game and community visits.</summary>
public sealed partial class ServerConnection
{
    /// <summary>The calling screen updates the client's profile itself.</summary>
    public static void UpdateProfile(string name, string avatarId, Action<ProfileUpdateStatus> callback) =>
        Ask(new UpdateProfileRequest(name, avatarId), (UpdateProfileResponse answer) => callback(answer.errorCode));

    public static void SetBooster(string boosterId) => Tell(new BoosterSetRequest(boosterId));
    public static void EnableBooster() => Tell(new BoosterEnableRequest());

    /// <summary>
    /// Queues the request directly instead of through Ask, so that errorCallback can be passed
    /// along; the answer is therefore read here. The success callback receives null if the answer
    /// holds no reward.
    /// </summary>
    public static void RateApplication(string templateId, int rate, Action<Reward?> successCallback, Action? errorCallback) =>
        Instance.EnqueueRequest(new RateRequest(templateId, rate),
            text => successCallback(RewardOf(Read<BaseRewardResponse>(text).reward, Reward.Source.RateMe)), errorCallback);

    /// <param name="callback">Receives the service and the prompt that led the player there.</param>
    public static void VisitSocialService(string id, string socialTriggerId, Action<string?, string?> callback) =>
        Ask(new VisitSocialRequest(id, socialTriggerId), (VisitSocialResponse answer) => callback(answer.socialId, answer.socialTriggerId));

    public static void ClaimSocialServiceReward(string id, Action<string?, Reward?> callback) =>
        Ask(new JoinSocialRequest(id), (JoinSocialResponse answer) => callback(answer.socialId, RewardOf(answer.reward, Reward.Source.JoinSocial)));

    public static void NoteLevelShown()
    {
        Tell(new LevelShownRequest());
        // Cleared without waiting for an answer, so the client stops treating these levels as
        // unseen immediately.
        UserProfile.Instance.unseenLevels = null;
    }

    public static void SaveLastNewsVersion(int newsVersion)
    {
        Tell(new UpdateLastNewsVersionRequest(newsVersion));
        UserProfile.Instance.lastNewsVersionShown = newsVersion;
    }
}
