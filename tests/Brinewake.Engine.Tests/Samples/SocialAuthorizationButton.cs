/*
 * Carries the data and parts of a sign-in button for one network.
 */
namespace Brinewake.Engine.Tests.Samples;

public sealed class SocialAuthorizationButton : Component
{
    public required string SocialNetworkId;
    public bool CanLogout;
    public required Button LoginButton;
    public required SceneObject LoginMarker;
}
