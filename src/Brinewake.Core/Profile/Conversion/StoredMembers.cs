using System.Reflection;
using Newtonsoft.Json.Serialization;

namespace Brinewake.Core.Profile.Conversion;

/// <summary>
/// Accesses members by plain reflection. By default the library generates and compiles two methods for each, hundreds at every start.
/// </summary>
sealed class StoredMembers : DefaultContractResolver
{
    protected override IValueProvider CreateMemberValueProvider(MemberInfo member) => new ReflectionValueProvider(member);
}
