using static Game.LAYER_TYPE;

namespace Game;

// Ways to players' lists and profiles.
public sealed partial class UILobby
{
    /// <summary>The player whose profile opens once the roster's events are there.</summary>
    public OffManager.Parameter? playerProfileParam;

    public void ProcessGetRosterEvents(JsonNode data)
    {
        KeepRosterEvents(data);
        if (playerProfileParam is { } param) _PlayerProfile(param);
    }

    /// <summary>The profile screen reads sales from there.</summary>
    internal static void KeepRosterEvents(JsonNode data)
    {
        var kept = new ParamsForLayer { DicObj = { ["RosterEvent"] = new RosterEvents(data) } };
        StackContext2.Instance.DelParam(ROSTER, typeof(ParamsForLayer));
        StackContext2.Instance.PushParam(ROSTER, kept);
    }

    /// <summary>Opens the profile of a starter out of a new line-up.</summary>
    public void _PlayerProfile(OffManager.Parameter param)
    {
        if (param.intParameter == 0) return;
        SetRoster(param.jsonDataParameter);
        var roster = GameContext.Instance.GetRoster();
        if (!roster.startings.Exists(s => s.playerId == param.intParameter) || roster.GetPlayer(param.intParameter) is not { } player) return;
        StackContext2.Instance.PushParam(ROSTER, PlayerCategory.PLAYER_CATEGORY_FIELDER);
        StackContext2.Instance.PushParam(PLAYER_PROFILE, player);
        OpenProfile(player, LinkController.playerCategory);
    }

    internal void OpenPlayerList(PlayerCategory playerCategory) => Open<PlayerListLayer>(PLAYER_LIST, null, screen => screen.SetInfo(playerCategory));

    internal void OpenProfile(TeamPlayer player, PlayerCategory playerCategory, ProfileView? view = null) => Open<PlayerProfileLayer>(PLAYER_PROFILE, null, screen =>
    {
        StackContext2.Instance.PushParam(PLAYER_PROFILE, player);
        screen.Begin(player, view ?? new());
        screen.PlayerCategory = playerCategory;
    });
}
