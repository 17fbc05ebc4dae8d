namespace Game;

/// <summary>The helpers that every screen uses, and the object on which their waits run. It also brings the back key where it belongs.</summary>
public sealed partial class KivUtils : SingletonBehaviour<KivUtils>
{
    static readonly string[] unitTutorials =
    [
        "unitTutorialMain", "unitTutorialTeamInfo", "unitTutorialRoster", "unitTutorialPlayerChangeFielder", "unitTutorialPlayerChangePitcher",
        "unitTutorialSpecialScout", "unitTutorialPosting", "unitTutorialTrade",
    ];

    CommonLayer? currLayer;
    /// <summary>Whether a held touch may speed up the animations of popups.</summary>
    public bool useTouchAnimationControl = true;

    public static new KivUtils Instance => GetOrCreateInstance();

    /// <summary>By which screens choose what looks different on each platform.</summary>
    public static string currentOS => CommonLayer.OS_AOS;

    protected override void OnUpdate()
    {
        if (Stage.Current.Keyboard.WentUp(Key.Escape)) keyBackClicked(currLayer);
    }

    // ---- the screen that the back key belongs to

    public static void SetCurrLayer(CommonLayer? layer) => Instance.currLayer = layer;
    public static CommonLayer? GetCurrLayer() => Instance.currLayer;
    public static bool HasCurrLayer() => Instance.currLayer != null;
    public static LAYER_TYPE GetCurrLayerType() => Instance.currLayer is var layer && layer != null ? layer.GetCurrLayerType() : LAYER_TYPE.NONE;

    /// <summary>Ignored while the game is busy; else the top popup takes it; the tutorial lets no screen have it.</summary>
    public static void keyBackClicked(CommonLayer? layer)
    {
        if (DeveloperTools.OnBack() || Indicator.Instance.isVisible()) return;
        var popup = Popup.Instance.GetTopMost();
        if (popup != null)
        {
            if (popup.Get<UIPopup>() is var top && top != null) top.onBackBtnClick();
            // some stay shut to the key, others ask the server first
            if (Popup.Instance.GetTopMost() != popup || Indicator.Instance.isVisible()) SoundPlayer.Instance.Play(SoundPlayer.SOUND_CLOSE);
            return;
        }
        if (AutoLeagueManager.Instance.OnBack()) return;
        if (layer != null && (!TutorialManager.IsRunning || layer is RegisterLineupLayer or NewsLayer)) layer.OnClickBack();          // the lessons begin after the first line-up; on the news the coach answers
    }

    // ---- tutorials

    /// <summary>On: each screen explains itself again.</summary>
    public static void ResetUnitTutorial(bool bOn)
    {
        foreach (var key in unitTutorials) KivUserDefault.Instance.SetBoolForKey(key, !bOn);
    }

    public static void ResetTutorial() => KivNetAPI.ResetTutorial(null, processResetTutorial);

    public static void processResetTutorial(JsonNode data)
    {
        TutorialManager.Instance.CurrentServerStep = JsonUtils.GetInt(data, "tutorialStep");
    }
}
