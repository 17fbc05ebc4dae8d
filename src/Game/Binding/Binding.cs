using System.Collections;
using System.Reflection;

namespace Game;

/// <summary>Ties a key of a dictionary to a member of a component, which follows the key's value.</summary>
[Authored]
public class Binding
{
    public UIDataDictionary? uiDataDictionary;
    public string? key;
    public Component? assignTarget;
    /// <summary>One name or two: Text, label.Text.</summary>
    public string? assignTargetMember;
    /// <summary>Which entry to show of a list.</summary>
    public int index;
    public MemberInfo? memberInfo;

    public Binding() { }
    public Binding(UIDataDictionary dictionary) => uiDataDictionary = dictionary;
    public Binding(Binding other) => CopyFieldsFrom(other);

    /// <summary>What it wrote last.</summary>
    public object? AssignedValue { get; protected set; }
    public object? DictionaryValue => uiDataDictionary == null ? null : uiDataDictionary.Search(key);
    public bool IsListValue => DictionaryValue is IList;

    public void SetUIDataDictionary(UIDataDictionary? dictionary) => uiDataDictionary = dictionary;

    public virtual Binding CopyValueFrom(Binding other) => CopyFieldsFrom(other);

    Binding CopyFieldsFrom(Binding other)
    {
        (uiDataDictionary, key, assignTarget, assignTargetMember) = (other.uiDataDictionary, other.key, other.assignTarget, other.assignTargetMember);
        return this;
    }

    public ICollection<string>? GetCandidateKey() => uiDataDictionary == null ? null : uiDataDictionary.Keys;
    public virtual List<string>? GetTargetMember() => ReflectionUtil.SortedPaths(assignTarget);
    public void OnTargetChanged() => SetDefaultTargetMember();
    public virtual void SetDefaultTargetMember() { }

    public virtual void SetValue() => throw new NotImplementedException();

    /// <summary>Shows the present value, and from now on every change.</summary>
    public virtual void Bind()
    {
        if (assignTarget == null || PrimitiveUtils.IsNullOrEmpty(assignTargetMember) || uiDataDictionary == null) return;
        memberInfo = ReflectionUtil.GetFieldInfoOrPropertyInfoByPath(assignTarget.GetType(), assignTargetMember);
        Subscribe();
    }

    protected void Subscribe()
    {
        if (memberInfo is null) Stage.LogOnce($"{assignTarget!.GetType().Name} has no member \"{assignTargetMember}\"", assignTarget.Node);
        if (key is not null && uiDataDictionary != null) uiDataDictionary.SubScribe(key, assignTarget!, this);
    }

    /// <summary>The key's value, or its entry at the index; none when there is nothing to show.</summary>
    protected object? ValueToShow(bool isWhole = false)
    {
        var value = DictionaryValue;
        return value is IList list && !isWhole ? index >= 0 && index < list.Count ? list[index] : null : value;
    }
}
