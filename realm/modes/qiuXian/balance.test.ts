import { expect, it, onTestFinished, vi } from 'vitest';
import { samplePlayer } from '@/battle/attributes/samplePlayer';
import { FightProto } from '@/battle/sim/kinds/fightProto';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { seed } from '@/battle/sim/random';
import { hasFallen } from '@/cards/battleCard';
import { EFormationAssistType } from '@/cards/cardTypes';
import { EFormationType, FormationProto } from '@/cards/formation/formationTypes';
import { gxls } from '@/config/gxls';
import { QiuXianProto } from '@/modes/qiuXian/qiuXianProto';
import { nextRowOf, roadEventOf } from '@/modes/qiuXian/qiuXianRules';
import { EQiuXianEventType as Type, ERelicDifficulty, LAST_FLOOR } from '@/modes/qiuXian/qiuXianTypes';
import { strongestTeam } from '../../cards/formation.system';
import type { Player } from '../../server/player';
import { ask, newPlayer, openTestRealm } from '../../server/testing';
import { stepAt } from './roll';
import { runOf } from './run';

const { SELF, ROBOT } = EFormationAssistType;
const RUNS = 5;
const TOP_CARD_LEVEL = 120;

const fallen = (player: Player) =>
  runOf(player)
    .cardHpMpList.filter((card) => hasFallen(card))
    .map((card) => card.uniqueId);

/** Places the strongest cards that still stand. */
function renewTeam(player: Player, type = EFormationType.QIU_XIAN): boolean {
  const lost = fallen(player);
  const living = [
    ...player.view.cards.map((card) => ({ type: SELF, card })),
    ...runOf(player).assistList.map((card) => ({ type: ROBOT, card })),
  ].filter(({ card }) => !lost.includes(String(card.uniqueId)));
  const formations = strongestTeam(living.map(({ card }) => card)).map((entry) => ({
    ...entry,
    type: living.find(({ card }) => card.uniqueId === entry.uniqueId)!.type,
  }));
  return formations.length > 0 && !ask(player, FormationProto.SET, { type, formations }).rc;
}

/** Fights on until the battle is won or nobody is left. */
function fight(player: Player): boolean {
  while (renewTeam(player) || !ask(player, QiuXianProto.SHI_YONG_FU_HUO).rc) {
    if (!renewTeam(player)) return false;
    const row = nextRowOf(runOf(player))!;
    const { monsterTeam } = row.events[row.eventIdx]!;
    const { data } = ask(player, FightProto.DATA, { type: EFightType.QIU_XIAN, id: row.id, monsterTeam });
    const { key, result } = player.view.battles.at(-1)!;
    ask(player, FightProto.RESULT, { seed: data!.seeds, typeStr: key, info: JSON.stringify(result) });
    if (result.win) return true;
  }
  return false;
}

/** The place that a careful player would pick. */
function choose(player: Player): number {
  const run = runOf(player);
  const help = [Type.REVIVE, Type.RECOVER];
  const wishes = fallen(player).length > 1 ? [...help, Type.HIRE, Type.BOX] : [Type.HIRE, Type.BOX, Type.FIGHT];
  const costOf = (eventId: number) => {
    const { eventType, eventStar = 0 } = roadEventOf(eventId)!;
    return (wishes.includes(eventType) ? wishes.indexOf(eventType) : wishes.length) + eventStar / 10;
  };
  const places = nextRowOf(run)!.events.flatMap(({ eventId }, idx) =>
    gxls.getter.validRelicRoute(run.rowList, run.curRow, idx) ? [{ idx, cost: costOf(eventId) }] : [],
  );
  return places.toSorted((a, b) => a.cost - b.cost)[0]!.idx;
}

/** Plays a run as far as it goes. Throws where the realm refuses a step, since the player would be stuck there. */
function play(player: Player): { isDone: boolean; floor: number; fallen: number } {
  const step = (route: string, request: object) => {
    const { rc } = ask(player, route, request);
    if (rc) throw new Error(`${route} is refused: ${rc}`);
  };
  step(QiuXianProto.CHOOSE_DIFFICULTY, { difficulty: ERelicDifficulty.NORMAL });
  for (let lost = 0; ; lost = Math.max(lost, fallen(player).length)) {
    const run = runOf(player);
    const row = nextRowOf(run);
    if (!row) return { isDone: true, floor: run.curFloor, fallen: lost };
    if (run.curFloor < LAST_FLOOR && run.curRow === run.rowList.length - 2) {
      step(QiuXianProto.QIAN_JIN, { difficulty: ERelicDifficulty.NORMAL });
      continue;
    }
    const idx = choose(player);
    const { eventId, hireList } = row.events[idx]!;
    step(QiuXianProto.XUAN_ZE, { idx, eventId, uniqueId: String(hireList?.[0]?.uniqueId ?? '') });
    const { eventType } = roadEventOf(eventId)!;
    if (eventType === Type.FIGHT && !fight(player)) return { isDone: false, floor: run.curFloor, fallen: lost };
    if (eventType === Type.SHOP) step(QiuXianProto.GOU_MAI, { isGiveUp: true });
    const { optionalBuffs, curRow } = runOf(player);
    step(QiuXianProto.QIAN_JIN, optionalBuffs.length ? { buff: optionalBuffs[0], curRow } : {});
  }
}

it('a run suits a team of its level, and is too hard for one far below', async () => {
  const { realm, stop } = await openTestRealm();
  onTestFinished(stop);
  onTestFinished(() => void vi.restoreAllMocks());
  vi.spyOn(Math, 'random').mockImplementation(seed(7));

  /** Players with cards of this share of what their level asks for, and a second team behind the first. */
  const runsAt = (level: number, share: number) =>
    Array.from({ length: RUNS }, (_, number) => {
      const player = newPlayer(realm, `${level}-${share}-${number}`);
      const strength = Math.min(TOP_CARD_LEVEL, Math.round(stepAt(level) * share));
      const { cards, growth } = samplePlayer(seed(100 * level + number), strength);
      const reserve = samplePlayer(seed(number), strength - 10).cards.map((card) => ({
        ...card,
        uniqueId: `2-${card.id}`,
      }));
      Object.assign(player.data, {
        cards: [...cards, ...reserve],
        shenQi: growth.shenQi,
        treasures: growth.lingBao?.actList,
      });
      player.data.userInfo.lv = level;
      renewTeam(player, EFormationType.DEFAULT);
      return play(player);
    });
  const fitting = runsAt(45, 1);
  expect(fitting.filter(({ isDone }) => isDone).length).toBeGreaterThan(RUNS / 2);
  expect(fitting.some((run) => run.fallen > 0)).toBe(true);
  // These have no gear, which later levels count on.
  expect(runsAt(80, 1).every(({ floor }) => floor > 1)).toBe(true);
  expect(runsAt(45, 0.55).every(({ floor, isDone }) => floor === 1 && !isDone)).toBe(true);
});
