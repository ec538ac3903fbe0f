namespace Tests;

public sealed class BodyTests : WorldTest
{
    private readonly List<string> m_Heard = [];

    [Fact]
    public void AFastShotStrikesAThinPlateOnceAndBothAreTold()
    {
        Plate("plate", 15f);
        Body shot = Shot(100f);

        Step(5, 0.1f);

        Assert.Equal(["shot struck plate at 14.95 facing -1", "plate struck shot at 14.95 facing 1"], m_Heard);
        Assert.Equal(50f, shot.Transform.Position.Z, 1e-3f);
    }

    [Fact]
    public void AShotFliesThroughLayersThatItDoesNotMeetAndStopsWhereAListenerFreezesIt()
    {
        Plate("coin", 2f).SceneObject.Layer = 21;
        Plate("enemy", 4f).SceneObject.Layer = 11;
        Plate("hidden", 6f).SceneObject.Layer = 11;
        Body shot = Shot(100f);
        shot.Meets = LayerMask.Of(11);
        shot.GetComponent<Listener>()!.OnStruck = () => shot.Frozen = true;

        Step(3, 0.1f);

        Assert.Equal(["shot struck enemy at 3.95 facing -1", "enemy struck shot at 3.95 facing 1"], m_Heard);
        Assert.Equal(10f, shot.Transform.Position.Z, 1e-3f);
    }

    [Fact]
    public void ABodyMovedByItsTransformEntersAVolumeOnceAndLeavesItOnce()
    {
        BoxCollider volume = Plate("volume", 5f);
        volume.IsTrigger = true;
        volume.SceneObject.AddComponent<Body>();
        Body shot = Shot(0f);
        Step();

        shot.Transform.Position = Vector3.UnitZ * 5f;
        Step(3);
        Assert.Equal(["shot entered volume", "volume entered shot"], m_Heard.Order());

        shot.Transform.Position = Vector3.UnitZ * 9f;
        Step(3);
        Assert.Equal(["shot left volume", "volume left shot"], m_Heard.Skip(2).Order());
    }

    [Fact]
    public void APooledBodyThatIsPutBackAtTheStartMeetsNothingOnTheWayThere()
    {
        Body shot = Shot(100f);
        Step(2, 0.1f);
        shot.SceneObject.SetActive(false);
        Plate("plate", 15f);

        shot.SceneObject.SetActive(true);
        shot.Transform.Position = Vector3.Zero;
        Step();

        Assert.Empty(m_Heard);
    }

    private Body Shot(float speed)
    {
        Body body = Spawn<Body>("shot");
        body.Velocity = Vector3.UnitZ * speed;
        body.SceneObject.AddComponent<SphereCollider>().Radius = 0.2f;
        body.SceneObject.AddComponent<Listener>().Heard = m_Heard;
        return body;
    }

    private BoxCollider Plate(string name, float z)
    {
        BoxCollider plate = Spawn<BoxCollider>(name);
        plate.Size = new Vector3(4f, 4f, 0.1f);
        plate.Transform.Position = Vector3.UnitZ * z;
        plate.SceneObject.AddComponent<Listener>().Heard = m_Heard;
        return plate;
    }

    private sealed class Listener : Component
    {
        public List<string> Heard { get; set; } = [];

        public Action? OnStruck { get; set; }

        [Callable]
        private void OnTriggerEntered(Collider other) => Heard.Add($"{SceneObject.Name} entered {other.SceneObject.Name}");

        [Callable]
        private void OnTriggerLeft(Collider other) => Heard.Add($"{SceneObject.Name} left {other.SceneObject.Name}");

        [Callable]
        private void OnContactBegun(Contact contact)
        {
            Heard.Add($"{SceneObject.Name} struck {contact.Other.SceneObject.Name} at {contact.Point.Z:F2} facing {contact.Normal.Z:F0}");
            OnStruck?.Invoke();
        }
    }
}
