import { describe, expect, it, vi } from 'vitest';
import {
  alert,
  cutConnection,
  enter,
  finishBattle,
  isOpen,
  layer,
  open,
  startBattle,
  takeTips,
  tapOutside,
  until,
  wait,
  whileDelayed,
} from '#play';
import { LOCALSTORAGE_KEYS } from '@/core/constants/storageKeys';
import { EXlsName, gd, gutil_char, gxls } from '@/game';
import { CommonFightController } from '../flow/controllers/commonFightController';
import { fightDataMgr } from '../flow/fightDataMgr';
import { fightMgr } from '../flow/fightMgr';
import { EASY, useMode } from '../flow/testing';
import { FightEvent, FightProto } from '../sim/kinds/fightProto';
import { ECampTowerType, EFightType } from '../sim/kinds/fightTypes';
import { EEffectType } from '../sim/terms/effectTerms';
import { BuffTriggerType } from '../stage/actors/changes';
import { fightActor } from '../stage/actors/fightActor';
import { fightDirector, PlayMode } from '../stage/fightDirector';
import { fightAssets } from '../stage/services/fightAssets';
import { fightSpeed } from '../stage/services/fightSpeed';
import { CampType } from '../stage/stageTypes';
import { buffTextOf } from './buffs/buffCard';

const { WORLD_EVENT, SI_LING_TOWER, TASK } = EFightType;
/** A team that holds out for some rounds and has no boss. */
const STURDY = 109;

/** Returns the screen once its buttons have come in. */
async function watch(type: EFightType, monsterTeam: number, id?: number) {
  useMode(type, {}, { controller: async () => CommonFightController });
  await startBattle(type, { monsterTeam, id, _$camp: ECampTowerType.WIND });
  await until(() => layer('lyFight').has('btnEscape'));
  await wait();
  return layer('lyFight');
}

