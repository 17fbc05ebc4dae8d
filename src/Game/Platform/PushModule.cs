/*
 * Keeps a list of notices with their due times, saved as JSON text in the device's settings, and
 * lets NoticeBell ring when the earliest falls due. A change to the list ends in Keep, which saves
 * it and sets the alarm anew. Both the bell and start lead to Deliver, which takes the due notices
 * off the list, shows those that qualify and tells a registered receiver. Call start first: it
 * loads the list and connects the bell, and a registration made earlier would overwrite the saved
 * list.
 */
using System.Text.Json;

namespace Game;

/// <summary>
/// Notifies the player at set times, as a phone does: while the game lies in the background. Nothing comes from outside. Of what was
/// due while the game didn't run, the next start tells the latest.
/// </summary>
public sealed class PushModule
{
    /// <summary>
    /// Keys of the stored settings. Changing one cuts the game off from what players have already
    /// saved under it.
    /// </summary>
    const string Scheduled = "scheduled", Push = "push", Sound = "sound", Vibration = "vibration", Events = "events", Night = "night", WhileRunning = "whileRunning";

    readonly Settings store = Stage.Current.Device.SettingsOf("notices");
    List<LocalNotice> notices = [];
    string receiver = "";

    static long Now => Stage.Current.TimeProvider.GetUtcNow().ToUnixTimeMilliseconds();

    public void start()
    {
        notices = store.GetText(Scheduled) is { Length: > 0 } text ? JsonSerializer.Deserialize<List<LocalNotice>>(text)! : [];
        // The bell is connected before the first Deliver, because that ends by setting the alarm,
        // which needs something to ring.
        NoticeBell.Instance.Ring = () => Deliver(isMissed: false);
        Deliver(isMissed: true);
    }

    public void registerLocalpush(int id, string title, string msg, string ticker, string type, string icon, string sound, string active, long after)
    {
        // An id stands for one notice at most, so registering it again replaces the earlier one.
        notices.RemoveAll(n => n.Id == id);
        // The delay comes in seconds and the due time is in Unix milliseconds: 60 at 1,000,000
        // gives 1,060,000. Of the texts, only title and msg are kept.
        notices.Add(new(id, title, msg, Now + after * 1000));
        Keep();
    }

    public void registerLocalpush(int id, string title, string msg, string ticker, string type, string icon, string sound, string active, long after, string action) =>
        registerLocalpush(id, title, msg, ticker, type, icon, sound, active, after);

    public void registerLocalpush(int id, string title, string msg, string bigMsg, string ticker, string type, string icon, string sound, string active, long after, string action) =>
        registerLocalpush(id, title, msg, ticker, type, icon, sound, active, after);

    public void registerLocalpush(int id, string title, string msg, string bigMsg, string ticker, string type, string icon, string sound, string active, long after, string action, int bucketType, int bucketSize) =>
        registerLocalpush(id, title, msg, ticker, type, icon, sound, active, after);

    public void registerLocalpush(string json)
    {
        var data = JsonUtils.Parse(json);
        registerLocalpush(JsonUtils.GetInt(data, "pushID"), JsonUtils.GetText(data, "title"), JsonUtils.GetText(data, "msg"), "", "", "", "", "", JsonUtils.GetInt(data, "after"));
    }

    public void unRegisterLocalpush(int id)
    {
        // An unknown id changes nothing, so neither the settings nor the alarm are touched.
        if (notices.RemoveAll(n => n.Id == id) > 0) Keep();
    }

    public void unRegisterAllLocalpush()
    {
        notices.Clear();
        Keep();
    }

    // ---- what the player wants

    public void setAgree(int notice, int night)
    {
        store.Set(Events, notice);
        store.Set(Night, night);
    }

    public int getAgreeNotice() => store.GetInt(Events, QmxPushPlugin.Push_TRUE);
    public int getAgreeNight() => store.GetInt(Night);
    public void setPush(int push) => store.Set(Push, push);
    public void setSound(int sound) => store.Set(Sound, sound);
    public void setVib(int vibration) => store.Set(Vibration, vibration);
    public int getPush() => store.GetInt(Push, QmxPushPlugin.DEFAULT_TRUE);
    public int getSound() => store.GetInt(Sound, QmxPushPlugin.DEFAULT_TRUE);
    public int getVib() => store.GetInt(Vibration, QmxPushPlugin.DEFAULT_TRUE);
    /// <summary>
    /// Stored as 1 or 0; the getter takes anything but 0 as on.
    /// </summary>
    public void setOperationLocalPushOnRunning(bool isOn) => store.Set(WhileRunning, isOn ? 1 : 0);
    public void setOperationOnRunning(bool isOn) => setOperationLocalPushOnRunning(isOn);
    public bool getOperationLocalPushOnRunning() => store.GetInt(WhileRunning) != 0;

    // ---- what a server would need

    public void setOperationGCMPushOnRunning(bool isOn) { }
    public bool getOperationGCMPushOnRunning() => false;
    public void setUseThirdPartyPush(bool isUsed) { }
    public bool setExtendsSenderIDs(string[] ids) => true;
    public void setUseTestServer(bool isUsed) { }
    public string getVersion() => "1";
    public bool setUID(string uid) => true;
    public void setLogged(bool isLogged) { }
    public void setAppIdForIdentity(string appId) { }
    public string getRegistrationId() => "";
    public void destroy() { }

    public void registerCallbackHandler(string target) => receiver = target;
    public void unRegisterCallbackHandler() => receiver = "";

    // ---- the alarm

    void Keep()
    {
        store.Set(Scheduled, JsonSerializer.Serialize(notices));
        SetAlarm();
    }

    /// <summary>
    /// Min throws on an empty list, so that case is handled apart, with a time that is never
    /// reached.
    /// </summary>
    void SetAlarm() => NoticeBell.Instance.Next = notices.Count == 0 ? long.MaxValue : notices.Min(n => n.Due);

    void Deliver(bool isMissed)
    {
        // A sorted copy, so the loop can remove from notices while it walks through this one.
        var due = notices.Where(n => n.Due <= Now).OrderBy(n => n.Due).ToList();
        // Sorted by due time, the last match is the latest notice not yet over. With notices due
        // at 10, 20 and 30, of which the last is over, it is the one of 20; if all are over it is
        // null and none is shown.
        var missed = due.FindLast(n => !n.IsOver(Now));
        foreach (var notice in due)
        {
            // Removed before the receiver is told, so the count it gets leaves this notice out but
            // includes others due in the same round: of three kept and two due, it hears 2, then
            // 1.
            notices.Remove(notice);
            // The condition decides only about showing; a notice that fails it is still used up
            // and reported.
            if (isMissed ? notice == missed : getOperationLocalPushOnRunning() || NoticeBell.Instance.IsAway) NoticeBell.Instance.Show(notice);
            if (receiver != "") PlatformModules.Answer(receiver, "setOnReceivedLocalPush", $"{notice.Id}\t{notices.Count}");
        }
        Keep();
    }
}
