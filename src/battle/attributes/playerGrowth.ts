import type { PlayerGrowth } from './growthOptions';

type Readers = { [Field in keyof PlayerGrowth]?: () => PlayerGrowth[Field] };
const readers: Readers = {};

/**
 * Registers the reader of one part of the player's growth: `joinGrowth('shenQi', () => shenQiMgr.info)`. The owning
 * manager calls it once. A part without a reader counts as empty.
 */
export function joinGrowth<Field extends keyof PlayerGrowth>(field: Field, read: () => PlayerGrowth[Field]): void {
  (readers as Record<Field, () => PlayerGrowth[Field]>)[field] = read;
}

const read = (fields: readonly (keyof PlayerGrowth)[]): PlayerGrowth =>
  Object.fromEntries(fields.map((field) => [field, readers[field]?.()]));

/** The growth that determines the role's attributes, of which every card gets a share. */
export const getRoleOpts = (): PlayerGrowth =>
  read(['roleLv', 'shenQi', 'lingBao', 'danYao', 'xianShu', 'plat', 'clothes']);

/** The player's growth that applies to cards in a formation. */
export const getCardExtraOpts = (): PlayerGrowth => read(['magic', 'xianShu', 'title']);
