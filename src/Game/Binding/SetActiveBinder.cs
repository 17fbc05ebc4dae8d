namespace Game;

/// <summary>Shows or hides an object, so that a flag can be bound to it.</summary>
public sealed class SetActiveBinder : Component
{
    public Node? targetObject;

    public bool Active
    {
        get => targetObject != null && targetObject.Active;
        set
        {
            if (targetObject != null) targetObject.Active = value;
        }
    }
}
