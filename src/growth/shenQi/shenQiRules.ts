/** The rows, costs and limits of artifacts. The realm shares these rules. */
import type { AttributeMap } from '@/config/accessors/attributeAccessor';
import { gxls } from '@/config/gxls';
import type { ArtifactLevelRow, ArtifactRow, TreasureStarRow } from '@/config/rows/growth';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { checkedLink, composedOf, levelCap, ownFragmentsIn, type Treasure } from '../treasures/treasureRules';

export const artifactRow = (id: number | undefined): ArtifactRow | undefined =>
  gxls.getter.getByIdAndName(EXlsName.SHEN_QI, id);
export const artifactIds = (): number[] => Object.keys(gxls.getter.getConfigByName(EXlsName.SHEN_QI) ?? {}).map(Number);

export const sqCreateLeastInfo = (id: number): Treasure => ({ id, star: 1, lv: 0 });

export const sqTranBQID = (itemId: number): number =>
  checkedLink(composedOf(itemId), 'baoQi', EXlsName.GLOBAL_ITEM, itemId);
export const sqTranSuiPianID = (id: number): number =>
  checkedLink(artifactRow(id)?.fragmentId, 'baoQi', EXlsName.SHEN_QI, id);

/** The condition of each slot. */
export const sqLimitLvs = () => gxls.getter.getGlobalParamById('shenQiLimit') ?? [];

export const sqGetXlsSLv = ({ lv }: Treasure): Partial<ArtifactLevelRow> =>
  gxls.getter.getByIdAndName(EXlsName.SHEN_QI_LV, lv) ?? {};

export const sqGetXlsStar = ({ id, star }: Treasure): TreasureStarRow | undefined =>
  gxls.getter
    .getTempByIdAndName(EXlsName.TEMP_SHEN_QI_STAR, artifactRow(id)?.quality ?? 0)
    ?.find((row) => row.star === star);

export const sqSeedSkillBaseXls = ({ id }: { id: number }) =>
  gxls.getter.getByIdAndName(EXlsName.SKILL_BASE, artifactRow(id)?.equipSkill);

/** The text row of the artifact's skill at its star. */
export function skillTextOf({ id, star, lv }: Treasure) {
  const skill = gxls.getter.parseSkillLvConfig(artifactRow(id)?.equipSkill ?? 0, star || 1, lv);
  return gxls.getter.getByIdAndName(EXlsName.TXT_SKILL, skill?.txtSkill);
}

export function artifactAttributes(...artifacts: Treasure[]): AttributeMap {
  const attributes: AttributeMap = {};
  for (const artifact of artifacts) gxls.getter.calcShenQiFixedAttr(artifact, attributes);
  return attributes;
}

export const isBreakLevel = (artifact: Treasure): boolean => !!sqGetXlsSLv(artifact).breakSpend?.length;

/** The costs of the next level; nothing at the cap of a player of this level. */
export function levelUpCosts(artifact: Treasure, playerLv: number): Goods[] | undefined {
  const cap = Math.min(artifactRow(artifact.id)?.maxLevel ?? 0, levelCap('shenQiLimit', playerLv));
  const { levelSpend = [], breakSpend = [] } = sqGetXlsSLv(artifact);
  return artifact.lv < cap ? [...levelSpend, ...breakSpend] : undefined;
}

/** The costs of the next star, its own fragments first; nothing at the last star. */
export function starUpCosts(artifact: Treasure): Goods[] | undefined {
  const row = artifactRow(artifact.id);
  const star = sqGetXlsStar(artifact);
  if (!row || !star || artifact.star >= row.maxStar) return undefined;
  return [[row.fragmentId, ownFragmentsIn(star.starDebris)], ...(star.starSpend ?? [])];
}

/** The strongest artifacts in the open slots. Of two with equal power, the earlier one comes first. */
export function bestSlots(owned: readonly Treasure[], isOpen: (slot: number) => boolean): number[] {
  const power = (artifact: Treasure) => gxls.getter.calcShenQiCE([artifact]);
  const ranked = owned.toSorted((a, b) => power(b) - power(a));
  return sqLimitLvs().map((_limit, slot) => (isOpen(slot) && ranked.shift()?.id) || 0);
}
