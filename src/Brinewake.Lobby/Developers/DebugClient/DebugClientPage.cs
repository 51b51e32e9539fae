/*
 * Lets a developer pick a server and an operation, edit the request as JSON, send it and read the
 * traffic. Write puts a sample request into the text box, and OnSend turns the edited text back
 * into the same request type and hands it to the server. The Sent and Received events reach the
 * transcript through Tell.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Brinewake.Lobby.Developers.DebugClient;

/// <summary>Sends operations to a game server and shows all traffic.</summary>
public sealed class DebugClientPage : Component
{
    const int MostLines = 60;

    readonly DebugServer server = new();
    /// <summary>
    /// The index chosen in the dropdown selects an entry here. Make builds a new request each time,
    /// and its arguments are the values first shown for editing.
    /// </summary>
    readonly (string Name, Func<AbstractRequest> Make)[] operations =
    [
        ("Version and settings", () => new GetGameParamsRequest()),
        ("Find an opponent", () => new QuickMMFindRequest(100, 100, 100, 200, false, MMGamemode.Skirmish)),
        ("Leave a build", () => new QuickMMAddRequest(MMGamemode.Skirmish)),
        ("Authorise", () => new AuthorizationRequest(Utils.GetDeviceId(true), 0, "", Device.Current.ApplicationVersion, false)),
    ];
    readonly List<string> lines = [];
    Workshop? workshop;

    public required Dropdown servers, requests;
    public required TextInput body;
    public required Text transcript;
    public required Scroll transcriptScroll;
    public required Toggle needAuth;

    void Construct(Workshop? workshop) => this.workshop = workshop;

    protected override void OnCreated()
    {
        servers.Fill(["beta", "production"], 0);
        requests.Fill(operations.Select(operation => operation.Name), 0);
        requests.Changed += _ => Write();
        server.Sent += text => Tell("→ " + text);
        server.Received += text => Tell("← " + text);
        needAuth.Value = true;
        // Fills the body for the first operation, before any change of choice.
        Write();
    }

    protected override void OnDestroyed() => server.Dispose();

    /// <summary>Writes the operation as JSON, which can then be edited by hand.</summary>
    void Write() => body.Value = JObject.Parse(ServerDataConverter.Serialize(operations[requests.Value].Make())).ToString(Formatting.Indented);

    public void OnSend()
    {
        try
        {
            // Make is called only to learn the concrete type; the values come from the edited
            // text. A text of "null" deserialises to null and is reported as nothing to send.
            var request = JsonConvert.DeserializeObject(body.Value, operations[requests.Value].Make().GetType()) as AbstractRequest
                ?? throw new JsonException("There is nothing to send");
            server.Connect(workshop!.AddressOf(servers.Caption.Value));
            // The callback does nothing, because the Received event already shows the answer.
            server.Send(request, _ => { }, needAuth.Value);
        }
        catch (Exception fault) when (fault is JsonException or UriFormatException or ArgumentException) { Tell(fault.Message); }
    }

    public void OnDisconnect()
    {
        server.ForceDisconnect();
        Tell("Disconnected");
    }

    void Tell(string line)
    {
        // The newest line goes first, so the 61st line pushes the oldest to index 60, where it is
        // removed.
        lines.Insert(0, line);
        if (lines.Count > MostLines) lines.RemoveAt(MostLines);
        transcript.Value = string.Join("\n\n", lines);
        transcriptScroll.At = default;
    }
}
