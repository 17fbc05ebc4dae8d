/*
 * Gives out ids and turns a SwoopParam into a named property of the settings, which SwoopTween
 * later looks up by that name.
 */
namespace Game;

/// <summary>Numbers the tweens and reads what is written about them.</summary>
public static class SwoopHelper
{
    sealed class Counter
    {
        public int SwoopID;
    }

    public static int GetSwoopID() => ++Stage.Current.One<Counter>().SwoopID;

    public static void AddPropByControlType(Node TargetTrans, SwoopParam Param, SwoopSettings TweenParam)
    {
        Vector3? axis = Param.ControlType switch { SwoopControl.forward => Vector3.UnitZ, SwoopControl.right => Vector3.UnitX, SwoopControl.up => Vector3.UnitY, _ => null };
        // An axis becomes a way in world space: right with Distance 3 adds a position of 3 along
        // the object's X axis as it points now.
        if (axis is { } own) TweenParam.Prop(nameof(SwoopControl.position), Vector3.Normalize(TargetTrans.ToWorldDirection(own)) * Param.Distance, Param.IsRelative);
        else TweenParam.Prop(Param.ControlType.ToString(), Param.ControlVector, Param.IsRelative);
    }
}
