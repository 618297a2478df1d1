import { describe, expect, it, onTestFinished } from 'vitest';
import { closeAll, enter, finishBattle, isOpen, layer, me, startBattle, takeProblems, until, wait } from '#play';
import { formationMgr } from '@/cards/formation/formationMgr';
import { EFormationType } from '@/cards/formation/formationTypes';
import { LOCALSTORAGE_KEYS } from '@/core/constants/storageKeys';
import { getRandomItems } from '@/core/math/random';
import { assets } from '@/engine/assets/assets';
import { game } from '@/engine/game';
import { Node } from '@/engine/node';
import { Skeleton } from '@/engine/skeleton/skeleton';
import { eventDispatcher, EXlsName, gd, gxls } from '@/game';
import { fightDataMgr } from '../flow/fightDataMgr';
import { fightMgr } from '../flow/fightMgr';
import { ECardSimpleType } from '../flow/flowTypes';
import type { PlayedReports } from '../flow/reportWalk';
import { TOUGH, useMode } from '../flow/testing';
import { FightEvent } from '../sim/kinds/fightProto';
import { EFightType } from '../sim/kinds/fightTypes';
import { seed } from '../sim/random';
import { randomTeam } from '../sim/randomTeams';
import { EFightDetailType } from '../sim/terms/reportTerms';
import { fightActor } from './actors/fightActor';
import { fightDirector } from './fightDirector';
import { LINK_LENGTH } from './layout';
import { fightAssets } from './services/fightAssets';
import { CampType, SIDES } from './stageTypes';
import { fightAnim } from './views/fightAnim';
import { fightFloat, FloatType } from './views/fightFloat';

const { WORLD_EVENT } = EFightType;
/** Long frames keep the test quick; the playback must not depend on their length. */
const LONG_FRAME = 1 / 12;
/** A big skill that is shown as three hits. */
const THREE_HITS = 4201;
const NORMAL_ATTACK = 8002;

/** A fallen card shows no rage, whatever it had left. */
const bars = (hp: number, mp: number) => ({ hp, mp: hp > 0 ? mp : 0 });

const shownBars = () =>
  SIDES.map((camp) => Object.fromEntries(fightActor.cards(camp).map(({ id, hp, mp }) => [id, bars(hp, mp)])));

/** Hit points and rage by side and card as the simulation has them at its end. A revival can exceed what a bar holds. */
function simulatedBars() {
  const { self, target } = fightDirector.fightData!.fightLogic!;
  return [self, target].map(({ cards }) =>
    Object.fromEntries(cards.map(({ id, hp, curHp, curMp }) => [id, bars(Math.min(hp, Math.max(0, curHp)), curMp)])),
  );
}

/** Plays until the condition holds or the battle ends, and returns the bars of the frame before that. */
async function play(isEnough = () => false) {
  let shown = shownBars();
  for (let frame = 0; !fightDirector.isFinish && !isEnough(); frame++) {
    if (frame > 20_000) throw new Error('The battle does not end');
    if (assets.loading) await wait(0);
    shown = shownBars();
    game.step(LONG_FRAME);
  }
  return shown;
}

async function leave(): Promise<void> {
  fightMgr.leave(WORLD_EVENT, fightMgr.getSubFightType(WORLD_EVENT));
  closeAll();
  await wait(0.1);
}

/** Starts a battle against monsters whose report or sides are changed before the screen loads it. */
async function startChanged(change: (reports: PlayedReports) => PlayedReports, simple = ECardSimpleType.CARD) {
  await enter();
  useMode(WORLD_EVENT, { meet: () => ({ enemy: TOUGH }) });
  await startBattle(WORLD_EVENT, { monsterTeam: TOUGH });
  const record = fightMgr.current!;
  record.inStallOptions[1]!.simple = simple;
  fightDirector.installReport(change(record.getReports()!), record);
  fightDirector.emit(FightEvent.FIGHT_START);
}

