// The crazy and the limited draw, for the client and the realm.
import type { ElementDraw } from '../../normal/normalData';

export const DRAW_LINK = 8603;

/** The element of each tile. They stand in the order of the altars whose cards they hold. */
export const TILES = ['soil', 'water', 'fire', 'wind'] as const satisfies (keyof ElementDraw)[];

export const isComplete = (draw: Partial<ElementDraw>): boolean => TILES.every((tile) => draw[tile]?.length);
