/*
 * Defines what an operation sends, which rules apply to it and how it is carried out. Execute does
 * the work on the device, while ExecuteAsync sends the request to the game server and lets
 * HandleAsyncResponse apply the answer to the container. Execute and OnlineResponseToObject throw
 * unless overridden, so a subclass must supply the one that its path uses. PostExecute is a
 * separate step that neither path calls itself.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Server;

/// <summary>
/// An operation of the client. It is copied through JSON before it runs, so only members with a JSON key are sent.
/// ShouldBeExecutedAsync decides whether it runs on the device or on the game server.
/// </summary>
[JsonObject(MemberSerialization.OptIn)]
public abstract class AbstractRequest
{
    [JsonProperty("@rid")] public int requestId;
    [JsonProperty("@type")] public string id;
    [JsonProperty("tutorial_sequence_index")] public int tutorialSequenceIndex = -1;
    [JsonProperty("tutorial_sequence_step_index")] public int tutorialSequenceStepIndex = -1;

    protected AbstractRequest(string id)
    {
        this.id = id;
        // Calls an override before the subclass's constructor body has run, so the override must
        // not depend on anything set there.
        if (ShouldSaveTutorialProgress()) UserProfile.GetTutorialSaveData(out tutorialSequenceIndex, out tutorialSequenceStepIndex);
    }

    public virtual bool IsAuthenticationRequired => true;
    public virtual bool ShouldBeExecutedAsync => false;
    public virtual bool ShouldSaveTutorialProgress() => false;
    public abstract bool IsProfileModified();
    /// <summary>Whether to answer only once the server has saved the changed document.</summary>
    public virtual bool NeedWaitSaveProfileBeforeResponse => false;
    public virtual bool NeedResetProfile() => false;
    public bool SaveTutorialData => ShouldSaveTutorialProgress();

    public virtual BaseResponse Execute(SimulatorProfileContainer container) =>
        throw new NotImplementedException("Request emulation is not implemented yet");
    public virtual void HandleAsyncResponse(SimulatorProfileContainer container, BaseResponse response) { }
    public virtual BaseResponse OnlineResponseToObject(string response) => throw new NotImplementedException(id + " has no online answer");
    public virtual void BeforeAsyncSend(SimulatorProfileContainer container) { }

    /// <summary>
    /// BeforeAsyncSend runs before the request is serialised and can still change what is sent. If
    /// sending or parsing fails, the exception reaches the caller and HandleAsyncResponse is not
    /// called.
    /// </summary>
    public async Task<BaseResponse> ExecuteAsync(SimulatorProfileContainer container)
    {
        BeforeAsyncSend(container);
        var response = OnlineResponseToObject(await OnlineServer.SendRequestAsync(this));
        response.profileHash = null;
        HandleAsyncResponse(container, response);
        return response;
    }

    public void PostExecute(SimulatorProfileContainer container)
    {
        // Both indexes stay at -1 for requests that do not save tutorial progress, and these are
        // skipped.
        if (tutorialSequenceIndex >= 0 && tutorialSequenceStepIndex >= 0)
            container.profile.UpdateTutorialProgress(tutorialSequenceIndex, tutorialSequenceStepIndex);
        UpdateLastLoginDay(container.profile);
        ServerSimulator.CheckAdsLeftRefreshTime(container);
    }

    /// <summary>
    /// Counts consecutive days: with day 10 stored and 4 days counted, day 11 gives 5, but day 13
    /// starts again at 1. A second call on the same day changes nothing.
    /// </summary>
    static void UpdateLastLoginDay(ServerProfileData profile)
    {
        var today = Utils.GetCurrentDay();
        if (today == profile.lastLoginDay) return;
        profile.daysInGame = today == profile.lastLoginDay + 1 ? profile.daysInGame + 1 : 1;
        profile.lastLoginDay = today;
    }
}
