/**
 * Gear has no state of its own on the client: the cards and the bag hold it. This file loads with the managers, and
 * lets each kind enter its rules and sections into the open tables of the cards and the item details.
 */
export const gearKinds = import.meta.glob('./*/*Setup.ts', { eager: true });
