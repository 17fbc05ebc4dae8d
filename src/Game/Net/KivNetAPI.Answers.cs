namespace Game;

// What happens with an answer: the screen that asked hears of it first.
public static partial class KivNetAPI
{
    const int MostFailures = 2;                 // the next one ends the game: of unknown codes in a row, of lost answers since the start
    /// <summary>The error code of an answer that the asking screen could do nothing with.</summary>
    public const string Unusable = "UNUSABLE_ANSWER";

    static JsonNode? ProcessFinishedRequests(Component? handler, string cmd, string text, SuccessCallback? callBack, ErrorCallback? errorCallback, OnMsgCallback? msgCallback, OnMsgCallback? again, (int Lost, int Unknown, IReadOnlyList<Node?> Popups) before)
    {
        if (text == "NoConnection") DownloadErrorPopup.create(true, again, true);
        bool isCoupon = cmd == KivNet.DeepLinkServerUrl;
        KivNet.Response answer;
        try
        {
            answer = KivNet.Response.Read(cmd, text);
            if (answer is { resultCode: "SUCCESS", data: null } && !isCoupon) throw new RequestFailedException(cmd, "the answer has no data");
        }
        catch (RequestFailedException)
        {
            // One that can't be read is like none for who would ask again; nobody else is disturbed by it.
            if (text == KivNet.NoAnswer || again is not null && text != "NoConnection") ProcessTimeOut(handler, cmd, again, before.Lost, before.Popups);
            throw;
        }
        if (answer.time > 0) GameData.Instance.ServerTime = answer.time;
        if (answer.resultCode == "SUCCESS" || isCoupon && answer.resultCode == DeepLinkManager.DeepLinkSuccessCode)
        {
            Now._mContUnknownErrorCnt = 0;
            Now.currentCallbackAPI = cmd;
            var popups = Popup.Opened;
            try
            {
                callBack?.Invoke(answer.data!);
            }
            catch (Exception e) when (e is not (OperationCanceledException or RequestFailedException))
            {
                // Who waits for the answer must not wait for ever, and the player hears of it. A popup without its data can't even be closed.
                Popup.CloseSince(popups);
                if (errorCallback?.Invoke(Unusable, null) != true) TellFailure(msgCallback);
                throw;
            }
            finally
            {
                Now.currentCallbackAPI = null;
            }
        }
        else if (errorCallback?.Invoke(answer.resultCode, answer.errorParams) == true) Now._mContUnknownErrorCnt = 0;
        else if (answer.resultCode == "OPTION_REQUIRE") ProcessSpecialError(answer.resultCode, answer.errorParams, callBack);
        else ProcessError(answer.resultCode, answer.errorParams, msgCallback, before.Unknown);
        if (answer.resultCode is not ("SUCCESS" or "OPTION_REQUIRE")) RenewClub().Forget();        // what is old since a lost answer may have been asked for
        return answer.data;
    }

    /// <summary>After a lost answer the club and the shown screen are as the server has them. Where that is lost too, nobody is disturbed again.</summary>
    internal static async Task RenewClub(bool hasPlayed = false)
    {
        Now.isClubOld |= hasPlayed;
        if (!Now.isClubOld || StatusBar.Instance == null) return;
        Now.isClubOld = false;
        var popups = Popup.Opened;
        static async Task<JsonNode?> Ask(string path) => KivNet.Response.Read(path, await KivNet.Query(path, null, KivNet.HttpMethod.HttpMethodGet)).data;
        try
        {
            var info = JsonUtils.GetNode(await Ask("/teams/@me"), "teamInfo");
            GameContext.Instance.TakeTeam(info);
            if (JsonUtils.GetNode(info, "teamRoster") is { } roster) UILobby.SetRoster(roster);
            if (await Ask("/tokenInventory") is { } held) GameContext.Instance.OnProcessTokenInventory(held);
            if (await Ask("/periodItems") is { } running) StatusBar.GetPeriodItems = new(running);
            GameData.Instance.CurrentShopData = null;           // its pages ask for it again
            EnergyPopup.Close(popups);                          // a can may have been used; one that opens meanwhile is new
            RenewScreen();              // what it calls free may be taken
            if (await Ask("/guideMission") is { } guide) GuideMissionManager.Instance.TakeCounts(guide);
            if (await Ask("/missions/nu") is { } newcomer) NuMissionManager.Instance.ProcessGetNuMission(newcomer);
        }
        catch (RequestFailedException)
        {
            Now.isClubOld = true;
        }
    }

    static void ProcessTimeOut(Component? handler, string cmd, OnMsgCallback? msgCallback, int failuresBefore, IReadOnlyList<Node?> popupsBefore)
    {
        if (cmd.Contains("auth", StringComparison.OrdinalIgnoreCase) && cmd.Contains("refresh", StringComparison.OrdinalIgnoreCase)) return;
        if (Now._mContFailCnt <= failuresBefore) Now._mContFailCnt++;           // what was under way together is lost together, and counts once
        bool isQuit = Now._mContFailCnt > MostFailures;
        if (ConfigureManager.CurrentPatchState is not (PATCH_STATE.IDLE or PATCH_STATE.DONE))
        {
            KivUtils.StopDownloadTasks();
            isQuit = true;
        }
        if (AutoLeagueManager.Instance.IsNowAutoPlaying())
        {
            AutoLeagueManager.Instance.AutoLeagueStop(true, false);
            isQuit = true;
        }
        var asker = msgCallback?.Target is Repeated repeated ? repeated.Asker : msgCallback?.Target as Component;
        bool isFromPopup = asker != null && asker.Node.GetAbove<UIPopup>() != null;         // it has to be there to ask again
        // What was typed there isn't lost.
        bool isTyped = handler != null && handler.Node.GetAbove<UIPopup>() is var popup && popup != null && popup.Node.GetBelow<InputField>() != null;
        // Cards that were just bought are seen first: they have come.
        bool isShow = Popup.Opened.Any(p => p != null && !popupsBefore.Contains(p) && p.GetBelow<UIPopup>() is PlayerGetPopup or CardPackGetPopup or CommonRecvPackPopup);
        if (isShow && !isQuit && !TutorialManager.IsRunning && UILobby.Exists && UILobby.Instance.GetCurrentLayer() is var screen && screen != null)
            screen.WhenFree(() => ServerErrorPopup.create(false, msgCallback, null, false, false));
        else ServerErrorPopup.create(isQuit, msgCallback, null, false, TutorialManager.IsRunning || isFromPopup || isTyped);
    }
}
