import { expect, it } from 'vitest';
import {
  alert,
  enter,
  isOpen,
  layer,
  me,
  open,
  refuseNext,
  relogin,
  startAtLevel,
  takeTips,
  tapOutside,
  until,
  wait,
} from '#play';
import { addCard, ownCard } from '#realm/cards/ownCards';
import { resolveDrawn } from '#realm/cards/rebirth.system';
import { amountOf, give } from '#realm/server/goods';
import type { Player } from '#realm/server/player';
import { EStatusCode, eventDispatcher, type Goods, gui } from '@/game';
import { cards, itemOf } from '#content/cards/cards';
import { SMCardEvent } from '../cardEvents';
import { cardMgr } from '../cardMgr';
import { SMCARD_PROTO } from '../cardProto';
import { ECardQuality } from '../cardTypes';
import type { CardItem } from '../store/cardItem';
import { canComposeAny } from './mix/compositions';

const [ESSENCE, SOULS] = [3001, 208];
/** Two cards of one camp that can be composed and spent without a second question, and a god. */
const [TARGET, FODDER] = cards.filter(({ camp, quality }) => camp === 6 && quality === 2).map(({ id }) => id);
const GOD = cards.find(({ quality }) => Number(quality) === ECardQuality.SHEN)!.id;

const enterWith = (owned: (Partial<CardItem> & { id: number })[], goods: Goods[] = [], isLock = false) =>
  enter('new', {
    arrange(player: Player) {
      startAtLevel(player, 30);
      for (const { id, ...growth } of owned) addCard(player, id, growth);
      give(player, goods);
      for (const card of player.data.cards) card.isLock = isLock;
    },
  });
const copies = (num: number, id: number, star: number) => Array.from({ length: num }, () => ({ id, star }));
const gained = () => me().data.cards.slice(3).map(({ id, star, lv }) => ({ id, star, lv })); // prettier-ignore

it('composes from picked materials, keeping the best level', async () => {
  await enterWith([{ id: TARGET, star: 4 }, { id: TARGET, star: 4, lv: 9 }, { id: FODDER, star: 2 }], [[201, 50_000], [52002, 1]]); // prettier-ignore
  const hall = await open('lyZSD', { data: { star: 5, targetId: TARGET } });
  expect(canComposeAny()).toBe(true);
  await hall.tap('btnGo button');
  expect(takeTips()).toEqual(['Something is still missing']);

  await hall.tap('spend', 1);
  await layer('lyCardSelectSpend').tap('pfItem', 0);
  await layer('lyCardSelectSpend').tap('btnSure');
  await hall.tap('btnGo button');
  await layer('lyCardSpendConfirmation').tap('btnSure');
  expect([gained(), amountOf(me(), 52002)]).toEqual([
    [
      { id: TARGET, star: 4, lv: 1 },
      { id: TARGET, star: 5, lv: 9 },
    ],
    0,
  ]);
  expect(canComposeAny()).toBe(false);
});

it('composes all that is possible at once, using no card twice', async () => {
  await enterWith([...copies(3, TARGET, 4), ...copies(5, FODDER, 2)], [[201, 100_000]]);
  const hall = await open('lyZSD', { data: { star: 9 } });
  await hall.tap('btnAll');
  expect(layer('lyZSDSelectAll').has('selectBtn')).toBe(false);
  await tapOutside();
  await hall.part('tabs').tap('tab', 0);
  await hall.tap('btnAll');
  const dialog = layer('lyZSDSelectAll');
  for (const row of [0, 1]) await dialog.tap('selectBtn', row);
  await dialog.tap('btnSure');
  expect(takeTips()).toEqual(['Something is still missing']);
  for (const row of [0, 1]) await dialog.tap('selectBtn', row);
  await dialog.tap('btnSure');
  await layer('lyCardSpendConfirmation').tap('btnSure');
  expect([gained().map(({ star }) => star), isOpen('lyZSDSelectAll')]).toEqual([[4, 2, 5, 5], false]);
});

it('resolves ten cheap cards for what the preview shows, and keeps the choice after a refusal', async () => {
  await enterWith([{ id: FODDER, star: 2, lv: 2 }, ...copies(10, FODDER, 3)]);
  const before = [SOULS, ESSENCE].map((id) => amountOf(me(), id));
  const hall = await open('lyZSD', { idx: 1 });
  await hall.tap('btnSelectAll');
  const preview = hall.part('goods').texts;
  refuseNext(SMCARD_PROTO.ZSD_RESOLVECARD, EStatusCode.INVALID_PARAM);
  await hall.tap('btnGo');
  await hall.tap('btnGo');
  expect([SOULS, ESSENCE].map((id, at) => amountOf(me(), id) - before[at])).toEqual([80 + 9 * 180, 6]);
  expect([preview, gained().length]).toEqual([expect.arrayContaining(['1.7K', '6']), 1]);
});

