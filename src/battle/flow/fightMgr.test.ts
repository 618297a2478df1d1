/*
 * Plays whole battles through `fightMgr` and compares what the client shows with what the realm
 * keeps. Most tests enter the game, install the rules of a mode with `useMode`, start a battle and
 * end it, then check the layers, the events heard, the requests sent and the player's money. The
 * realm's data is read directly, so a payment is measured where it is booked and not where it is
 * displayed. Later groups cover contests of several teams, hung-up battles that go on in the
 * background, and battles that are made locally.
 */
import { setTimeout as sleep } from 'node:timers/promises';
import { describe, expect, it, onTestFinished } from 'vitest';
import {
  alert,
  arrange,
  cutConnection,
  enter,
  finishBattle,
  isOpen,
  join,
  loseNextReply,
  me,
  open,
  refuseNext,
} from '#play';
import { layer, realm, requestsTo, startBattle, swallowNextReply, takeTips, until, wait, whileDelayed } from '#play';
import { listenersAt, middleOf } from '../../../play/nodes';
import { contest, teamsOf } from '#realm/battle/contest';
import type { System } from '#realm/server/system';
import type { FightInfo } from '@/battle/sim/fightManager';
import { FightEvent, FightProto, getFightTypeKey } from '@/battle/sim/kinds/fightProto';
import { ECampTowerType, EFightSubType, EFightType, EFightTypeExt } from '@/battle/sim/kinds/fightTypes';
import { EFormationAssistType } from '@/cards/cardTypes';
import { formationMgr } from '@/cards/formation/formationMgr';
import { EFormationType } from '@/cards/formation/formationTypes';
import { cardStorage } from '@/cards/store/cardStorage';
import { EventContract } from '@/core/events/eventContract';
import type { EventData, EventName } from '@/core/events/gameEvents';
import { DAY_MS, EXlsName, gd, gui, gutil_char, gxls } from '@/game';
import { EResourceId } from '@/core/constants/goods';
import { game } from '@/engine/game';
import { FightController } from './controllers/fightController';
import { YFYKFightController } from './controllers/yfykFightController';
import { EHangUpItemStatus, type FightData } from './fightData';
import { fightDataMgr } from './fightDataMgr';
import { fightMgr } from './fightMgr';
import { TestFightKeys } from './local/testFightSetup';
import { playback } from './playback';
import { EASY, HOPELESS, PRIZE, TOUGH, useMode } from './testing';

const { TASK, YFYK, QIE_CUO, LI_LIAN, SI_LING_TOWER, WORLD_EVENT } = EFightType;
/**
 * A function, so that each call reads the balance of that moment. Tests keep an earlier value in
 * `before` and expect an exact sum, which also reveals a prize that is paid twice.
 */
const money = () => me().data.userInfo.xianShi;

/**
 * Returns a live array that goes on filling while the test runs. Call it before the action whose
 * events matter, because earlier events are not in it. The listener is removed when the test ends,
 * so it does not reach into the next one.
 */
function heard<Name extends EventName>(name: Name): EventData<Name>[] {
  const all: EventData<Name>[] = [];
  const listener = new EventContract();
  listener.on(name, (data) => void all.push(data));
  onTestFinished(() => listener.off(name));
  return all;
}