describe('the playback', () => {
  it('brings 200 random battles to the end that the simulation and the realm have', { timeout: 900_000 }, async () => {
    await enter();
    gd.user.set(LOCALSTORAGE_KEYS.SPEED_IDX, 2);
    const draw = seed(18);
    // The realm draws its seeds with Math.random.
    const { random } = Math;
    Math.random = seed(3);
    onTestFinished(() => void (Math.random = random));
    const cardIds = Object.values(gxls.getter.getConfigByName(EXlsName.CARD_BASE)!).map(({ id }) => id);
    const enemy = () => {
      const { cards, role } = randomTeam(draw, 70, 8, 3 + Math.floor(draw() * 4));
      return { cards, role: role! };
    };
    useMode(WORLD_EVENT, { meet: () => ({ enemy: enemy() }) });
    const counts = () => {
      fightAssets.clear();
      return { nodes: Node.count, listeners: eventDispatcher.listeners + game.listeners };
    };
    let warm: ReturnType<typeof counts> | undefined;

    for (let battle = 0; battle < 200; battle++) {
      const team = getRandomItems(cardIds, 6, draw).map((id, index) => ({
        uniqueId: `first-${id}`,
        position: index + 1,
      }));
      formationMgr.set(EFormationType.DEFAULT, team);
      await wait(0);
      fightMgr.fight(WORLD_EVENT);
      await until(() => fightActor.cards().length);
      const { win } = me().data.battles[0]!.result;
      const { typeStr, subFightType } = fightMgr.current!;
      const isMidway = () => fightDirector.roundIdx >= 1 && fightDirector.roundSubIdx > battle % 7;

      if (battle % 4 === 1) {
        await play(isMidway);
        fightDirector.over();
      } else if (battle % 4 === 2) {
        await play(isMidway);
        fightMgr.setHangUpState(WORLD_EVENT, subFightType, true);
        for (let step = 0; step < battle % 3; step++) fightDataMgr.getItem(typeStr)!.update(10);
        await wait(0.1);
        if (fightDataMgr.checkHangUpFight(typeStr)) await wait(0.1);
      }
      if (fightMgr.fighting) {
        const isSkipped = fightDirector.isFinish;
        const beforeTheEnd = await play();
        const expected = simulatedBars();
        // The director sets the bars from the simulation when it finishes; the records alone must have led there too.
        if (!isSkipped) expect(beforeTheEnd, `battle ${battle}`).toEqual(expected);
        expect(shownBars(), `battle ${battle}`).toEqual(expected);
        await until(() => fightMgr.hasResultLayer);
        expect([isOpen('lyFightSuccess'), me().data.battles], `battle ${battle}`).toEqual([win, []]);
      } else {
        // It has run to its end in the background.
        await until(() => (fightMgr.update(0.5), fightMgr.hasResultLayer));
      }
      expect(game.timeScale).toBe(1);
      await leave();
      if (battle === 99) warm = counts();
    }
    expect(counts()).toEqual(warm);
  });

  it.each([ECardSimpleType.BOSS, ECardSimpleType.LI_HUI])('plays a side of figures of kind %i', async (simple) => {
    await startChanged((reports) => reports, simple);
    const beforeTheEnd = await play();
    expect(beforeTheEnd).toEqual(simulatedBars());
  });

  it('drains a bar hit by hit, above the effects, and then gives it back to its token', async () => {
    await startChanged(() => {
      const [caster, victim] = [0, 1].map((side) => fightMgr.current!.getCardsInfo(side)[0]!);
      const blow = { id: victim!.id, isSelf: false, value: -300, finalValue: victim!.curHp - 300, extType: [] };
      const skill = { id: THREE_HITS, uniqueId: 1, selfId: caster!.id, isSelf: true, subDetails: [] };
      return [[{ ...skill, type: EFightDetailType.ATTACK, targets: [blow] }]];
    });
    await wait();
    const victim = fightActor.card({ id: fightMgr.current!.getCardsInfo(1)[0]!.id, camp: CampType.RIGHT })!;
    const token = fightAnim.anim(victim.anim)!.node;
    const ring = token.search('bars')!;
    for (let hit = 0; hit < 3; hit++) {
      const { hp } = victim;
      await play(() => victim.hp !== hp);
      const drawn = token.parent!.drawOrder().filter(({ name }) => name === 'effect' || name === 'bars');
      expect([hp - victim.hp, drawn.at(-1)?.name]).toEqual([100, 'bars']);
    }
    await wait(4);
    expect(token.isAncestorOf(ring)).toBe(true);
  });

  it("marks the target of a normal attack and strikes it in the caster's camp", async () => {
    await startChanged(() => {
      const [caster, victim] = [0, 1].map((side) => fightMgr.current!.getCardsInfo(side)[0]!);
      const blow = { id: victim!.id, isSelf: false, value: -300, extType: [] };
      const skill = { id: NORMAL_ATTACK, uniqueId: 1, selfId: caster!.id, isSelf: true, subDetails: [] };
      return [[{ ...skill, type: EFightDetailType.ATTACK, targets: [blow] }]];
    });
    await play(() => fightDirector.roundSubIdx > 0);
    const [caster, victim] = SIDES.map((camp, side) =>
      fightActor.card({ id: fightMgr.current!.getCardsInfo(side)[0]!.id, camp })!,
    );
    const effects = (name: RegExp) =>
      fightAssets.node('panel_fight')!.children.filter((node) => name.test(node.getComponent(Skeleton)?.path ?? ''));
    const tip = effects(/link/)[0]!.toWorld({ x: LINK_LENGTH, y: 0 });
    const middle = fightAnim.anim(victim!.anim)!.node.toWorld({ x: 0, y: 0 });
    expect(Math.hypot(tip.x - middle.x, tip.y - middle.y)).toBeLessThan(20);

    await play(() => effects(/cut/).length > 0);
    const { cardCamp } = gxls.getter.getByIdAndName(EXlsName.CARD_BASE, caster!.rawId)!;
    const name = ['yin', 'yang', 'wind', 'fire', 'water', 'soil', 'saint'][cardCamp - 1];
    expect(effects(/cut/).map((node) => node.getComponent(Skeleton)!.path.split('.')[1])).toEqual([name]);
  });

  it('logs records that it cannot play and goes on', async () => {
    await startChanged(([first, ...rest]) => {
      const sound = first!.find((record) => 'targets' in record && record.type === 'attack')!;
      const bad = [
        { ...sound, selfId: 404 },
        { ...sound, targets: [{ id: 404, isSelf: false, value: -1, extType: [] }] },
        { ...sound, type: 'dance' as EFightDetailType },
      ];
      return [[...bad, ...first!], [], [], ...rest] as PlayedReports;
    });
    expect(await play()).toEqual(simulatedBars());
    expect(takeProblems().join()).toMatch(
      /PARSE-SKILL:actor.*PARSE-SKILL-TARGET:actor.*undefined {2}FightDetailType:dance/s,
    );
  });

  it('releases an action whose view never reports back', async () => {
    await startChanged((reports) => reports);
    await wait();
    const mute = fightActor.cards(CampType.LEFT)[0]!;
    fightAnim.anim(mute.anim)!.active = () => {};
    expect(await play()).toEqual(simulatedBars());
    expect(takeProblems().join()).toContain('is stuck');
  });

  it('merges the repeated floats of one combatant', async () => {
    await startChanged((reports) => reports);
    await wait();
    const at = { x: 0, y: 0 };
    for (const text of ['Shared', 'Steadfast', 'Shared']) fightFloat.float(at, text, FloatType.Buff, 'texts');
    for (const hit of [-100, -250]) fightFloat.float(at, hit, FloatType.Normal, 'numbers');
    await wait(0.1);
    expect(
      layer('lyFight')
        .text.match(/Shared|Steadfast|-\d+/g)
        ?.sort(),
    ).toEqual(['-350', 'Shared', 'Steadfast']);
    await play();
  });

  it('cancels a forced finish when the battle is closed meanwhile', async () => {
    await startChanged((reports) => reports);
    await wait();
    fightDirector.over(true);
    await wait(1);
    expect(fightMgr.hasResultLayer).toBe(false);
    await leave();
    await startBattle(WORLD_EVENT, { monsterTeam: TOUGH });
    await wait(2);
    expect([fightDirector.isFinish, fightMgr.hasResultLayer]).toEqual([false, false]);
    fightDirector.over(true);
    await finishBattle({ watch: true });
  });
});
