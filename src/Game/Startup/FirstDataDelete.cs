namespace Game;

/// <summary>Empties the settings once for each installation, before anything is kept in them.</summary>
public sealed class FirstDataDelete : Component
{
    public const string deleteKey = "FIRST_DATA_DELETE_3.10.0_UPDATE";

    protected override void OnCreate()
    {
        var store = KivUserDefault.Instance;
        if (store.HasKey(deleteKey)) return;
        store.Clear();
        store.SetStringForKey(deleteKey, "SAVE");
    }
}
