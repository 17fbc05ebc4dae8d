namespace Game;

/// <summary>Something that holds bindings.</summary>
public interface IDataBinder
{
    List<Binding> GetBindings();
}
