namespace Game;

/// <summary>Waits for a place in the tournament, and asks again until there is an answer.</summary>
public sealed class PopupTournamentApply : UIPopup
{
    public static void create(int checkDelay) => Open<PopupTournamentApply>("Popup_tournamentApply", false).Wait(checkDelay);

    void Wait(int checkDelay) => Ask(checkDelay).Forget(this);

    async Task Ask(int checkDelay)
    {
        await Seconds(checkDelay);
        KivNetAPI.ApplyTournament(this, ProcessApply, ProcessError);
    }

    void ProcessApply(JsonNode data)
    {
        if (JsonUtils.GetString(data, "applyStatus") != "WAIT") Hide();
        TournamentApplyLayer.TakeAnswer(data, Wait);
    }

    bool ProcessError(string code, JsonNode? errorParams)
    {
        Hide();
        return false;
    }
}
