import { afterEach, expect, it, vi } from 'vitest';
import {
  alert,
  arrange,
  closeAll,
  enter,
  isOpen,
  layer,
  loseNextReply,
  me,
  open,
  refuseNext,
  relogin,
  requestsTo,
  screen,
  skip,
  skipGuides,
  takeTips,
  until,
  wait,
} from '#play';
import { announcePoint, count } from '#realm/server/points';
import { ask } from '#realm/server/testing';
import { mainTaskId } from '#content/social/tasks/mainLine';
import { EStatusCode, gd } from '@/game';
import { EFormationType } from '@/cards/formation/formationTypes';
import { LOCALSTORAGE_KEYS } from '@/core/constants/storageKeys';
import { input } from '@/engine/input/input';
import { EPointKey } from '@/shell/points/pointKeys';
import { runsOf } from '@/world/city/cityRules';
import { worldGuide } from '@/world/layer/worldGuide';
import { wanJieMgr } from '@/world/wanJieMgr';
import { WanJieProto, WJCityProto } from '@/world/worldProto';
import { eventText, placeOf } from '@/world/worldRules';
import { Duel } from './duel';
import { STARTING_DECK } from './duelCards';

afterEach(() => void vi.restoreAllMocks());

const cards = () => (me().view.bag.tdCard ?? []).flatMap((slot) => slot?.id ?? []);
const duellist = () => wanJieMgr.eventList.find(({ id }) => eventText(id) === 'Teahouse keeper');

/** Drags cards from cell to cell until the duel is over. Out of turn, and on a taken cell, they go back. */
async function playOn(): Promise<void> {
  const table = layer('lyTDPMain');
  for (let cell = 0; !table.has('result'); cell = (cell + 1) % 9) {
    const held = table.part('held');
    if (!held.isShown) await wait(1);
    else await held.drag({ x: 149 * ((cell % 3) - 1) - held.node.x, y: 597 - 191 * Math.floor(cell / 3) });
  }
}

it('plays a duellist on the map, who then gives a card away', async () => {
  await enter('rich', {
    home: true,
    arrange(player) {
      skipGuides(player);
      player.data.bag.tdCard = [];
    },
  });
  await closeAll();
  await screen.tap('panel_bottom lyWJMain');
  await until(() => !!wanJieMgr.worldMap);
  await wait(1.5);
  worldGuide(placeOf(duellist()!.pos));
  await until(() => isOpen('lyWJEventInfo'), 60);
  await wait(0.5);
  await layer('lyWJEventInfo').tapText('Sit down to play');
  await layer('lyTDPBag').tapText('Play');
  expect([isOpen('lyTDPBag'), layer('lyTDPMain').textOf('enemy name')]).toEqual([false, 'Teahouse keeper']);

  await playOn();
  expect(requestsTo(WanJieProto.DOEVENT)).toEqual([]);
  await skip({ days: 1 });
  // The event waits for the player if its end can't be reported.
  refuseNext(WanJieProto.DOEVENT, EStatusCode.SERVER_ERROR);
  await layer('lyTDPMain').tap('result');
  expect([isOpen('lyTDPMain'), cards().length, !!duellist()]).toEqual([false, 5, true]);
  wanJieMgr.doEvent(duellist()!.id, duellist()!.id, duellist()!._id, true);
  await wait(0.5);
  expect([cards().length, duellist()]).toEqual([6, undefined]);
});

it('stops a run at a duel until it is won, and keeps a victory whose report is lost', async () => {
  const { id, events } = runsOf(1)[1]!;
  await enter('rich', {
    arrange({ data }) {
      Object.assign(data.cityRun, { id, events: events.slice(3) });
      data.formations[EFormationType.FMT] = structuredClone(data.formations[EFormationType.DEFAULT]!);
    },
  });
  const run = await open('lyFMTMain', { cityId: 1 });
  const steps = () => me().data.cityRun.events.length;
  const duel = async () => {
    await run.tapText('Sit down to play');
    await layer('lyTDPBag').tapText('Play');
  };
  await duel();
  await layer('lyTDPMain').tap('btnBack');
  await alert.confirm();
  expect(layer('lyTDPMain').texts).toContain('Defeat');
  await layer('lyTDPMain').tap('result');
  expect([isOpen('lyTDPMain'), steps()]).toEqual([false, 3]);

  await duel();
  const table = layer('lyTDPMain');
  await until(() => table.has('time'), 60);
  // A palm on the other cards doesn't lay down the card that a finger holds over the table.
  const [held, other] = table.parts('held').map(({ node }) => node.worldPosition);
  input.press(held!);
  input.move(table.part('desk').node.worldPosition);
  await wait(0.1);
  input.press(other!, 1);
  input.release(other, 1);
  await wait(0.1);
  expect(table.has('drag')).toBe(true);
  // Nor does a phone that takes the touch away.
  const count = table.parts('held').length;
  input.cancel();
  await wait(0.1);
  expect(table.parts('held')).toHaveLength(count + 1);
  vi.spyOn(Duel.prototype, 'getSelfEnemyIdxs').mockReturnValue({ self: [0], enemy: [] });
  await playOn();
  loseNextReply(WJCityProto.DO_CITY_FMT_EVENT);
  await layer('lyTDPMain').tap('result');
  await wait(20);
  expect([steps(), run.textOf('lbStep')]).toEqual([2, 'Step 5 of 6']);
});

it('builds a deck of one camp, and keeps it only when it is saved', async () => {
  await enter('rich');
  const box = await open('lyTDPBag', {});
  expect([box.has('btnMain'), box.parts('deck card').length]).toEqual([false, 5]);
  await box.tap('slot', 4);
  await box.tap('slot', 0);
  await box.tapText('Save');
  await box.tap('SHUI');
  await box.tap('grid card', 0);
  expect(takeTips()).toEqual(['Choose five cards first', 'All five cards must be of one camp']);
  await box.tap('btnBack');
  expect(box.parts('deck card')).toHaveLength(5);

  // A double click begins the choice, and takes no card out.
  await box.doubleClick('slot', 4);
  expect(box.parts('deck card')).toHaveLength(5);
  for (let place = 0; place < 5; place++) await box.tap('slot', 0);
  for (let place = 0; place < 6; place++) await box.tap('grid card', place);
  expect(takeTips()).toEqual(['You have five cards. Take one out first']);
  await box.tapText('Save');
  await box.tap('btnBack');
  const deck = [103011, 103012, 103013, 103014, 103015];
  expect([isOpen('lyTDPBag'), gd.user.get(LOCALSTORAGE_KEYS.TIDEMARK_CARD, [])]).toEqual([false, deck]);
});

it('gives everybody a deck once, and seats the duellists at the level that opens the duels', async () => {
  await enter('new', { day: 19, arrange: (player) => count(player, EPointKey.MAIN_TASK, mainTaskId(1, 5)) });
  expect([cards(), duellist()]).toEqual([STARTING_DECK, undefined]);
  await relogin();
  expect(cards()).toEqual(STARTING_DECK);

  await arrange((player) => {
    player.data.userInfo.lv = 80;
    announcePoint(player, EPointKey.ACTOR_LEVEL);
  });
  expect(duellist()).toBeDefined();
  const { id, _id } = duellist()!;
  // Whoever gives up gets the card alone.
  const { data } = ask(me(), WanJieProto.DOEVENT, { eventId: id, buttonId: id, _id, isGivenUp: true });
  expect([cards().length, data!.reward]).toEqual([6, [{ id: cards().at(-1), num: 1 }]]);
});
