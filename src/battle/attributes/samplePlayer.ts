import { battleCard } from '@/cards/battleCard';
import type { CardItem } from '@/cards/store/cardItem';
import { gxls } from '@/config/gxls';
import { rowsOf } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import { type DrawFunction, getRandomItems } from '@/core/math/random';
import type { TeamRecord } from '../sim/terms/battleInput';
import { battleTeam } from './battleTeam';
import type { PlayerGrowth } from './growthOptions';

/** A player's growth and cards, as the server stores them. */
export interface SamplePlayer {
  growth: PlayerGrowth;
  cards: CardItem[];
}

/** The best qualities are rare. */
const COMMON_QUALITY = 3;

/** Generates an evenly developed player of this level with random cards, for tests and balancing. */
export function samplePlayer(draw: DrawFunction, level: number): SamplePlayer {
  const artifacts = [1, 2, 4].slice(0, [10, 20, 35].filter((needed) => level >= needed).length);
  const lv = Math.ceil(level / 2);
  const growth: PlayerGrowth = {
    roleLv: level,
    shenQi: { slots: artifacts, actList: artifacts.map((id) => ({ id, lv, star: 1 })) },
    lingBao: { actList: level < 30 ? [] : [{ id: 2, lv, star: 1 }] },
  };
  const rows = rowsOf(EXlsName.CARD_BASE).filter(({ quality }) => quality <= COMMON_QUALITY);
  const star = Math.min(2 + Math.floor(level / 12), 10);
  const cards = getRandomItems(rows, Math.min(3 + Math.floor(level / 4), 6), draw).map(({ id }) => ({
    uniqueId: `card-${id}`,
    id,
    lv: level,
    star,
  }));
  return { growth, cards };
}

/** Builds the player's team, filling the front row first. */
export function playerTeam({ growth, cards }: SamplePlayer): TeamRecord {
  const { getter } = gxls;
  const records = cards.map((card, index) => battleCard(card, growth, { position: index + 1 }));
  const baseAttr = getter.calcRoleAttr(growth);
  const ce = getter.calcICardsCE(records) + getter.calcCE(baseAttr);
  return battleTeam(records, { ce, baseAttr, skillConfigs: getter.getRoleSkills(growth) });
}
