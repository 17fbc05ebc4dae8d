namespace Game;

/// <summary>Shows values of the dictionary above it.</summary>
public sealed class UIDataBinder : DataBinder<ValueBinding>
{
    protected override void OnAuthor()
    {
        base.OnAuthor();
        foreach (var binding in bindings) if (binding.assignTarget is StringFormatBinder) binding.isMultiValue = true;
    }
}
