import type { PlayerGrowth } from './growthOptions';

type Readers = { [Field in keyof PlayerGrowth]?: () => PlayerGrowth[Field] };
const readers: Readers = {};

/**
 * The manager that owns a part of the player's growth says once where to read it: `joinGrowth('shenQi', () => shenQiMgr.info)`.
 * What no manager answers counts as empty.
 */
export function joinGrowth<Field extends keyof PlayerGrowth>(field: Field, read: () => PlayerGrowth[Field]): void {
  (readers as Record<Field, () => PlayerGrowth[Field]>)[field] = read;
}

const read = (fields: readonly (keyof PlayerGrowth)[]): PlayerGrowth =>
  Object.fromEntries(fields.map((field) => [field, readers[field]?.()]));

/** What makes the player's role, of which every card gets a share. */
export const getRoleOpts = (): PlayerGrowth =>
  read(['roleLv', 'shenQi', 'lingBao', 'danYao', 'xianShu', 'plat', 'clothes']);

/** What the player's systems add to a card that stands in a formation. */
export const getCardExtraOpts = (): PlayerGrowth => read(['magic', 'xianShu', 'title']);
