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

/** The size of each building's picture. Its site lies `BUILDING_FOOT` above the middle of the lower edge. */
export const BUILDING_SIZES: Record<Building, [width: number, height: number]> = {
  city: [400, 300], village: [290, 200], shrine: [220, 200], temple: [300, 260], gate: [290, 240], tower: [190, 300],
  cave: [290, 230], mine: [250, 190], field: [260, 160], spring: [230, 170], array: [240, 170],
}; // prettier-ignore
export const BUILDING_FOOT = 36;