describe('a two-step battle', () => {
  it('is asked for once, agrees with the realm, pays and closes', async () => {
    await enter();
    useMode(WORLD_EVENT, { meet: () => ({ enemy: TOUGH, extEffects: [9011] }) });
    const [before, results, closings] = [money(), heard(FightEvent.FIGHT_RESULT), heard(FightEvent.FIGHT_CLOSE)];
    // Not awaited on purpose: the same battle is asked for again while this call is still under
    // way, and the two together may send only one DATA request.
    fightMgr.fight(WORLD_EVENT, { id: 3, monsterTeam: TOUGH });
    await startBattle(WORLD_EVENT, { id: 3, monsterTeam: TOUGH });
    expect(requestsTo(FightProto.DATA)).toHaveLength(1);
    // The client simulates the battle itself, so deep equality with the realm's stored result
    // shows that both used the same seed, teams and extra effects as far as these change the
    // outcome.
    expect(fightMgr.current!.getCurInfo()).toEqual(me().data.battles[0]!.result);
    expect(fightMgr.getExtEffects()).toEqual([9011]);

    const result = await finishBattle();
    expect(money()).toBe(before + PRIZE);
    expect(results).toMatchObject([{ result: true, reward: [{ num: PRIZE }], body: { id: 3 } }]);
    // The result layer is still open here. A new battle must not be asked for, so the count of
    // DATA requests stays at one.
    await startBattle(WORLD_EVENT, { monsterTeam: EASY });
    expect(requestsTo(FightProto.DATA)).toHaveLength(1);

    await result.tap('btnClose');
    expect(closings).toMatchObject([{ result: true, isEscape: false }]);
    expect([fightMgr.hasFightLayer, fightMgr.fighting]).toEqual([false, false]);
    expect(fightDataMgr.getItem(fightMgr.getFightKey(WORLD_EVENT))).toBeUndefined();
  });

  it('takes no touches from the tap until its screen is there, also while its code loads', async () => {
    await enter();
    // Collects who would receive a touch in the middle of the screen at each moment before the
    // battle screen opens. If nobody listens there, `undefined` goes into the set and the
    // comparison with `lyLoading` alone fails.
    const touched = new Set<string | undefined>();
    const touch = () => {
      if (fightMgr.isEngaged && !isOpen('lyFight'))
        touched.add(listenersAt(middleOf(game.root.worldBounds()))[0]?.name);
    };
    // Takes one more sample at the moment the controller's code is being fetched, which the
    // samples after each frame could miss.
    const controller = async () => {
      touch();
      return FightController;
    };
    useMode(TASK, {}, { controller });
    game.on('after-update', touch);
    onTestFinished(() => game.off('after-update', touch));
    await startBattle(TASK, { monsterTeam: EASY });
    expect([isOpen('lyFight'), [...touched]]).toEqual([true, ['lyLoading']]);
  });

  it('carries hit points over and leaves the fallen out, as the realm does', async () => {
    await enter();
    const [fallen, hurt, halved] = formationMgr.get(EFormationType.DEFAULT).map(({ uniqueId }) => uniqueId);
    // Three forms of carried state: a card with no hit points left, one with absolute hit and
    // magic points, and one with a share of its full hit points.
    const carried = { [fallen!]: { curHp: 0 }, [hurt!]: { curHp: 900, curMp: 70 }, [halved!]: { hpPer: 0.5 } };
    // The client wants a list and the realm takes the map. Both come from `carried`, so the two
    // simulations start from the same state.
    const cardHpMpList = () => Object.entries(carried).map(([uniqueId, state]) => ({ uniqueId, ...state }));
    const monsters = [{ id: gxls.getter.getBossId(TOUGH), curHp: 77 }];
    useMode(TASK, { meet: () => ({ enemy: TOUGH, own: { carried }, monsters }) }, { cardHpMpList });
    await startBattle(TASK, { monsterTeam: TOUGH });
    const [own, enemies] = [fightMgr.current!.getCardsInfo(0), fightMgr.current!.getCardsInfo(1)];
    // Two digits of precision accept a difference below 0.005, which leaves room for rounding when
    // half of the hit points is turned into a whole number.
    expect(own.map(({ curHp, hp }) => curHp / hp)).toContainEqual(expect.closeTo(0.5, 2));
    // Five own cards remain because the fallen one does not take part. An enemy below 200 hit
    // points is the boss that starts with 77.
    expect([own.length, enemies.some(({ curHp }) => curHp < 200)]).toEqual([5, true]);
    expect(fightMgr.current!.getCurInfo()).toEqual(me().data.battles[0]!.result);
  });

  it.each([
    [{ monsterTeam: HOPELESS }, 'lyFightFailure'],
    [{ monsterTeam: HOPELESS, isAlwayWin: true }, 'lyFightSuccess'],
    [{ monsterTeam: EASY, isJump: true }, 'lyFightSuccess'],
  ] as const)('%o ends on %s', async (params, name) => {
    await enter();
    useMode(TASK);
    await startBattle(TASK, params);
    await finishBattle();
    // `in` asks whether the key exists, whatever its value. Only the last row has `isJump`, so it
    // expects the result layer without a battle screen, and the other two expect both.
    expect([isOpen(name), isOpen('lyFight')]).toEqual([true, !('isJump' in params)]);
  });

  it('leaves the player free after an empty formation, a refusal or a lost reply', async () => {
    await enter();
    // Only the first battle has an `id` and so uses WAR8, where no cards are placed. The later
    // ones get `undefined` and do not meet the empty formation.
    useMode(TASK, {}, { formationOf: ({ id }) => (id ? EFormationType.WAR8 : undefined) });
    const [errors, results] = [heard(FightEvent.PREPARE_ERROR), heard(FightEvent.FIGHT_RESULT)];
    await startBattle(TASK, { id: 1, monsterTeam: EASY });
    expect(alert.text).toBe(gutil_char('LYFORMATION_15'));
    await alert.cancel();

    await whileDelayed(FightProto.DATA, async () => {
      await startBattle(TASK, { monsterTeam: EASY });
      await wait(11);
    });
    await (await finishBattle()).tap('btnClose');
    // `splice(0)` hands over the events heard so far and empties the array, so that the check of
    // `results` further down sees only what the refused result brings.
    expect([errors.length, results.splice(0).length], 'a reply that needs more than ten seconds').toEqual([0, 1]);

    refuseNext(FightProto.DATA);
    await startBattle(TASK, { monsterTeam: EASY });
    expect([errors.length, fightMgr.isPreparing, fightMgr.fighting]).toEqual([1, false, false]);

    await startBattle(TASK, { monsterTeam: EASY });
    refuseNext(FightProto.RESULT);
    // A refused RESULT opens no result layer, which makes `finishBattle` reject. The outcome is
    // still announced once, without a reward, and the battle screen closes.
    await expect(finishBattle()).rejects.toThrow('No battle led to a result layer');
    expect(results).toEqual([expect.not.objectContaining({ reward: expect.anything() })]);
    expect(isOpen('lyFight')).toBe(false);

    const before = money();
    await startBattle(TASK, { monsterTeam: EASY });
    loseNextReply(FightProto.RESULT);
    await finishBattle();
    // The realm has handled the request and only its answer is lost. Asking again must bring the
    // result layer without a second payment, so the balance is `before + PRIZE` and not `before +
    // 2 * PRIZE`.
    expect([isOpen('lyFightSuccess'), money()]).toEqual([true, before + PRIZE]);
  });

  it('shows a one-step battle whose reply was lost', async () => {
    await enter();
    useMode(QIE_CUO, { isOneStep: true });
    const before = money();
    loseNextReply(FightProto.DATA_RESULT);
    await startBattle(QIE_CUO, { monsterTeam: EASY });
    await finishBattle();
    expect([isOpen('lyFightSuccess'), money()]).toEqual([true, before + PRIZE]);
    await layer('lyFightSuccess').tap('btnClose');

    await whileDelayed(FightProto.DATA_RESULT, async () => {
      await startBattle(QIE_CUO, { monsterTeam: EASY });
      // The player has waited a minute.
      fightMgr.isPreparing = false;
    });
    // The answer arrives after the preparing flag was cleared, so no battle opens any more. The
    // prize is already booked, and is therefore shown in a reward layer of its own.
    expect([layer('lyShowReward').textOf('num'), fightMgr.hasFightLayer]).toEqual([`${PRIZE}`, false]);
  });

  it('names the last problem of the trial cards in the formation, and sends nothing', async () => {
    await enter();
    useMode(TASK);
    const type = EFormationAssistType.TRYOUT;
    const trial = { id: 4201, lv: 1, star: 4, resonateCard: 'own' };
    // Each card has exactly one problem: this one still has three fights but its time is over,
    // while the next has a day left but no fights.
    cardStorage.add(type, { ...trial, uniqueId: 'expired', expiredTs: gd.sysTs - 1, fightNum: 3 });
    cardStorage.add(type, { ...trial, uniqueId: 'spent', expiredTs: gd.sysTs + DAY_MS, fightNum: 0 });
    // The last entry decides the text. With the order expired, spent the message is
    // LYFORMATION_20, which belongs to the spent card; the reverse order gives LYFORMATION_21 for
    // the expired one.
    const cases = { LYFORMATION_20: ['expired', 'spent'], LYFORMATION_21: ['spent', 'expired'] };
    for (const [key, order] of Object.entries(cases)) {
      const entries = order.map((uniqueId, index) => ({ uniqueId, type, position: index + 1 }));
      formationMgr.setOneFormationData(EFormationType.DEFAULT, entries);
      await startBattle(TASK, { monsterTeam: EASY });
      expect(alert.text).toBe(gutil_char(key));
      await alert.cancel();
    }
    expect(requestsTo(FightProto.DATA)).toEqual([]);
  });

  it('reports a defeat on escape, and ignores a finish that comes late', async () => {
    await enter();
    useMode(TASK);
    const closings = heard(FightEvent.FIGHT_CLOSE);
    await startBattle(TASK, { monsterTeam: EASY });
    const typeStr = fightMgr.fightingKey;
    fightMgr.close(true);
    // Imitates a playback that reports its end after the escape. It must neither announce a second
    // closing nor send a RESULT that would turn the defeat into something else.
    fightMgr.emit(FightEvent.FIGHT_FINISH, { force: true, typeStr });
    await wait();
    expect(closings).toMatchObject([{ result: false, isEscape: true }]);
    expect(requestsTo(FightProto.RESULT)).toEqual([]);
  });
});

