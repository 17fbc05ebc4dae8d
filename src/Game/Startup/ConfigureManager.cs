namespace Game;

/// <summary>Where bundles lie, and how far the patch has come.</summary>
public static class ConfigureManager
{
    sealed class State
    {
        public PATCH_STATE Patch;
    }

    public static PATCH_STATE CurrentPatchState
    {
        get => Stage.Current.One<State>().Patch;
        set => Stage.Current.One<State>().Patch = value;
    }
}
