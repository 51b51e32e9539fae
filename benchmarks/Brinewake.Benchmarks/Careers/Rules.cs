namespace Brinewake.Benchmarks.Careers;

/// <summary>Sends requests to the game's rules like its screens do, but with a simulated clock.</summary>
sealed class Rules
{
    const double SecondsOfAPurchase = 8;

    readonly ServerSimulator service = new((_, done) => done());

    public Rules(double now)
    {
        Now = now;
        Utils.UpdateTimeDiff((long)now);
        service.InitProfile(null);
        // Marks the tutorial as done, since there are no clicks.
        Me.UpdateTutorialProgress(int.MaxValue, int.MaxValue);
    }

    public double Now { get; set; }
    public ServerProfileData Me => service.userData.profile;
    public ProfileData Client => ServerDataConverter.ConvertUserProfile(Me)!;
    public string League => service.userData.leagueData?.templateId ?? "";
    public IEnumerable<int> Rivals => service.userData.leagueData?.users.Select(user => user.rating) ?? [];
    public ShipTemplate Ship => ShipTemplateList.Get(Me.GetShip(Me.activeShip)!.templateId!);
    /// <summary>The next one of the campaign, or null if all are won.</summary>
    public CampaignTemplate? Stage => Me.campaignData is { } at ? CampaignTemplateList.GetTemplateByParameters(at.map, at.region, at.waypoint) : null;
    public Functions[] Open => [.. FunctionRestrictionsTemplateList.GetAvailableFunctions(Client)];
    public int SpentSoft { get; private set; }
    public int SpentHard { get; private set; }

    public T Ask<T>(AbstractRequest request) where T : BaseResponse
    {
        Utils.UpdateTimeDiff((long)Now);
        var answer = service.ProcessRequest(request).Result;
        return answer is T { error: null } fitting ? fitting : throw new InvalidOperationException($"{request.GetType().Name}: {answer.error}");
    }

    public void Buy(AbstractRequest request)
    {
        var (soft, hard) = (Me.softCash, Me.hardCash);
        Ask<BaseResponse>(request);
        (SpentSoft, SpentHard) = (SpentSoft + soft - Me.softCash, SpentHard + hard - Me.hardCash);
        Now += SecondsOfAPurchase;
    }
}
