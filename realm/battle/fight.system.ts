import type { MonsterState, MonsterTeam, ResolvedTeam } from '@/battle/attributes/monsterAccessor';
import type { FightInfo } from '@/battle/sim/fightManager';
import type { BattleRules } from '@/battle/sim/kinds/battleRules';
import { FightProto, getFightTypeKey } from '@/battle/sim/kinds/fightProto';
import type { EFightSubType, EFightType } from '@/battle/sim/kinds/fightTypes';
import type { FormationEntry } from '@/cards/formation/formationTypes';
import { teamOf } from '@/cards/formation/teamOf';
import { gxls } from '@/config/gxls';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { EStatusCode } from '@/core/constants/statusCode';
import { getFightMonsterRole } from '@/core/data/monsterRole';
import { clone } from '@/core/data/objects';
import type { RequestOf, ResponseOf } from '@/core/events/reply';
import { type BattleNotes, keepBattle } from './fightRecords.system';
import { endFight } from './fought';
import { newSeed, type Replay, simulate } from './simulate';
import { formationOf, refreshPower, type Side, sideOf, type SideOptions } from '../cards/formation.system';
import { asText, parseRecord } from '../server/json';
import { type PromisedTry, promiseTry, takePromised, type Tries } from '../server/limits';
import type { Player } from '../server/player';
import { Refusal, refuse, system } from '../server/system';

export type FightRequest = RequestOf<'main.fightHandler.prepare'>;

/** The player or stand-in whom a request names, unless the account was deleted since he was shown. */
export function opponentIn({ realm }: Player, { ext }: Pick<FightRequest, 'ext'>): Player | undefined {
  const opponent = realm.character(asText(parseRecord(ext).uid));
  return opponent?.isDeleted ? undefined : opponent;
}

/** What a battle costs. */
export interface Price {
  /** It takes one of these tries. Without any left, the battle is refused. */
  tries: Tries;
  /** Buys a try if none is left. The client has asked the player. */
  mayBuy?: boolean;
  /** A lost battle costs nothing. */
  onlyIfWon?: boolean;
}

/** The enemy, the rules and the price of one battle. */
export interface Encounter<Terms = unknown> extends Pick<BattleRules, 'isPvp' | 'round'> {
  /** A monster team or another player's side. `monsters` is the state that earlier battles left them in. */
  enemy: MonsterTeam | Side;
  monsters?: MonsterState[];
  /** The player's team. By default it is the formation of the battle type. */
  team?: FormationEntry[];
  /** The mode's changes to the player's cards, and the extra skills of their side. */
  own?: SideOptions;
  extEffects?: number[];
  /** A side that the mode has stored. It fights in place of `team`. */
  side?: Side;
  price?: Price;
  /** What `settle` must know about this moment, such as the round of the run. It is saved with the battle. */
  terms?: Terms;
}

/** A battle that the realm has simulated and the client is still showing. */
export interface Battle {
  /** The battle's type and sub-type. A player has at most one battle per key. */
  key: string;
  seed: number;
  request: FightRequest;
  /** The team that fought. The result refers to its cards by position. */
  team: FormationEntry[];
  result: FightInfo;
  /** Set if the battle is kept for replay. */
  replay?: Replay;
  /** What was agreed when the battle began. */
  agreed: { terms?: unknown; price?: PromisedTry; onlyIfWon?: boolean };
}

/** What a battle brings. `notes` are stored with a battle that is kept. */
interface Outcome {
  reward?: Goods[];
  ext?: unknown;
  notes?: BattleNotes;
}

/**
 * A mode's rules for its battles.
 *
 * **A battle that was begun counts.** `meet` and `settle` usually run in two requests, since the client shows the battle
 * in between. That takes minutes, or a night if the device falls asleep. Until then the day, the run or the event may
 * have ended, or the player has used up his tries elsewhere. So `meet` checks and agrees on everything, and `settle`
 * refuses nothing: it pays for the battle that was agreed on, and leaves a new run as it is. The price takes care of
 * itself. A battle that is never settled costs and changes nothing; it keeps its seed when it is prepared again. Where
 * the player can get the same prize in another way, such as by a sweep, call `giveUpBattle`.
 *
 * `play/interruptions/battles.test.ts` checks this for all kinds.
 */
