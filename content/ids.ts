/** The number of each system's block of ids; see README.md. */
export const ID_BLOCKS = {
  cards: 9,
  battle: 10,
  battleScreens: 11,
  items: 12,
  gear: 13,
  recruit: 14,
  growth: 15,
  player: 16,
  world: 17,
  worldEvents: 18,
  trials: 19,
  abyss: 20,
  arenas: 21,
  sect: 22,
  sectWar: 23,
  social: 24,
  recharge: 25,
  activities: 26,
  templateActivities: 27,
  festivals: 28,
  miniGames: 29,
  spiritVeins: 30,
} as const;

const BLOCK_SIZE = 100_000;

/** Returns the function that turns numbers of a system, or of a block without a name, into ids: `idsOf('recruit')(7)` is 1400007. */
export const idsOf =
  (system: keyof typeof ID_BLOCKS | number) =>
  (number: number): number => {
    if (!(number >= 0 && number < BLOCK_SIZE)) throw new Error(`${number} is outside the block of ${system}`);
    return (typeof system === 'number' ? system : ID_BLOCKS[system]) * BLOCK_SIZE + number;
  };
