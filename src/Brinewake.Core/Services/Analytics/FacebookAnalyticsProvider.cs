/*
 * Init asks the service to start, and only the answer "Available" marks this provider initialized
 * and sends the two launch calls. After another answer, Init may ask again.
 */
namespace Brinewake.Core.Services.Analytics;

/// <summary>Is only told that the game was opened.</summary>
public sealed class FacebookAnalyticsProvider(IReportService service) : StartOnlyProvider(service, "facebook")
{
    public override void Init()
    {
        if (!IsInitialized) Service.Start(Name, OnStarted);
    }

    void OnStarted(string status)
    {
        // Keeps a repeated answer from reporting the launch twice.
        if (IsInitialized || status != "Available") return;
        IsInitialized = true;
        Service.Send(Name, "advertiser_tracking");
        Service.Send(Name, "activate_app");
    }
}
