using static Game.AutoLeagueInfo;

namespace Game;

/// <summary>
/// Plays league games one after the other: it looks at the screen from time to time and does what the player would do there.
/// </summary>
public sealed partial class AutoLeagueManager : SingletonBehaviour<AutoLeagueManager>
{
    const float LeastDelay = .5f, TimeToRead = 3, Hurry = 8, ResultSpeed = 2;

    public readonly AutoLeagueInfo info = new();
    Routine? checkRoutine, currentLeagueRoutine;
    AutoLeagueStopPopup? stopPopup;
    AutoLeagueMessagePopup? message;            // other popups may have taken it off the stack
    AutoLeagueLogs? logs;                       // in a debug start
    MainLeagueInfo? afterGame;                  // told with the outcome

    public static new AutoLeagueManager Instance => GetOrCreateInstance();

    public bool IsNowAutoPlaying() => info.autoLeagueState == AutoLeagueState.AUTO_PLAYING;

    /// <summary>Games only bring their result, with the season's box over the lower edge.</summary>
    public bool IsSkipping => IsNowAutoPlaying() && info.settings.autoLeagueType == AutoLeagueType.SUMMARY;

    static LeagueMainCommonLayer? LeagueScreen => UILobby.Exists ? UILobby.Instance.currentLayer as LeagueMainCommonLayer : null;

    // ---- the start

    /// <summary>Asks what can refill the energy, then what the player wants.</summary>
    public void AutoLeagueStart()
    {
        if (IsNowAutoPlaying()) return;
        info.autoLeagueState = AutoLeagueState.PREPARE_START;
        KivNetAPI.GetEnergyInfo(this, data =>
        {
            if (info.autoLeagueState != AutoLeagueState.PREPARE_START) return;
            var energy = JsonUtils.GetNode(data, "energyItems");
            GameContext.Instance.TakeTeam(energy);
            info.rechargeItems = JsonUtils.GetList(JsonUtils.GetNode(energy, "items"), i => new Item(i));
            info.ownItems = JsonUtils.GetCounts(energy, "ownItems");
            AutoLeagueSettingPopup.Create(ChangeStateToAutoPlaying, false);
        }, (_, _) =>
        {
            AutoLeagueStop(true, false);
            return false;
        });
    }

    /// <summary>The first game of a run begins.</summary>
    public void ChangeStateToAutoPlaying()
    {
        (info.currentLeaguePlayCount, lastLeaguePlayTime, isForced, agreed) = (1, null, false, null);
        BeginRun();
    }

    void BeginRun()
    {
        (info.autoLeagueState, info.autoLeaguePlayingState, info.isAutoMode) = (AutoLeagueState.AUTO_PLAYING, AutoLeaguePlayingState.READY, true);
        answered.Clear();
        isReplying = false;                     // an answer that never came in the run before
        if (LeagueScreen is var screen && screen != null) screen.SetAutoStartButton();
        if (stopPopup == null) stopPopup = AutoLeagueStopPopup.Create();
        if (logs == null && DeveloperTools.Instance != null) logs = AutoLeagueLogs.Create();
        Log("the run begins");
        checkRoutine?.Stop();
        checkRoutine = Begin(async () =>
        {
            while (true)
            {
                // Whoever watches reads the box score, too.
                if (info.settings.autoLeagueType == AutoLeagueType.TOTAL && UILobby.Instance.currentLayer is ResultLayer) await Seconds(TimeToRead);
                CheckPlayState();
                await Seconds(Math.Max(LeastDelay, info.autoPlayReqDelay));
            }
        });
    }

    void Log(string text)
    {
        LegacyLog.Log("[auto league] " + text);
        if (logs != null) logs.AddLogs(text);
    }

    protected override void OnUpdate()
    {
        if (!IsNowAutoPlaying() || !UILobby.Exists) return;
        // What follows the last game has its own button where the run has one.
        if (State == AutoLeaguePlayingState.NEWS && UILobby.Instance.currentLayer is TitleHolderLayer or PostSeasonLayer) Finish(AutoLeagueMessagePopup.PopupType.FINISHED);
        // Games that are only to bring their result rush through all other screens.
        else if (IsSkipping) Stage.Current.TimeScale = UILobby.Instance.currentLayer is LiveResultLayer or ResultLayer ? ResultSpeed : Hurry;
    }

    /// <summary>The season's box follows when the outcome is told.</summary>
    public void OnOutcome()
    {
        if (IsNowAutoPlaying() && afterGame != null) info.currentMainLeagueInfo = afterGame;
        afterGame = null;
    }

    // ---- the end

    /// <summary>Ends the run; what has been asked of the server still happens. A cancelled start leaves the energy time running.</summary>
    public void AutoLeagueStop(bool checkPopup, bool isCancel)
    {
        checkRoutine?.Stop();
        currentLeagueRoutine?.Stop();
        checkRoutine = currentLeagueRoutine = null;
        if (IsNowAutoPlaying()) Stage.Current.TimeScale = 1;
        (info.autoLeagueState, info.autoLeaguePlayingState, info.isAutoMode) = (AutoLeagueState.NONE, AutoLeaguePlayingState.NONE, false);
        if (stopPopup != null) stopPopup.Node.Destroy();
        stopPopup = null;
        if (logs != null) logs.Node.Destroy();
        logs = null;
        if (!checkPopup)                        // the club signs out: another one has its own games and wishes
        {
            rewardItems.Clear();
            games.Clear();
            spent = [];
            info.settings = new();
            return;
        }
        ShowControls();
        if (!isCancel && StatusBar.Instance != null && StatusBar.Instance.isNowEnergyFeverActive()) StatusBar.Instance.SetPauseEnergyTime(ShowControls);
    }

