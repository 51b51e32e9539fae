/*
 * Names the outcomes of a platform sign-in, with explicit numbers.
 */
namespace Brinewake.Core.Services.SignIn;

public enum SignInStatus
{
    Success = 0,
    InternalError = 3,
    Canceled = 5,
}