describe('a one-step battle', () => {
  it('spars with another player, and can be watched again from the stored record', async () => {
    await enter();
    const bo = await join('Bo');
    // Keeps the realm's own rules for sparring and adds only that the battle is stored, since the
    // records are read back below.
    useMode(QIE_CUO, { ...realm().lists.battles[QIE_CUO], isKept: true });
    await startBattle(QIE_CUO, { ext: JSON.stringify({ uid: bo.uid }) });
    const outcome = fightMgr.current!.getCurInfo();
    const [stored] = realm().view(`fights-${me().uid}`);
    expect(JSON.parse(stored!.selfShow.cardsAttackInfo!)).toEqual(outcome!.self);
    // The other player's record is the mirror image: if this player won, Bo's `isWin` is false,
    // and this player's cards stand on Bo's target side.
    const [suffered] = realm().view(`fights-${bo.uid}`);
    expect([suffered!.isWin, suffered!.targetShow.cardsAttackInfo]).toEqual([
      !outcome!.win,
      stored!.selfShow.cardsAttackInfo,
    ]);
    expect(fightMgr.isQuick).toBe(true);
    await (await finishBattle()).tap('btnClose');
    // The single reply of a one-step battle has already settled it, so nothing is reported
    // afterwards.
    expect(requestsTo(FightProto.RESULT)).toEqual([]);

    loseNextReply(FightProto.GETFIGHTRECORDBYID);
    gui.openLayer('lyFightDetail', { fightId: stored!.id, fightType: QIE_CUO, subFightType: EFightSubType.QIECUO });
    await wait();
    expect(layer('lyFightDetail').textOf('enemy name')).toBe('Bo');
    await layer('lyFightDetail').tap('btnPlayBack');
    expect([isOpen('lyFightDetail'), fightMgr.current!.getCurInfo()]).toEqual([false, outcome]);
    // The comma expression ends the playback on every poll and then tests whether the battle is
    // gone. A replayed record closes without a result layer.
    await until(() => (playback.director!.over(), !fightMgr.fighting));
    expect(fightMgr.hasFightLayer).toBe(false);
  });

  it('shows only tips for a skipped victory in the arena, and frees the button when the line is down', async () => {
    await enter();
    useMode(
      LI_LIAN,
      { isOneStep: true, meet: (player) => ({ enemy: EASY, team: player.data.formations[1] }) },
      { formationOf: () => EFormationType.DEFAULT },
    );
    await cutConnection(() => startBattle(LI_LIAN, { monsterTeam: EASY, skipFight: true }));
    expect(fightMgr.isPreparing).toBe(false);
    // Called only to throw away the tips from the time without a connection, so that the next
    // check finds exactly the one tip for the prize.
    takeTips();
    await startBattle(LI_LIAN, { monsterTeam: EASY, skipFight: true });
    expect(takeTips()).toEqual([expect.stringContaining(`×${PRIZE}`)]);
    expect([fightMgr.hasFightLayer, fightMgr.fighting]).toEqual([false, false]);
  });
});

