import { expect, it } from 'vitest';
import {
  alert,
  arrange,
  closeAll,
  enter,
  finishBattle,
  isOpen,
  join,
  layer,
  me,
  open,
  realm,
  refuseNext,
  relogin,
  skip,
  swallowNextReply,
  takeTips,
  tapOutside,
  wait,
} from '#play';
import { bandOf, changeBand, showExplored } from '#realm/sect/war/bands';
import { bonusAt } from '#realm/sect/war/groups';
import { layoutOf } from '#realm/sect/war/layout';
import { endFor } from '#realm/sect/war/endings';
import * as wars from '#realm/sect/war/war';
import { sectIdOf } from '#realm/sect/sectRecords';
import { ask } from '#realm/server/testing';
import { fightMgr } from '@/battle/flow/fightMgr';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { formationModeOf } from '@/cards/formation/formationModes';
import { EFormationType } from '@/cards/formation/formationTypes';
import { ELogId } from '@/core/constants/logIds';
import { EStatusCode } from '@/core/constants/statusCode';
import { EXlsName, gxls } from '@/game';
import { CommonProto } from '@/shell/common/commonEvents';
import { ZMWarProto } from './warProto';
import { jmWarParserMapKey } from './warRules';
import { EFormationOperat, EJmWarGridType } from './warTypes';
import { zMWarMgr } from './zMWarMgr';

const { BUILDING, TOWER } = EJmWarGridType;
const sect = () => sectIdOf(me());
const placeAt = (key: string) => wars.warOf(me()).places[key]!;

/** Opens the map with the land around another sect's place, which is returned. */
async function approach(type: EJmWarGridType, change: (key: string) => void = () => {}): Promise<string> {
  const war = wars.warOf(me());
  const isWanted = ([key, { jmId }]: [string, { jmId: number }]) =>
    wars.typeAt(key) === type && jmId && jmId !== sect();
  const [key] = Object.entries(war.places).find(isWanted)!;
  await arrange(() => {
    wars.openAround(wars.changeLand(realm(), war, sect()), key);
    change(key);
  });
  if (!isOpen('lyZMWarMap')) await open('lyZMWarMap');
  return key;
}

/** Attacks a place with one of the groups, counted from 0. */
async function attack(key: string, group: number) {
  await (await open('lyZMWarBuid', key)).tapText('Attack');
  const groups = layer('lyZMWarBuidFormations');
  await groups.tap('group', group);
  await groups.tap('btnGo');
  const result = await finishBattle();
  // Client and realm have fought the same battle, with the wounds of those before it.
  const left = fightMgr.current!.getCurInfo()!.self.map(({ hp, maxHp }) => Math.max(0, hp) / maxHp);
  expect(Object.values(bandOf(me()).health)).toEqual(expect.arrayContaining(left));
  const text = result.text;
  await result.tap('btnClose');
  return text;
}

it('leads from the sect into the war, where a group takes a tower and holds it', async () => {
  await enter('rich');
  await (await open('lyZMMain')).tap('lyZMWarMain');
  await layer('lyZMWarMain').tap('btnStart');
  expect(isOpen('lyZMWarMap')).toBe(true);

  const key = await approach(TOWER);
  expect(await attack(key, 0)).toContain('Protection gained: 10');
  expect(placeAt(key)).toMatchObject({ jmId: sect(), guards: [] });
  expect(isOpen('lyZMWarBuid')).toBe(false);

  await (await open('lyZMWarBuid', key)).tapText('Station');
  await layer('lyZMWarBuidFormations').tap('group', 1);
  await layer('lyZMWarBuidFormations').tap('btnGo');
  expect(placeAt(key).guards).toEqual([{ uid: me().uid, group: 2 }]);
  expect(layer('lyZMWarBuid').textOf('desc')).toContain('Groups: 1');
  // Groups strengthen each other.
  expect([0, 2].map((groups) => bonusAt(key, groups))).toEqual([{}, { attackPer: 600, defPer: 600 }]);

  // Who holds a place can't attack meanwhile.
  await layer('lyZMWarBuid').tapText('Station');
  takeTips();
  await layer('lyZMWarBuidFormations').tap('group', 1);
  expect(takeTips()).toEqual(['This group is on guard. Call it back first']);
  await layer('lyZMWarBuidFormations').tapText('Recall');
  expect(placeAt(key).guards).toEqual([]);
  const record = await open('lyZMWarRecord');
  expect(record.text).toContain('It is yours: Beacon tower!');
});

