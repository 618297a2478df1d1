import { expect, it } from 'vitest';
import { enter, isOpen, layer, me, refuseNext, requestsTo, wait, whileDelayed } from '#play';
import { landmarkId } from '#content/world/story/landmarks';
import { amountOf } from '#realm/server/goods';
import { ask } from '#realm/server/testing';
import { encounters } from '#realm/world/buildings/encounters';
import { EStatusCode, EXlsName, gxls } from '@/game';
import { EWorldBuildingEventType } from '../../worldTypes';
import { BuildingEventProto as Proto } from '../buildingProto';
import { enterBuilding, playOn, runScreen, savedRun } from '../testing';

const [TOWER, CAVE] = [landmarkId(1, 'tower'), landmarkId(1, 'cave')];
const [STONES, SPIRIT_ENERGY] = [201, 204];

const lineOf = (id: number) => gxls.getter.getByIdAndName(EXlsName.TXT_WORLD_FISH, id)!;

it('reveals the fishing log line by line, resumes a cast, and pays the line at which the rod is lifted', async () => {
  await enter('rich');
  await enterBuilding(CAVE);
  await layer('lyDYMain').tap('btnOk');
  const { id: eventId, data } = savedRun(CAVE)!.qiYuEvents[0]!;
  const log = data.riZhiIds!.map(lineOf);
  const tooEarly = { buildingId: CAVE, eventId, eventParas: [String(log[5]!.id)] };
  expect(ask(me(), Proto.DO_QI_YU_EVENT, tooEarly).rc).toBe(EStatusCode.INVALID_PARAM);

  await layer('lyDYMain').tap('btnBack');
  await runScreen().tap('btnEncounter');
  const pond = layer('lyDYMain');
  expect(pond.part('nLayoutRiZhi').texts).toEqual([log[0]!.desc]);
  const bite = log.find((line) => line.catch)!;
  while (!pond.text.includes(bite.desc)) await wait(1);

  const before = amountOf(me(), SPIRIT_ENERGY);
  await pond.tap('btnOk');
  expect([pond.textOf('nStatus'), amountOf(me(), SPIRIT_ENERGY) - before]).toEqual(['Caught', 4 * bite.catch]);
  await pond.tap('btnOk');
  expect([await playOn(), runScreen().has('btnEncounter')]).toEqual([['lyShowReward'], false]);
});

it('lifts the rod with the last line when the time is up, also after a refused lift', async () => {
  await enter('rich');
  await enterBuilding(CAVE);
  const pond = layer('lyDYMain');
  await pond.tap('btnOk');
  const last = savedRun(CAVE)!.qiYuEvents[0]!.data.riZhiIds!.at(-1);
  refuseNext(Proto.DO_QI_YU_EVENT, EStatusCode.INVALID_PARAM);
  await pond.tap('btnOk');
  await wait(31);
  expect(pond.textOf('nStatus')).toBe('Time up');
  expect(requestsTo(Proto.DO_QI_YU_EVENT).at(-1)).toMatchObject({ eventParas: [String(last)] });
  await pond.tap('btnOk');
  expect([isOpen('lyDYMain'), savedRun(CAVE)!.qiYuEvents]).toEqual([false, []]);
});

it('shows the catch of a lift that is answered after the player has left the pond', async () => {
  await enter('rich');
  await enterBuilding(CAVE);
  const pond = layer('lyDYMain');
  await pond.tap('btnOk');
  const bite = savedRun(CAVE)!
    .qiYuEvents[0]!.data.riZhiIds!.map(lineOf)
    .find((line) => line.catch)!;
  while (!pond.text.includes(bite.desc)) await wait(1);
  await whileDelayed(Proto.DO_QI_YU_EVENT, async () => {
    await pond.tap('btnOk');
    await pond.tap('btnBack');
  });
  expect([await playOn(), runScreen().has('btnEncounter')]).toEqual([['lyShowReward'], false]);
});

it('tells the odds of the next round before the player decides to stop', async () => {
  await enter('rich', {
    arrange(player) {
      const tower = player.data.buildings.runs.find(({ id }) => id === TOWER)!;
      Object.assign(tower.qiYuEvents[0]!.data, { addNum: 2, cur: 2 });
    },
  });
  await enterBuilding(TOWER);
  const win = layer('lyWJFanPaiEvent').part('nViewWin');
  expect([win.textOf('lbWinTotalNum'), win.textOf('nextTerms')]).toEqual([
    '×3',
    expect.stringContaining('Round 2 of 4. Best card: 3 boxes. Ghosts: 3.'),
  ]);
});

it('pays the boxes that the card flip shows, once', async () => {
  await enter('rich');
  await enterBuilding(TOWER);
  const game = layer('lyWJFanPaiEvent');
  const before = amountOf(me(), STONES);
  await game.tap('btnStart');
  await wait(3);
  refuseNext(Proto.DO_QI_YU_EVENT, EStatusCode.INVALID_PARAM);
  await game.tap('cardP', 0);
  await game.tap('cardP', 8);
  await wait(2);
  const boxes = Number(game.textOf('boxNumRT').slice(1));
  await game.tap(game.has('btnResult') ? 'btnResult' : 'btnFailLingQu');
  expect([await playOn(), amountOf(me(), STONES) - before]).toEqual([['lyShowReward'], 1000 * boxes]);

  const again = { buildingId: TOWER, eventId: savedRun(TOWER)!.curEventId, eventParas: ['settle'] };
  expect(ask(me(), Proto.DO_QI_YU_EVENT, again).rc).toBe(EStatusCode.WORLD_BUILDING_EVENT_ERROR);
});

it('ends the card flip at a ghost with the guarantee, and after the last round with all boxes', async () => {
  await enter('new');
  const flip = encounters[EWorldBuildingEventType.FAN_PAI]!;
  for (let games = 0; games < 40; games++) {
    const { prizes, ext } = flip.play({ initNum: 1, addNum: 6, total: 4, cur: 4 }, ['flip', '4'], 0)!;
    const won = ext!.list![4]!.num!;
    expect(prizes).toBe(won ? 7 + won : 4);
  }
});
