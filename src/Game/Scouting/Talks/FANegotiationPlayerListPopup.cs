using System.Globalization;

namespace Game;

/// <summary>Chooses who is invited: monsters and ultimates that don't play and haven't signed as free agents.</summary>
public sealed class FANegotiationPlayerListPopup : UIPopup
{
    [Node] KivFastGrid m_grid = null!;
    [Node] Node _goNoListNoti = null!, _goPlayerCard = null!;
    [Node("refPlayerCardBig")] KivRefPrefab cardPlace = null!;
    [Node] KivButton m_btnConfirm = null!;
    PlayerCardBig card = null!;
    Action<JsonNode> callback = _ => { };
    List<FANegotiationPlayerListItem> items = [];
    TeamPlayer? selected;

    public static void create(JsonNode data, Action<JsonNode> callback)
    {
        var popup = Open<FANegotiationPlayerListPopup>("FANegotiationPlayerListPopup", false);
        popup.callback = callback;
        popup.SetInfo(data);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        cardPlace.OnCreate += made => card = made.Get<PlayerCardBig>()!;
    }

    public void SetInfo(JsonNode data)
    {
        var (players, roster) = (JsonUtils.GetList(data, "players", p => new TeamPlayer(p)), GameContext.Instance.GetRoster());
        var signed = players.FindAll(p => p.playerType is PlayerType.FA or PlayerType.ULTIMATE_FA);
        items = [.. players.Where(p => p.playerType is PlayerType.MONSTER or PlayerType.ULTIMATE && roster.MayLeave(p)
            && !signed.Exists(s => s.personId == p.personId && s.year == p.year)).OrderByDescending(p => p.GetPriority()).ThenByDescending(p => p.GetOverall(StatType.STAT_TYPE_NATIVE)).ThenBy(p => p.name, LanguageManager.Instance.Collation.GetStringComparer(CompareOptions.None))
            .Select(p => new FANegotiationPlayerListItem(p, this))];
        _goNoListNoti.Active = items.Count == 0;
        m_grid.SetItems(items);
        Select(items.FirstOrDefault());
    }

    internal bool IsSelected(FANegotiationPlayerListItem item) => item.Player == selected;

    internal void Select(FANegotiationPlayerListItem? item)
    {
        selected = item?.Player;
        _goPlayerCard.Active = selected is not null;
        m_btnConfirm.SetEnable(selected is not null);
        if (selected is null) return;
        card.SetInfo(new(selected, CardMode.Native, -128, false, true));
        m_grid.UpdateAllCellData();
    }

    void OnClickConfirm()
    {
        SoundPlayer.Instance.Play("EF_009");
        if (selected is not null) KivNetAPI.GetFaNegotiationPlayerSelect(this, selected.playerId, data =>
        {
            Hide();
            callback(data);
        }, UILobby.Instance.ProcessErrorFaNegotiation);
    }
}
