namespace Engine;

/// <summary>Carries a failed result out of the depths of a graph; it never leaves the serialiser.</summary>
internal sealed class JsonFailure(JsonResult result) : Exception(result.Message)
{
    public JsonResult Result => result;
}
