using System.Collections;

namespace Game;

/// <summary>
/// Fills its node with copies of a slot, one for each entry of the lists that the slot is bound to. Rules give the slot's keys
/// other names first, so that one slot can show several families of lists.
/// </summary>
public sealed class SlotGenerator : Component
{
    /// <summary>Stands outside this node, and is hidden.</summary>
    public Node? originalSlot;
    /// <summary>0 is no limit.</summary>
    public int maxSlot;
    public Dictionary<string, string> customBindingRules = [];

    /// <summary>Adds a rule written as "slot's key, dictionary's key".</summary>
    public string CustomBindingRule
    {
        set
        {
            var keys = value.Split(',', StringSplitOptions.TrimEntries);
            if (keys.Length < 2) throw new FormatException($"\"{value}\" needs two keys with a comma between them");
            customBindingRules.Add(keys[0], keys[1]);
        }
    }

    public void AddCustomBindingRules(string key, string postFix) => customBindingRules.Add(postFix, key + postFix);

    public string? GetCustomRuleKey(string? key) => key is null ? null : customBindingRules.GetOrDefault(key, key);

    public Binding GetCustomRuleBind(Binding binding) => new(binding) { key = GetCustomRuleKey(binding.key) };

    public IList? GetListFromBind(Binding binding) => GetCustomRuleBind(binding).DictionaryValue as IList;

    List<Binding> ListBindings(Node slot, bool inactive) => [.. slot.All<IDataBinder>(inactive).SelectMany(b => b.GetBindings()).Where(b => GetListFromBind(b) is not null)];

    /// <summary>The length of the shortest list; a slot that shows none has no copies.</summary>
    public int ComputeCloneCount()
    {
        if (originalSlot == null) return 0;
        int count = ListBindings(originalSlot, inactive: false).Select(b => GetListFromBind(b)!.Count).DefaultIfEmpty().Min();
        return maxSlot != 0 && count >= maxSlot ? maxSlot : count;
    }

    /// <summary>Replaces the copies of the last time.</summary>
    public List<Node> CloneSlots()
    {
        Clear();
        var copies = new List<Node>();
        if (originalSlot == null) return copies;
        originalSlot.Active = true;
        int count = ComputeCloneCount();
        for (int i = 0; i < count; i++) copies.Add(CloneSlot(i));
        originalSlot.Active = false;
        return copies;
    }

    public Node CloneSlot(int cloneIndex)
    {
        var copy = originalSlot!.Copy(Node);
        DataObserver.ForAll(ListBindings(copy, inactive: true), binding =>
        {
            (binding.key, binding.index) = (GetCustomRuleKey(binding.key), cloneIndex);
            binding.Bind();
        });
        return copy;
    }

    public void Clear()
    {
        foreach (var child in Node.Children.ToArray())
        {
            child.SetParent(null);
            child.Destroy();
        }
    }
}
