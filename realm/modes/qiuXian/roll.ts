// What a floor offers. It is drawn and saved when the floor begins.
import type { ResolvedTeam } from '@/battle/attributes/monsterAccessor';
import { ECardQuality, ECareerType } from '@/cards/cardTypes';
import { EFormationType } from '@/cards/formation/formationTypes';
import type { CardItem } from '@/cards/store/cardItem';
import { gxls } from '@/config/gxls';
import { getConfigByFilter } from '@/config/lookups/tableRows';
import type { CardRow } from '@/config/rows/cards';
import { EXlsName } from '@/config/xlsName';
import { BASE_VALUE } from '@/core/constants/numbers';
import { getRandomWeight, shuffled } from '@/core/math/random';
import { factorsOf, roadEventOf, roadRowsOf } from '@/modes/qiuXian/qiuXianRules';
import {
  EQiuXianEventType,
  type ERelicDifficulty,
  type RoadEvent,
  type RoadEventRow,
  type RoadRow,
  type RoadRowRecord,
} from '@/modes/qiuXian/qiuXianTypes';
import { cardAt, formationOf, refreshPower } from '../../cards/formation.system';
import type { Player } from '../../server/player';

const MARKET_GOODS = 4;
const OFFERED_RELICS = 3;
/** One card of each is for hire. */
const HIRED_CAREERS = [ECareerType.TIE_JIA, ECareerType.MAN_WU, ECareerType.FU_ZHU];

/** How often relics of a quality are found on each floor. */
const RELIC_WEIGHTS: Partial<Record<number, readonly [number, number, number]>> = {
  3: [6, 3, 1],
  4: [3, 4, 4],
  5: [1, 2, 4],
};

/** The step of the road of monster teams, which towers and chapters share, that players of a level can just take. */
export const stepAt = (level: number): number => Math.min(200, Math.round(1.7 * level - 6));

/** The same for a power. */
const stepOf = (power: number): number => 56 * Math.log(power) - 649;

/** The weakest enemies of a level, as a share of those that suit it. */
const LEAST = 0.9;

/** A run suits the team that sets out. Whoever is stronger than his level asks has it easier, and a neglected team fails. */
function matchOf({ view: { userInfo } }: Player): ResolvedTeam {
  const most = stepAt(userInfo.lv);
  return gxls.getter.getMonsterTeamById(Math.round(Math.min(most, Math.max(LEAST * most, stepOf(userInfo.ce || 1)))));
}

/** The event's share of a fair match. */
function enemyOf(player: Player, { teams = [], rate = BASE_VALUE }: RoadEventRow, strength: number): ResolvedTeam {
  const [, lv, star, match] = matchOf(player);
  return [shuffled(teams)[0]!, lv, star, Math.round((match * rate * strength) / BASE_VALUE)];
}

/** The qualities of cards for hire. The second is for players who have all cards of the first. */
const HIRED_QUALITIES = [ECardQuality.SHEN, ECardQuality.TIAN];

/** As strong as the best card of the player's main team, and of kinds that neither it nor the run has. */
function hirelings(player: Player, row: number): CardItem[] {
  const team = formationOf(player, EFormationType.DEFAULT).flatMap((entry) => cardAt(player, entry) ?? []);
  const hired = player.view.qiuXian.run?.assistList ?? [];
  const lv = Math.max(player.view.userInfo.lv, ...team.map((card) => card.lv));
  const star = Math.max(1, ...team.map((card) => card.star));
  const isTaken = (card: CardRow) => [...team, ...hired].some(({ id }) => id === card.id);
  return HIRED_CAREERS.flatMap((career) => {
    const pools = HIRED_QUALITIES.map((quality) =>
      getConfigByFilter(
        EXlsName.CARD_BASE,
        (card) => card.career === career && card.quality === quality && !isTaken(card),
      ),
    );
    const [card] = shuffled(pools.find(({ length }) => length) ?? []);
    return card ? [{ uniqueId: `hired-${row}-${card.id}`, id: card.id, lv, star }] : [];
  });
}

function rollEvent(player: Player, eventId: number, row: number, strength: number): RoadEvent {
  const event = roadEventOf(eventId)!;
  if (event.eventType === EQiuXianEventType.FIGHT) return { eventId, monsterTeam: enemyOf(player, event, strength) };
  if (event.eventType === EQiuXianEventType.HIRE) return { eventId, hireList: hirelings(player, row) };
  if (event.eventType !== EQiuXianEventType.SHOP) return { eventId };
  const goods = shuffled(gxls.getter.getGlobalParamById('qiuXianGoods') ?? []);
  return { eventId, shopItems: goods.slice(0, MARKET_GOODS), shopBuyItems: [] };
}

function drawEvents({ eventNum, fixed = [], drawn = [] }: RoadRow): number[] {
  const events = [...fixed];
  while (events.length < eventNum) {
    const left = drawn.filter(([id]) => !events.includes(id)).map(([id, weight]) => ({ id, weight }));
    if (!left.length) break;
    events.push(getRandomWeight(left)[0]!.id);
  }
  return shuffled(events);
}

/** A floor whose events are still unknown, as long as the player has not chosen a difficulty. */
export const blankFloor = (floor: number): RoadRowRecord[] =>
  roadRowsOf(floor).map(({ id }) => ({ id, eventIdx: -1, events: [] }));

export function rollFloor(player: Player, floor: number, difficulty: ERelicDifficulty): RoadRowRecord[] {
  const { strength } = factorsOf(difficulty);
  refreshPower(player);
  return roadRowsOf(floor).map((row, index) => ({
    id: row.id,
    eventIdx: index ? -1 : 0,
    events: drawEvents(row).map((event) => rollEvent(player, event, row.id, strength)),
  }));
}

/** Rows with a station of each of these kinds, for a character that starts on the way. */
export const stationsOf = (player: Player, row: number, types: readonly EQiuXianEventType[]): RoadEvent[] =>
  types.map((type) => {
    const event = getConfigByFilter(EXlsName.RELIC_EVENT, ({ eventType }) => eventType === type)[0]!;
    return rollEvent(player, event.id, row, 1);
  });

/** The relics on offer after an event; none once the run owns them all. */
export function drawRelics(floor: number, owned: readonly number[]): number[] {
  const offered: number[] = [];
  const pool = (gxls.getter.getGlobalParamById('qiuXianRelics') ?? []).filter((id) => !owned.includes(id));
  while (offered.length < Math.min(OFFERED_RELICS, pool.length)) {
    const left = pool.filter((id) => !offered.includes(id)).map((id) => ({ id, weight: relicWeight(id, floor) }));
    offered.push(getRandomWeight(left)[0]!.id);
  }
  return offered;
}

const relicWeight = (id: number, floor: number): number => {
  const { quality = 3 } = gxls.getter.getByIdAndName(EXlsName.TRICKS_SKILLS, id) ?? {};
  return RELIC_WEIGHTS[quality]?.[floor - 1] ?? 1;
};
