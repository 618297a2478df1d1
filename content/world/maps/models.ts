/** The values for the `model` cell of an NPC's row. The art build makes a model for each one that a row names. */

/** Buildings have a dark picture while they are locked and a lit one afterwards. */
export const BUILDINGS = [
  'city', 'village', 'shrine', 'temple', 'gate', 'tower', 'cave', 'mine', 'field', 'spring', 'array',
] as const; // prettier-ignore

export type Building = (typeof BUILDINGS)[number];

/** A person or monster as an animated figure, named like a card's: "wolf-head", "fox-head.violet". */
export const figure = (name: string) => `figure:${name}`;
/** The same, half as large again. */
export const giant = (name: string) => `giant:${name}`;
/** A silhouette. An event shows it floating in the light of its quality, a person or boss in a round frame. */
export const token = (name: string) => `token:${name}`;
