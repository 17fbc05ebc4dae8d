namespace Walks;

// What many walks do on their way.
public abstract partial class Walk
{
    /// <summary>Skips the game whose broadcast comes now, and goes on after its result.</summary>
    protected void WatchGame()
    {
        Until("the broadcast", () => IsShown(LAYER_TYPE.LIVE_TOTAL));
        Until("play ball", () => Shown("lbMent") != null);
        Tap("btnSkip");
        Until("the result", () => IsShown(LAYER_TYPE.RESULT));
        Tap("btnOk");
        if (GameData.Instance.CurrentMatchType != GameData.MATCH_TYPE.LEAGUE) return;
        Until("what the players have learned", () => IsShown(LAYER_TYPE.LEAGUE_PLAYER_EXP_LIST));
        Tap("btnGoOn");
    }

    /// <summary>Takes every reward and every card that is shown, until nothing lies over the screen that is wanted.</summary>
    protected void TakeRewards(string what, Func<bool> isWanted) => Until(what, () =>
    {
        if (!Popup.Instance.IsPopupActivating() && isWanted()) return true;
        foreach (var name in new[] { "goConfirmBtn", "btnAccept" }) if (Shown(name) is var button && button != null) button.Send("OnClick");
        Pass(.2f);
        return false;
    });

    /// <summary>Taps a button whose answer gets lost, and has the request sent again.</summary>
    protected void TapTwice(string button)
    {
        Transport.Instead.Enqueue(WalkTransport.Lost);
        Tap(button);
        SendAgain();
    }

    protected void SendAgain()
    {
        Until("nobody answers", () => Stage.Root.GetBelow<ServerErrorPopup>() != null);
        Do("try again", () => Stage.Root.GetBelow<ServerErrorPopup>()!.onRetryBtnClick());
    }

    /// <summary>Welcomes the new player whose card is shown, and waits until nothing lies over the screen.</summary>
    protected void TakeCard()
    {
        Until("the card is shown", () => Shown("btnAccept") != null);
        Tap("btnAccept");
        Until("the show is over", () => Popup.Instance.GetCntPopupList() == 0 && Shown("NoticeBanner") == null);
    }

    /// <summary>Whether the client has the same cards as the server.</summary>
    protected bool HasServersCards() =>
        GameContext.Instance.GetRoster().players.Select(p => p.playerId).Order().SequenceEqual(Server.With(Club, club => club.Lineup.Cards.Select(c => c.Id).Order().ToArray()));

    /// <summary>From the first scene through the terms and the download.</summary>
    protected void Arrive()
    {
        Begin();
        Until("the player is asked to agree", () => Shown("btnAgree") != null);
        Tap("btnAgree");
        Until("the download is offered", () => Shown("btnDownload") != null);
        Tap("btnDownload");
    }

    /// <summary>A guest who looks for friends gets an account.</summary>
    protected void LinkAccount()
    {
        Tap("btnFriend");
        Until("a guest is offered an account", () => Popup.Instance.Contains("commonYesNoPopup"));
        Agree();
        Until("the player has an account", () => GameContext.Instance.getAuthType() == AuthType.AUTH_TYPE_USER);
        GoHome("the main screen is back");
    }

    /// <summary>Meets the clubs of the league and begins the season.</summary>
    protected void BeginSeason()
    {
        Tap("btnLeague");
        Until("the clubs of the league", () => IsShown(LAYER_TYPE.LEAGUE_START));
        Tap("btnConfirm");
        Tap("btnYes");
        Until("the season begins", () => IsShown(LAYER_TYPE.LEAGUE_MAIN));
    }

    /// <summary>The node of that name in a list's first entry, or in one after it.</summary>
    protected Node? First(string name, int skipped = 0) => Stage.Root.Tree(false).Where(n => n.IsCalled(name)).Skip(skipped).FirstOrDefault();

    protected void TapFirst(string name, int skipped = 0) => Tap("the first " + name, () => First(name, skipped));

    /// <summary>A touch within a step.</summary>
    protected void Touch(Node node)
    {
        var at = Middle(node);
        Stage.Touch.Tap(at.X, at.Y);
    }

    /// <summary>Says yes to the question on top.</summary>
    protected void Agree() => Do("agree", () => Popup.Instance.GetTopMost()!.GetBelow<CommonYesNoPopup>()!.onClickedYes());
}
