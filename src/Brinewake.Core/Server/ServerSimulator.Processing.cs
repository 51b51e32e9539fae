namespace Brinewake.Core.Server;

/// <summary>Runs operations. Any failure becomes an answer, never an exception for the client.</summary>
public sealed partial class ServerSimulator
{
    public async Task<BaseResponse> ProcessRequest(AbstractRequest request)
    {
        BaseResponse response;
        var runsHere = !request.ShouldBeExecutedAsync;
        try
        {
            if (runsHere)
            {
                response = request.Execute(userData);
                request.PostExecute(userData);
                response.daysInGame = userData.profile.daysInGame;
                World.Current.Log.Info(OperationReport.Of(request, response));
                SetupResponceTasksProgress(response);
            }
            // Other operations may advance tasks while this one waits for the server; they report that themselves.
            else response = await request.ExecuteAsync(userData);
            if (request.NeedResetProfile()) ResetProfile();
            else if (request.IsProfileModified()) await SaveChange(request.NeedWaitSaveProfileBeforeResponse);
        }
        catch (Exception fault)
        {
            World.Current.Log.Error(fault.Message, fault);
            response = new BaseResponse { status = 1, error = OperationReport.WhyFailed(request, fault) };
            if (runsHere) ReturnToLogin();
        }
        response.requestId = request.requestId;
        if (runsHere) response.profileDebug = userData?.profile;
        return response;
    }

    Task SaveChange(bool isAwaited)
    {
        userData.Modified();
        var saved = isAwaited ? new TaskCompletionSource<bool>() : null;
        SaveProfileData(userData, saved);
        return saved?.Task ?? Task.CompletedTask;
    }

    /// <summary>Discards a half-finished operation. Nothing is saved until the next login.</summary>
    void ReturnToLogin()
    {
        BlockSaving();
        InitProfile();
    }

    /// <summary>Includes progress made since the last answer, for example in a battle.</summary>
    static void SetupResponceTasksProgress(BaseResponse response)
    {
        var moved = new (string Key, List<ServerMissionData> Tasks)[]
        {
            ("mission", MissionsManager.newProgressMissions), ("achievement", MissionsManager.newProgressAchievements),
            ("daily_task", MissionsManager.newProgressDailyTasks), ("faction_mission", MissionsManager.newProgressFactionMissions),
        }.Where(kind => kind.Tasks.Count > 0).ToDictionary(kind => kind.Key, kind => kind.Tasks.ToArray());
        if (moved.Count > 0) response.tasksProgress = moved;
        MissionsManager.ClearComplitedTasks();
    }

    /// <summary>Resets the advertisement limit when it is due. The next reset is a day later, minus the device's offset from UTC.</summary>
    public static void CheckAdsLeftRefreshTime(SimulatorProfileContainer container)
    {
        var time = Utils.GetCurrentTime();
        if (time < container.adsRefreshTime) return;
        var offset = Utils.DeviceClock.LocalTimeZone.GetUtcOffset(Utils.GetDate(time));
        container.adsRefreshTime = time + Utils.SECONDS_IN_DAY - (long)offset.TotalSeconds;
        container.profile.adsLeft = GameParameters.adsDailyLimit;
    }
}
