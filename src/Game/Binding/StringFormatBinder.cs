namespace Game;

/// <summary>A label's format whose arguments can be bound: the key holds them as a list.</summary>
public sealed class StringFormatBinder : StringFormatter
{
    public IReadOnlyList<object?> Arguments { set => SetText(value); }

    public void SetMultipleValue(IReadOnlyList<object?> arguments) => SetText(arguments);
}
