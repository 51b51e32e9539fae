namespace Brinewake.Core.Server;

/// <summary>Sends operations. Battles without a player have no rules service: operations are ignored, and answers are empty.</summary>
public sealed partial class ServerConnection
{
    static SimulatorProfileContainer? Document => Instance.simulator.userData;

    static void Tell<T>(T request) where T : AbstractRequest
    {
        if (Document != null) Instance.EnqueueRequest(request);
    }

    static void Ask<TRequest, TAnswer>(TRequest request,
        Action<TAnswer> onAnswer) where TRequest : AbstractRequest where TAnswer : BaseResponse, new()
    {
        if (Document == null) onAnswer(new TAnswer());
        else Instance.EnqueueRequest(request, text => onAnswer(Read<TAnswer>(text)));
    }
}