describe('a contest of several teams', () => {
  it('plays the battles of one reply in turn, as the realm fought them, and shows the reward once', async () => {
    await enter();
    const row = gxls.getter.getByIdAndName(EXlsName.FORMATION_TYPE, EFormationType.YFYK)!;
    // The second one defeats the player's first team, and is finished by the other.
    const teams = [EASY, 150].map((id) => ({ monsterTeam: gxls.getter.getMonsterTeamById(id) }));
    // The table row is shared by all code that reads it, so the added `teamNum` is deleted again
    // when the test ends.
    Object.assign(row, { teamNum: 2 });
    onTestFinished(() => void delete row.teamNum);
    const main = me().data.formations[EFormationType.DEFAULT]!;
    // Spreads one line-up over two teams: indexes 0 and 1 get positions 1 and 2, while index 2
    // gets 7, index 3 gets 8 and so on. The first team is thus a weak pair.
    const placed = main.map((entry, index) => ({ ...entry, position: index < 2 ? index + 1 : index + 5 }));
    formationMgr.setOneFormationData(EFormationType.YFYK, placed);
    // The same placement goes to the realm, because its contest is computed from its own copy of
    // the formation.
    await arrange(({ data }) => (data.formations[EFormationType.YFYK] = placed));

    let fought: FightInfo[] = [];
    const { routes } = realm().lists as object as Required<System>;
    const fightForMine = routes[FightProto.YFYK_FIGHT];
    // Replaces the route for this test to keep the results that the realm computed, in their
    // order. The former handler is put back at the end, since the routes object outlives the
    // request.
    routes[FightProto.YFYK_FIGHT] = (player) => {
      const { battles, answer } = contest(EFightType.YFYK, teamsOf(player, EFormationType.YFYK), teams);
      fought = battles.map(({ result }) => result);
      return { ...answer, reward: [{ id: EResourceId.XIAN_SHI, num: PRIZE }] };
    };
    onTestFinished(() => void (routes[FightProto.YFYK_FIGHT] = fightForMine));
    useMode(YFYK, {}, { controller: async () => YFYKFightController });

    await startBattle(YFYK);
    for (const _time of ['first', 'replayed']) {
      // A set keeps the order of insertion and holds each simulation once, however often a poll
      // sees the same one. It therefore ends as the list of battles in the order they were shown.
      const shown = new Set<FightData['fightLogic']>();
      await until(() => {
        shown.add(fightMgr.current?.fightLogic);
        playback.director!.over();
        return isOpen('lyFightSuccess');
      });
      expect([...shown].map((battle) => battle?.getCurInfo())).toEqual(fought);
      expect(fightMgr.current!.fightResult!.reward).toEqual([{ id: EResourceId.XIAN_SHI, num: PRIZE }]);
      fightMgr.replay();
    }
    // Two teams against two opponents give three battles: the first team beats EASY, then loses to
    // the second opponent, which the second team defeats.
    expect(fought.map(({ win }) => win)).toEqual([true, false, true]);
  });
});

