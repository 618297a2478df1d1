/** Template activities are put together from parts. Each kind of part has one entry in `templateKinds`. */
import type { Turn, TurnPhase } from '@/activities/tables/activityTurns';
import type { ETemplateSubActivity, TemplateSubActivityRow } from '@/activities/tables/activityRows';
import { activityTypeOfRow, partsOf, placeOfPoint } from '@/activities/template/templateRules';
import type { TemplateActivityInfo, TemplateParts } from '@/activities/template/templateTypes';
import { gxls } from '@/config/gxls';
import type { PointCell } from '@/config/lookups/pointText';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import type { ETemplateActivityId } from '@/core/constants/activities';
import { EStatusCode } from '@/core/constants/statusCode';
import { assign, isRecord } from '@/core/data/objects';
import { addDays, getDayStartTime } from '@/core/time/days';
import { EPointCycleType, type EPointKey } from '@/shell/points/pointKeys';
import type { RewardItem } from '@/net/proto/messages';
import type { Purchase } from '../../recharge/products';
import type { CalendarEvent } from '../../server/calendar';
import type { Tally } from '../../server/limits';
import type { Player } from '../../server/player';
import { Refusal, refuse } from '../../server/system';
import { activity, type ActivityParts, openTurnOf, turnOf } from '../activities';
import { countInTurn, turnCounts } from '../turnCounts';
import { turnTally } from '../turnTallies';

/** A part of a running activity. */
export interface Part {
  activityId: number;
  /** The activity's row in the timetable. */
  key: string;
  turn: Turn;
  row: TemplateSubActivityRow;
}

type Reward = RewardItem[] | Refusal;

/** What the parts of one kind do. The shared routes call these; without an entry, they refuse. */
export interface TemplateKind {
  /** Its members of the activity's record. */
  record?(player: Player, part: Part): TemplateParts;
  /** The points that its tasks ask for. They are counted from the beginning of the turn. */
  points?(row: TemplateSubActivityRow): readonly PointCell[];
  /** Runs after one of the activity's points has been counted, before the record is sent. */
  counted?(player: Player, part: Part): void;
  draw?(player: Player, part: Part, request: { num: number; spendType: number }): Reward;
  claim?(player: Player, part: Part, taskId: number): Reward;
  buy?(player: Player, part: Part, request: { shopId: number; shopItemId: number; num: number }): Reward;
  takeGift?(player: Player, part: Part, shopId: number): Reward;
  setWish?(player: Player, part: Part, itemId: number): Refusal | void;
  drawWish?(player: Player, part: Part, request: { num: number; spendType: number }): Reward;
  /** The goods of a pack that the part sells, and what its purchase does beside giving them. */
  pack?(player: Player, part: Part, purchase: Purchase): readonly Goods[] | Refusal;
  sold?(player: Player, part: Part, purchase: Purchase): void;
}

export const templateKinds: Partial<Record<ETemplateSubActivity, TemplateKind>> = {};

/** The timetable's key of each activity that the realm runs. */
const keys = new Map<number, string>();

export const templateIds = (): number[] => [...keys.keys()];
export const keyOfTemplate = (activityId: number): string | undefined => keys.get(activityId);

/** Runs a template activity by its row in the timetable. List the result in the system's `events`. */
export function templateActivity(
  key: string,
  activityId: ETemplateActivityId,
  hooks: Pick<ActivityParts, 'begin' | 'end'> = {},
): CalendarEvent<TurnPhase> {
  keys.set(activityId, key);
  // Its times are part of its own record.
  return activity(key, { ...hooks, rotateInfo: () => ({}) });
}

/** The parts of an activity's current or latest turn. */
export function partsIn(player: Player, activityId: number, kind?: ETemplateSubActivity): Part[] {
  const key = keys.get(activityId);
  const turn = key && turnOf(player, key);
  return turn ? partsOf(activityId, kind).map((row) => ({ activityId, key, turn, row })) : [];
}

/** A part that the player may use now: by its id, or the activity's first one of a kind. */
export function openPart(
  player: Player,
  activityId: number,
  wanted: { id: number } | { kind: ETemplateSubActivity },
): Part | Refusal {
  const key = keys.get(activityId);
  if (!key || !openTurnOf(player, key)) return refuse(EStatusCode.NOT_OPEN);
  const isWanted = ({ row }: Part) => ('id' in wanted ? row.id === wanted.id : row.type === wanted.kind);
  return partsIn(player, activityId).find(isWanted) ?? refuse(EStatusCode.INVALID_PARAM);
}

/** When the next day of a part's turn begins, and with it new tries; 0 on the last day. */
export function nextDayOf({ realm }: Player, { turn }: Part): number {
  const midnight = addDays(getDayStartTime(realm.now()), 1);
  return midnight < turn.endTs ? midnight : 0;
}

/** Where a part counts something that starts over with each turn, or on each of its days or weeks. */
export const partTally = (
  { realm }: Player,
  { key, turn, row }: Part,
  what: string,
  cycle = EPointCycleType.MONTHLY,
): Tally => turnTally(`${key}.${row.id}.${what}`, turn, cycle, realm.now());

