using System.Reflection;

namespace Game;

/// <summary>Lets a member such as a button's Click call a method with the key's value.</summary>
public sealed class ActionBinding : Binding
{
    /// <summary>The member is a list of the engine's handlers.</summary>
    public bool isEventDelegate;
    public Component? invokeTargetInstance;
    public string methodName = "";

    public ActionBinding() { }
    public ActionBinding(UIDataDictionary dictionary) : base(dictionary) { }
    public ActionBinding(Binding other) => CopyValueFrom(other);

    public override Binding CopyValueFrom(Binding other)
    {
        if (other is ActionBinding action) (invokeTargetInstance, methodName) = (action.invokeTargetInstance, action.methodName);
        return base.CopyValueFrom(other);
    }

    /// <summary>Those that can hold a callback.</summary>
    public override List<string>? GetTargetMember() => base.GetTargetMember()?.FindAll(path => !path.Contains('.') && IsCallback(TypeOf(path)));

    static bool IsCallback(Type? type) => type == typeof(Action) || type == typeof(List<Action>) || type?.IsAssignableTo(typeof(Handlers)) == true;

    Type? TypeOf(string name) => ReflectionUtil.GetFieldOrPropertyType(ReflectionUtil.GetFieldInfoOrPropertyInfoByName(assignTarget!.GetType(), name));

    public List<string>? GetMethods() =>
        invokeTargetInstance == null ? null : [.. invokeTargetInstance.GetType().GetMethods(BindingFlags.Public | BindingFlags.Instance).Select(m => m.Name)];

    public override void Bind()
    {
        if (assignTarget == null || PrimitiveUtils.IsNullOrEmpty(assignTargetMember)) return;
        memberInfo = ReflectionUtil.GetFieldInfoOrPropertyInfoByName(assignTarget.GetType(), assignTargetMember);
        isEventDelegate = TypeOf(assignTargetMember)?.IsAssignableTo(typeof(Handlers)) == true;
        Subscribe();
    }

    public override void SetValue()
    {
        if (assignTarget == null || assignTargetMember is null || ValueToShow() is not { } value) return;
        var (before, callback) = (AssignedValue as Action, MakeAction(value));
        switch (ReflectionUtil.GetValue(memberInfo, assignTarget))
        {
            case Handlers handlers:
                if (before is not null) handlers.Remove(before);
                handlers.Add(callback);
                break;
            case List<Action> list:
                if (before is not null) list.Remove(before);
                list.Add(callback);
                break;
            case null when ReflectionUtil.IsGenericList(ReflectionUtil.GetFieldOrPropertyType(memberInfo)): break;          // there is no list yet
            default:
                ReflectionUtil.SetValue(memberInfo, assignTarget, callback);
                break;
        }
        AssignedValue = callback;
    }

    /// <summary>Calls the method with the parameter, or without one when that is none or an empty text.</summary>
    public Action MakeAction(object? parameter) => () =>
    {
        if (invokeTargetInstance == null) return;
        if (parameter is null || parameter is string text && PrimitiveUtils.IsNullOrEmpty(text)) invokeTargetInstance.Call(methodName);
        else invokeTargetInstance.Call(methodName, parameter);
    };
}
