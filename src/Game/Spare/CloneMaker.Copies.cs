namespace Game;

// Making one copy.
public sealed partial class CloneMaker
{
    const float LeastScale = .001f, ClearAlpha = .1f, AlphaForClear = .5f;

    public void CreateCloneObject()
    {
        if (ClonObject == null) return;
        var copy = myCloneObjects.Find(c => c != null && !c.Active);
        if (copy != null) Renew(copy); else copy = MakeCopy();
        SwitchAll(copy, true);
        if (UseDiffusion) SendOff(copy); else Scatter(copy);
        float scale = float.Lerp(minRandomScaleF, maxRandomScaleF, Stage.Current.Random.NextSingle());
        copy.LocalScale = Vector3.Max(new(LeastScale), copy.LocalScale + new Vector3(scale)) + AddStartScale;
        copy.Turn(Within(RandomRot) + AccumStartRot * CreateCount);
        copy.Name = $"{copy.Name.Split(' ')[0]} {CreateCount}";
        MakeVisible(copy);
        CreateCount++;
        if (IsDone) calls?.Stop();
    }

    static float Within(float range) => float.Lerp(-range, range, Stage.Current.Random.NextSingle());
    static Vector3 Within(Vector3 range) => new(Within(range.X), Within(range.Y), Within(range.Z));

    void Renew(Node copy)
    {
        var life = copy.Get<EffectLifeTime>();
        if (life != null)
        {
            life.LifeTime = 1;
            life.OnResetReplayStage(false);
        }
        foreach (var animation in copy.All<EffectAnimation>()) animation.OnResetReplayStage(true);
        (copy.Position, copy.Angles, copy.LocalScale) = (Node.Position, Node.Angles, ClonObject!.LocalScale);
    }

    Node MakeCopy()
    {
        var copy = ClonObject!.Copy(DontAttachParent ? null : Node.Parent);
        if (DontAttachParent)
        {
            copy.Position = Node.Position;
            for (var above = Node; above != null && copy.Layer == 0; above = above.Parent) copy.Layer = above.Layer;
        }
        else copy.Index = Node.Index;           // drawn where the object would be
        if (DuplicateLifeTime != 0) copy.Add<DelayDeactive>().delayTime = DuplicateLifeTime;
        myCloneObjects.Add(copy);
        return copy;
    }

    void SendOff(Node copy)
    {
        float side = Within(DiffusionRadius), reach = diffustionType switch { DiffusionType.Sphere => 180, DiffusionType.Hemishpere => 90, DiffusionType.Cone => DiffusionAngle, _ => 0 };
        if (diffustionType == DiffusionType.Cone) copy.Position += Direction(copy, Vector3.UnitX) * side;
        float angle = Stage.Current.Random.NextSingle() * (side > 0 ? -reach : reach);
        var way = Vector3.Transform(Direction(copy, Vector3.UnitY), Matrix4x4.CreateRotationZ(angle * MathF.PI / 180)) with { Z = 0 };
        if (copy.Get<ObjectMover>() != null) return;
        var mover = copy.Add<ObjectMover>();
        (mover.Direction, mover.Speed, mover.spaceTo) = (way, DiffusionSpeed, IsLocal ? ObjectMover.Space.Self : ObjectMover.Space.World);
    }

    static Vector3 Direction(Node node, Vector3 axis) => node.ToWorldDirection(axis) is var way && way == default ? axis : Vector3.Normalize(way);

    void Scatter(Node copy)
    {
        var place = Within(RandomRange) with { Z = Stage.Current.Random.NextSingle() * RandomRange.Z } + AddStartPos;
        if (IsLocal) copy.LocalPosition += place; else copy.Position += place;
    }

    static void MakeVisible(Node copy)
    {
        var picture = copy.Get<PictureWidget>();
        if (picture == null) return;
        picture.Enabled = true;
        if (picture.Material is { } material && EffectAnimation.GetMaterialColorName(material) is { } name && material.GetVector(name) is { W: <= ClearAlpha } colour)
            material.SetVector(name, colour with { W = AlphaForClear });
    }
}
