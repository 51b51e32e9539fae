/*
 * Sends a build with a name and a rating to the chosen server. Open stores the build and resets
 * the form; TrySend checks the input, disables the form, connects, sends the request and starts a
 * timer. Either the response or the timer enables the form again, and only a successful response
 * closes the window.
 */
using System.Globalization;

namespace Brinewake.Lobby.Developers.BuildEditing;

/// <summary>Uploads a build to a server, where players meet it in skirmishes.</summary>
public sealed class MatchmakingWindow : Component, IToolWindow
{
    /// <summary>
    /// In seconds, counted from the sending of the request.
    /// </summary>
    const float LongestWait = 10;

    readonly List<CustomOptionData<string>> serverTypes = [];
    readonly DebugServer server = new();
    Workshop? workshop;
    string build = "";
    Routine? waiting;

    public required Dropdown serverTypeDropdown;
    public required TextInput rating, buildName;
    public required Group formCG;

    public DebugServer Server => server;
    public bool Interactable { set => formCG.Interactable = value; }
    public string BuildName => buildName.Value;
    /// <summary>
    /// Throws on text that is not a number, so ValidateInput has to succeed first.
    /// </summary>
    public int Rating => int.Parse(rating.Value, CultureInfo.InvariantCulture);

    void Construct(Workshop? workshop) => this.workshop = workshop;

    protected override void OnCreated()
    {
        // The list must be filled before ResetFields, which builds the dropdown from it. Options
        // keep this order, so the dropdown's value is also the index used by GetServerUrl.
        serverTypes.AddRange([new("beta", "Beta"), new("production", "Production")]);
        ResetFields();
    }

    protected override void OnDestroyed() => server.Dispose();

    public void Open(string build)
    {
        this.build = build;
        ResetFields();
        // Sending disables the form, so each opening enables it explicitly.
        Interactable = true;
        Object.Active = true;
    }

    public void Close() => Object.Active = false;

    public void ResetFields()
    {
        serverTypeDropdown.Fill(serverTypes.Select(type => type.text), 0);
        rating.Value = buildName.Value = "";
    }

    public bool ValidateInput()
    {
        // Accepts 0 and rejects -1, empty text and anything that is no whole number. Only the
        // first problem is logged: the name is not checked while the rating is wrong.
        if (!int.TryParse(rating.Value, CultureInfo.InvariantCulture, out var number) || number < 0)
            World.Log.Error("Задан некорректный рейтинг: " + rating.Value);
        else if (string.IsNullOrWhiteSpace(BuildName)) World.Log.Error("Не указано имя билда.");
        else return true;
        return false;
    }

    /// <summary>
    /// Needs a workshop to turn the server type into an address, unlike the success message, which
    /// is skipped without one.
    /// </summary>
    public string GetServerUrl() => workshop!.AddressOf(serverTypes[serverTypeDropdown.Value].Data);

    public void TrySend()
    {
        if (!ValidateInput()) return;
        Interactable = false;
        server.Connect(GetServerUrl());
        server.Send(new QuickMMAddRequest(MMGamemode.Skirmish)
        {
            name = null!,
            build = build,
            info = ServerDataConverter.Serialize(new ServerPlayerInfo { name = BuildName }),
            rating = Rating,
        }, ResponseHandler, needAuth: true);
        waiting = Run(GiveUpLater());
    }

    /// <summary>
    /// Ends the wait for the user only: the window stays open with its input, so the build can be
    /// sent again.
    /// </summary>
    IEnumerator<Wait> GiveUpLater()
    {
        yield return Wait.Seconds(LongestWait);
        World.Log.Error("The server does not answer");
        Interactable = true;
    }

    void ResponseHandler(string rawResponse)
    {
        // Stops the timer first, so that it does not report a missing answer after one has
        // arrived.
        waiting?.Stop();
        Interactable = true;
        var response = ServerDataConverter.Deserialize<BaseResponse>(rawResponse)!;
        // Any status but 0 is a failure; the window then stays open with the input intact.
        if (response.status != 0)
        {
            World.Log.Error(response.error ?? "");
            return;
        }
        Close();
        World.Log.Info("Билд успешно добавлен.");
        workshop?.Bar.Tell("Билд успешно добавлен.");
    }
}
