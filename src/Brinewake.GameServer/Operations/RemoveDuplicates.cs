using Brinewake.GameServer.Channel;

namespace Brinewake.GameServer.Operations;

/// <summary>Does nothing: each device has exactly one player here, so there are no duplicates.</summary>
sealed class RemoveDuplicates : IOperation
{
    public string Type => "RemoveUserProfileDuplicatesRequest";

    public void Run(ProfileServer server, Session session, Message request, Answer answer) => answer["success"] = true;
}
