namespace Game;

/// <summary>A menu of a roster screen. It gets what is shown, and gives back what it has changed.</summary>
public abstract class CommonRosterLayerMenu : Component
{
    public delegate void Callback(DataContext dataContext);

    protected DataContext _data = null!;
    protected Callback? _callback;

    protected TeamRoster Roster => (TeamRoster)_data["TeamRoster"]!;
    protected PlayerCategory Category => (PlayerCategory)_data["PlayerCategory"]!;

    public virtual void SetInfo(DataContext dataContext, Callback? callback) => (_data, _callback) = (dataContext, callback);

    public virtual void OnClick() { }

    protected void Give(TeamRoster roster) => _callback?.Invoke(new() { ["TeamRoster"] = roster });
}