export interface BattleKind<Terms = unknown> {
  /** The rewards are settled with the seed, so a player can't preview the outcome and back out. */
  isOneStep?: boolean;
  /** Whether both players can look the battle up later, with its replay or just with its statistics. */
  isKept?: boolean | 'statistics';
  /** Returns the sub-type, for a type whose row in FIGHT_TYPE_PARA has none. */
  subTypeOf?(request: FightRequest): EFightSubType;
  /** Validates the request, and names the enemy, the price and the terms. In a battle of two requests it changes nothing. */
  meet(player: Player, request: FightRequest): Encounter<Terms> | Refusal;
  /** Runs after a win or a loss, with the terms from `meet`. The mode saves its progress and returns the reward. */
  settle?(player: Player, battle: Battle, terms: Terms): Outcome | void;
}

/** Types a kind whose `settle` uses its terms. */
export const battleOnTerms = <Terms>(kind: BattleKind<Terms>): BattleKind<Terms> => kind;

declare module '../server/system' {
  interface Lists {
    /** The battles that can be fought. */
    battles: { [Type in EFightType]?: BattleKind };
  }
  interface PlayerRecord {
    /** Battles that have been simulated but not settled. */
    battles: Battle[];
    /** The last settled battle of each key, for a client that asks again because the reply was lost. */
    settledBattles: { key: string; seed: number; answer: Settled }[];
  }
}

type Prepared = ResponseOf<'main.fightHandler.prepare'>;
type Settled = ResponseOf<'main.fightHandler.reward'>;

const kindOf = ({ realm }: Player, type: number | undefined): BattleKind | undefined =>
  realm.lists.battles[type as EFightType];
const rulesOf = (type: EFightType) => gxls.getter.getByIdAndName(EXlsName.FIGHT_TYPE_PARA, type);

/** Teams without a level of their own follow the player's. */
const fitted = ({ data }: Player, team: MonsterTeam): ResolvedTeam =>
  gxls.getter.transformMonsterTeam(team, { roleLv: data.userInfo.lv });

/** The client fights the team named in its request, so check that it matches the server's. */
function isNamed(player: Player, team: ResolvedTeam, named: unknown): boolean {
  return [named].flat()[0] === team[0] && String(fitted(player, named as MonsterTeam)) === String(team);
}

const isSide = (enemy: MonsterTeam | Side): enemy is Side => typeof enemy === 'object' && 'cards' in enemy;

/** A monster team as a side, with what earlier battles left of it. */
export function monsterSideOf(team: MonsterTeam, states?: readonly MonsterState[]): Side {
  const cards = gxls.getter.getMonsterTeam(team, states);
  return { role: getFightMonsterRole(gxls.getter.calcICardsCE(cards)), cards };
}

/** Meets the enemy, and fixes what `settle` can rely on. */
function agree(player: Player, kind: BattleKind, request: FightRequest) {
  const encounter = kind.meet(player, request);
  if (encounter instanceof Refusal) return encounter;
  const { terms, price } = encounter;
  const promised = price && promiseTry(player, price.tries, price.mayBuy);
  if (promised instanceof Refusal) return promised;
  return { encounter, agreed: { terms, price: promised, onlyIfWon: price?.onlyIfWon } };
}

/** Simulates a whole battle. */
export function fight(
  player: Player,
  kind: BattleKind,
  request: FightRequest,
): { battle: Battle; answer: Prepared } | Refusal {
  const type: EFightType = request.type!;
  const agreement = agree(player, kind, request);
  if (agreement instanceof Refusal) return agreement;
  const { encounter, agreed } = agreement;
  const formation = formationOf(player, rulesOf(type)?.formation);
  const { enemy, monsters, team = teamOf(formation), own, extEffects, isPvp = false, round } = encounter;

  refreshPower(player);
  const self = encounter.side ?? sideOf(player, team, own);
  if (!self.cards.length) return refuse(EStatusCode.FORMATION_EMPTY);
  const monsterTeam = isSide(enemy) ? undefined : fitted(player, enemy);
  if (monsterTeam && !isNamed(player, monsterTeam, request.monsterTeam)) return refuse(EStatusCode.DATA_CHANGE);

  const key = getFightTypeKey(type, kind.subTypeOf?.(request) ?? rulesOf(type)?.subtype ?? 0);
  // An unsettled battle keeps its seed. Otherwise a player could prepare again and again until the seed wins.
  const seeds = player.view.battles.find((battle) => battle.key === key)?.seed ?? newSeed();
  const target = isSide(enemy) ? enemy : monsterSideOf(monsterTeam!, monsters);
  const { result, replay } = simulate(type, { ...self, extEffects }, target, { seeds, isPvp, round });
  const answer = {
    seeds,
    isPvp,
    round,
    duel: replay.duel,
    extEffects,
    monsterHpMpList: monsters,
    ce: self.role.ce,
    ...(isSide(enemy) && { target: JSON.stringify(enemy) }),
  };
  return {
    battle: { key, seed: seeds, request: { ...request }, team, result, agreed, ...(kind.isKept && { replay }) },
    answer,
  };
}

