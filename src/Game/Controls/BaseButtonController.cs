namespace Game;

/// <summary>A group of buttons; the template may list them.</summary>
public abstract class BaseButtonController<T> : Component
{
    public List<T> listButtons = [];
}
