/*
 * Tells whether settings are defaults, cached values or newly loaded ones.
 */
namespace Brinewake.Core.Services.CloudServices;

public enum ConfigOrigin { Default, Cached, Remote }
