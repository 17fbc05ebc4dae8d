namespace Game;

/// <summary>
/// Holds bindings of a widget for as long as it lives. One that the template gives no target is for the first component of its node.
/// </summary>
public abstract class DataBinder<TBinding> : Component, IDataBinder where TBinding : Binding, new()
{
    public UIDataDictionary? dictionary;
    public List<TBinding> bindings = [];

    /// <summary>The nearest above this node, unless it was set.</summary>
    public UIDataDictionary? Dictionary
    {
        get
        {
            if (dictionary == null) dictionary = Node.GetComponentInParent<UIDataDictionary>(includeInactive: true);
            return dictionary;
        }
    }

    protected override void OnAuthor()
    {
        foreach (var binding in bindings)
        {
            if (binding.assignTarget == null) binding.assignTarget = Node.Components[0];
            if (binding.assignTargetMember is null) binding.SetDefaultTargetMember();
            binding.SetUIDataDictionary(Dictionary);
        }
    }

    protected override void OnCreate()
    {
        // a template of its own finds its dictionary only where it is put
        foreach (var binding in bindings) if (binding.uiDataDictionary == null) binding.SetUIDataDictionary(Dictionary);
        Refresh();
    }

    protected override void OnDestroy()
    {
        if (dictionary == null) return;
        foreach (var binding in bindings) dictionary.Unsubscribe(binding.key, binding.assignTarget);
    }

    public virtual List<Binding> GetBindings() => [.. bindings];

    public void AddBind(TBinding binding) => bindings.Add(binding);

    /// <summary>Binds all anew, so that everything shows the present values.</summary>
    public void Refresh() => DataObserver.ForAll(bindings, static b => b.Bind());

    public void OnCreateNewBind()
    {
        var binding = new TBinding { assignTarget = Node.Components[0], uiDataDictionary = dictionary };
        binding.SetDefaultTargetMember();
        AddBind(binding);
    }
}
