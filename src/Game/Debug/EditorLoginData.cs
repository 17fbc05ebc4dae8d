namespace Game;

/// <summary>The clubs that a developer logs in as.</summary>
public sealed class EditorLoginData
{
    public sealed class LoginData
    {
        /// <summary>A name or a number, as typed, and what the club is good for.</summary>
        public string teamName = "", teamInfo = "";
    }

    const string Key = "editorLoginData";

    public List<LoginData> _lists = [];

    public static EditorLoginData Load()
    {
        if (KivUserDefault.Instance.HasKey(Key) && KivUserDefault.Instance.GetClassForKey<EditorLoginData>(Key) is { } kept) return kept;
        var first = new EditorLoginData();
        first.AddLoginData();
        return first;
    }

    public void Save() => KivUserDefault.Instance.SetClassForKey(Key, this);

    /// <summary>One empty entry at a time is enough.</summary>
    public void AddLoginData()
    {
        if (!_lists.Exists(l => l.teamName == "")) _lists.Add(new());
    }
}
