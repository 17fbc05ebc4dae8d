using System.Text.RegularExpressions;

namespace Tests;

/// <summary>Screens and popups whose answer lacks a member, one after the other: nothing fails, and nobody reads what stands for a missing value.</summary>
public abstract partial class HalfAnswerTests : SceneTest
{
    const int Shares = 6;

    IEnumerable<string> Names => Content.Templates.Names.Where(n => Content.Templates.Sample(n) is not null).Order(StringComparer.Ordinal);

    protected void Check(int share)
    {
        var faults = new List<string>();
        foreach (var name in Names.Where((_, i) => i % Shares == share))
        {
            GameContent.SignIn();                   // half of another answer may have brought another roster
            var whole = Sample(name);
            var usual = Open(name, whole.DeepClone());
            foreach (var member in MembersOf(whole).Distinct())
            {
                var half = whole.DeepClone();
                Remove(half, member.Split('.'));
                faults.AddRange(Open(name, half).Except(usual).Select(fault => $"{name} without {member}: {fault}"));
            }
        }
        Faults.None(faults);
    }

    /// <summary>Nothing may be made as often as such a number says.</summary>
    protected void CheckNumbers()
    {
        var faults = new List<string>();
        foreach (var name in Names)
        {
            using var watch = new Timer(_ => Environment.FailFast($"{name} never ends with senseless numbers"), null, 60_000, Timeout.Infinite);
            GameContent.SignIn();
            var answer = Json(Numbers().Replace(Sample(name).ToJsonString(), "123456789"));
            faults.AddRange(Open(name, answer).Where(f => f.Contains(nameof(OutOfMemoryException))).Select(fault => $"{name}: {fault}"));
        }
        Faults.None(faults);
    }

    /// <summary>What is wrong with it in its first second.</summary>
    List<string> Open(string name, JsonNode data)
    {
        log.Clear();
        Node? node = null;
        var faults = new List<string>();
        try
        {
            node = GameContent.Show(name, data);
            foreach (float step in new[] { 0, .03f, .1f, .4f, .5f })
            {
                stage.Step(step);
                faults.AddRange(stage.Root.All<TextWidget>(false).Where(t => t.IsVisible && Unfilled().IsMatch(t.Text)).Select(t => $"{t.Node.Name} says \"{t.Text}\""));
            }
        }
        catch (Exception e)
        {
            faults.Add($"{e}");
        }
        faults.AddRange(log);
        if (log.Exists(l => l.Contains("a roster without"))) faults.Clear();         // such an answer is refused as a whole, and the screen before it stays
        log.Clear();
        if (node != null) node.DestroyNow();
        Popup.Instance.HideAll();
        stage.Step(.1f);
        return [.. faults.Distinct()];
    }

    /// <summary>By their path; those of a list's entries are missing in all of them.</summary>
    static IEnumerable<string> MembersOf(JsonNode? data, string path = "") => data switch
    {
        JsonObject o when path == "" && o.ContainsKey("fill") => [],             // no answer
        JsonObject o => o.SelectMany(m => MembersOf(m.Value, $"{path}{m.Key}.").Prepend(path + m.Key)),
        JsonArray a => a.SelectMany(e => MembersOf(e, path + "*.")),
        _ => [],
    };

    static void Remove(JsonNode? data, ReadOnlySpan<string> path)
    {
        if (data is JsonArray all) foreach (var entry in all) Remove(entry, path[1..]);
        else if (data is JsonObject o)
        {
            if (path.Length > 1) Remove(o[path[0]], path[1..]);
            else o.Remove(path[0]);
        }
    }

    [GeneratedRegex(@"\{\d|\bnull\b|\bNaN\b|∞|E_[A-Z]")]
    private static partial Regex Unfilled();

    // The lines are no answer, but how far a preview goes.
    [GeneratedRegex(@"(?<=""\w+"":|[\[,])(?<!""lines"":)\d+(?=[,\]}])")]
    private static partial Regex Numbers();
}

public sealed class HalfAnswerTests0 : HalfAnswerTests { [Fact] public void A_member_may_be_missing() => Check(0); }
public sealed class HalfAnswerTests1 : HalfAnswerTests { [Fact] public void A_member_may_be_missing() => Check(1); }
public sealed class HalfAnswerTests2 : HalfAnswerTests { [Fact] public void A_member_may_be_missing() => Check(2); }
public sealed class HalfAnswerTests3 : HalfAnswerTests { [Fact] public void A_member_may_be_missing() => Check(3); }
public sealed class HalfAnswerTests4 : HalfAnswerTests { [Fact] public void A_member_may_be_missing() => Check(4); }
public sealed class HalfAnswerTests5 : HalfAnswerTests { [Fact] public void A_member_may_be_missing() => Check(5); }
public sealed class HalfAnswerTests6 : HalfAnswerTests { [Fact] public void Numbers_may_make_no_sense() => CheckNumbers(); }
