using System.Reflection;
using Newtonsoft.Json.Serialization;

namespace Brinewake.Core.Profile.Conversion;

/// <summary>Reads members as they are. By itself the library would write and compile two methods for each, hundreds at every start.</summary>
sealed class StoredMembers : DefaultContractResolver
{
    protected override IValueProvider CreateMemberValueProvider(MemberInfo member) => new ReflectionValueProvider(member);
}