it('keeps the common card that the team’s next star asks for', async () => {
  const { camp } = cards.find(({ id }) => id === GOD)!;
  const common = cards.find((card) => card.camp === camp && Number(card.quality) === ECardQuality.DI)!.id;
  await enterWith([...copies(2, common, 2), { id: common, star: 3 }]);
  Object.assign(me().data.cards[0], { id: GOD, star: 12 });
  await relogin();
  const hall = await open('lyZSD', { idx: 1 });
  await hall.tap('btnSelectAll');
  await hall.tap('btnGo');
  expect(takeTips()).toEqual([expect.stringMatching(/^Kept for your team’s next star: /)]);
  expect(gained()).toEqual([{ id: common, star: 3, lv: 1 }]);
});

it('shows the rewards also to a player who leaves during the animation', async () => {
  await enterWith(copies(1, FODDER, 3));
  const hall = await open('lyZSD', { idx: 1 });
  await hall.tap('btnSelectAll');
  eventDispatcher.addListener(SMCardEvent.ZSD_RESOLVECARD, {
    events: [],
    onEvents: () => gui.closeLayer('lyZSD'),
  });
  await hall.tap('btnGo');
  await until(() => isOpen('lyShowReward'), 1);
  expect(isOpen('lyZSD')).toBe(false);
});

it('asks about placed and locked cards, and never empties the formation', async () => {
  await enterWith([], [], true);
  const hall = await open('lyZSD', { idx: 1 });
  for (const index of [0, 1, 2]) {
    await hall.tap('grid pfItem', index);
    await alert.confirm();
    if (index < 2) await alert.confirm();
  }
  expect(takeTips().at(-1)).toMatch(/must keep at least one card/);
  await hall.tap('btnGo');
  if (isOpen('lyCardSpendConfirmation')) await layer('lyCardSpendConfirmation').tap('btnSure');
  const [{ uniqueId }] = me().data.cards;
  cardMgr.resolveCard([String(uniqueId)]);
  await wait();
  expect([ownCard(me(), String(uniqueId)), me().data.formations[1].length]).toEqual([expect.anything(), 1]);
});

it('resolves drawn common cards only while the switch is on', async () => {
  await enterWith([]);
  const common = cards.find(({ quality }) => Number(quality) === ECardQuality.DI)!.id;
  const drawn = [common, GOD, common].map((id): Goods => [itemOf(id), 1]);
  expect(resolveDrawn(me(), drawn).goods).toEqual(drawn);
  const hall = await open('lyZSD', { idx: 1 });
  await hall.tap('selectBG');
  expect(hall.has('selectNode')).toBe(true);
  expect(resolveDrawn(me(), drawn).goods).toEqual([drawn[1], [SOULS, 160], [215, 40], [3003, 4]]); // prettier-ignore
});

it('passes stars and level to another card', async () => {
  await enterWith([{ id: TARGET, star: 10, lv: 30 }, { id: GOD, star: 5 }], [[3005, 5]]); // prettier-ignore
  const hall = await open('lyZSD', { idx: 2 });
  await hall.tap('grid pfItem');
  await hall.tap('foot btnBack');
  expect(takeTips()).toEqual(['Choose more materials']);
  await hall.tap('typeCard');
  await layer('lyCardSelectSpend4').tap('pfItem');
  await layer('lyCardSelectSpend4').tap('btnSure');
  await hall.tap('foot btnBack');
  await alert.confirm();
  expect([gained(), amountOf(me(), 3005)]).toEqual([[{ id: GOD, star: 10, lv: 30 }], 0]);
});

it('resets a card to five stars and returns its fragments', async () => {
  await enterWith([{ id: TARGET, star: 7, lv: 5 }, { id: FODDER, star: 6 }], [[3004, 1]]); // prettier-ignore
  const hall = await open('lyZSD', { idx: 3 });
  expect(hall.parts('grid pfItem')).toHaveLength(1);
  await hall.tap('grid pfItem');
  await hall.tap('foot btnBack');
  await alert.confirm();
  expect([gained()[1], amountOf(me(), 60000 + TARGET)]).toEqual([{ id: TARGET, star: 5, lv: 1 }, 90]);
  expect(layer('lyShowReward').texts).toEqual(expect.arrayContaining(['49', 'Earth soul']));
});
