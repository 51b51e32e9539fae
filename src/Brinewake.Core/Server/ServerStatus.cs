/*
 * Names two server states, of which Online is the default value.
 */
namespace Brinewake.Core.Server;

public enum ServerStatus { Online, OnMaintenance }
