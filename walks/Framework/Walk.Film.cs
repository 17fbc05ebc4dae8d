namespace Walks;

// Pictures of what has just opened: what jumps, flickers or comes too early is gone when a step is over.
public abstract partial class Walk
{
    static readonly float[] moments = [.1f, .5f, 1, 2];

    Node? opened;
    int age, taken = moments.Length;            // in frames; pictures of it

    bool IsFilming => Options.Films && taken < moments.Length;

    void Film()
    {
        var top = Popup.Instance != null && Popup.Instance.GetTopMost() is var popup && popup != null ? popup : Stage.Root.All<CommonLayer>(false).LastOrDefault()?.Node;
        if (top == null) return;
        if (top != opened) (opened, age, taken) = (top, 0, 0);
        age++;
        if (!IsFilming || age < moments[taken] / Frame) return;
        taken++;
        Save($"{steps:00} film {top.Name} {age:000}");
    }
}
