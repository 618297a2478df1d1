import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import '#content/testing';
import '@/managers';
import { battleTeam, monsterBattleTeam } from '@/battle/attributes/battleTeam';
import type { MonsterTeam } from '@/battle/attributes/monsterAccessor';
import { getCardExtraOpts, getRoleOpts } from '@/battle/attributes/playerGrowth';
import { type FightInfo, FightManager } from '@/battle/sim/fightManager';
import { battleOptionsOf, type BattleRules } from '@/battle/sim/kinds/battleRules';
import { fightRecordParse, type StoredRecord } from '@/battle/sim/kinds/fightRecord';
import { FightProto } from '@/battle/sim/kinds/fightProto';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { battleCard } from '@/cards/battleCard';
import { formationMgr } from '@/cards/formation/formationMgr';
import { EFormationType, FormationProto } from '@/cards/formation/formationTypes';
import { cardStorage } from '@/cards/store/cardStorage';
import { gxls } from '@/config/gxls';
import { EResourceId } from '@/core/constants/goods';
import { EStatusCode } from '@/core/constants/statusCode';
import { EventProtoContract } from '@/core/events/eventProtoContract';
import { eventDispatcher } from '@/core/events/eventDispatcher';
import type { AnyReply, RequestOf, ResponseOf, Routes } from '@/core/events/reply';
import { config } from '@/core/start/config';
import { game } from '@/engine/game';
import { gnet } from '@/net/gnet';
import { ceMgr } from '@/player/ceMgr';
import { userMgr } from '@/player/userMgr';
import { gjsf } from '@/sdk/gjsf';
import { AccountEvent } from '@/startup/account/accountEvents';
import { accountMgr } from '@/startup/account/accountMgr';
import type { EventName } from '@/core/events/gameEvents';
import type { BattleKind, FightRequest } from './fight.system';
import type { Player } from '../server/player';
import { openTestRealm, type TestRealm } from '../server/testing';

const { DEFAULT } = EFormationType;
const { TASK, QIE_CUO } = EFightType;
const [EASY, HOPELESS, FITTED] = [1, 200, 1001];
const PRIZE = 50;

const replies: AnyReply[] = [];
new EventProtoContract().onproto([...Object.values(FightProto), ...Object.values(FormationProto)], (reply) =>
  replies.push(reply),
);

const heard = (event: EventName) =>
  new Promise((done) => eventDispatcher.addListener(event, { events: [], onEvents: done }));

let open: TestRealm;
let frames: ReturnType<typeof setInterval>;
const me = () => open.realm.players.get(userMgr.uid)!;
const money = () => [me().data.userInfo.xianShi, userMgr.getUserDataByKey('xianShi')];

/** The game's own client, logged in with a strong team. */
beforeEach(async () => {
  vi.spyOn(console, 'log').mockReturnValue();
  const battle: BattleKind = {
    meet: (_player, { id = 0 }) => ({ enemy: id }),
    settle: (_player, { result }) => ({ reward: result.win ? [[EResourceId.XIAN_SHI, PRIZE]] : [] }),
  };
  open = await openTestRealm([{ battles: { [TASK]: battle } }]);
  config.loginUrl = `${open.url}/api/user/login`;
  frames = setInterval(() => game.step(), 2);
  const [known, entered] = [heard(AccountEvent.HTTP_LOGIN), heard(AccountEvent.LOGIN)];
  gjsf.login(false, '', 'token', 'rich');
  await known;
  accountMgr.connect();
  await entered;
  for (const card of structuredClone(me().data.cards)) cardStorage.add(undefined, card);
});
afterEach(async () => {
  clearInterval(frames);
  gnet.close();
  vi.restoreAllMocks();
  await open.stop();
});

/** Sends a request as battles do, with resending after a network failure. */
function ask<R extends keyof Routes & string>(
  route: R,
  request: RequestOf<R>,
): Promise<{ rc: number; data: ResponseOf<R> }> {
  replies.length = 0;
  gnet.send(route, request, false, true);
  return vi.waitFor(() => {
    const reply = replies.find((each) => each.route === route);
    if (!reply) throw new Error(`no answer on ${route}`);
    return reply as { rc: number; data: ResponseOf<R> };
  }, 10_000);
}

/** The battle as the client computes it, from what its managers know and what the realm has answered. */
function play(answer: ResponseOf<typeof FightProto.DATA>, request: FightRequest): FightInfo {
  const growth = { ...getRoleOpts(), ...getCardExtraOpts() };
  const cards = formationMgr
    .get(DEFAULT)
    .map((entry) => battleCard(cardStorage.getCardByUid(entry.uniqueId)!.cardItem, growth, entry));
  const role = {
    ce: ceMgr.fightNum,
    baseAttr: gxls.getter.calcRoleAttr(growth),
    skillConfigs: gxls.getter.getRoleSkills(growth),
  };
  const other = answer.target ? JSON.parse(answer.target) : undefined;
  const enemy = other ? battleTeam(other.cards, other.role) : monsterBattleTeam(request.monsterTeam as MonsterTeam);
  const battle = new FightManager(battleTeam(cards, role), enemy, battleOptionsOf(answer as BattleRules));
  battle.autoRun();
  return battle.getCurInfo();
}

async function prepare(monsterTeam: number): Promise<{ info: FightInfo; claim: RequestOf<typeof FightProto.RESULT> }> {
  const request = { type: TASK, id: monsterTeam, monsterTeam };
  const { rc, data } = await ask(FightProto.DATA, request);
  expect(rc).toBe(0);
  const info = play(data, request);
  return { info, claim: { seed: data.seeds, info: JSON.stringify(info), typeStr: '9&0' } };
}

