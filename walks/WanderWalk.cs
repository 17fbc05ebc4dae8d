using Game.AssetBundles;

namespace Walks;

/// <summary>
/// Goes anywhere, in any order, while the server fails and the language changes. In the end nothing is left over: no popup, no
/// node, no texture and no use of a bundle.
/// </summary>
public sealed class WanderWalk : Walk
{
    const int Length = 2000, Stretch = 100, MostPopups = 4;
    const int Unseen = 200;                     // drawn frames
    const float Pause = .15f, Calm = 20;        // by then cards no longer glow
    static readonly DeviceLanguage[] languages = [DeviceLanguage.English, DeviceLanguage.Korean, DeviceLanguage.Japanese, DeviceLanguage.Chinese];

    Random dice = null!;
    List<LAYER_TYPE> screens = [];
    List<string> popups = [];

    protected override void Go()
    {
        Enter();
        GameContent.SignIn();                   // the sample data shows that club
        dice = new(Options.Seed);
        Do("look at everything once", () =>
        {
            var templates = Stage.Content.Templates;
            screens = [.. Enum.GetValues<LAYER_TYPE>().Where(t => !LayerTypeUtils.IsTitleScene(t) && templates.Has(UILobby.GetUIPrefabName(t)) && templates.Sample(UILobby.GetUIPrefabName(t)) is not null)];
            popups = [.. templates.Names.Where(n => templates.Sample(n) is not null && templates.Prototype(n).Get<UIPopup>() != null).Order(StringComparer.Ordinal)];
            foreach (var screen in screens) Act("open " + screen, () => Open(screen));
            foreach (var popup in popups)
            {
                OpenPopup(popup);
                Act("back", () => Stage.Keyboard.Press(Key.Escape));
            }
            for (var screen = LAYER_TYPE.MAIN; screen <= LAYER_TYPE.CLASSIC_WISH; screen++) Ask(screen, WalkTransport.Refusal);
            Act("back", () => Stage.Keyboard.Press(Key.Escape));
            Return();
        });
        GoHome("take what the day brings");
        var before = Count();
        int length = Options.Steps > 0 ? Options.Steps : Length;
        for (int done = 0; done < length; done += Stretch)
        {
            int until = Math.Min(done + Stretch, length);
            Do($"wander to {until}", () =>
            {
                for (int i = done; i < until; i++) Wander();
            });
            if (until % MemoryEvery == 0) TellMemory();
        }
        Do("return", Return);
        GoHome("the way home");
        if (Shown("goExpanded") != null) Back();                    // who comes from an event finds their list open
        Check("the main screen is on top and nothing over it", IsShown(LAYER_TYPE.MAIN) && Popup.Instance.GetCntPopupList() == 0);
        var left = Count().Where(u => u.Value > before.GetValueOrDefault(u.Key)).Select(u => $"{u.Key} {before.GetValueOrDefault(u.Key)} -> {u.Value}");
        Do("nothing is left over", () =>
        {
            if (left.Any()) throw new WalkFailedException("left over", string.Join(", ", left));
        });
    }

    void Wander()
    {
        switch (dice.Next(12))
        {
            case < 4:
                var screen = Any(screens);
                Act("open " + screen, () => Open(screen));
                break;
            case < 6: Act("back", () => Stage.Keyboard.Press(Key.Escape)); break;
            case < 8 when Popup.Instance.GetCntPopupList() < MostPopups:
                OpenPopup(Any(popups));
                break;
            case < 9: Act("close all", () => Popup.Instance.HideAll()); break;
            case 9: Ask(AnyScreen, WalkTransport.Refusal); break;
            case 10: Ask(AnyScreen, null); break;
            default:
                var language = Any(languages);
                Act("speak " + language, () => LanguageManager.Instance.saveLanguage(language));
                break;
        }
    }

    // Any screen on the way back sends its request; what comes then isn't what it wanted.
    void Ask(LAYER_TYPE screen, string? answer)
    {
        Act($"the server {(answer is null ? "is silent" : "refuses")}: {screen}", () =>
        {
            Transport.Instead.Enqueue(answer);
            UILobby.Instance.moveBackScene(screen, null);
        });
        Transport.Instead.Clear();
    }

    LAYER_TYPE AnyScreen => (LAYER_TYPE)dice.Next((int)LAYER_TYPE.MAIN, (int)LAYER_TYPE.CLASSIC_WISH + 1);

    static void Open(LAYER_TYPE screen) => UILobby.Instance.SetLayerType(screen, JsonNode.Parse(Templates.Current.Sample(UILobby.GetUIPrefabName(screen))!));

    void OpenPopup(string name) => Act("popup " + name, () =>
    {
        GameContent.SignIn();                   // other samples may have brought another club
        GameContent.Show(name);
    });

    void Act(string what, Action act)
    {
        Engine.Stage.Log("* " + what);
        act();
        Pass(Pause);
    }

    void Return()
    {
        Popup.Instance.HideAll();
        foreach (var stays in Popup.Instance.Node.All<UIPopup>()) stays.onCloseClick();         // help pictures close only by themselves
        LanguageManager.Instance.saveLanguage(DeviceLanguage.English);
        GameContent.SignIn();                   // the main screen shows the club's cards
        UILobby.Instance.gotoMain(null);
        Pass(1);
    }

    // Nodes by the topmost ones that they stand under, uses by bundle, and textures.
    Dictionary<string, int> Count()
    {
        CardComponentGenerator.Instance.LoadObjectPool();           // it grows with the cards that were ever seen at once
        // cards that come to rest are drawn anew, with their portraits; unseen textures go a while after they were decoded
        Pass(Calm);
        for (int unseen = 0; unseen < Unseen; unseen = Stage.Content.Look.IsDecoding ? 0 : unseen + 1) using (Draw()) Pass(.02f);
        var counts = new Dictionary<string, int> { ["textures"] = Stage.Content.Look.TextureCount };
        // parked elements of cards count as one each: they complete themselves when they are first used
        foreach (var node in Stage.Root.Children.Where(n => !n.IsKept || n.Children.Count > 0))      // managers come when they are first needed
            counts[node.Name] = counts.GetValueOrDefault(node.Name) + (node.Get<CardComponentGenerator>() != null ? node.All<PoolMember>().Count : node.Tree().Count());
        foreach (var bundle in Stage.Content.Templates.Names.Select(ContentLayout.BundleFor).Distinct())
            if (AssetBundleManager.GetLoadedAssetBundle(bundle, out _) is { } open) counts[bundle] = open.m_ReferencedCount;
        return counts;
    }

    T Any<T>(IReadOnlyList<T> all) => all[dice.Next(all.Count)];
}
