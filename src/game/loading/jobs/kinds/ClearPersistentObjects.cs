namespace Zimbler.Loading;

/// <summary>Destroys what would outlive a restart, newest first, except the hosts of work that must go on.</summary>
public sealed class ClearPersistentObjects(int jobID, params int[] dependencies) : Job(jobID, LocalisationEnum.ContactingServer, dependencies)
{
    public override float Weight => 0.1f;

    public override IEnumerator<Wait> Run()
    {
        yield return Wait.For(base.Run());
        foreach (SceneObject root in Enumerable.Reverse(Scenes.PersistentRoots))
        {
            if (root != null && root.ActiveSelf && root.HideFlags == 0 && root.Name != LoadingService.HostName
                && root.GetComponent<ControllerUpdater>() == null)
            {
                root.Destroy();
                yield return Wait.NextFrame;
            }
        }

        Arbiscope.ForgetRegistrations();
        DebugMovementSwitchUI.ForgetRegistrations();
        CompleteJob();
    }
}