test('a won battle pays once, whatever happens between its start and its end', async () => {
  const { info, claim } = await prepare(EASY);
  expect(info.win).toBe(true);
  expect(JSON.stringify(me().data.battles[0]!.result)).toBe(claim.info);

  const alone = formationMgr.get(DEFAULT).slice(0, 1);
  expect(formationMgr.set(DEFAULT, alone)).toBe(true);
  await vi.waitFor(() => expect(me().data.formations[DEFAULT]).toHaveLength(1), 10_000);
  await open.stop();
  await open.restart();

  const [before] = money();
  expect(await ask(FightProto.RESULT, claim)).toMatchObject({
    rc: 0,
    data: { reward: [{ id: EResourceId.XIAN_SHI, num: PRIZE }] },
  });
  expect((await ask(FightProto.RESULT, claim)).data.reward, 'asked again').toMatchObject([{ num: PRIZE }]);
  expect(money()).toEqual([before! + PRIZE, before! + PRIZE]);
});

test('a lost battle pays nothing, and nobody can claim to have won it', async () => {
  const warning = vi.spyOn(console, 'warn').mockReturnValue();
  await ask(FormationProto.SET, { type: DEFAULT, formations: formationMgr.get(DEFAULT).slice(0, 1) });
  const { info, claim } = await prepare(HOPELESS);
  expect(info.win).toBe(false);
  const [before] = money();
  for (const lie of [JSON.stringify({ ...info, win: true }), '{"win":', 'null', undefined]) {
    expect((await ask(FightProto.RESULT, { ...claim, info: lie })).rc).toBe(EStatusCode.BATTLE_RESULT_WRONG);
  }
  expect(warning).toHaveBeenCalled();
  expect(await ask(FightProto.RESULT, claim)).toMatchObject({ rc: 0 });
  expect(money()).toEqual([before, before]);

  const earlier = await prepare(HOPELESS);
  const later = await prepare(HOPELESS);
  expect(earlier.claim.seed, 'a settled battle frees its seed').not.toBe(claim.seed);
  expect(later.claim.seed, 'preparing again draws no new seed').toBe(earlier.claim.seed);
  expect((await ask(FightProto.RESULT, later.claim)).rc).toBe(0);
  expect((await ask(FightProto.RESULT, claim)).rc, 'an older battle').toBe(EStatusCode.DATA_CHANGE);
});

test('a battle that is kept can be looked up and fought again', async () => {
  open.realm.lists.battles[TASK]!.isKept = true;
  const { info, claim } = await prepare(EASY);
  await ask(FightProto.RESULT, claim);
  const { fightRecords = [] } = (await ask(FightProto.GET_FIGHT_RECORD, { type: TASK })).data;
  const { cards, role } = fightRecordParse(TASK, fightRecords[0] as StoredRecord<{ name: string }>).selfShow;
  expect([fightRecords.length, cards, role.name]).toEqual([1, info.self, me().data.name]);

  const { record } = (await ask(FightProto.GET_FRECORD_PARAM, { id: fightRecords[0]!.id })).data;
  const [self, target] = [record!.self, record!.target].map((side) => JSON.parse(side!));
  const again = new FightManager(
    battleTeam(self.cards, self.role),
    battleTeam(target.cards, target.role),
    battleOptionsOf(record as BattleRules),
  );
  again.autoRun();
  expect(JSON.stringify(again.getCurInfo())).toBe(claim.info);
});

test('players spar in one step, and both sides see the same end', async () => {
  const other: Player = open.realm.transact(() =>
    open.realm.characters.create('bo', 201, { name: 'Bo', gender: 1, rich: false }),
  );
  const request = { type: QIE_CUO, ext: JSON.stringify({ uid: other.uid }) };
  const { rc, data } = await ask(FightProto.DATA_RESULT, request);
  expect([rc, data.isPvp, JSON.parse(data.target!).role.name]).toEqual([0, true, 'Bo']);
  expect(play(data, request).win).toBe(true);
});

test('teams that follow the player come fitted; what does not hold is refused', async () => {
  const { data } = await ask(FightProto.MONSTER_TEAM, { monsterTeam: FITTED, fightType: TASK });
  const { monsterTeam = [] } = data;
  expect(monsterTeam.slice(0, 2)).toEqual([FITTED, 100]);

  const cases: [request: FightRequest, code: EStatusCode][] = [
    [{ type: TASK, id: FITTED, monsterTeam }, EStatusCode.SUCCESS],
    [{ type: TASK, id: FITTED, monsterTeam: monsterTeam.with(1, 1) }, EStatusCode.DATA_CHANGE],
    [{ type: TASK, id: HOPELESS, monsterTeam: EASY }, EStatusCode.DATA_CHANGE],
    [{ type: QIE_CUO, ext: JSON.stringify({ uid: me().uid }) }, EStatusCode.NOT_OPEN],
    [{ type: 99 }, EStatusCode.NOT_OPEN],
  ];
  for (const [request, code] of cases)
    expect((await ask(FightProto.DATA, request)).rc, JSON.stringify(request)).toBe(code);

  const [first] = formationMgr.get(DEFAULT);
  const formations = [
    [{ ...first!, uniqueId: 'nobody' }],
    [{ ...first!, position: 7 }],
    [first!, { ...first!, position: 6 }],
  ];
  for (const entries of formations) {
    const { rc } = await ask(FormationProto.SET, { type: DEFAULT, formations: entries });
    expect(rc, JSON.stringify(entries)).toBe(EStatusCode.INVALID_PARAM);
  }
  await ask(FormationProto.SET, { type: DEFAULT, formations: [] });
  expect((await ask(FightProto.DATA, { type: TASK, id: EASY, monsterTeam: EASY })).rc).toBe(
    EStatusCode.FORMATION_EMPTY,
  );
});
