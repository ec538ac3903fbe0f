/*
 * Finds mistakes in authored scene objects and reports them as ValidationException.
 * RunValidationCatchMultiple runs a batch of IValidatable checks and turns what they throw into
 * log lines and one bool, while CheckMissingMeshes throws such an exception itself and so can
 * serve inside a RunValidation. Nothing is kept between calls.
 */
namespace Zimbler.Data;

/// <summary>Checks of authored scene objects.</summary>
public static class ValidationUtility
{
    public interface IValidatable
    {
        /// <exception cref="ValidationException">There is a problem.</exception>
        void RunValidation();
    }

    /// <summary>Runs every check and logs all that failed; true when none did.</summary>
    public static bool RunValidationCatchMultiple(params IValidatable[] checks)
    {
        var failures = new List<ValidationException>();
        foreach (var check in checks)
        {
            // The try sits inside the loop so that one failed check does not keep the later ones
            // from running. An exception of another type leaves the method before the logging
            // below.
            try
            {
                check.RunValidation();
            }
            catch (ValidationException failure)
            {
                failures.Add(failure);
            }
        }
        foreach (var failure in failures)
        {
            var source = failure.sourceObject == null ? "" : failure.sourceObject.Name;
            Logger.Error($"Validation Exception: {failure.Message}\n Source:{source}");
        }
        return failures.Count == 0;
    }

    public static void CheckMissingMeshes(SceneObject model)
    {
        var renderers = new List<Renderer>();
        model.GetComponentsInChildren(renderers, includeInactive: true);
        // A mesh without vertices counts as missing, just as a null one does.
        var missing = renderers.FindAll(renderer => renderer.Mesh == null || renderer.Mesh.Positions.Length == 0);
        if (missing.Count > 0)
        {
            var names = string.Concat(missing.Select(renderer => renderer.SceneObject.Name + ", "));
            throw new ValidationException(
                $"[Art] Missing meshes: {missing.Count} on model: {model.Name}. This can occur when an FBX is re-exported and "
                + $"the layers in Lightwave have changed or been renamed. Missing Meshes:\n{names}",
                model);
        }
    }

    /// <summary>
    /// Climbs from target through its parents until it meets root or the top. With C under B under
    /// A, root A and target C, B is not A, so the call repeats for B, whose parent is A: true. A
    /// transform is not its own descendant.
    /// </summary>
    public static bool IsTransformDescendant(Transform root, Transform target) =>
        target.Parent != null && (target.Parent == root || IsTransformDescendant(root, target.Parent));
}
