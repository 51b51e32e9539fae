/*
 * Tells whether a fetch of settings has failed or succeeded.
 */
namespace Brinewake.Core.Services.CloudServices;

public enum ConfigStatus { None, Failed, Success }
