/**
 * Stand-ins for what is not built yet: the managers, events and layers that finished code already uses. Types only.
 *
 * When you build one of them, declare it in `Managers`, `GameEvents` or `Layers` and delete its entry here. Its users
 * are then checked against the real declaration. The type at the end of this file fails while both exist.
 */
import type { AwaitedEvents, GameEvents } from '@/core/events/gameEvents';
import type { Managers, Neighbours } from '@/core/registry';
import type { AwaitedLayers, Layers } from '@/ui/frame/base/layers';

declare module '@/core/registry' {
  // oxlint-disable-next-line typescript/no-empty-object-type
  interface Neighbours {}
}

// `unknown` means that no listener reads the event's data.
declare module '@/core/events/gameEvents' {
  // oxlint-disable-next-line typescript/no-empty-object-type
  interface AwaitedEvents {}
}

// `unknown` means that the layer is only looked up or closed so far.
declare module '@/ui/frame/base/layers' {
  // oxlint-disable-next-line typescript/no-empty-object-type
  interface AwaitedLayers {}
}

type DeleteItsStandIn<Built extends never> = Built;

/** A compile error here names a manager, event or layer that exists now and still has a stand-in above. */
export type StaleStandIns = [
  DeleteItsStandIn<Extract<keyof Neighbours, keyof Managers>>,
  DeleteItsStandIn<Extract<keyof AwaitedEvents, keyof GameEvents>>,
  DeleteItsStandIn<Extract<keyof AwaitedLayers, keyof Layers>>,
];
