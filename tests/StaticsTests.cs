using System.Reflection;
using System.Runtime.CompilerServices;

namespace Gridlume.Tests;

public class StaticsTests
{
    static readonly Type[] Changeable = [typeof(List<>), typeof(Dictionary<,>), typeof(HashSet<>), typeof(Queue<>), typeof(Stack<>)];

    /// <summary>All that a running game remembers hangs on its run, so that any number of games can run side by side.</summary>
    [Fact]
    public void Static_fields_never_change()
    {
        var changing =
            from type in new[] { typeof(Run), typeof(Launch) }.SelectMany(t => t.Assembly.GetTypes())
            where type.GetCustomAttribute<CompilerGeneratedAttribute>() is null
            from field in type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
            where !field.IsLiteral && field.GetCustomAttribute<ThreadStaticAttribute>() is null
            where !field.Name.StartsWith("<>")
            where !field.IsInitOnly || field.FieldType.IsGenericType && Changeable.Contains(field.FieldType.GetGenericTypeDefinition())
            select $"{type.Name}.{field.Name}";
        Assert.Empty(changing);
    }
}
