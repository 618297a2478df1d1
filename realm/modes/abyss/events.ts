/** What the players meet in the abyss, and how it ends. */
import { gxls } from '@/config/gxls';
import { getConfigByFilter } from '@/config/lookups/tableRows';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import type { ELogId } from '@/core/constants/logIds';
import { EStatusCode } from '@/core/constants/statusCode';
import { getRandomWeight } from '@/core/math/random';
import { isFight, isMonster } from '@/modes/abyss/explore/exploreRules';
import { floorOf, LINK } from '@/modes/abyss/shenYuanRules';
import { EShenYuanOpenState, ESymyEventType, type SymyEnemy, type SymyEvent } from '@/modes/abyss/shenYuanTypes';
import type { SymyEventRow } from '@/modes/abyss/shenYuanRows';
import { ELogRecordType } from '@/shell/common/commonEvents';
import { formationOf, sideOf } from '../../cards/formation.system';
import { briefOf, briefPowerOf, nameOf } from '../../player/brief';
import { purchasesOf } from '../../recharge/orders.system';
import { groupOf } from '../../server/gameServers';
import { isLinkOpen } from '../../server/links';
import { writeLog } from '../../server/logs';
import type { Player } from '../../server/player';
import type { Realm } from '../../server/realm';
import { refuse, type Refusal } from '../../server/system';
import { goodsOf } from '../trials/trials';
import { abyssOf, changeAbyss, phaseOf } from './season';
import { earn, teamOf } from './teams';

export const eventRow = (id: number | undefined): SymyEventRow | undefined =>
  gxls.getter.getByIdAndName(EXlsName.SYMY_EVENT, id);

/** Why the player can't explore now. */
export function closedTo(player: Player): Refusal | undefined {
  if (!isLinkOpen(player, LINK) || phaseOf(player) !== EShenYuanOpenState.START) return refuse(EStatusCode.NOT_OPEN);
  return teamOf(player) ? undefined : refuse(EStatusCode.ABYSS_NO_TEAM);
}

// --- Meeting something

/** How many characters of about the player's power may stand in the way. */
const RIVALS = 5;

/** Somebody of about the player's power from another team. */
function rivalOf(player: Player): Player | undefined {
  const mates = teamOf(player)?.members ?? [player.uid];
  const { ce } = player.view.userInfo;
  const distance = (other: Player) => Math.abs(briefPowerOf(other) - ce);
  const rivals = groupOf(player.sid)
    .flatMap((sid) => [...player.realm.standInsOf(sid), ...player.realm.playersOf(sid)])
    .filter(({ uid }) => !mates.includes(uid))
    .map((other) => ({ other, far: distance(other) }))
    .sort((a, b) => a.far - b.far)
    .slice(0, RIVALS);
  return rivals[Math.floor(Math.random() * rivals.length)]?.other;
}

const healthOf = (cards: readonly { baseAttr: { hp?: number } }[]) =>
  cards.reduce((sum, { baseAttr }) => sum + (baseAttr.hp ?? 0), 0);

/** The monsters of an event, with a share of their hit points left. */
export function enemyOfEvent({ eventContent }: SymyEventRow, left = 1) {
  const monsterTeam = eventContent![0][0]!;
  const maxHp = gxls.getter.getMonsterTeamHp(monsterTeam);
  return { monsterTeam, hp: Math.round(left * maxHp), maxHp };
}

function enemyFor(player: Player, row: SymyEventRow): SymyEnemy | undefined {
  if (isMonster(row.eventType)) return enemyOfEvent(row);
  const rival = rivalOf(player);
  if (!rival) return undefined;
  const { uid, gender, clothes, ce } = briefOf(rival);
  const maxHp = healthOf(sideOf(rival, formationOf(rival)).cards);
  if (!maxHp) return undefined;
  return { player: { uid, name: nameOf(rival), gender, clothes, ce }, hp: maxHp, maxHp };
}

/** Whether the trader that the player has met is still there. */
export const isOfferOpen = (player: Player): boolean =>
  abyssOf(player).liBao.some(({ expiredTs }) => expiredTs > player.realm.now());

function canMeet(player: Player, { eventType, eventContent }: SymyEventRow): boolean {
  if (eventType !== ESymyEventType.LI_BAO) return true;
  return !isOfferOpen(player) && gxls.getter.checkLimit({ record: purchasesOf(player) }, eventContent![0][0]!);
}

/** Ends a meeting with a rival who has left the game or stands there without cards. */
export function dropGoneRival(player: Player): void {
  const rival = abyssOf(player).event?.data?.player;
  if (!rival?.uid) return;
  const other = player.realm.character(rival.uid);
  if (!other || other.isDeleted || !formationOf(other).length) changeAbyss(player).event = null;
}

/** Draws something that lives on the player's floor. */
export function drawEvent(player: Player): SymyEvent {
  const floor = floorOf(abyssOf(player));
  const rows = getConfigByFilter(EXlsName.SYMY_EVENT, (row) => row.floor === floor && canMeet(player, row));
  const row = getRandomWeight(rows)[0]!;
  if (!isFight(row.eventType)) return { id: row.id };
  const data = enemyFor(player, row);
  return data ? { id: row.id, data } : drawEvent(player);
}

// --- Its end

/** What an event pays. */
export const spoilsOf = (id: number): Goods[] => goodsOf(...(eventRow(id)?.eventReward ?? []));

/** Counts what the player has finished, and returns what it pays. `bonus` is added to its score. */
export function finishEvent(player: Player, id: number, bonus = 0): Goods[] {
  const { eventCounts } = changeAbyss(player);
  eventCounts[id] = (eventCounts[id] ?? 0) + 1;
  earn(player, { score: (eventRow(id)?.score ?? 0) + bonus, hearts: 0 });
  return spoilsOf(id);
}

/** Counts the crystals among what the player gets. */
export function countHearts(player: Player, goods: readonly Goods[]): void {
  const { symySyzxId } = gxls.getter.getYyzcBaseConfig();
  const hearts = goods.reduce((sum, [id, num]) => sum + (id === symySyzxId ? num : 0), 0);
  if (hearts) earn(player, { score: 0, hearts });
}

// --- The logs

const extOf = ({ icon = 0, headIconFrame }: ReturnType<typeof briefOf>, goods: readonly Goods[]) => [
  String(icon),
  String(headIconFrame?.id ?? 0),
  JSON.stringify(goods.map(([id, num]) => ({ id, num }))),
];

/** Writes down what a player has done, with the event's text as the last parameter. */
export function logOwn(player: Player, text: ELogId, event: number, goods: readonly Goods[] = []): void {
  const ext = extOf(briefOf(player), goods);
  writeLog(player, ELogRecordType.SYMY_SELF, text, [eventRow(event)?.txtDesc], ext);
}

/** The same for the whole team. The text's first parameter is the name of `who`. */
export function logForTeam(
  { realm, members }: { realm: Realm; members: readonly string[] },
  who: Player,
  text: ELogId,
  event: number,
  goods: readonly Goods[] = [],
): void {
  const ext = extOf(briefOf(who), goods);
  for (const uid of members) {
    const mate = realm.players.get(uid);
    if (mate) writeLog(mate, ELogRecordType.SYMY_TEAM, text, [nameOf(who), eventRow(event)?.txtDesc], ext);
  }
}
