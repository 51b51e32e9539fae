/*
 * Finds an ability's CaptainAbilityType from the instance by default; callers need the interface
 * type to reach it unless a class declares its own.
 */
namespace Brinewake.Battle.Captains;

public interface ICaptainAbility { CaptainAbilityType Type => AbilityKind<CaptainAbilityType>.Of(this); }
