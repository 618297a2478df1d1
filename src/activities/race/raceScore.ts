/** What a player's growth is worth in the race of each kind. The ranking, the limited gifts and the screen share it. */
import type { PlayerGrowth } from '@/battle/attributes/growthOptions';
import { cardRowOf } from '@/cards/cardValues';
import { CARDEQUIPTYPE } from '@/cards/cardTypes';
import { JADE_SLOTS, wornIn } from '@/cards/gear/equipment/slotRules';
import type { CardItem } from '@/cards/store/cardItem';
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { passedLevels } from '@/growth/spells/spellRules';
import { EKFCBType } from '../normal/normalData';

export interface Racer extends Pick<PlayerGrowth, 'shenQi' | 'xianShu' | 'lingBao'> {
  cards: readonly CardItem[];
}

const itemQuality = (id: number) => gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, id)?.quality ?? 1;
const sum = (values: readonly number[]) => values.reduce((total, value) => total + value, 0);

/** A piece counts its quality times its level. */
const piecesOf: Record<EKFCBType, (racer: Racer) => number[]> = {
  // Only the best copy of a card counts, so that spending the others on its stars never lowers the score.
  [EKFCBType.CARD]({ cards }) {
    const best = new Map<number, number>();
    for (const { id, star } of cards) best.set(id, Math.max(star, best.get(id) ?? 0));
    return [...best].map(([id, star]) => (cardRowOf(id)?.quality ?? 1) * star);
  },
  [EKFCBType.WEAPON]: ({ cards }) =>
    cards.flatMap(({ equipment }) => {
      const weapon = wornIn(equipment, CARDEQUIPTYPE.SHENQI);
      return weapon ? itemQuality(weapon.id) * (1 + (weapon.lv ?? 0) + (weapon.strongLv ?? 0)) : [];
    }),
  // A jade has no level; its quality stands for it.
  [EKFCBType.GU_YU]: ({ cards }) =>
    cards.flatMap(({ equipment }) =>
      JADE_SLOTS.flatMap((slot) => {
        const jade = wornIn(equipment, slot);
        return jade ? itemQuality(jade.id) ** 2 : [];
      }),
    ),
  [EKFCBType.XI_RANG]: ({ cards }) =>
    cards.flatMap(({ xiRang = [] }) =>
      xiRang.flatMap((soil) => (soil?.id ? itemQuality(soil.id) * (1 + (soil.devourLv ?? 0)) : [])),
    ),
  [EKFCBType.SHEN_QI]: ({ shenQi }) =>
    (shenQi?.actList ?? []).map(
      ({ id, lv = 1 }) => (gxls.getter.getByIdAndName(EXlsName.SHEN_QI, id)?.quality ?? 1) * lv,
    ),
  [EKFCBType.XIAN_SHU]: ({ xianShu }) =>
    (xianShu?.actList ?? []).map(({ id, lv = 1, star = 1 }) => {
      const quality = gxls.getter.getByIdAndName(EXlsName.XIAN_SHU, id)?.quality ?? 1;
      return quality * (1 + passedLevels(quality, { id, lv, star }));
    }),
  [EKFCBType.LING_BAO]: ({ lingBao }) =>
    (lingBao?.actList ?? []).map(
      ({ id, lv = 1 }) => (gxls.getter.getByIdAndName(EXlsName.LING_BAO, id)?.quality ?? 1) * lv,
    ),
  [EKFCBType.FA_QI]: ({ cards }) =>
    cards.flatMap(({ faQi = [] }) => faQi.flatMap((tool) => (tool?.id ? itemQuality(tool.id) * (tool.lv ?? 1) : []))),
  [EKFCBType.GOU_YU]: ({ cards }) =>
    cards.flatMap(({ gouYu }) =>
      gouYu ? gxls.getter.getEquipGouYus(gouYu).map(({ id }) => itemQuality(id) * Math.max(1, gouYu.lv)) : [],
    ),
};

export const raceScore = (kind: EKFCBType, racer: Racer): number => sum(piecesOf[kind]?.(racer) ?? []);