describe('the battle screen', () => {
  it('steps through the speeds, remembers the last, and skips to a result that can be replayed', async () => {
    await enter();
    const screen = await watch(WORLD_EVENT, STURDY);
    expect(screen.textOf('lbRound')).toBe('Round 1/20');
    await screen.tap('btnSpeed');
    await screen.tap('btnSpeed');
    expect([screen.textOf('btnSpeed tag'), fightSpeed.speedRate]).toEqual(['×3', 3]);
    expect(gd.user.get(LOCALSTORAGE_KEYS.SPEED_IDX, 0)).toBe(2);

    await until(() => fightDirector.round >= 3 || fightDirector.isFinish);
    if (!fightDirector.isFinish) await screen.tap('btnJump');
    const result = await finishBattle({ watch: true });
    await result.tap('btnReplay');
    expect([fightMgr.hasResultLayer, fightActor.getCurHp(CampType.RIGHT)]).toEqual([
      false,
      fightActor.getMaxHp(CampType.RIGHT),
    ]);
    expect(screen.textOf('lbRound')).toBe('Round 1/20');
    await finishBattle();
  });

  it('tells a new player why speed and skip are locked, and lets them escape', async () => {
    await enter('new');
    gd.user.set(LOCALSTORAGE_KEYS.SPEED_IDX, 2);
    const screen = await watch(WORLD_EVENT, EASY + 3);
    await screen.tap('btnSpeed');
    await screen.tap('btnJump caption');
    expect(takeTips()).toEqual([
      expect.stringContaining('Double speed'),
      expect.stringContaining('Skipping is locked'),
    ]);
    expect([fightSpeed.speedRate, fightDirector.isFinish]).toEqual([1, false]);

    const key = fightMgr.fightingKey;
    await screen.tap('btnEscape');
    await alert.confirm();
    expect([isOpen('lyFight'), fightDataMgr.getItem(key), takeTips()]).toEqual([
      false,
      undefined,
      [gutil_char('LYFIGHT_3')],
    ]);
  });

  it('hangs a battle up and resumes it with the hit points and buffs of that moment', async () => {
    await enter();
    const screen = await watch(SI_LING_TOWER, STURDY);
    await until(() => fightDirector.round === 2);
    const key = fightMgr.fightingKey;
    const state = () => fightActor.cards().map((card) => [card.id, card.hp, card.getBuffs().map(({ id }) => id)]);
    // The position counts the record being played as done, so the director is stopped behind it.
    fightDirector.mode = PlayMode.STEP;
    await wait(8);
    const before = state();
    await screen.tap('btnHangUp');
    expect(isOpen('lyFight')).toBe(false);

    fightDataMgr.checkHangUpFight(key);
    await wait(0.1);
    expect(state()).toEqual(before);
    expect(layer('lyFight').textOf('lbRound')).toBe('Round 2/20');
  });

  it('waits for a lost connection in place of beginning without pictures', async () => {
    await enter();
    await watch(WORLD_EVENT, STURDY);
    const begin = vi.spyOn(fightDirector, 'beginAction');
    const load = vi.spyOn(fightAssets, 'load').mockImplementation((_url, _kind, done) => done?.());
    await cutConnection(async () => {
      fightDirector.emit(FightEvent.FIGHT_START);
      await wait(3);
      expect(begin).not.toHaveBeenCalled();
    });
    await wait(1);
    expect(begin).toHaveBeenCalledOnce();
    load.mockRestore();
    begin.mockRestore();
  });

  it.each([false, true])('begins a blessed battle once its dialog is read; tapped early: %s', async (isTapped) => {
    await enter();
    const { getByIdAndName } = gxls.getter;
    vi.spyOn(gxls.getter, 'getByIdAndName').mockImplementation((table, id) =>
      table === EXlsName.GLOBAL_TASK ? ({ skills: [9011] } as never) : getByIdAndName.call(gxls.getter, table, id),
    );
    const screen = await watch(TASK, STURDY, 1);
    if (isTapped) await screen.tap('btnBlessing');
    await until(() => isOpen('lyBlessingOfNvWa'));
    await wait(2);
    vi.restoreAllMocks();
    expect(fightDirector.roundSubIdx).toBe(0);
    await tapOutside();
    expect(fightDirector.roundSubIdx).toBeGreaterThan(0);
    expect(gd.user.get(LOCALSTORAGE_KEYS.NUQIFIRSTOPEN, false)).toBe(true);
  });

  it('closes together with what the player has opened over it', async () => {
    await enter();
    useMode(WORLD_EVENT);
    await startBattle(WORLD_EVENT, { monsterTeam: EASY });
    await open('lyFightBuffs', { fightType: WORLD_EVENT });
    await (await finishBattle()).tap('btnClose');
    expect([isOpen('lyFight'), isOpen('lyFightBuffs')]).toEqual([false, false]);
  });

  it('shows no buffs over or after a result that was still on its way', async () => {
    await enter();
    await watch(WORLD_EVENT, STURDY);
    await whileDelayed(FightProto.RESULT, async () => {
      fightDirector.over();
      await open('lyBuffList');
    });
    expect([fightMgr.hasResultLayer, isOpen('lyBuffList')]).toEqual([true, false]);
  });

  it("lists a card's buffs by kind and follows their changes", async () => {
    await enter();
    useMode(WORLD_EVENT);
    await startBattle(WORLD_EVENT, { monsterTeam: STURDY });
    const { id, rawId: cardId, camp } = fightActor.cards(CampType.LEFT)[0]!;
    const place = (buff: number, uniqueId: number) => {
      const { icon = '' } = gxls.getter.getByIdAndName(EXlsName.BUFF_BASE, buff)!;
      const look = { icon, anim: '', spine: '', effectType: EEffectType.ATTR };
      fightActor.buff({
        type: BuffTriggerType.INIT,
        value: 1,
        id: buff,
        uniqueId,
        ...look,
        list: [{ id, camp, value: 0 }],
      });
    };
    place(11, 9001);
    place(51, 9002);
    const list = await open('lyBuffList', { id, cardId, camp });
    place(11, 9003);
    await wait();
    expect(list.text).toMatch(/Burning.*x2/s);
    await list.tap('btnNegative');
    expect(list.text).not.toContain('Burning');
    await list.tap('btnPositive');
    expect(list.text).toContain('Burning');
  });
});

it('the buff choice takes the marked buff by a tap or when its time is up', async () => {
  await enter();
  const [onSelect, onClose] = [vi.fn().mockReturnValueOnce(false), vi.fn()];
  const offer = { type: TASK, tipTop: '', buffs: [4111, 5201, 9103].map(buffTextOf), onSelect, onClose };
  const choice = await open('lyBuffSelect', { ...offer, autoTime: 5, canClose: false });
  await choice.tap('buff', 1);
  await choice.tap('btnConfirm');
  await tapOutside();
  await choice.tap('buff', 2);
  await wait(10);
  expect([onSelect.mock.calls, isOpen('lyBuffSelect')]).toEqual([[[1], [2]], true]);

  await open('lyBuffSelect', offer);
  await tapOutside();
  expect(onClose).toHaveBeenCalledOnce();
});
