namespace Zimbler.Hub;

/// <summary>The face of a level token: its number, or the play arrow.</summary>
public sealed class CounterNumber : Component
{
    [Authored] private SceneObject m_PlayButton = null!;

    private SceneObject? m_Number;

    /// <summary>Puts up the number of whatever has this index, counting from one.</summary>
    public static SceneObject Write(int index, Transform parent)
    {
        Label number = PlanetMenuController.Instance.CounterNumber(index).Copy(parent);
        number.SetNumber(index + 1);
        return number.SceneObject;
    }

    public void InstantiateNumber(int index)
    {
        m_Number = Write(index, Transform);
        SetToNumber();
    }

    public void SetToNumber() => Show(play: false);

    public void SetToPlay() => Show(play: true);

    private void Show(bool play)
    {
        m_PlayButton.SetActive(play);
        m_Number?.SetActive(!play);
    }
}
