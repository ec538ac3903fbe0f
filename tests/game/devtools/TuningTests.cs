namespace Tests;

public sealed class TuningTests : ConsoleTest
{
    private static CameraBehaviourFollowStraight Follower => CameraController.Instance.GetComponentInChildren<CameraBehaviourFollowStraight>(true)!;

    [Fact]
    public void ThePanelPausesTunesAndSavesForAStartWithoutTheSwitch()
    {
        StartLevel();
        Player.Click("Faster");
        int speed = Hero.ScoreManager.SpeedMeterLevel;
        Player.Click("Slower");
        Assert.Equal((1, 0), (speed, Hero.ScoreManager.SpeedMeterLevel));

        Player.Click("Tuning");
        Player.Click("LaneDrag");
        Assert.Equal((0f, PlayerController.eControlMethod.LaneDrag), (Time.Scale, Hero.Controls));
        Assert.DoesNotContain("Max", Player.Texts);
        Player.Click("Tilt");
        Player.Click("Last Page");
        Assert.Contains("Camera FOV 64.0", Player.Texts);
        Assert.Equal(64f, Follower.fieldOfView);
        Player.Click("Camera Height/Slider");
        Player.Click("Defaults");
        Assert.Equal(4.5f, Follower.m_Height);

        Player.Click("Camera Pitch/Slider");
        Player.Click("Direct");
        Assert.Equal((37.5f, TiltControlScheme.Control.Direct), (Follower.m_Pitch, ((TiltControlScheme)Hero.ControlScheme).ControlType));
        Player.Click("Save");
        Player.Press(Key.Escape);
        Assert.Equal(1f, Time.Scale);

        Player.Kill();
        StartLevel();
        Hero.Controls = PlayerController.eControlMethod.Tilt;
        Assert.Equal((37.5f, TiltControlScheme.Control.Direct), (Follower.m_Pitch, ((TiltControlScheme)Hero.ControlScheme).ControlType));
        Assert.Null(SceneObject.FindFirst<DeveloperButton>());
    }

    [Theory]
    [InlineData(120f, 120f)]
    [InlineData(900f, 200f)]
    [InlineData("fast", null)]
    public void ASavedValueIsCheckedAndAppliedAtOnce(object saved, float? applied)
    {
        Preferences.SetString("DBGVAR_Value", "fast");
        if (saved is float number)
        {
            Preferences.SetFloat("DBGVAR_Value", number);
        }

        float? told = null;
        Preferences.SetInt("DBGVAR_Choice", 2);
        DebugMovementSwitchUI.AddVariable(0, "Value", 91f, 1f, 200f, value => told = value, 0.5f);
        DebugMovementSwitchUI.AddDropDown(0, "Choice", TiltControlScheme.Control.Direct, _ => Assert.Fail("There is no such option."));

        Assert.Equal((applied, applied ?? 91f), (told, Dev.Registered.Variables.Listed.Single().Entry.Value));
    }

    [Theory]
    [InlineData(1.25f, 1f)]
    [InlineData(1.75f, 2f)]
    [InlineData(0f, 0.01f)]
    public void ASliderSettlesOnItsSteps(float set, float settled)
    {
        float told = 0f;
        var row = Content.Load<SceneObject>("devtools/tuning/slider")!.Copy().GetComponent<ControlSchemeSliderVariable>()!;
        row.Initialize(new DebugMovementSwitchUI.Variable(value => told = value, "Value", 5f, 0.01f, 30f, 0.5f));
        row.SetValue(set);
        Assert.Equal(settled, told);
    }
}
