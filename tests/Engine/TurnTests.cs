namespace Tests;

public class TurnTests : SceneTest
{
    [Theory, InlineData(0, 0, 30), InlineData(20, 40, 60), InlineData(90, 35, 0), InlineData(-90, 10, 0), InlineData(10, 170, -120)]
    public void Angles_in_the_scene_lead_back_to_the_same_directions(float x, float y, float z)
    {
        var free = new Node("free") { LocalAngles = new(x, y, z) };
        var held = new Node("held", new Node("holder") { LocalAngles = new(15, -50, 70) }) { Angles = new(x, y, z) };
        var turned = new Node("turned") { LocalAngles = new(x, y, 0) };
        turned.Turn(new(0, 0, z));
        foreach (var axis in (Vector3[])[Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ])
            foreach (var other in (Node[])[held, turned]) Assert.True((free.ToWorldDirection(axis) - other.ToWorldDirection(axis)).Length() < .002f, $"{other.Name} {axis}");
    }

    [Fact]
    public void It_turns_about_the_axes_that_it_has_now()
    {
        var node = new Node("n") { LocalAngle = 90 };
        node.Turn(new(90, 0, 0));
        Assert.True((node.ToWorldDirection(Vector3.UnitX) - Vector3.UnitY).Length() < .002f);       // turning about its own x leaves that where it was
    }

    [Theory, InlineData("0 0 1, 1 1 1", 1.25f, 1), InlineData("0 0 1, 1 1 1, loop", 1.25f, .25f), InlineData("1 5, loop", 3, 5), InlineData("", 3, 0)]
    public void Curves_end_or_begin_again(string keys, float time, float value) => Assert.Equal(value, new Curve(keys).Evaluate(time), .001f);
}
