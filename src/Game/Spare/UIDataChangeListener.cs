namespace Game;

/// <summary>Writes a member of a widget back into the dictionary whenever the widget's change event calls it.</summary>
public sealed class UIDataChangeListener : Component
{
    public UIDataDictionary? dictionary;
    public string key = "", targetMember = "";
    public Component? target;

    protected override void OnAuthor()
    {
        if (dictionary == null) dictionary = Node.GetAbove<UIDataDictionary>();
    }

    public void OnDataChange()
    {
        if (dictionary != null) dictionary.Set(key, ReflectionUtil.GetValueByPath(target, targetMember));
    }

    public ICollection<string>? GetCandidateKey() => dictionary == null ? null : dictionary.Keys;
    public List<string>? GetTargetMember() => ReflectionUtil.SortedPaths(target);
}
