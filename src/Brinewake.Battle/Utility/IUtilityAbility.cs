/*
 * Works out Type from the implementing object; the default is reachable only through this
 * interface.
 */
namespace Brinewake.Battle.Utility;

public interface IUtilityAbility { UtilityAbilityType Type => AbilityKind<UtilityAbilityType>.Of(this); }
