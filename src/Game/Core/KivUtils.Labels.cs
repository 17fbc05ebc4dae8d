namespace Game;

// The texts behind codes, and popups that show one.
public sealed partial class KivUtils
{
    // ---- popups

    public static void CreateDefaultErrorPopup(string errorCode, DefaultErrorPopup.Callback? callback = null) =>
        DefaultErrorPopup.create(ErrorText(errorCode), false, null, callback, true, errorCode);

    public static void CreateDefaultErrorCommonOkPopup(string errorCode, CommonOKPopup.Callback? callback = null) =>
        CommonOKPopup.create(ErrorText(errorCode), callback, true);

    public static void CreateCommonOkPopup(LOCALIZINGID id, CommonOKPopup.Callback? callback = null, bool isAccumulate = true) =>
        CommonOKPopup.create(Texts.Of(id), callback, isAccumulate);

    public static void CreateCommonYesNoPopup(LOCALIZINGID id, UIConfirmPopup.Callback? yes, UIConfirmPopup.Callback? no = null, bool bAutoClose = true, bool isAccumulate = true, string? deed = null) =>
        CommonYesNoPopup.create(Texts.Of(id), yes, no, bAutoClose, isAccumulate, deed);

    /// <summary>Whether to play with the injured players that a refused game has named.</summary>
    public static string InjuryQuestion(JsonNode? refusal)
    {
        var question = Texts.Of(LOCALIZINGID.Pop_League_Common_001);
        return JsonUtils.GetNode(refusal, "names") is JsonArray names ? $"{Texts.List(names.Select(n => $"{n}"))}\n{question}" : question;
    }

    /// <summary>Why nobody else can join. Only a roster that can still grow is sent to the shop.</summary>
    public static string NoRoomText => Texts.Of(LOCALIZINGID.Pop_Roster_Common_004) + "\n"
        + Texts.Of(GameContext.Instance.GetRoster()?.rosterLimit >= GameConstant.maxRoster ? "Roster_Largest" : nameof(LOCALIZINGID.Pop_Roster_Common_005));

    static string ErrorText(string code) => Texts.Find("E_" + code) ?? "Error : " + code;

    // ---- codes

    public static string GetRecordsTitleLocalMapping(string recordType) => Text(recordType switch
    {
        "AVG" => "CL_PlayerRankLayer_005",
        "HR" => "CL_PlayerRankLayer_006",
        "RBI" => "CL_PlayerRankLayer_007",
        "SB" => "CL_PlayerRankLayer_008",
        "HIT" => "CL_PlayerRankLayer_009",
        "R" => "CL_PlayerRankLayer_010",
        "OBP" => "CL_PlayerRankLayer_011",
        "SLG" => "CL_PlayerRankLayer_012",
        "ERA" => "CL_PlayerRankLayer_013",
        "W" => "CL_PlayerRankLayer_014",
        "K" => "CL_PlayerRankLayer_015",
        "S" => "CL_PlayerRankLayer_016",
        "H" => "CL_PlayerRankLayer_017",
        "IP" => "CL_PlayerRankLayer_018",
        _ => "",
    });

    public static string GetSkillPlayerPosLocalMapping(string position) => Text(position switch
    {
        "ALL" => "CL_skillAlbum_001",
        "C" => "CL_skillAlbum_002",
        "IF" => "CL_skillAlbum_003",
        "OF" => "CL_skillAlbum_004",
        "SP" => "CL_skillAlbum_005",
        "RP" => "CL_skillAlbum_006",
        "CP" => "CL_skillAlbum_007",
        "RCP" => "CL_skillAlbum_008",
        "CL" => "SkillBookLayer_014",
        _ => "",
    });

    /// <summary>The id, not its text.</summary>
    public static string GetBallsToLocalIdMapping(string ball) => ball switch
    {
        "FA" => "CL_Pitch_Type_001",
        "FT" => "CL_Pitch_Type_002",
        "FC" => "CL_Pitch_Type_003",
        "FS" => "CL_Pitch_Type_004",
        "FO" => "CL_Pitch_Type_005",
        "SI" => "CL_Pitch_Type_006",
        "SL" => "CL_Pitch_Type_007",
        "CU" => "CL_Pitch_Type_008",
        "KC" => "CL_Pitch_Type_009",
        "EP" => "CL_Pitch_Type_010",
        "CH" => "CL_Pitch_Type_011",
        "SC" => "CL_Pitch_Type_012",
        "KN" => "CL_Pitch_Type_013",
        _ => "",
    };

    static string Text(string id) => id == "" ? "" : Texts.Find(id) ?? "";

    // ---- innings

    /// <summary>Shows the half of an inning, in English with the ordinal's ending. Gives the caption that can be seen.</summary>
    public static KivLabelChangerParser? SetInningUpAndDown(KivSwitch inningSwitch, int inning, bool bUp, bool bLabelSetting)
    {
        inningSwitch.SetCase(null);
        var parts = inningSwitch.Node.Tree().ToArray();
        var ordinal = parts.First(n => n.IsCalled("KivSwitch_1234")).Get<KivSwitch>()!;
        ordinal.SetCase(null);
        var captions = parts.Where(n => n.Name.Contains("Label_inning_wordorder")).SelectMany(n => n.Components).OfType<KivLabelChangerParser>().ToArray();
        if (bLabelSetting) foreach (var caption in captions) caption.SetLabel(bUp ? 0 : 1, inning.ToString());
        bool isEnglish = LanguageManager.Instance.getCurrentLangType() == LanguageManager.LangENStr;
        inningSwitch.SetCase(isEnglish ? "EN" : "default");
        if (isEnglish) ordinal.SetCase(inning is >= 1 and <= 3 ? inning.ToString() : "default");
        return captions.FirstOrDefault(c => c.IsOn);
    }
}
