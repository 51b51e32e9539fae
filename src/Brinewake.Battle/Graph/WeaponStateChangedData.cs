/*
 * Carries a weapon and its new state to listeners of WeaponStateChanged.
 */
namespace Brinewake.Battle.Graph;

public sealed record WeaponStateChangedData(Weapon weapon, WeaponState state);
