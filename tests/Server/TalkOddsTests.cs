using System.Text.Json;
using Server;

namespace Tests;

public sealed class TalkOddsTests : SceneTest
{
    [Fact]
    public void Talks_end_as_often_as_the_client_says_with_any_tickets()
    {
        const int attempts = 100_000;
        var luck = new Luck(1);
        var rules = new Tables(GameContent.Folder).Read<FreeAgents.Table>("free-agents");
        foreach (var phase in rules.Phases)
            foreach (var tickets in new List<FreeAgents.Odds>[] { [], [rules.Items[0]], [rules.Items[1]], [.. rules.Items] })
            {
                var client = new FaNegotiation(JsonSerializer.SerializeToNode(new { probInfo = phase, itemProbs = rules.Items }));
                var ends = Enumerable.Range(0, attempts).Select(_ => FreeAgents.Ask(luck, phase, tickets)).CountBy(r => r).ToDictionary();
                foreach (var (key, end) in new[] { ("greatSuccess", "GREAT_SUCCESS"), ("success", "SUCCESS"), ("hold", "HOLD"), ("decline", "DECLINE") })
                    ScoutingTests.Agree($"round {phase.phase}, {tickets.Count} tickets, {end}", client.GetTotalProb(key, tickets.Select(t => t.itemAttrCode)), ends.GetValueOrDefault(end), attempts);
            }
    }
}