it('shows at once that another player has routed a group', async () => {
  await enter('rich');
  const bo = await join('Bo');
  const { base } = wars.warOf(me()).sects[sect()]!;
  await arrange(() => {
    wars.openAround(wars.changeLand(realm(), wars.warOf(me()), sectIdOf(bo.player)), base);
    wars.changeWar(me()).places[base]!.guards = [{ uid: me().uid, group: 3 }];
  });
  await open('lyZMWarMap');
  const groups = await open('lyZMWarBuidFormations', { type: EFormationOperat.SET, title: 'Groups' });
  expect(groups.text).toContain('Recall');
  const ext = JSON.stringify({ id: base, group: 1 });
  await bo.send('main.fightHandler.prepareAndReward', { type: EFightType.WAR, ext });
  expect(groups.text).not.toContain('Recall');
  expect(groups.text).toContain('Down until midnight');
});

it('says that nothing has happened yet, also when the reply leaves the list out', async () => {
  await enter('rich');
  refuseNext(CommonProto.GETLOGS, EStatusCode.SUCCESS);
  expect((await open('lyZMWarRecord')).text).toContain('No blades have crossed yet');
});

it('keeps the wounds of a lost fight until midnight, also on the realm', async () => {
  await enter('rich', {
    arrange: (player) => (player.data.formations[EFormationType.WAR1] = player.data.formations[EFormationType.WAR3]!),
  });
  const key = await approach(BUILDING, (target) => (wars.changeWar(me()).places[target]!.guards = []));
  await attack(key, 0);
  expect(Object.values(bandOf(me()).health)).toEqual([0, 0, 0, 0, 0, 0]);
  const groups = layer('lyZMWarBuidFormations');
  expect(groups.text).toContain('Down until midnight');
  takeTips();
  await groups.tap('group', 0);
  expect(takeTips()).toEqual(['Down until midnight']);
  // What is left of the guardian stays as it is.
  expect(placeAt(key).bossRate).toBeLessThan(1);

  await skip({ days: 1 });
  expect((await open('lyZMWarBuidFormations')).textOf('group state')).toBe('Ready');
});

it('beats a sect out of its gate once the guardian falls, and moves in', async () => {
  await enter('rich');
  const key = await approach(BUILDING, (target) => (wars.changeWar(me()).places[target]!.bossRate = 0.1));
  const loser = placeAt(key).jmId;
  expect(await attack(key, 0)).toContain('Taken from the guardian: 10.00%');
  expect([placeAt(key).jmId, wars.warOf(me()).sects[loser]!.base]).toEqual([0, '']);

  await (await open('lyZMWarBuid', key)).tapText('Move here');
  await alert.confirm();
  expect([placeAt(key).jmId, wars.warOf(me()).sects[sect()]!.base]).toEqual([sect(), key]);
});

it('shields a gate whose guardian has lost half of its health', async () => {
  await enter('rich');
  const key = await approach(BUILDING, (target) => (wars.changeWar(me()).places[target]!.bossRate = 0.55));
  await attack(key, 0);
  expect(placeAt(key).bossRate).toBeGreaterThan(0);
  expect(layer('lyZMWarBuid').text).toContain('The guardian shields this place');
  const share = (100 * placeAt(key).bossRate).toFixed(2);
  expect(layer('lyZMWarBuid').textOf('desc')).toBe(`Groups: 0   Power: 0\nHealth of the guardian: ${share}%`);
  takeTips();
  await layer('lyZMWarBuidFormations').tap('btnGo');
  expect(takeTips()).toEqual(['That sect is under a protective ward']);

  // The shield goes with the sect.
  await arrange(() => wars.loseBase(realm(), wars.changeWar(me()), placeAt(key).jmId, 0));
  expect(layer('lyZMWarBuid').text).not.toContain('The guardian shields this place');
});

it('keeps the open map true when the realm makes up for a night', async () => {
  await enter('rich');
  await open('lyZMWarMap');
  await skip({ days: 1, hours: 3 });
  const { round, places } = wars.warOf(me());
  const shown = Object.keys(places).map((key) => zMWarMgr.getBuidInfo(key));
  expect(zMWarMgr.round).toBe(round);
  expect(shown).toMatchObject(Object.values(places).map(({ jmId, status, bossRate }) => ({ jmId, status, bossRate })));
});

it('tells once who fell in the night, and again when the next war has come to the same round', async () => {
  await enter('rich');
  const tells = async () => {
    closeAll();
    await open('lyZMWarMap');
    await wait(1);
    return isOpen('lyZMWarRoundSettle');
  };
  expect([await tells(), await tells()]).toEqual([true, false]);
  await relogin({ days: 7 });
  expect(await tells()).toBe(true);
});

