/*
 * Holds the decks from which LastLeagueOpponent draws; while it is empty, no such opponents are
 * met.
 */
namespace Brinewake.Core.Skirmish;

public sealed class LastLeagueDeckList : AbstractTemplateList<LastLeagueDeckList, LastLeagueDeck>;
