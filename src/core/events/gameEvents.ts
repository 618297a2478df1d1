/**
 * Every named event and its data type. A system adds its table of names, then the events that carry data.
 *
 *     declare module '@/core/events/gameEvents' {
 *       interface GameEvents extends EventsOf<typeof BagEvent> { [BagEvent.BAG_CHANGE]: BagChange }
 *     }
 */
export interface GameEvents {}

/** Declares all names of a table such as `BagEvent` as events without data, or as events that carry `Data`. */
export type EventsOf<Table extends Record<string, string>, Data = unknown> = Record<Table[keyof Table], Data>;

export type EventName = keyof GameEvents;
export type EventData<Name extends EventName> = GameEvents[Name];

/** The arguments of `emit` after the name: the data is required unless the event has none or it may be undefined. */
export type EventArguments<Name extends EventName> =
  unknown extends EventData<Name>
    ? []
    : undefined extends EventData<Name>
      ? [data?: EventData<Name>]
      : [data: EventData<Name>];
