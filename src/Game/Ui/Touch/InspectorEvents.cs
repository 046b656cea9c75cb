namespace Orvantis.Game;

// Events by the names that scenes give them.

public sealed class InspectorEvent_Int : EngineEvent<int>;

public sealed class InspectorEvent_Int_Int_Int : EngineEvent<int, int, int>;

public sealed class InspectorEvent_AttributeContainer : EngineEvent<AttributeContainer>;

public sealed class InspectorPointerEvent : EngineEvent<PointerEvent?>;
