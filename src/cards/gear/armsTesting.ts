/** The play tests of equipment, jades, weapons and tools share these helpers. */
import { expect } from 'vitest';
import { enter, layer, me, open, startAtLevel } from '#play';
import type { Goods } from '@/config/tables';
import { sideOf } from '../../../realm/cards/formation.system';
import { ownCard } from '../../../realm/cards/ownCards';
import { give } from '../../../realm/server/goods';
import { battleCard } from '../battleCard';
import { cardMgr } from '../cardMgr';
import { getRoleOpts } from '@/battle/attributes/playerGrowth';
import { assign } from '@/core/data/objects';
import type { CardItem } from '../store/cardItem';

/** Two cards of a new player's team. */
export const [HERO, OTHER] = ['first-2301', 'first-1401'];

export const card = (uniqueId = HERO) => cardMgr.getCardByUuid(uniqueId)!;
export const record = (uniqueId = HERO) => ownCard(me(), uniqueId)!;

/** Enters as a player of level 50 whose cards have ten stars, with these goods in the bag. */
export const enterWith = (goods: Goods[], hero: Partial<CardItem> = {}, other: Partial<CardItem> = {}) =>
  enter('new', {
    arrange(player) {
      startAtLevel(player, 50);
      assign(ownCard(player, HERO)!, { star: 10, ...hero });
      assign(ownCard(player, OTHER)!, { star: 10, ...other });
      give(player, goods);
    },
  });

/** Opens the hero's details on the tab with this name. */
export async function openPage(tab: string) {
  await open('lySMCardDetail', { card: card(), items: [HERO] });
  await layer('lySMCardDetail').tapText(tab);
  return layer('lySMCardDetail');
}

/** The hero as the realm sends it into battle, after checking that the client builds the same. */
export function heroInBattle() {
  const [{ baseAttr, skillConfigs }] = sideOf(me(), [{ uniqueId: HERO, position: 1 }]).cards;
  expect(battleCard(card().cardItem, getRoleOpts(), { position: 1 })).toMatchObject({ baseAttr, skillConfigs });
  return { attack: baseAttr.attack ?? 0, skills: skillConfigs.map(({ id }) => id), power: me().view.userInfo.ce };
}