it('opens boxes for the player and for the sect, and sells the items of the war', async () => {
  await enter('rich');
  const war = wars.warOf(me());
  const boxes = layoutOf(war.weekTs).boxes;
  const boxOf = (type: EJmWarGridType) => boxes.find((key) => wars.typeAt(key) === type)!;
  const priceOf = (key: string) =>
    gxls.getter.getByIdAndName(EXlsName.JIE_MENG_WAR, jmWarParserMapKey(key)[0])!.para ?? 0;
  const keys = [boxOf(EJmWarGridType.BOX), boxOf(EJmWarGridType.JM_BOX)];
  await arrange((player) => {
    for (const key of keys) wars.openAround(wars.changeLand(realm(), war, sect()), key);
    changeBand(player).points = keys.reduce((sum, key) => sum + priceOf(key), 0);
  });
  await open('lyZMWarMap');
  for (const key of keys) {
    const box = await open('lyZMWarBox', key);
    // What a box holds is also named when the reply is lost.
    if (key === keys[1]) swallowNextReply(ZMWarProto.OPENBOX);
    await box.tapText('Open');
    if (key === keys[1]) await wait(12);
    expect([isOpen('lyZMWarBox'), isOpen('lyShowReward')]).toEqual([false, true]);
    await tapOutside();
    // It leaves the map although it was off the screen.
    const [, col, row] = jmWarParserMapKey(key);
    expect(zMWarMgr.isomap!.handler.getMapItem(col, row)).toBeUndefined();
  }
  // Another member is faster.
  await open('lyZMWarBox', boxes.at(-1)!);
  await arrange(() => wars.tellSect(realm(), sect(), { boxes: boxes.at(-1)! }));
  expect(isOpen('lyZMWarBox')).toBe(false);
  expect(wars.landOf(realm(), war, sect()).trove.length).toBeGreaterThan(0);
  expect((await open('lyZMWarJmBag')).text).not.toContain('Nothing yet');
  // Now protection is used up: the button shows where it comes from.
  await (await open('lyZMWarBox', boxOf(EJmWarGridType.BOX))).tap('btn0');
  expect(isOpen('lyItemSource')).toBe(true);

  const bag = await open('lyZMWarBag');
  await bag.tap('btn2');
  await layer('lyShangHuiSelect').tap('btnGo');
  expect(bag.textOf('detail num')).toBe('Held: 3');
  await bag.tap('btn1');
  expect(bandOf(me()).bag[2050]).toBe(2);
  expect(placeAt(war.sects[sect()]!.base).effects[0]!.id).toBe(2050);
});

it('pays for the fog that the player has lifted', async () => {
  await enter('rich');
  await open('lyZMWarMap');
  await arrange((player) => {
    changeBand(player).explored = 100;
    showExplored(player);
  });
  const tasks = await open('lyZMWarTask');
  expect(tasks.textOf('task bar')).toBe('3/3');
  await tasks.tapText('Claim');
  await layer('lyShowReward').tap('ribbon');
  expect(tasks.textOf('task bar')).toBe('10/10');
});

it('arranges a card in one group only', async () => {
  await enter('rich');
  await open('lyZMWarMap');
  const first = me().data.formations[EFormationType.WAR1]!;
  await open('lyFormationMain', EFormationType.WAR4);
  expect(formationModeOf(EFormationType.WAR4).cards(0, 0)).not.toContain(first[0]!.uniqueId);
  const request = { type: EFormationType.WAR4, formations: [...first] };
  expect(ask(me(), 'main.cardHandler.setFormation', request).rc).toBe(EStatusCode.INVALID_PARAM);
});

it('pays a sect at the end of its war, and shows the outcome from the entrance', async () => {
  await enter('rich');
  await skip({ days: 3, hours: 13 });
  const { outcome } = bandOf(me());
  expect(outcome?.round).toBeGreaterThan(4);
  const entrance = await open('lyZMWarMain');
  await entrance.tapText('The outcome');
  const result = layer(outcome!.rank === 1 ? 'lyZMWarSuccess' : 'lyZMWarFailure');
  expect(result.has('pfItem')).toBe(true);
  await result.tap('btnClose');
  expect(isOpen('lyZMWarSuccess') || isOpen('lyZMWarFailure')).toBe(false);
  // The mails hold the rewards of the sect and those of the standings.
  const mails = () => me().data.mails.map(({ mailId }) => mailId);
  const paid = mails();
  expect(paid).toContain(outcome!.rank === 1 ? ELogId.MAIL_JMZZ_TOP_REWARD : ELogId.MAIL_JMZZ_REWARD);

  // Had the player changed sects after that, the other sect's end would pay only for the fog that he has lifted there.
  await arrange((player) => {
    changeBand(player).explored = 1000;
    showExplored(player);
    endFor(realm(), wars.changeWar(player), sect(), 2);
  });
  expect(mails()).toEqual([ELogId.MAIL_PRIZES, ...paid]);

  // Whoever stays online can enter the next war.
  await skip({ hours: 3 });
  expect(entrance.textOf('btnStart')).toBe('To the field');
  await skip({ hours: 9 });
  await entrance.tapText('To the field');
  expect(isOpen('lyZMWarMap')).toBe(true);
});
