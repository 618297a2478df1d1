/** The equipment, jades, weapons and tools that the rich account and the stand-ins begin with. */
import { seed } from '@/battle/sim/random';
import { CARDEQUIPTYPE } from '@/cards/cardTypes';
import { EQUIPMENT_SLOTS, JADE_SLOTS, slotStar, type Worn } from '@/cards/gear/equipment/slotRules';
import { faQiCandidates, faQiSlotsOf } from '@/cards/gear/faQi/faQiRules';
import { firstEntries, scoreOf } from '@/cards/gear/fuBao/fuBaoRules';
import { getHunQiIDByCardID } from '@/cards/gear/hunQi/hunQiRules';
import type { CardItem } from '@/cards/store/cardItem';
import { gxls } from '@/config/gxls';
import { rowsOf } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import { type DrawFunction, getRandomItems } from '@/core/math/random';
import type { Player } from '../../server/player';
import { stockBag, teamOf } from './outfit';

/** The player level from which the best gear is worn. */
const FULL_LEVEL = 130;
const GEAR_FROM_LEVEL = 10;
const WEAPONS_FROM_LEVEL = 20;
const TOOLS_FROM_LEVEL = 35;
const TOP_WEAPON_LEVEL = 65;

/** Picks the list entry at a fraction from 0 to 1. */
const atShare = <T>(list: readonly T[], share: number): T =>
  list[Math.min(list.length - 1, Math.floor(share * list.length))];

/** The first jade of each quality that comes neither from quenching nor from a choice of its entries. */
function plainJades(): number[] {
  const rows = gxls.getter.getConfigByName(EXlsName.JADE_BASE) ?? {};
  // Quenching a jade raises its id by one, so a row whose predecessor has a quenching cost is a
  // quenched form and is skipped.
  return Object.values(rows).flatMap(({ id, isComposed }) => (isComposed || rows[id - 1]?.quenchingSpend ? [] : id));
}

/**
 * The unique id is made of the item id and `name`, so callers must not repeat a name for the same
 * jade.
 */
function newJade(id: number, name: string, draw: DrawFunction): Worn {
  const attrSkills = firstEntries(id, draw);
  return { id, _id: `${id}-${name}`, attrSkills, score: scoreOf(attrSkills) };
}

function dress(card: CardItem, level: number, draw: DrawFunction): void {
  // Level 65 gives a share of 0.5, and from level 130 on the share stays at 1.
  const share = Math.min(1, level / FULL_LEVEL);
  const rows = rowsOf(EXlsName.EQUIP_BASE_NEW);
  const isOpen = (slot: CARDEQUIPTYPE) => card.star >= slotStar(slot);
  const pieces = EQUIPMENT_SLOTS.map((slot) => {
    const {
      id,
      maxStrong = 0,
      maxRefine = 0,
    } = atShare(
      rows.filter(({ type }) => type === slot),
      share,
    );
    return { id, strongLv: Math.floor(maxStrong * share), refineLv: Math.floor(maxRefine * share) };
  });
  // The first jade slot reaches a little further up the list: with 20 jades and a share of 0.5 it
  // takes index 11, the others index 10. `atShare` stops at the last entry, so 1.1 can't overrun.
  // A closed slot keeps its place as null.
  const jades = JADE_SLOTS.map((slot, index) =>
    isOpen(slot) ? newJade(atShare(plainJades(), share * (index ? 1 : 1.1)), `${card.uniqueId}-${slot}`, draw) : null,
  );
  const id = level >= WEAPONS_FROM_LEVEL && isOpen(CARDEQUIPTYPE.SHENQI) && getHunQiIDByCardID(card.id);
  // Level 130 gives a weapon of level 65, and level 65 gives 32.
  const weapon = id ? { id, _id: `${id}-${card.uniqueId}`, lv: Math.floor(TOP_WEAPON_LEVEL * share) } : null;
  // The position in this list is the slot number less one, so empty slots must stay in it as null.
  card.equipment = [...pieces, ...jades, weapon];

  // One open slot stays free.
  const slots = faQiSlotsOf(card).filter((star) => card.star >= star).length - 1;
  // The tool level runs from 1 to 3: a share of 0.5 gives 1.5, which is rounded up to 2.
  if (level >= TOOLS_FROM_LEVEL && slots > 0)
    card.faQi = getRandomItems(faQiCandidates(card), slots, draw).map((tool) => ({
      id: tool,
      lv: Math.ceil(3 * share),
    }));
}

export function outfitWithArms(player: Player): void {
  const { standIn, view } = player;
  const { lv } = view.userInfo;
  if (!view.rich && !(standIn && lv >= GEAR_FROM_LEVEL)) return;
  // One generator serves all the cards in turn, so equal seeds give equal gear only while the
  // order of the draws stays the same.
  const draw = seed(standIn?.seed ?? 1);
  for (const card of teamOf(player)) dress(card, lv, draw);
  if (standIn) return;

  const copies = ['a', 'b', 'c'];
  // Several cards can share a weapon. Without the set, the copies below would get the same unique
  // ids twice.
  const weapons = [
    ...new Set([...teamOf(player), ...view.cards.slice(0, 6)].flatMap(({ id }) => getHunQiIDByCardID(id) ?? [])),
  ];
  stockBag(player, [
    ...plainJades().flatMap((id) => [...copies, 'd', 'e'].map((name) => newJade(id, name, draw))),
    ...weapons.flatMap((id) => copies.map((name) => ({ id, _id: `${id}-${name}`, lv: 0 }))),
  ]);
}