    static void ShowControls()
    {
        var screen = LeagueScreen;
        if (screen == null) return;
        screen.SetButtonIsVisible(true);
        screen.SetStartButton();
    }

    /// <summary>The games go on until the player has answered.</summary>
    public void AskToStop()
    {
        if (message == null) message = AutoLeagueMessagePopup.Create(AutoLeagueMessagePopup.PopupType.PAUSE);
    }

    /// <summary>The back key answers what the run has asked or told, else it asks whether to stop. False when it is for somebody else.</summary>
    public bool OnBack()
    {
        if (message != null)
        {
            message.onBackBtnClick();
            SoundPlayer.Instance.Play(SoundPlayer.SOUND_CLOSE);
        }
        else if (IsNowAutoPlaying()) AskToStop();
        else return false;
        return true;
    }

    // ---- what the run has brought

    const string GainsKey = "_AutoGains", Cash = "CASH";

    /// <summary>Kept for each club until the player has read it: the program may end during a run.</summary>
    public sealed class Gains
    {
        public List<Game> games = [];
        public Dictionary<string, int> items = [], spent = [];
    }

    public sealed class Game
    {
        public string result = "";
        public int points;
    }

    readonly List<AutoRewardItem> rewardItems = [];
    readonly List<Game> games = [];
    Dictionary<string, int> spent = [];         // on energy: items by their codes, and cash

    static string KeyOfGains => GameContext.Instance.GetTeam().teamId + GainsKey;

    public void AddRewardItem(RewardItem item)
    {
        if (rewardItems.Find(r => r.itemAttrCode == item.itemAttrCode) is { } known) known.amount++;
        else rewardItems.Add(new(item.itemAttrCode, item.imgPath));
        KeepGains();
    }

    public void ClearRewardItem()
    {
        rewardItems.Clear();
        games.Clear();
        spent.Clear();
        KivUserDefault.Instance.Clear(KeyOfGains);
    }

    void Spend(string itemAttrCode, int count)
    {
        spent[itemAttrCode] = spent.GetValueOrDefault(itemAttrCode) + count;
        KeepGains();
    }

    void Count(JsonNode game)
    {
        games.Add(new() { result = ResultOf(game), points = JsonUtils.GetInt(JsonUtils.GetNode(game, "rewardForHome") ?? JsonUtils.GetNode(game, "rewardForAway"), "ap") });
        KeepGains();
    }

    // In the postseason a tie counts for one of the two.
    string ResultOf(JsonNode game)
    {
        var result = JsonUtils.GetString(game, "winStatus");
        if (result is "WIN" or "LOSE" || !info.currentMainLeagueInfo.isPostSeason) return result;
        var series = LeagueGame.getGames(JsonUtils.GetNode(GameData.Instance.CurrentLeagueData?["mainInfo"], "games"));
        return series.Count == 0 ? result : GameContext.Instance.IsMyTeam(PostSeasonGameList.BetterOf(series[0])) ? "WIN" : "LOSE";
    }

    void KeepGains() => KivUserDefault.Instance.SetClassAtJsonWithKey(KeyOfGains, new Gains { games = games, items = rewardItems.ToDictionary(r => r.itemAttrCode, r => r.amount), spent = spent });

    /// <summary>Sums up a run that ended before the player could hear of it.</summary>
    public void TellGains()
    {
        if (info.autoLeagueState != AutoLeagueState.NONE) return;
        if (games.Count == 0 && KivUserDefault.Instance.HasKey(KeyOfGains) && KivUserDefault.Instance.GetClassAtJsonWithKey<Gains>(KeyOfGains) is { } kept)
        {
            games.AddRange(kept.games);
            spent = kept.spent;
            rewardItems.AddRange(kept.items.Select(i => new AutoRewardItem(i.Key, "") { amount = i.Value }));
        }
        ShowSummary();
    }

    /// <summary>What is counted elsewhere, such as points and energy, isn't listed.</summary>
    public string GetAcquireItemNames()
    {
        string[] counted = ["cash_", "ap_", "energy", "ticket", "evt"];
        return string.Concat(rewardItems.Where(r => !counted.Any(c => r.itemAttrCode.Contains(c, StringComparison.OrdinalIgnoreCase))).Select(r => $"{r.itemName} x {r.amount} \n"));
    }

    /// <summary>The games of the run and all that they have brought; empty without a game. One that is still on doesn't count: it would tell its end.</summary>
    public string GetSummary()
    {
        bool isOn = UILobby.Exists && UILobby.Instance.currentLayer is GameLoadingLayer or LiveTotalLayer;
        var over = games.SkipLast(isOn ? 1 : 0).ToList();
        if (over.Count == 0) return "";
        int wins = over.Count(g => g.result == "WIN"), losses = over.Count(g => g.result == "LOSE"), ties = over.Count - wins - losses;
        return Texts.Of(ties > 0 ? "Auto_SummaryTied" : "Auto_Summary", $"{over.Count}", $"{wins}", $"{losses}", KivUtils.ConvertComma(over.Sum(g => g.points)), $"{ties}") + "\n" + GetAcquireItemNames() + SpentText;
    }

    string SpentText => spent.Count == 0 ? "" : Texts.Of("Auto_Spent",
        Texts.List(spent.OrderByDescending(s => s.Key == Cash).Select(s => s.Key == Cash ? Texts.Of("Auto_SpentCash", $"{s.Value}") : $"{new AutoRewardItem(s.Key, "").itemName} ×{s.Value}")));
}
