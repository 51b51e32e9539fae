namespace Brinewake.Core.Server.Channel;

/// <summary>An operation that the game server has not answered yet.</summary>
sealed class ResponseWaitTask(AbstractRequest request)
{
    readonly TaskCompletionSource<string> response = new();

    public AbstractRequest Request => request;
    public Task<string> Response => response.Task;
    /// <summary>Already sent over the current connection.</summary>
    public bool IsSent { get; set; }
    public void SetResponse(string text) => response.SetResult(text);
    public void Fail(Exception why) => response.SetException(why);
}
