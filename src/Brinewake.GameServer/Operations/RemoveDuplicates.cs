using Brinewake.GameServer.Channel;

namespace Brinewake.GameServer.Operations;

/// <summary>A device has one player here, so there is never another profile to remove.</summary>
sealed class RemoveDuplicates : IOperation
{
    public string Type => "RemoveUserProfileDuplicatesRequest";

    public void Run(ProfileServer server, Session session, Message request, Answer answer) => answer["success"] = true;
}
