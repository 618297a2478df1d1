/*
 * Plays the way into buildings through the real layers, with the test realm answering the
 * requests. A test enters as the `new` or the `rich` player, opens a door, taps its buttons and
 * then compares the screen with what the realm has saved. The `rich` player starts with a run in a
 * hall, so tests that must not meet saved runs call `forgetBuildings` first. Tips pile up until
 * `takeTips` empties them, so they are cleared just before a step whose tip is checked.
 */
import { expect, it } from 'vitest';
import {
  alert,
  arrange,
  closeAll,
  enter,
  finishBattle,
  isOpen,
  layer,
  me,
  open,
  requestsTo,
  screen,
  skip,
  skipGuides,
  startAtLevel,
  takeTips,
  tapOutside,
  until,
  wait,
} from '#play';
import { TALISMAN } from '#content/world/buildings/finds';
import { hallId } from '#content/world/story/chapters';
import { landmarkId } from '#content/world/story/landmarks';
import { amountOf, give } from '#realm/server/goods';
import { ask } from '#realm/server/testing';
import { dailyEntries } from '#realm/world/buildings/progress';
import { changeNpc } from '#realm/world/npcs.system';
import { EResourceId, EStatusCode, gui } from '@/game';
import { EFormationType } from '@/cards/formation/formationTypes';
import { worldGuide } from '../../layer/worldGuide';
import { wanJieMgr } from '../../wanJieMgr';
import { placeOfNpc } from '../../worldRules';
import { buildingEventMgr } from '../buildingEventMgr';
import { BuildingEventProto as Proto } from '../buildingProto';
import { entryOf, jumpRow, rootButtonOf } from '../buildingRules';
import examples from '../buildings.examples';
import { forgetBuildings, savedRun } from '../testing';

const [TOWER, CAVE] = [landmarkId(1, 'tower'), landmarkId(1, 'cave')];
const SPIRIT_ENERGY = 204;

/**
 * Opening a door may also hand over a reward, whose layer would catch the next taps. It is tapped
 * away, and the tips so far are dropped, so that the caller sees only its own.
 */
async function openDoor(npcId: number) {
  const details = await open('lyBuildingDetails', { npcId });
  if (isOpen('lyShowReward')) await tapOutside();
  takeTips();
  return details;
}

// The hall is unlocked by hand and the guides are skipped, so the walk starts from the map and
// nothing else asks for a tap.
it('opens a hall’s door and hands over its thanks when a new player walks up to it', async () => {
  const village = hallId(1, 1);
  await enter('new', {
    home: true,
    arrange(player) {
      skipGuides(player);
      changeNpc(player, village, { isUnlock: true });
    },
  });
  await closeAll();
  await screen.tap('panel_bottom lyWJMain');
  // The marks and the walk both need the map's data, which arrives some time after the tap.
  await until(() => !!wanJieMgr.worldMap);
  expect(buildingEventMgr.getBuildingRed(village)).toBe(true);
  worldGuide(placeOfNpc(village)!);
  await until(() => isOpen('lyShowReward'));
  await wait();
  await tapOutside();
  // The door was already open beneath the reward, so its button can be tapped without opening it
  // again.
  await layer('lyBuildingDetails').tap('btnEntry');
  expect(layer('lyBuildingEventMain').textOf('storyTitle')).toBe('Twelve Shadows');
});

// Both halls are of the same kind, and one kind holds one run: entering the second hall ends the
// one in Peach Village.
it('asks before it gives up a run of the same kind', async () => {
  await enter('rich');
  await (await openDoor(hallId(1, 2))).tap('btnEntry');
  expect(layer('lyBuildingAlert').text).toContain('You are still exploring Peach Village');
  await layer('lyBuildingAlert').tap('btnOk');
  // The old run must be gone from the realm's save as well as from the client's data.
  expect([savedRun(hallId(1, 1)), buildingEventMgr.getBuildingData(hallId(1, 1))]).toEqual([undefined, undefined]);
  expect([isOpen('lyBuildingDetails'), isOpen('lyBuildingEventMain')]).toEqual([false, true]);
});

// The tower's team is cut to one member while the main team stays whole, which pushes its share of
// the main power below the limit. Old runs are forgotten because resuming one would skip the
// choice of a team.
it('warns of a weak team', async () => {
  await enter('rich', {
    arrange(player) {
      forgetBuildings(player);
      player.data.formations[EFormationType.WU_TA]!.length = 1;
    },
  });
  await (await openDoor(TOWER)).tap('btnEntry');
  await layer('lyFormationMain').tap('btnSave');
  // No saved run yet shows that the warning holds the request back until it is confirmed.
  expect([alert.text, savedRun(TOWER)]).toEqual([expect.stringContaining('much weaker'), undefined]);
  await alert.confirm();
  expect(isOpen('lyBuildingEventMain')).toBe(true);
});

it('sweeps a cave for its best haul while the day’s entries last', async () => {
  await enter('rich');
  const details = await openDoor(CAVE);
  // The first tap only opens the cave's next level of buttons, where the sweep is offered.
  await details.tap('btnEntry');
  await details.tap('btnSweep');
  expect(takeTips()).toEqual(['Explore it once yourself before you sweep']);

  // Leaving the run gives the cave a best haul: the sweep that was refused above is accepted
  // below.
  buildingEventMgr.exitBuilding(CAVE);
  await wait();
  const before = amountOf(me(), SPIRIT_ENERGY);
  for (let sweeps = 0; sweeps < 2; sweeps++) {
    await details.tap('btnSweep');
    await alert.confirm();
    await tapOutside();
  }
  // Two sweeps bring 24 together, 12 for each, and they use up both entries of the day.
  expect(amountOf(me(), SPIRIT_ENERGY) - before).toBe(24);
  takeTips();
  await details.tap('btnEntry');
  expect([takeTips(), details.textOf('lbState')]).toEqual([['No runs are left today'], expect.stringContaining('0/2')]);
  // Asking the realm directly goes past the client's own check, so this proves that the server
  // refuses too.
  expect(ask(me(), Proto.SAO_DANG_DONG_TIAN, { buildingId: CAVE }).rc).toBe(EStatusCode.NO_TIMES_LEFT);

  await skip({ days: 1 });
  // The client's `free` is 0 on a new day, while the realm's `free` in the token test is 3 with
  // all entries left, so the two must not be compared.
  expect(buildingEventMgr.getDTDataByBuildId(CAVE)?.free).toBe(0);
});

