namespace Brinewake.Core.Server;

/// <summary>An operation waiting for its answer, with the callbacks for it.</summary>
sealed class RequestWrapper(AbstractRequest request, Action<string>? responseHandler, Action? errorResponseHandler)
{
    public AbstractRequest Request => request;
    public Action<string>? ResponseHandler => responseHandler;
    public Action? ErrorResponseHandler => errorResponseHandler;
    public string? Response { get; private set; }
    /// <summary>Seconds until the answer is handled.</summary>
    public float ResponseHandleDelay { get; set; }

    public void SetResponse(string response, float delay)
    {
        Response ??= response;
        ResponseHandleDelay = delay;
    }
}
