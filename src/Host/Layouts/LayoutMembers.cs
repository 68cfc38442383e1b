/*
 * Describes by reflection the fields and properties of a component class that carry
 * LayoutAttribute, and makes new components of that class. Of builds the description at the first
 * request for a type and hands out the same one afterwards. A caller picks a member with Find or
 * goes through All, then reads or writes it on a given component with Get and Set, so the
 * description itself holds no component.
 */
using System.Collections;
using System.Reflection;

namespace Host;

/// <summary>The fields and properties of a component class that layouts fill, and how a copy takes them over.</summary>
public sealed class LayoutMembers
{
    private static readonly Dictionary<Type, LayoutMembers> Known = [];

    private readonly ConstructorInvoker _make;

    private LayoutMembers(Type type)
    {
        // Looked up before the members, so a class without a public constructor that takes no
        // arguments fails in Of, and nothing of it is kept in Known.
        _make = ConstructorInvoker.Create(type.GetConstructor(Type.EmptyTypes)
            ?? throw new InvalidOperationException($"{type.Name} needs a constructor without arguments to stand in a layout"));
        const BindingFlags all = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        List<Member> members = [];
        // DeclaredOnly together with the climb to the base classes also reaches their private
        // members, which reflection on the derived type leaves out. The derived class comes first,
        // so its member hides one of the same name further up.
        for (Type? level = type; level is not null && level != typeof(object); level = level.BaseType)
            foreach (MemberInfo member in (MemberInfo[])[.. level.GetProperties(all), .. level.GetFields(all)])
                if (member.IsDefined(typeof(LayoutAttribute), false) && members.All(known => known.Name != member.Name))
                    members.Add(new Member(member));
        All = members;
    }

    public IReadOnlyList<Member> All { get; }

    public static LayoutMembers Of(Type type)
    {
        // The constructor runs inside the lock, so threads that ask for the same type at once
        // share one description.
        lock (Known)
            return Known.TryGetValue(type, out LayoutMembers? members) ? members : Known[type] = new LayoutMembers(type);
    }

    /// <summary>A member by its exact name, or by the word that layouts use for it.</summary>
    public Member? Find(string name)
    {
        foreach (Member member in All)
            if (member.Name == name || member.Word == name) return member;
        return null;
    }

    internal Component Make() => (Component)_make.Invoke()!;

    /// <summary>One field or property that layouts fill.</summary>
    public sealed class Member
    {
        private readonly FieldInfo? _field;
        private readonly PropertyInfo? _property;

        internal Member(MemberInfo member)
        {
            _field = member as FieldInfo;
            _property = member as PropertyInfo;
            Name = member.Name;
            // Without a name in the attribute, Label is written "label", while m_btn stays as it
            // is.
            Word = member.GetCustomAttribute<LayoutAttribute>()!.Name ?? char.ToLowerInvariant(Name[0]) + Name[1..];
            Type = _field?.FieldType ?? _property!.PropertyType;
            PointsInward = Type == typeof(Node) || Type == typeof(Rect) || Type == typeof(LayoutCall)
                || typeof(Component).IsAssignableFrom(Type) || Type.IsInterface
                || (typeof(IEnumerable).IsAssignableFrom(Type) && Type != typeof(string));
        }

        public string Name { get; }
        public string Word { get; }
        public Type Type { get; }

        /// <summary>May hold nodes or components, so a copy has to point to its own.</summary>
        internal bool PointsInward { get; }

        /// <summary>Must not stay empty: the code reads it without asking.</summary>
        internal bool Needed
        {
            get
            {
                if (!PointsInward) return false;
                // A type compiled without nullable annotations gives Unknown here and so does not
                // count as needed.
                var context = new NullabilityInfoContext();
                NullabilityInfo info = _field is not null ? context.Create(_field) : context.Create(_property!);
                return info.ReadState == NullabilityState.NotNull;
            }
        }

        public object? Get(Component component) =>
            _field is not null ? _field.GetValue(component) : _property!.GetValue(component);

        public void Set(Component component, object? value)
        {
            if (_field is not null) _field.SetValue(component, value);
            else _property!.SetValue(component, value);
        }
    }
}
