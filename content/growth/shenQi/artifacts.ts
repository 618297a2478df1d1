import type { ArtifactLevelRow, ArtifactRow } from '@/config/rows/growth';
import { EXlsName } from '@/config/xlsName';
import { EBagType } from '@/core/constants/bagTypes';
import { EBagUseType } from '@/items/itemTypes';
import { items } from '../../items/items';
import { range, roughly } from '../../numbers';
import { t, table } from '../../table';
import { starRows } from '../stars';
import { type Fragment, fragmentsToCompose } from '../treasures/fragments';
import { fragmentsOnSale } from '../treasures/shop';

interface Artifact {
  id: number;
  quality: number;
  /** 1 weapons, 2 pearls, 3 vessels, 4 banners. */
  type: number;
  icon: string;
  name: string;
  desc: string;
}

/** Each lends the role its skill, which is numbered 9100 and the artifact's id. */
const artifacts: Artifact[] = [
  { id: 1, quality: 3, type: 1, icon: 'sword-brandish.gold', name: t('飞剑', 'Flying sword'), desc: t('御剑乘风，一念千里。', 'A thought, and it is a thousand miles away.') },
  { id: 2, quality: 4, type: 2, icon: 'frozen-orb.azure', name: t('玄冰珠', 'Pearl of dark ice'), desc: t('北海万年寒冰之心。', 'The heart of ice ten thousand years old.') },
  { id: 3, quality: 6, type: 3, icon: 'lantern-flame.ember', name: t('九龙神火罩', 'Nine dragons of fire'), desc: t('九龙盘柱，神火自生。', 'Nine dragons around a pillar, and the fire lights itself.') },
  { id: 4, quality: 5, type: 3, icon: 'amphora.jade', name: t('玉净瓶', 'Vase of pure jade'), desc: t('瓶中甘露，可活枯木。', 'A drop of its dew wakes a dead tree.') },
  { id: 5, quality: 4, type: 3, icon: 'umbrella.violet', name: t('混元伞', 'Parasol of the void'), desc: t('伞一张，日月无光。', 'Open it, and sun and moon go out.') },
  { id: 6, quality: 5, type: 1, icon: 'whip.gold', name: t('打神鞭', 'Whip of the gods'), desc: t('榜上有名者，见之皆惧。', 'Whoever is on the list fears it.') },
  { id: 7, quality: 4, type: 2, icon: 'mirror-mirror.azure', name: t('照妖镜', 'Demon mirror'), desc: t('形可变，影难藏。', 'Shapes change. Reflections do not.') },
  { id: 8, quality: 5, type: 1, icon: 'ring.gold', name: t('乾坤圈', 'Ring of heaven and earth'), desc: t('小儿玩物，大妖克星。', 'A child’s toy, and the end of great demons.') },
  { id: 9, quality: 3, type: 4, icon: 'flying-flag.violet', name: t('招魂幡', 'Banner of souls'), desc: t('幡动，非风。', 'The banner moves. It is not the wind.') },
  { id: 10, quality: 6, type: 2, icon: 'pearl-necklace.jade', name: t('定风珠', 'Pearl that calms winds'), desc: t('握之则八风不起。', 'Hold it, and none of the eight winds rises.') },
]; // prettier-ignore

const TOP_LEVEL = 150;
const fragmentOf = (id: number) => 7000 + id;

export default table(
  EXlsName.SHEN_QI,
  artifacts.map(({ id, quality, type }): ArtifactRow => ({
    id,
    name: fragmentOf(id),
    quality,
    type,
    maxLevel: TOP_LEVEL,
    maxStar: 10,
    equipSkill: 9100 + id,
    fragmentId: fragmentOf(id),
    attr: [[1, 30 * quality], [2, 300 * quality], [3, 15 * quality], [4, 15 * quality]],
  })),
  { name: EXlsName.TXT_ITEM, equipSkill: EXlsName.SKILL_BASE, fragmentId: EXlsName.GLOBAL_ITEM },
); // prettier-ignore

export const fragments = items(
  artifacts.map(({ id, quality, icon, name, desc }) => ({
    id: fragmentOf(id), type: EBagType.SQ_FRAGMENT, quality, icon, effect: EBagUseType.ITEM_FRAGMENT, effectPara: [[id, 1]], effectSpend: fragmentsToCompose(quality), name, desc,
  })),
); // prettier-ignore

function level(id: number): ArtifactLevelRow {
  const factor = 10000 + 1500 * (id - 1);
  const attr = range(1, 4).map((attribute): [number, number] => [attribute, factor]);
  if (id === TOP_LEVEL) return { id, attr };
  return {
    id,
    attr,
    levelSpend: [[201, roughly(80 * (id + 1) ** 1.5)]],
    ...(id && id % 10 === 0 && { breakSpend: [[3103, id / 2]] }),
  };
}

/** From 0, the level of a new artifact. */
export const levels = table(EXlsName.SHEN_QI_LV, range(0, TOP_LEVEL + 1).map(level), {
  levelSpend: EXlsName.GLOBAL_ITEM,
  breakSpend: EXlsName.GLOBAL_ITEM,
});

export const stars = table(EXlsName.SHEN_QI_STAR, starRows, { starSpend: EXlsName.GLOBAL_ITEM });

export const artifactFragments = artifacts.map(({ id, quality }): Fragment => [fragmentOf(id), quality]);

export const onSale = fragmentsOnSale(artifactFragments);
