/**
 * Every named event and its data type. A system adds its table of names, then the events that carry data.
 *
 *     declare module '@/core/events/gameEvents' {
 *       interface GameEvents extends EventsOf<typeof BagEvent> { [BagEvent.BAG_CHANGE]: BagChange }
 *     }
 */
export interface GameEvents {}

/** Stand-ins for the events of systems that are not built yet; see `src/standIns.ts`. */
export interface AwaitedEvents {}

/** Declares all names of a table such as `BagEvent` as events without data. */
export type EventsOf<Table extends Record<string, string>> = Record<Table[keyof Table], unknown>;

type AllEvents = GameEvents & AwaitedEvents;
export type EventName = keyof AllEvents;
export type EventData<Name extends EventName> = AllEvents[Name];

/** The arguments of `emit` after the name: the data is required unless the event has none or it may be undefined. */
export type EventArguments<Name extends EventName> =
  unknown extends EventData<Name>
    ? []
    : undefined extends EventData<Name>
      ? [data?: EventData<Name>]
      : [data: EventData<Name>];