// --- The record

/** An activity is known to the client from its preview until its end. */
function isKnown(player: Player, { previewTs, startTs, endTs }: Turn): boolean {
  const now = player.realm.now();
  return (previewTs || startTs) <= now && now < endTs;
}

/** What the client knows of an activity; with `members`, only those. */
export function templateInfoOf(
  player: Player,
  activityId: number,
  members?: readonly (keyof TemplateParts)[],
): TemplateActivityInfo | undefined {
  const parts = partsIn(player, activityId);
  const [first] = parts;
  if (!first || !isKnown(player, first.turn)) return undefined;
  const { startTs, endTs } = first.turn;
  const info: TemplateActivityInfo = { activityId, activityType: activityTypeOfRow(activityId), startTs, endTs };
  const details: TemplateParts = { point: pointsIn(player, first) };
  for (const part of parts) join(templateKinds[part.row.type]?.record?.(player, part) ?? {}, details);
  const chosen = Object.entries(details).filter(([name]) => !members || members.some((member) => member === name));
  return assign(info, Object.fromEntries(chosen));
}

/** Adds what one part contributes. Parts of the same kind share their lists. */
function join(source: object, target: object): void {
  const into = target as Record<string, unknown>;
  for (const [key, value] of Object.entries(source)) {
    const before = into[key];
    if (Array.isArray(before) && Array.isArray(value)) into[key] = [...before, ...value];
    else if (isRecord(before) && isRecord(value)) join(value, before);
    else into[key] = value;
  }
}

/** Everything that runs, in the order in which the activities were registered. */
export const templateDataOf = (player: Player) => ({
  infos: [...keys.keys()].flatMap((id) => templateInfoOf(player, id) ?? []),
});

/** Sends an activity's record after a change, or only some of its members. */
export function notifyTemplate(player: Player, activityId: number, ...members: (keyof TemplateParts)[]): void {
  const info = templateInfoOf(player, activityId, members.length ? members : undefined);
  if (info) player.notify({ activity: { template: { infos: [info] } } });
}

// --- Points

const pointIds = new WeakMap<object, Set<number>>();

/** The points that an activity's tasks ask for. Everything that a player does is looked up here, so they are kept. */
function pointIdsOf(activityId: number): Set<number> {
  const row = gxls.getter.getByIdAndName(EXlsName.TEMPLATE_ACTIVITY, activityId);
  if (!row) return new Set();
  const known = pointIds.get(row);
  if (known) return known;
  const cells = partsOf(activityId).flatMap((part) => templateKinds[part.type]?.points?.(part) ?? []);
  const ids = new Set(cells.map((cell) => gxls.getter.xlxItem2Array(cell)[0]!));
  pointIds.set(row, ids);
  return ids;
}

/** Counts what a player does for the tasks of these activities. */
export function countInTemplates(player: Player, point: EPointKey, value: number): void {
  const ids = gxls.getter.getPointIdsByKey(point);
  for (const [activityId, key] of keys) {
    const wanted = ids.filter((id) => pointIdsOf(activityId).has(id));
    const turn = wanted.length ? openTurnOf(player, key) : undefined;
    if (!turn) continue;
    for (const id of wanted) countInTurn(player, key, turn, id, value);
    const details: TemplateParts = {};
    for (const part of partsIn(player, activityId)) {
      const kind = templateKinds[part.row.type];
      if (!kind?.counted) continue;
      kind.counted(player, part);
      join(kind.record?.(player, part) ?? {}, details);
    }
    details.point = pointsIn(player, { key, turn, activityId });
    player.notify({ activity: { template: { infos: [{ activityId, ...details }] } } });
  }
}

/** What the player has done for a point since the turn, its week or its day began. */
export function turnPoint(player: Player, { key, turn }: Pick<Part, 'key' | 'turn'>, point: PointCell): number {
  const [id = 0] = gxls.getter.xlxItem2Array(point);
  const cycle = gxls.getter.getByIdAndName(EXlsName.GLOBAL_POINT, id)?.cycleType;
  return turnCounts(player, key, cycle, turn)[id] ?? 0;
}

/** Counts a point for the tasks of one activity alone. The caller sends the new record. */
export function raisePoint(player: Player, { activityId, key, turn }: Part, point: EPointKey, value: number): void {
  const wanted = pointIdsOf(activityId);
  for (const id of gxls.getter.getPointIdsByKey(point)) if (wanted.has(id)) countInTurn(player, key, turn, id, value);
}

function pointsIn(player: Player, part: Pick<Part, 'activityId' | 'key' | 'turn'>): TemplateParts['point'] {
  const points: NonNullable<TemplateParts['point']> = {};
  for (const id of pointIdsOf(part.activityId)) {
    const place = placeOfPoint(id);
    if (place) ((points[place.cycle] ??= {}).keyValue ??= {})[place.key] = turnPoint(player, part, id);
  }
  return points;
}
