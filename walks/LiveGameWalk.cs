namespace Walks;

/// <summary>A league game: from the line-ups through the broadcast, paused and skipped, to its result and back.</summary>
public sealed class LiveGameWalk : Walk
{
    const int SomeInnings = 40;                 // seconds at the fast speed

    protected override void Go()
    {
        Enter();
        int ap = GameContext.Instance.GetTeam().ap;
        Do("begin the season", () => KivNetAPI.ProceedLeague(null, _ => { }));
        Do("play", () => KivNetAPI.PlayLeague(null, true, Play));
        Until("the line-ups load", () => IsShown(LAYER_TYPE.GAME_LOADING));
        Until("the away side", () => IsShown(LAYER_TYPE.LIVE_TOTAL));
        Do("the home side", () => Pass(3.2f));
        Until("play ball", () => Shown("lbMent") != null);
        Do("the first batters", () => Pass(6));
        Check("the broadcast has its own music", Music == BGMPlayer.MUSIC_BGM_003);
        Back();
        Check("the game waits", Popup.Instance.IsPopupActivating());
        Tap("btnBg");
        Tap("toggleBtnSpeed");
        Tap("toggleBtnSpeed");
        for (int i = 0; i < 3; i++) Do("some innings", () => Pass(SomeInnings));
        Tap("btnSkip");
        Until("the final board", () => IsShown(LAYER_TYPE.LIVE_RESULT));
        Do("the outcome", () => Pass(1.5f));
        Until("the result", () => IsShown(LAYER_TYPE.RESULT));
        Check("the club was paid", GameContext.Instance.GetTeam().ap > ap);
        Tap("btnNext");
        Do("the away side's records", () => Pass(1));
        Tap("btnNext");
        Do("the home side's records", () => Pass(1));
        Tap("btnReplay");
        Until("once more", () => IsShown(LAYER_TYPE.LIVE_TOTAL));
        Check("with its music", Music == BGMPlayer.MUSIC_BGM_003);
        Tap("btnSkip");
        Until("the result again", () => IsShown(LAYER_TYPE.RESULT));
        Tap("btnOk");
        Until("back from the game", () => !IsShown(LAYER_TYPE.RESULT));
    }

    static void Play(JsonNode data)
    {
        GameData.Instance.CurrentMatchType = GameData.MATCH_TYPE.LEAGUE;
        GameContext.Instance.updateTeam(new(data["team"]), true);
        UILobby.Instance.SetLayerType(LAYER_TYPE.GAME_LOADING, data);
    }
}
