import { expect, it, onTestFinished } from 'vitest';
import { ECardQuality, EFormationAssistType } from '@/cards/cardTypes';
import { EFormationType, FormationProto } from '@/cards/formation/formationTypes';
import { getConfigByFilter } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import { ELogId } from '@/core/constants/logIds';
import { EStatusCode } from '@/core/constants/statusCode';
import { DAY_MS } from '@/core/time/days';
import { QiuXianProto } from '@/modes/qiuXian/qiuXianProto';
import { EQiuXianEventType, ERelicDifficulty } from '@/modes/qiuXian/qiuXianTypes';
import type { Player } from '../../server/player';
import { ask, newPlayer, openTestRealm } from '../../server/testing';
import { stationsOf } from './roll';
import { beginRun, runOf } from './run';

const { INVALID_PARAM, DATA_CHANGE, HARD_ROAD_CLOSED, NOBODY_FELL, CONDITION_NOT_MET } = EStatusCode;
const { XUAN_ZE, QIAN_JIN, CHOOSE_DIFFICULTY, SHI_YONG_FU_HUO, BAO_XIANG } = QiuXianProto;
const { HARD } = ERelicDifficulty;
const BOX = 15;
const hired = { uniqueId: 'hired-1', id: 4301, lv: 45, star: 5 };

/** The player has passed the middle of a row of three. */
function toThirdRow(player: Player): void {
  const run = runOf(player);
  for (const [row, eventIdx] of [0, 1, 0].entries()) Object.assign(run.rowList[row]!, { eventIdx, isFinish: true });
  run.curRow = 2;
  run.rowList[3]!.events = [{ eventId: BOX }, { eventId: BOX }];
}

const toDoor = (player: Player) => (runOf(player).curRow = runOf(player).rowList.length - 2);

it.each([
  ['a second start', undefined, CHOOSE_DIFFICULTY, { difficulty: 1 }, DATA_CHANGE],
  ['a place that no steps lead to', toThirdRow, XUAN_ZE, { idx: 1, eventId: BOX }, INVALID_PARAM],
  ['an event that is not there', toThirdRow, XUAN_ZE, { idx: 0, eventId: 1 }, DATA_CHANGE],
  ['a relic before a place is done', undefined, QIAN_JIN, { buff: 2_051_001, curRow: 0 }, DATA_CHANGE],
  ['a floor left early', undefined, QIAN_JIN, { difficulty: 1 }, DATA_CHANGE],
  ['the hard way out of the first floor', toDoor, QIAN_JIN, { difficulty: HARD }, INVALID_PARAM],
  ['a revival of nobody', undefined, SHI_YONG_FU_HUO, {}, NOBODY_FELL],
  ['an unearned chest', undefined, BAO_XIANG, {}, CONDITION_NOT_MET],
  [
    'a hired card in the main team',
    (player: Player) => runOf(player).assistList.push(hired),
    FormationProto.SET,
    {
      type: EFormationType.DEFAULT,
      formations: [{ uniqueId: 'hired-1', position: 1, type: EFormationAssistType.ROBOT }],
    },
    INVALID_PARAM,
  ],
] as const)('refuses %s', async (_name, prepare, route, request, code) => {
  const { realm, stop } = await openTestRealm();
  onTestFinished(stop);
  const player = newPlayer(realm);
  player.data.userInfo.lv = 45;
  expect(ask(player, CHOOSE_DIFFICULTY, { difficulty: HARD }).rc).toBe(HARD_ROAD_CLOSED);
  beginRun(player, ERelicDifficulty.NORMAL);
  prepare?.(player);
  expect(ask(player, route, request as object).rc).toBe(code);
});

it('sends chests that were earned and not opened when a run ends', async () => {
  const { realm, stop } = await openTestRealm();
  onTestFinished(stop);
  const player = newPlayer(realm);
  realm.transact(() => {
    player.data.userInfo.lv = 45;
    runOf(player).starNum = 5;
  });
  const letters = () => player.view.mails.filter(({ mailId }) => mailId === ELogId.MAIL_PRIZES).length;
  realm.moveClock(realm.now() + 2 * DAY_MS);
  expect(letters()).toBe(1);
  realm.moveClock(realm.now() + 2 * DAY_MS);
  expect(letters()).toBe(1);
});

it('has cards for hire for a player who has all the best', async () => {
  const { realm, stop } = await openTestRealm();
  onTestFinished(stop);
  const player = newPlayer(realm);
  player.data.userInfo.lv = 45;
  beginRun(player, ERelicDifficulty.NORMAL);
  runOf(player).assistList = getConfigByFilter(EXlsName.CARD_BASE, ({ quality }) => quality >= ECardQuality.SHEN).map(
    ({ id }) => ({ ...hired, uniqueId: `hired-${id}`, id }),
  );
  expect(stationsOf(player, 1, [EQiuXianEventType.HIRE])[0]!.hireList).toHaveLength(3);
});