describe('a hung-up battle', () => {
  const towers = {
    [ECampTowerType.WIND]: EFightSubType.SI_LING_FENG,
    [ECampTowerType.FIRE]: EFightSubType.SI_LING_HUO,
  };
  const [WIND, FIRE] = [ECampTowerType.WIND, ECampTowerType.FIRE] as const;
  // The camp selects the sub-type, and the sub-type is part of the battle key. Battles of two
  // towers therefore have separate records and can exist side by side.
  const floor = (camp: keyof typeof towers, idx = 1) => ({ id: camp, idx, monsterTeam: TOUGH, _$camp: camp });
  // Looks the record up on each call, because `pushItem` may put a new object under the same key
  // and a kept reference would go stale.
  const recordOf = (camp: keyof typeof towers) => fightDataMgr.getItem(getFightTypeKey(SI_LING_TOWER, towers[camp]))!;

  /** Towers of `floors` floors that go on by themselves. */
  async function enterTowers(floors = 1, keepsFighting = true) {
    await enter();
    class Chain extends FightController {
      protected override goOn({ fightType, subFightType, isWin }: FightData): boolean {
        // `keepFight` is reached only after a victory and only if the run shall go on by itself.
        // Otherwise false leads to the result layer.
        return keepsFighting && isWin && this._mgr.keepFight(fightType, subFightType);
      }
    }
    useMode(
      SI_LING_TOWER,
      { subTypeOf: ({ id }) => towers[id as keyof typeof towers] },
      {
        controller: async () => Chain,
        // With two floors, index 1 leads to a request for index 2, and index 2 gives `undefined`,
        // which ends the run.
        nextBattle: ({ req }) => (req.idx! < floors ? { ...req, idx: req.idx! + 1 } : undefined),
      },
    );
  }

  // The battle has to be on screen first: `setHangUpState` ignores a key that the director is not
  // playing, and a battle that has already sent its result.
  async function hangUp(camp: keyof typeof towers) {
    await startBattle(SI_LING_TOWER, floor(camp));
    fightMgr.setHangUpState(SI_LING_TOWER, towers[camp], true);
    await wait();
  }

  it('waits until the player is free, and each of two settles with its own seed and sub-type', async () => {
    await enterTowers();
    const before = money();
    await hangUp(WIND);
    await startBattle(SI_LING_TOWER, floor(FIRE));
    const result = await finishBattle();
    await result.tap('btnRank');
    await until(() => recordOf(WIND).state === EHangUpItemStatus.WAITSEND, 900);
    // Two seconds span several passes of the manager, which come every 0.3 seconds. The wind tower
    // stays in WAITSEND all that time, so the only RESULT is the one of the fire tower.
    await wait(2);
    expect(requestsTo(FightProto.RESULT)).toHaveLength(1);

    gui.closeLayer('lyFightRecord');
    await result.tap('btnClose');
    await until(() => isOpen('lyFightSuccess'), 5);
    await wait(2);
    expect(result.textOf('desc2 txt')).toBe('Tower of wind');
    expect(result.has('btnReplay')).toBe(false);
    await result.tap('btnClose');
    await wait(2);
    // Each tower has paid one prize, and no hung-up record is left behind.
    expect([money(), fightDataMgr.getHangupKeys(), fightMgr.hasFightLayer]).toEqual([before + 2 * PRIZE, [], false]);
  });

  it.each([
    ['shown', 'the connection drops', loseNextReply],
    ['shown', 'no reply comes', swallowNextReply],
    ['hung-up', 'the connection drops', loseNextReply],
    ['hung-up', 'no reply comes', swallowNextReply],
  ])('pays a %s battle once and shows its result when %s', async (how, _why, lose) => {
    await enterTowers();
    const before = money();
    lose(FightProto.RESULT);
    await (how === 'shown' ? startBattle(SI_LING_TOWER, floor(WIND)) : hangUp(WIND));
    playback.director!.over();
    await until(() => money() > before, 900);
    // An unanswered route is throttled for a second of real time.
    if (lose === swallowNextReply) await sleep(1000);
    // Leaves time for sending again. For a hung-up battle the counter grows by 0.3 with each pass;
    // after 34 of them it reads 10.2, which exceeds `RESEND_AFTER`, and the next pass repeats the
    // request.
    await until(() => fightMgr.hasResultLayer, 30);
    await wait(2);
    expect([layer('lyFightSuccess').textOf('panelReward num'), money()]).toEqual([`${PRIZE}`, before + PRIZE]);
  });

  it('shows the result of a battle that ended while the connection was down', async () => {
    await enterTowers();
    const before = money();
    await startBattle(SI_LING_TOWER, floor(WIND));
    await cutConnection(async () => {
      playback.director!.over();
      await wait(15);
    });
    await until(() => isOpen('lyFightSuccess'), 20);
    expect(money()).toBe(before + PRIZE);
  });

  it('comes back on screen in place of a new battle, and the next floor starts clean', async () => {
    await enterTowers(2);
    await hangUp(WIND);
    await wait(4);
    // Copied, because the background walk works on the record's own `operation` object, and the
    // comparison needs the position of this moment.
    const position = { ...recordOf(WIND).operation };
    expect(position).not.toEqual({ round: 0, subRound: 0 });
    await startBattle(SI_LING_TOWER, floor(WIND));
    // Starting the same tower brings the running battle back instead of fetching a new one, so
    // there is still only one DATA request.
    expect([isOpen('lyFight'), requestsTo(FightProto.DATA).length]).toEqual([true, 1]);

    await until(() => (playback.director!.over(), recordOf(WIND).req.idx === 2));
    // Resuming alone resets the state but leaves `isHangUp` and `operation` set. Both must be
    // cleared before the next floor, or it would begin in the middle or count as hung up.
    expect(recordOf(WIND)).toMatchObject({ isHangUp: false, operation: undefined });
    // `begin` does not touch `runRewards`, so the prizes of both floors are summed under one item.
    expect((await finishBattle()).textOf('panelReward num')).toBe(`${2 * PRIZE}`);
  });

  it('keeps the next floor in the background when the countdown of a result ends', async () => {
    await enterTowers(2, false);
    await hangUp(WIND);
    await open('lyBag');
    await until(() => isOpen('lyFightSuccess'), 900);
    await until(() => recordOf(WIND).req.idx === 2, 30);
    await wait();
    // The record has gone from SHOWINGRESULT back to RUNNING, and the next floor did not take the
    // screen from the player.
    expect([fightMgr.hasFightLayer, recordOf(WIND).state]).toEqual([false, EHangUpItemStatus.RUNNING]);
  });

  it('stays on screen for the next floor if the player has come back to it', async () => {
    await enterTowers(2, false);
    await hangUp(WIND);
    await startBattle(SI_LING_TOWER, floor(WIND));
    // Listening starts only now, so that closing the screen for the hang-up is not counted.
    const closed = heard(FightEvent.FIGHT_CLOSE);
    await finishBattle();
    await until(() => recordOf(WIND).req.idx === 2, 30);
    await wait();
    expect([closed, isOpen('lyFight')]).toEqual([[], true]);
  });

  it('goes on with its run in the background, and shows what it gained when a floor is refused', async () => {
    await enterTowers(5);
    await hangUp(FIRE);
    await open('lyBag');
    await until(() => recordOf(FIRE).req.idx === 2, 900);
    expect([isOpen('lyFight'), recordOf(FIRE).state]).toEqual([false, EHangUpItemStatus.RUNNING]);
    // Floor 2 is already running, so the next DATA request is the one for floor 3. Its refusal
    // ends the run with the prizes of floors 1 and 2.
    refuseNext(FightProto.DATA);
    await until(() => isOpen('lyFightSuccess'), 900);
    expect((await finishBattle()).textOf('panelReward num')).toBe(`${2 * PRIZE}`);
  });
});