// The second click of the double click must be swallowed. Otherwise it would hit the button that
// has just come under the finger and enter the cave.
it('unlocks a cave’s depths for jade and enters them at once', async () => {
  await enter('rich', { arrange: forgetBuildings });
  const details = await openDoor(CAVE);
  await details.doubleClick('btnEntry');
  await details.tap('btnEntry', 'The depths');
  const jade = amountOf(me(), EResourceId.XIAN_YU);
  await layer('lyBuildingSpendTips').tap('btnPay');
  // The team layer is there without another tap on the door, because a paid unlock goes straight
  // on to what the button leads to.
  await layer('lyFormationMain').tap('btnSave');
  expect(jade - amountOf(me(), EResourceId.XIAN_YU)).toBe(100);
  expect(entryOf(jumpRow(savedRun(CAVE)?.btnId)).difficulty).toBe(2);
});

// Level 10 is refused with a tip and level 15 is let in. The player holds 60 spirit energy,
// exactly the price that is tapped, so nothing is left after the purchase.
it('sells for spirit energy in a cave’s store, from the store’s level', async () => {
  const atLevel = (level: number) =>
    enter('new', {
      arrange(player) {
        startAtLevel(player, level);
        give(player, [[SPIRIT_ENERGY, 60]]);
      },
    });
  await atLevel(10);
  await (await openDoor(CAVE)).tap('btnEntry', 'Shop');
  expect([isOpen('lyFDShop'), takeTips()]).toEqual([false, ['Reach Foundation 5 to open']]);

  await atLevel(15);
  await (await openDoor(CAVE)).tap('btnEntry', 'Shop');
  await layer('lyFDShop').tapText('60');
  await layer('lyShangHuiSelect').tap('btnGo');
  expect(amountOf(me(), SPIRIT_ENERGY)).toBe(0);
});

it('adds a daily entry when the token of the caves is bought', async () => {
  await enter('rich');
  const details = await openDoor(CAVE);
  // With 2 entries in total the token is still on offer, so its line follows the count.
  expect(details.textOf('lbState')).toMatch(/2\/2\nThe Token/);
  const privileges = await open('lyCZMain', { idx: 3 });
  await privileges.part('list').scrollTo('card', 'Token of the caves');
  await privileges.part('card', 'Token of the caves').tap('btnBuy');
  await tapOutside();
  gui.closeLayer('lyCZMain');
  await wait();
  // The total is now 3, and the `$` in the pattern also proves that the offer has gone from the
  // end of the text.
  expect(details.textOf('lbState')).toMatch(/3\/3$/);
  expect(dailyEntries(me(), CAVE).free).toBe(3);
});

it('opens an altar for a talisman, and fights its stages in order', async () => {
  await enter('rich', { arrange: forgetBuildings });
  // The second button of the tower is the altar. It is still locked, so the tap brings up the
  // cost.
  await (await openDoor(TOWER)).tap('btnEntry', 1);
  // The talisman comes while the cost dialog is already open, so the payment works only if the
  // dialog follows the bag.
  await arrange((player) => give(player, [[TALISMAN, 1]]));
  const held = amountOf(me(), TALISMAN);
  await layer('lyBuildingSpendTips').tap('btnPay');
  expect(held - amountOf(me(), TALISMAN)).toBe(1);

  const altar = layer('lyFLJTMain');
  // One stage to the right lies beyond the open one and cannot be fought yet.
  await altar.tap('btnRight');
  takeTips();
  await altar.tap('btnChallenge');
  expect(takeTips()).toEqual(['Defeat the spirits before it first']);
  await altar.tap('btnLeft');
  await altar.tap('btnChallenge');
  await (await finishBattle()).tap('btnContinue');
  await (await finishBattle()).tap('btnClose');
  // `btnContinue` led directly into a second fight, so two wins from stage 1 leave stage 3 open.
  expect(altar.textOf('stage')).toBe('Stage 3 of 8');
  await altar.tap('btnLeft');
  takeTips();
  await altar.tap('btnChallenge');
  expect(takeTips()).toEqual(['You have already defeated this spirit']);
});

it('lets a gate lead to the next world, but not below its level', async () => {
  await enter('new');
  const gate = examples.lyTransmissionDetails();
  await (await open('lyTransmissionDetails', gate)).tap('btnGo');
  // The gate answers a low level with a message and sends no request at all. The next line checks
  // that the realm would refuse one as well.
  expect([alert.text, requestsTo(Proto.SELECT_BUILDING_BTN)]).toEqual([expect.stringContaining('may pass'), []]);
  expect(ask(me(), Proto.SELECT_BUILDING_BTN, { btnId: rootButtonOf(gate.npcId) }).rc).toBe(EStatusCode.NOT_OPEN);

  await enter('rich');
  await open('lyWJMain');
  await (await open('lyTransmissionDetails', gate)).tap('btnGo');
  await wait(5);
  expect(wanJieMgr.worldId).toBe(2);
});
