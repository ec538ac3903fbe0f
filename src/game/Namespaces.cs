#pragma warning disable IDE0161
namespace Zimbler.Economy { public static class EconomyNamespace; }
namespace Zimbler.Flow { public static class FlowNamespace; }
namespace Zimbler.Foundation { public static class FoundationNamespace; }
namespace Zimbler.Data { public static class DataNamespace; }
namespace Zimbler.Hub { public static class HubNamespace; }
namespace Zimbler.Level { public static class LevelNamespace; }
namespace Zimbler.Lifecycle { public static class LifecycleNamespace; }
namespace Zimbler.Loading { public static class LoadingNamespace; }
namespace Zimbler.Online { public static class OnlineNamespace; }
namespace Zimbler.Player { public static class PlayerNamespace; }
namespace Zimbler.Presentation { public static class PresentationNamespace; }
namespace Zimbler.Quests { public static class QuestsNamespace; }
namespace Zimbler.StandIns { public static class StandInsNamespace; }