describe('local battles', () => {
  it('plays a test battle from the stored line-ups and seed, the same each time', async () => {
    await enter();
    gd.local.set(TestFightKeys.cards[0], [{ id: 4201, lv: 20, star: 4, pos: 1, skill: 7101 }]);
    gd.local.set(TestFightKeys.cards[1], [{ id: 5201, lv: 20, star: 4, pos: 2 }]);
    gd.local.set(TestFightKeys.seed, 42);
    await startBattle(EFightTypeExt.TEST);
    const reports = fightMgr.current!.getReports();
    await until(() => (playback.director!.over(), isOpen('lyFightRecord')));
    gui.closeLayer('lyFightRecord');
    fightMgr.emit(FightEvent.TEST_RE_FIGHT);
    await wait();
    // Both checks are needed: another object proves that the battle was simulated anew, and equal
    // content proves that the stored seed and line-ups determine it completely.
    expect(fightMgr.current!.getReports()).not.toBe(reports);
    expect(fightMgr.current!.getReports()).toEqual(reports);
  });

  it('previews two teams without a result, and nothing for an unknown link', async () => {
    await enter();
    await startBattle(EFightTypeExt.PREVIEW, { linkId: -5 });
    expect(fightMgr.fighting).toBe(false);
    await startBattle(EFightTypeExt.PREVIEW, { sFormation: 40, eFormation: 30 });
    // The two formation numbers act as levels here, and side 1, the enemy's, takes its level from
    // `eFormation`.
    expect(fightMgr.current!.getRoleInfo(1)!.lv).toBe(30);
    await until(() => (playback.director!.over(), !fightMgr.fighting));
    expect(fightMgr.hasFightLayer).toBe(false);
  });
});
