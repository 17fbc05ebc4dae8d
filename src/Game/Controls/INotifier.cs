namespace Game;

/// <summary>Hears of changes of its buttons.</summary>
public interface INotifier<T>
{
    void Notify(T button);
}
