/*
 * Names the two server states, online and on maintenance.
 */
namespace Brinewake.Server;

public enum ServerStatus { Online, OnMaintenance }
