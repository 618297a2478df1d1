import { afterEach, beforeEach, describe, expect, it } from 'vitest';
import { tables } from '@/battle/attributes/fixture';
import { joinGrowth } from '@/battle/attributes/playerGrowth';
import { gd } from '@/core/data/gd';
import { eventDispatcher } from '@/core/events/eventDispatcher';
import { EBagType } from '@/core/constants/bagTypes';
import { SMCardEvent } from '../cardEvents';
import { EFormationAssistType } from '../cardTypes';
import type { CardItem } from './cardItem';
import { cardStorage } from './cardStorage';

const { SELF, TRYOUT } = EFormationAssistType;
const jade = (num: number) => [{ id: 50, attrSkills: [{ id: 1, num }] }];
const record = (uniqueId: string, more: Partial<CardItem> = {}): CardItem => ({
  uniqueId,
  id: 7,
  lv: 1,
  star: 1,
  ...more,
});
const add = (uniqueId: string, more?: Partial<CardItem>) => {
  cardStorage.add(SELF, record(uniqueId, more));
  return cardStorage.getCardByUid(uniqueId)!;
};

beforeEach(() => {
  const card = (id: number, cardCamp: number) => ({
    id,
    cardCamp,
    career: 1,
    quality: 2,
    maxStar: 10,
    initialMp: 0,
    attr: [[1, 100]] as [[number, number]],
  });
  tables(
    {
      cardBase: [card(7, 3), card(8, 4)],
      cardLevel: [
        { id: 1, attr: [[1, 10000]] },
        { id: 9, attr: [[1, 90000]] },
      ],
      cardStarNew: [
        { id: 1, attrRate: 10000, starAttr1: [[1, 1]] },
        { id: 2, attrRate: 20000 },
      ],
      globalItem: [
        { id: 50, type: EBagType.JADE },
        { id: 60, type: EBagType.WEAPON },
        { id: 61, type: EBagType.WEAPON },
      ],
      weaponBase: [
        { id: 60, attr: [], limitCard: 7 },
        { id: 61, attr: [], limitCard: 8 },
      ],
      gouYuBase: [{ id: 1, star: 1, type: 1, attr: [[1, 10]] }],
      powerCalculate: [{ id: 'attack', para: 10000 }],
      actorTitle: [
        {
          id: 1,
          attr: [
            [1, 1000],
            [5, 1000],
          ],
        },
      ],
    },
    [900],
  );
});
afterEach(() => cardStorage.clear());

describe('a card', () => {
  it('shows its attributes and power as its record changes', () => {
    const card = add('a');
    const changes: [change: Partial<CardItem>, attack: number][] = [
      [{}, 100],
      [{ isLock: true, camp: 2, fightNum: 3 }, 100],
      [{ equipment: jade(5) }, 105],
      [{ starClass: [0, 1] }, 106],
      [{ star: 2, starClass: [] }, 206],
      [{ gouYu: { lv: 0, slot1: { item1: { id: 1, type: 1, attr: { id: 1, num: 4 } } }, slot2: {}, slot3: {} } }, 220],
      [{ gouYu: { lv: 0, slot1: { item1: { id: 1, type: 0 } }, slot2: {}, slot3: {} } }, 216],
      [{ gouYu: { lv: 0, slot1: {}, slot2: {}, slot3: {} } }, 206],
    ];
    for (const [change, attack] of changes) {
      card.notify(change);
      expect([card.attr.attack, card.ce], JSON.stringify(change)).toEqual([attack, attack]);
    }
    card.notify({ qianNeng: { ids: [900] } });
    expect(card.ce, 'the power of its potential').toBe(206 + 900);
  });

  it('shows what the player has for all cards while it stands in a formation', () => {
    joinGrowth('title', () => [1]);
    const card = add('a');
    expect(card.attr).toEqual({ mp: 0, attack: 100 });
    card.inFormation = true;
    expect(card.attr).toEqual({ mp: 0, attack: 1210, attackPer: 1000 });
    joinGrowth('title', () => []);
  });

  it('takes on another level and gear in a resonance slot, and keeps its own', () => {
    cardStorage.resonance = { lv: 9, equipment: jade(1) };
    const card = add('a', { equipment: jade(5) });
    card.isResonance = true;
    expect([card.lv, card.realLv, card.attr.attack, card.cardItem.lv, card.originData.lv]).toEqual([9, 1, 901, 9, 1]);
    card.isResonance = false;
    expect(card.attr.attack).toBe(105);
  });

  it('that the tables do not know has no attributes', () => {
    const card = add('a', { id: 404 });
    expect([card.camp, card.maxStar, card.attr, card.ce]).toEqual([0, 0, {}, 0]);
  });
});

