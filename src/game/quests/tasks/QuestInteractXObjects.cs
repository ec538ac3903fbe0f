/*
 * Counts one for each ObjectUsed deed that passes ObjectTypeValid. With m_ObjectTypeRequired unset
 * every object counts and the wording is general; with it set, the filter, the wording and the
 * restrictions all follow m_ObjectType.
 */
namespace Zimbler.Quests;

/// <summary>Use some trampolines, buttons or switches.</summary>
public sealed class QuestInteractXObjects : CostumeQuest, ICounts<Deed.ObjectUsed>
{
    [GteInt(1)] private int m_NumberOfObjects;
    private bool m_SingleLevel;
    private bool m_ObjectTypeRequired;
    private eObjectType m_ObjectType;

    /// <summary>
    /// The names are part of text keys: Switch is looked up as MissionParameter_ObjectSwitch, so
    /// renaming a member needs a matching text.
    /// </summary>
    public enum eObjectType
    {
        Trampoline,
        Button,
        Switch,
    }

    public bool MustBeSpecificObjectType => m_ObjectTypeRequired;

    public eObjectType ObjectType => m_ObjectType;

    public override int GetTotalSubTaskCount => m_NumberOfObjects;

    public override bool MustBeDoneInOneLevel => m_SingleLevel;

    public bool ObjectTypeValid(eObjectType type) => !m_ObjectTypeRequired || type == m_ObjectType;

    public int Count(Deed.ObjectUsed deed) => ObjectTypeValid(deed.Object) ? 1 : 0;

    protected override MissionText Wording => m_ObjectTypeRequired
        ? Counted(LocalisationEnum.Mission_InteractXObjects).Showing("Object", m_ObjectType, Texts.Of($"MissionParameter_Object{m_ObjectType}"))
        : Counted(LocalisationEnum.Mission_InteractXObjects).Saying("Object", Texts.Of(LocalisationEnum.MissionParameterDefault_Objects));

    protected override void PopulateRestrictions(List<QuestRestriction> restrictions)
    {
        // Keeps the outfit restrictions, to which the object's type is only added.
        base.PopulateRestrictions(restrictions);
        if (m_ObjectTypeRequired)
        {
            restrictions.Add(new ObjectTypeQuestRestriction(m_ObjectType));
        }
    }
}