/** Stores the battle for its player, and for the one who was attacked. */
function keep(player: Player, { request, seed, result, replay }: Battle, notes?: BattleNotes): void {
  if (!replay) return;
  const type: EFightType = request.type!;
  const hasReplay = kindOf(player, type)?.isKept !== 'statistics';
  const attacked = asText((parseRecord(replay.target).role as { uid?: unknown }).uid);
  for (const uid of [player.uid, attacked])
    if (player.realm.players.has(uid))
      keepBattle(player.realm, uid, { type, seed, result, replay }, { ...notes, hasReplay });
}

function settle(player: Player, kind: BattleKind, battle: Battle): Settled {
  const { request, result, agreed } = battle;
  const type: EFightType = request.type!;
  const { terms, price, onlyIfWon } = agreed;
  if (price && (result.win || !onlyIfWon)) takePromised(player, price);
  const { reward, ext, notes } = kind.settle?.(player, battle, terms) ?? {};
  keep(player, battle, notes);
  return { reward: endFight(player, type, result.win, reward), ext };
}

/** Fights a battle of one request, and returns all that the client needs to show it. */
export function fightAtOnce(player: Player, request: FightRequest): (Prepared & Settled) | Refusal {
  const kind = kindOf(player, request.type);
  if (!kind?.isOneStep) return refuse(EStatusCode.NOT_OPEN);
  const fought = fight(player, kind, request);
  if (fought instanceof Refusal) return fought;
  return { ...fought.answer, ...settle(player, kind, fought.battle) };
}

/** Ends an unsettled battle, because the player has just been paid for the same enemy in another way. */
export function giveUpBattle(player: Player, type: EFightType): void {
  if (player.view.battles.some(({ request }) => request.type === type))
    player.data.battles = player.data.battles.filter(({ request }) => request.type !== type);
}

export default system({
  start: () => ({ battles: [], settledBattles: [] }),

  routes: {
    [FightProto.DATA](player, request) {
      const kind = kindOf(player, request.type);
      if (!kind || kind.isOneStep) return refuse(EStatusCode.NOT_OPEN);
      const fought = fight(player, kind, request);
      if (fought instanceof Refusal) return fought;
      const battle = { ...fought.battle, agreed: clone(fought.battle.agreed) };
      player.data.battles = [...player.data.battles.filter(({ key }) => key !== battle.key), battle];
      return fought.answer;
    },

    [FightProto.RESULT](player, { seed, info, typeStr }) {
      const { battles, settledBattles } = player.data;
      const isMeant = (each: { key: string; seed: number }) => each.key === typeStr && each.seed === seed;
      const battle = battles.find(isMeant);
      const kind = battle && kindOf(player, battle.request.type);
      if (!kind) return settledBattles.find(isMeant)?.answer ?? refuse(EStatusCode.DATA_CHANGE);
      if (parseRecord(info).win !== battle.result.win) {
        console.warn(`${player.uid} claims another end of battle ${battle.key} than it had`);
        return refuse(EStatusCode.BATTLE_RESULT_WRONG);
      }
      battles.splice(battles.indexOf(battle), 1);
      const answer = settle(player, kind, battle);
      const others = settledBattles.filter(({ key }) => key !== battle.key);
      player.data.settledBattles = [...others, { key: battle.key, seed: battle.seed, answer: clone(answer) }];
      return answer;
    },

    [FightProto.DATA_RESULT]: fightAtOnce,

    [FightProto.MONSTER_TEAM](player, { monsterTeam = 0 }) {
      if (!gxls.getter.getByIdAndName(EXlsName.MONSTER_TEAM, monsterTeam)) return refuse(EStatusCode.INVALID_PARAM);
      return { monsterTeam: fitted(player, monsterTeam) };
    },
  },
});
