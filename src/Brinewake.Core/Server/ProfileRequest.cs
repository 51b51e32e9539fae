namespace Brinewake.Core.Server;

/// <summary>An operation on the player's document on this device. If it is refused, nothing changes.</summary>
public abstract class ProfileRequest(string id) : AbstractRequest(id)
{
    protected const int Refused = -1;

    public override bool IsProfileModified() => true;

    protected static BaseResponse Refuse(string why, int status = Refused) => new() { status = status, error = why };
}
