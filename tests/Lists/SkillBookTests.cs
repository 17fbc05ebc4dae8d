namespace Tests;

public sealed class SkillBookTests : SceneTest
{
    [Fact]
    public void The_skill_that_a_link_leads_to_shows_whole()
    {
        const int skills = 60;
        var all = new JsonArray([.. Enumerable.Range(0, skills).Select(i => new JsonObject { ["title"] = $"Skill {i:00}", ["skillPlayerPos"] = "ALL", ["skillCodes"] = new JsonArray($"S{i}") })]);
        var book = new JsonObject { ["skillAlbumItems"] = new JsonObject { ["F"] = all } };
        var layer = GameContent.Show("SkillBookLayer").Get<SkillBookLayer>()!;
        for (int i = 0; i < skills; i++)
        {
            layer.SetInfo(book, SkillBookLayer.SkillCategory.SKILL_CATEGORY_FIELDER, $"S{i}");
            Run(.05f);
            var slot = layer.Node.All<SkillBookListSlot>(false).ElementAt(i).Node;
            var panel = slot.GetAbove<ScrollView>()!.panel;
            var edges = panel.Corners.Select(c => panel.Node.ToLocal(c).Y).ToList();
            Assert.InRange(panel.Node.ToLocal(slot.Position).Y, edges.Min() + slot.Height / 2, edges.Max() - slot.Height / 2);
        }
    }
}
