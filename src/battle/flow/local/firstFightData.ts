import { EAttackValue, EFightDetailType, type ReportRecord } from '@/battle/sim/terms/reportTerms';
import type { PlayedReports } from '../reportWalk';

export interface ScriptedCard {
  id: number;
  hp: number;
  mp: number;
  /** 0 keeps the card off the board until a "new-card" record brings it in. */
  position: number;
}

/** The talk between the two rounds, in GLOBAL_GUIDE. */
export const FIRST_FIGHT_TALK = 100201;

const [HERO, BOSS] = [7201, 7301];
const BOSS_HP = 500_000_000;
const EXPOSED = 45;
const BLOW = 8_888_888;

const team: ScriptedCard[] = [
  { id: 4201, hp: 7_000_000, mp: 100, position: 2 },
  { id: 5201, hp: 5_000_000, mp: 100, position: 4 },
  { id: 2201, hp: 5_000_000, mp: 100, position: 5 },
  { id: 1201, hp: 5_000_000, mp: 100, position: 6 },
];

const record = (
  type: EFightDetailType,
  id: number,
  selfId: number,
  targets: ReportRecord['targets'],
): ReportRecord => ({
  type,
  id,
  uniqueId: id,
  selfId,
  isSelf: selfId !== BOSS,
  targets,
  subDetails: [],
});

/** A critical hit. `hp` is what each victim had before. */
const strike = (caster: number, skill: number, damage: number, victims: readonly { id: number; hp: number }[]) =>
  record(
    EFightDetailType.ATTACK,
    skill,
    caster,
    victims.map(({ id, hp }) => ({
      id,
      isSelf: id !== BOSS,
      value: -damage,
      finalValue: Math.max(hp - damage, 0),
      isCritical: true,
      extType: [EAttackValue.CRITICAL],
    })),
  );

const exposeBoss = (caster: number) =>
  record(EFightDetailType.BUFF_INIT, EXPOSED, caster, [{ id: BOSS, isSelf: false, value: 1, extType: [] }]);

const bossAfter = (blows: number) => [{ id: BOSS, hp: BOSS_HP - blows * BLOW }];

/** A defender's own skill is no attack, so the boss borrows the judgement of the saints. */
const BOSS_SKILL = 7101;

/** A card's big skill has the id of the card. */
const reports: PlayedReports = [
  [
    ...team.flatMap(({ id }, turn) => [strike(id, id, BLOW, bossAfter(turn)), ...(turn < 2 ? [exposeBoss(id)] : [])]),
    strike(BOSS, BOSS_SKILL, 6_600_000, team),
    { type: 'guide', id: FIRST_FIGHT_TALK },
  ],
  [{ type: 'new-card', id: 1, isSelf: true, selfId: HERO }, strike(HERO, HERO, 999_999_999, bossAfter(team.length))],
];

/** The battle of a new player's dream. Each list has the player's side first. */
export const FIRST_FIGHT_DATA = {
  mvp: HERO,
  role: [
    { lv: 0, shenQi: [], model: { actor: 0, mounts: 0 } },
    { lv: 0, shenQi: [], model: { actor: BOSS, mounts: 0 } },
  ],
  cards: [
    [{ id: HERO, hp: 1_000_000, mp: 100, position: 0 }, ...team],
    [{ id: BOSS, hp: BOSS_HP, mp: 0, position: 1 }],
  ],
  reports,
} as const;
