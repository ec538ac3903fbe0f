/*
 * Covers two validators: the one that reads rules from attributes on fields, and the one that runs
 * checks on scene objects. Both must go on after a failure and say where each problem lies, so the
 * tests break several rules at once and compare the collected messages.
 */
namespace Tests;

public class ValidationTests : WorldTest
{
    [Fact]
    public void EveryBrokenRuleIsReportedUnderItsField()
    {
        // Sits on the limits: 0, 1 and two elements are still allowed, while Pitch must lie above
        // 0.
        var sound = new Sound { Volumes = [0, 1], Pitch = 0.1f, Name = "ab", Layers = [] };
        // Pitch is left at 0. Inside Layers the null is reported by its field and the sound one
        // stays silent. The last lacks a Name, which yields only "Must be set", as length and
        // pattern skip null, and its null Layers triggers its own Validate.
        var broken = new Sound { Volumes = [-1, 0.5f, 2], Name = "A", Layers = [null, sound, new Sound { Pitch = 1, Volumes = [1] }] };

        Assert.True(new DataValidator().Validate(sound).Valid);
        Assert.Equal(
            """
            Volumes: -1 is less than 0.
            Volumes: 2 is more than 1.
            Volumes: Takes at most 2 element(s).
            Pitch: 0 is not more than 0.
            Name: "A" must have exactly 2 characters.
            Name: "A" does not match ^[a-z]+$.
            Layers: Holds an empty element.
            Layers[2].Name: Must be set.
            Layers[2]: *Missing validation error message*

            """,
            new DataValidator().Validate(broken).ToString());
    }

    [Fact]
    public void ChecksOfSceneObjectsAllRunAndNameTheirSource()
    {
        var model = new SceneObject("Kite");
        var tail = Spawn<Renderer>("Tail", Spawn<Renderer>("Sail", model.Transform).Transform);
        // An inactive object must still be searched, as "Tail" in the first error shows.
        tail.SceneObject.SetActive(false);

        Assert.True(ValidationUtility.RunValidationCatchMultiple(new MeshCheck(new SceneObject("Empty"))));
        Assert.False(ValidationUtility.RunValidationCatchMultiple(new MeshCheck(model), new MeshCheck(tail.SceneObject)));
        ExpectError("Sail, Tail, \n Source:Kite");
        ExpectError("Missing meshes: 1 on model: Tail.");
        Assert.True(ValidationUtility.IsTransformDescendant(model.Transform, tail.Transform));
        Assert.False(ValidationUtility.IsTransformDescendant(model.Transform, model.Transform));
    }

    private sealed class MeshCheck(SceneObject model) : ValidationUtility.IValidatable
    {
        public void RunValidation() => ValidationUtility.CheckMissingMeshes(model);
    }

    private sealed class Sound : IValidatable
    {
        [GteFloat(0), LteFloat(1), MaxSize(2)] public float[]? Volumes;
        [GtFloat(0)] public float Pitch;
        [NotNull, StringLength(2), StringMatch("^[a-z]+$")] public string? Name;
        /// <summary>
        /// The array itself may be null; its elements may not.
        /// </summary>
        [NotNull(Field = false, Elements = true), Validate] public Sound?[]? Layers;

        public void Validate(ValidationResultBuilder result)
        {
            if (Layers == null)
            {
                result.LogError(null);
            }
        }
    }
}
