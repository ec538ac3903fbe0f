/*
 * Shows the common theme's enemy models, without their parts and the bat.
 */
namespace Tests;

public sealed class EnemyModels : Exhibition
{
    [Journey(Once = true)]
    public void All() => ShowModels(Below("themes/common/enemies", ".object").Where(path => !path.Contains("/parts/") && !path.EndsWith("/bat")));
}
