using System.Collections;
using System.Globalization;

namespace Game;

/// <summary>Writes a key's value into a field or property.</summary>
public sealed class ValueBinding : Binding
{
    /// <summary>A list goes to the member as a whole.</summary>
    public bool isMultiValue;

    public ValueBinding() { }
    public ValueBinding(UIDataDictionary dictionary) : base(dictionary) { }
    public ValueBinding(Binding other) : base(other) { }

    public override void SetDefaultTargetMember()
    {
        if (assignTarget == null) return;
        if (assignTarget is TextWidget) assignTargetMember = nameof(TextWidget.Text);
        else if (assignTarget is KivSwitch) assignTargetMember = nameof(KivSwitch.Case);
        else if (assignTarget is StringFormatBinder) (assignTargetMember, isMultiValue) = (nameof(StringFormatBinder.Arguments), true);
    }

    public override void SetValue()
    {
        if (assignTarget == null || assignTargetMember is null || ValueToShow(isMultiValue) is not { } value) return;
        var type = ReflectionUtil.GetFieldOrPropertyType(memberInfo);
        try
        {
            if (type is null) { }
            else if (ReflectionUtil.IsGenericList(type) && !isMultiValue && value is not IList)
            {
                value = Convert(value, type.GetGenericArguments()[0]);
                // one entry more, unless it is already the last
                if (ReflectionUtil.GetValueByPath(assignTarget, assignTargetMember) is IList list && (list.Count == 0 || !IsSame(list[^1], value))) list.Add(value);
            }
            else ReflectionUtil.SetValueByPath(assignTarget, assignTargetMember, value = Convert(value, type));
        }
        catch (Exception)
        {
            Stage.Log($"{uiDataDictionary!.Node} // {key} // {assignTarget.Node}  // {assignTargetMember}");
            throw;
        }
        AssignedValue = value;
    }

    static object Convert(object value, Type type) => type.IsPrimitive || type == typeof(string) ? System.Convert.ChangeType(value, type, CultureInfo.InvariantCulture) : value;

    // A converted value is a new object each time, so equal texts and numbers are the same here.
    static bool IsSame(object? a, object b) => ReferenceEquals(a, b) || b is IConvertible && b.Equals(a);
}
