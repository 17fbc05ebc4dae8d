namespace Game;

/// <summary>Brings the resources up to date.</summary>
public sealed class ResourceUpdateController : SingletonBehaviour<ResourceUpdateController>;
