/*
 * Checks how managers come and go and how they pass on news, as messages to components or as
 * events to observers. The test class is an observer itself and collects events in heard, while
 * Listener collects messages. Managers are reached through Instance, which can change hands during
 * a test.
 */
namespace Tests;

public class ManagerTests : SceneTest, IObservable
{
    readonly List<object> heard = [];

    sealed class Keeper : SingletonBehaviour<Keeper>;

    sealed class Listener : Component
    {
        public readonly List<Msg> messages = [];
        /// <summary>
        /// Private and part of no interface, this method is found by its name, so renaming it would
        /// cut the listener off.
        /// </summary>
        void onMsg(Msg msg) => messages.Add(msg);
    }

    void IObservable.OnNotify(MESSAGE_TYPE eMessageType) => heard.Add(eMessageType);

    [Fact]
    public void A_manager_is_made_once_on_request_outlives_the_scene_and_gives_way_to_a_later_one()
    {
        Assert.True(Keeper.Instance == null);
        var first = Keeper.GetOrCreateInstance();
        Assert.Same(first, Keeper.GetOrCreateInstance());
        Assert.Equal("Keeper", first.Node.Name);
        var screen = new Node("screen");
        Write(("next", "<stack/>"));
        Finish(stage.LoadScene("next"));
        // Both variables still hold an object; the comparison with null tells whether it has been
        // destroyed.
        Assert.Equal((true, false), (screen == null, first == null));

        var second = new Node("other").Add<Keeper>();
        Assert.Same(second, Keeper.Instance);
        second.Node.DestroyNow();
        Assert.True(Keeper.Instance == null);
        // Instance was empty after the later manager ended, but the request finds the first one
        // alive and makes no third.
        Assert.Same(first, Keeper.GetOrCreateInstance());
    }

    [Fact]
    public void A_message_reaches_the_first_listener_of_its_type_until_it_leaves_or_ends()
    {
        var (a, b) = (new Node("a").Add<Listener>(), new Node("b").Add<Listener>());
        var manager = MsgManager.Instance;
        manager.subscribe([100, 101], a);
        manager.subscribe(100, b);
        manager.publish(new IntMsg(100, 5));
        manager.unsubscribe(100, b);
        manager.publish(new EventMsg("x"));
        manager.publishDelayMsg(new Msg(101));
        // b came second for 100, so a alone received it. The message 101 waits for
        // processDelayMsgs, and the second run of that finds nothing left.
        Assert.Equal((1, 0), (a.messages.Count, b.messages.Count));
        manager.processDelayMsgs();
        manager.processDelayMsgs();
        Assert.Equal([100, 101], a.messages.Select(m => m.msgType));

        manager.unsubscribeAll(a);
        manager.subscribe(101, a);
        a.Node.DestroyNow();
        manager.subscribe([100, 101], b);
        manager.publish(new Msg(100));
        manager.publish(new Msg(101));
        // a was destroyed while still subscribed to 101 and must not keep b from taking its place.
        Assert.Equal((2, 2), (a.messages.Count, b.messages.Count));
    }

    [Fact]
    public void An_observer_hears_of_its_events_once()
    {
        var centre = ObserverCenter.Instance;
        centre.AddObserver(MESSAGE_TYPE.TITLE_HAVE_DATA, this);
        centre.AddObserver(MESSAGE_TYPE.TITLE_HAVE_DATA, this);
        centre.Publish(MESSAGE_TYPE.TITLE_HAVE_DATA);
        centre.Publish(MESSAGE_TYPE.TITLE_EMPTY_DATA);
        new Node("second").Add<ObserverCenter>();
        ObserverCenter.Instance.RemoveObserver(MESSAGE_TYPE.TITLE_HAVE_DATA, this);
        ObserverCenter.Instance.Publish(MESSAGE_TYPE.TITLE_HAVE_DATA);
        Assert.Equal([MESSAGE_TYPE.TITLE_HAVE_DATA], heard);
    }
}
