namespace Game;

/// <summary>The rules that both screens of the draft share.</summary>
public static class PremiumDraftManager
{
    sealed class State
    {
        public HashSet<int> wishPlayerIds = [];
    }

    /// <summary>Who is wished for. If the roster lacks somebody whom the club has, its last answer was lost, and it is asked for anew.</summary>
    public static void SetWishPlayerIdsAndTeamPlayerIds(JsonNode? data)
    {
        Stage.Current.One<State>().wishPlayerIds = [.. JsonUtils.GetInts(data, "wishPlayerIds")];
        if (UILobby.Exists && !JsonUtils.GetInts(data, "teamPlayerIds").All(IsOwnedPlayer)) ScoutShow.FetchRoster();
    }

    public static bool IsWishPlayer(int playerId) => Stage.Current.One<State>().wishPlayerIds.Contains(playerId);
    public static bool IsOwnedPlayer(int playerId) => GameContext.Instance.GetRoster().GetPlayer(playerId) is not null;

    public static int GetRemainFreeRefreshCount(Draft draft, TeamDraft? teamDraft) => Math.Max(0, draft.maxFreeRefreshCnt - (teamDraft?.freeRefreshCnt ?? 0));
    public static bool IsDraftPackOpened(TeamDraft? teamDraft, string packCode) => teamDraft?.packCode == packCode;

    /// <summary>The label that tells who joins for the price. A first pick does for sure, unless another pack replaces the deal.</summary>
    public static string PriceText(bool hasFirstPick) => hasFirstPick ? "Draft_PriceFirst" : "Draft_Price";

    /// <summary>Asks before cards are dealt, or tells that nothing is left to deal them with. A first pick goes with the cards it was chosen from.</summary>
    public static void AskForDeal(string title, int free, int tickets, bool replaces, bool losesFirstPick, Action deal)
    {
        if (free + tickets == 0) NotEnoughItemPopup.Tell("DRAFT_REDRAW", Texts.Of("Draft_NoDeal"), "item/ticket-redraw");
        else CommonYesNoPopup.create((replaces ? Texts.Of(losesFirstPick ? "Draft_ReplacesFirst" : "Draft_Replaces") + "\n" : "") + Texts.Of(free > 0 ? "Draft_UseFree" : "Draft_UseTicket", $"{(free > 0 ? free : tickets)}"), () => deal(), null, true, false, title);
    }
}
