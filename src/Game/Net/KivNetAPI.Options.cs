namespace Game;

// Some rewards depend on a choice. The player makes it, and the screen sends its request again with it.
public static partial class KivNetAPI
{
    /// <summary>Opens the chooser that the server asks for, and hands the choice over as if it were an answer.</summary>
    public static void ProcessSpecialError(string errorCode, JsonNode? errorParams, SuccessCallback? successCallback)
    {
        if (errorCode != "OPTION_REQUIRE") return;
        var team = GameContext.Instance.GetTeam()?.teamCode ?? "";
        var division = GameContext.Instance.getMainInfo()?.divisionName ?? "";
        switch (JsonUtils.GetString(errorParams, "optionType"), JsonUtils.GetList(errorParams, "optionTypes", t => t?.ToString()))
        {
            case ("ACTIVE_TEAM_CODE", _): SelectTeamConfirmPopup.Create(Choose, team, null, null, false, true); break;
            case ("DIVISION_CODE", _): SelectDistrictConfirmPopup.Create(Choose, division, null, null, false, true); break;
            case (_, [var group, "ACTIVE_TEAM_CODE", ..]):
                SelectPositionTeamConfirmPopup.Create(ChooseBoth, team, PositionsOf(group), null, null, false, true);
                break;
            case (_, [var group, "DIVISION_CODE", ..]):
                SelectPositionDistrictConfirmPopup.Create(ChooseBoth, division, PositionsOf(group), null, null, false, true);
                break;
            case (_, ["SP_RP_IF_OF", ..]): SelectPositionClassicConfirmPopup.Create(Choose, null, null, false, true); break;
        }

        void Choose(string option) => successCallback?.Invoke(new JsonObject { ["IsOptionRequire"] = "true", ["option"] = option });
        void ChooseBoth(string position, string code) => Choose($"{position},{code}");
        static ItemPositionType PositionsOf(string? group) => group == "IF_OF" ? ItemPositionType.SELECT_POSITION_FIELDER : ItemPositionType.SELECT_POSITION_PITCHER;
    }
}
