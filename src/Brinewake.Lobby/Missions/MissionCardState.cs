/*
 * Progress states for a mission card, from locked to complete.
 */
namespace Brinewake.Lobby.Missions;

public enum MissionCardState { Locked, InProgress, RewardAvailable, Complete }
