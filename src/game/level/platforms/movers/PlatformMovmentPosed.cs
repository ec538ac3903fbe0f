namespace Zimbler.Level;

/// <summary>
/// A mover between three poses. Where its curves are 0 the object is at the start, at 1 in the middle, where it was put,
/// and at 2 at the end. Start and end are offsets from the middle.
/// </summary>
public abstract class PlatformMovmentPosed : PlatformMovmentBase
{
    public Vector3 m_StartPos;
    public Vector3 m_EndPos;
    public Vector3 m_StartRot;
    public Vector3 m_EndRot;

    /// <summary>A curve of the theme, to take the place of its own.</summary>
    public string m_PosCurveSelection = ThemeManager.CustomCurveName;
    public Curve m_TweenPosCurve = Curve.Linear(0, 0, 1, 1);
    public string m_RotCurveSelection = ThemeManager.CustomCurveName;
    public Curve m_TweenRotCurve = Curve.Linear(0, 0, 1, 1);

    private Vector3 m_ObjectMidPos;
    private Vector3 m_ObjectMidRot;

    public bool PosCurveSettngs => m_PosCurveSelection != ThemeManager.CustomCurveName;

    public bool RotCurveSettngs => m_RotCurveSelection != ThemeManager.CustomCurveName;

    protected virtual Transform Moved => Transform;

    /// <summary>The curves that an author can choose from.</summary>
    public static List<string> RestrictCurveName() => ThemeManager.Instance.CurveNames;

    protected override void SetUp()
    {
        m_TweenPosCurve = PosCurveSettngs ? ThemeCurve(m_PosCurveSelection) : m_TweenPosCurve;
        m_TweenRotCurve = RotCurveSettngs ? ThemeCurve(m_RotCurveSelection) : m_TweenRotCurve;
        (m_ObjectMidPos, m_ObjectMidRot) = (Moved.LocalPosition, Moved.LocalEulerAngles);
    }

    protected void PoseAt(float curveTime) => Pose(m_TweenPosCurve.Evaluate(curveTime), m_TweenRotCurve.Evaluate(curveTime));

    protected void Pose(float position, float rotation)
    {
        Moved.LocalPosition = m_ObjectMidPos + Offset(m_StartPos, m_EndPos, position);
        Moved.LocalEulerAngles = m_ObjectMidRot + Offset(m_StartRot, m_EndRot, rotation);
    }

    private static Vector3 Offset(Vector3 start, Vector3 end, float value) => (value <= 1 ? start : end) * Maths.Clamp01(MathF.Abs(value - 1));

    private static Curve ThemeCurve(string name) => ThemeManager.Instance.GetCurve(name) ?? new Curve();
}