describe('the store', () => {
  it('finds cards by whose they are, camp and id; the first of a unique id stays', () => {
    add('a');
    add('b', { id: 8 });
    add('a', { lv: 9 });
    cardStorage.add(EFormationAssistType.ROBOT, { id: 8, lv: 1, star: 1 });
    expect([
      cardStorage.getCardUids(),
      cardStorage.getCardUids([SELF, 1], 4),
      cardStorage.getCardUids(SELF, 0, ({ id }) => id === 7),
    ]).toEqual([['a', 'b'], ['b', '8'], ['a']]);
    expect([
      cardStorage.getCardByUid('a')?.lv,
      cardStorage.getCardByUidAllType(8)?.source,
      cardStorage.getCardByID(SELF, 8)?.uniqueId,
    ]).toEqual([1, 1, 'b']);
    expect([cardStorage.getCardCount(), cardStorage.maxSize]).toEqual([2, 100]);
  });

  it('tells which cards are gone', () => {
    const gone: unknown[] = [];
    const listener = { events: [], onEvents: (_: string, ids: unknown) => void gone.push(ids) };
    eventDispatcher.addListener(SMCardEvent.COMM_DELCARD, listener);
    add('a');
    cardStorage.del(SELF, 'a');
    expect([gone, cardStorage.getCardCount()]).toEqual([[['a']], 0]);
    eventDispatcher.remove(listener, SMCardEvent.COMM_DELCARD);
  });
});

describe('a card on trial', () => {
  const weapon = (id: number) => [null, null, null, null, null, null, { id, lv: 0 }];
  const trial = () => record('t', { id: 8, star: 1, resonateCard: 'a', expiredTs: gd.sysTs + 1000, fightNum: 2 });
  const begin = () => {
    const own = add('a', { star: 2, equipment: weapon(60) });
    cardStorage.addTryoutCardData(trial());
    cardStorage.initTryoutCards();
    return { own, mirror: cardStorage.getCardByUid('t', TRYOUT)! };
  };

  it('mirrors an own card, with a weapon of its own', () => {
    const { own, mirror } = begin();
    expect([mirror.id, mirror.star, mirror.validResonateCard, mirror.equipment[6]?.id, own.equipment[6]?.id]).toEqual([
      8,
      2,
      true,
      61,
      60,
    ]);
    own.notify({ lv: 9, equipment: jade(5), qianNeng: { ids: [900] } });
    expect([mirror.id, mirror.attr.attack, mirror.ce, own.bindResonateCard]).toEqual([8, 1806, 1806, 't']);
  });

  it('can move to another card, and outlives its source', () => {
    const { own, mirror } = begin();
    own.notify({ gouYu: { lv: 1, slot1: { item1: { id: 1, type: 1 } }, slot2: {}, slot3: {} } });
    const other = add('b', { lv: 9 });
    mirror.notify({ resonateCard: 'b', star: 7 });
    expect([mirror.lv, mirror.star, own.bindResonateCard, other.bindResonateCard]).toEqual([9, 1, '', 't']);
    expect(mirror.gouYu, 'nothing stays of the former').toEqual(other.gouYu);
    cardStorage.del(SELF, 'b');
    expect([mirror.lv, mirror.star]).toEqual([1, 1]);
  });

  it('goes when its time is over', () => {
    begin();
    cardStorage.delTryoutCard('t');
    expect(cardStorage.getCardCount(TRYOUT)).toBe(1);
    gd.sysTs += 1000;
    cardStorage.delTryoutCard('t');
    expect(cardStorage.getCardCount(TRYOUT)).toBe(0);
  });
});
