// The client and the realm share these lookups in the buildings' tables.
import type { PerkOptions } from '@/battle/attributes/growthOptions';
import { getDongTianFreeNum } from '@/battle/attributes/perks';
import { EFightType, EWorldBuildingType } from '@/battle/sim/kinds/fightTypes';
import { gxls } from '@/config/gxls';
import { getConfigByFilter, getTxt, goodsOf } from '@/config/lookups/tableRows';
import type { BuildingButtonRow } from '@/config/rows/world';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { buildingRow } from '../worldRules';
import { EWorldBuildingEventType, type EWorldNpcBtnType, type NpcRecord } from '../worldTypes';
import type { BuildingEventRow, BuildingRun, FlipRoundRow, GraphEvent } from './buildingTypes';

const { BOSS, BOX, FIGHT, DOOR, KEY, FAN_PAI, FISH, QUESTION } = EWorldBuildingEventType;
const { BUFF_LIMIT, CAMP_LIMIT, CAREER_LIMIT, SUBMIT_ITEM } = EWorldBuildingEventType;

type Id = number | undefined;
type Need = Pick<BuildingEventRow, 'needType' | 'needPara'>;

export const FULLY_EXPLORED = 100;

/** Ranks the kinds of event that views mark, the most important first. */
export const eventTypePriority: Readonly<Partial<Record<EWorldBuildingEventType, number>>> = {
  [BOSS]: 0, [BOX]: 1, [FIGHT]: 2, [DOOR]: 3, [KEY]: 4, [FAN_PAI]: 5, [FISH]: 5, [QUESTION]: 5,
}; // prettier-ignore

export const jumpRow = (id: Id): BuildingButtonRow | undefined => gxls.getter.getByIdAndName(EXlsName.BUILD_JUMP, id);
export const buildingEventRow = (id: Id): BuildingEventRow | undefined =>
  gxls.getter.getByIdAndName(EXlsName.BUILDING_EVENT, id);

// --- Buttons

export const rootButtonOf = (buildingId: Id): Id => gxls.getter.xlxItem2Array(buildingRow(buildingId)?.buildButton)[0];

export const childButtons = (id: Id): number[] => jumpRow(id)?.showButton?.[0] ?? [];

/** The first button of a kind at or below this one, depth first. */
export function findButton(id: Id, kind: EWorldNpcBtnType, seen = new Set<Id>()): BuildingButtonRow | undefined {
  const row = seen.has(id) ? undefined : jumpRow(id);
  seen.add(id);
  if (!row?.type) return undefined;
  if (row.type === kind) return row;
  for (const child of childButtons(id)) {
    const found = findButton(child, kind, seen);
    if (found) return found;
  }
  return undefined;
}

export const unlockCostOf = ({ para }: BuildingButtonRow): Goods[] => (Array.isArray(para) ? para : []);

export const isButtonLocked = (row: BuildingButtonRow, { unlockBtns }: NpcRecord): boolean =>
  unlockCostOf(row).length > 0 && !unlockBtns.includes(row.id);

const listsOf = (row: BuildingButtonRow | undefined) => (Array.isArray(row?.btnPara) ? row.btnPara : []);

/** Where an entry button leads. */
export function entryOf(row: BuildingButtonRow | undefined): { startId: number; difficulty: number } {
  const [startId = 0, difficulty = 1] = listsOf(row)[0] ?? [];
  return { startId, difficulty };
}

export interface AltarStage {
  monsterTeam: number;
  reward: Goods[];
}

export const stagesOf = (altar: BuildingButtonRow | undefined): AltarStage[] =>
  listsOf(altar).map(([monsterTeam = 0, reward = 0]) => ({
    monsterTeam,
    reward: goodsOf(reward),
  }));

/** The daily entries of a cave heaven. */
export const entriesOf = (buildingId: Id, perks: PerkOptions): number =>
  (buildingRow(buildingId)?.time ?? 0) + getDongTianFreeNum(gxls.getter, perks);

export const isExhausted = ({ explore, isPass }: NpcRecord): boolean => isPass && explore >= FULLY_EXPLORED;

export function fightTypeOf(kind: EWorldBuildingType | undefined): EFightType {
  if (kind === EWorldBuildingType.WU_TA) return EFightType.WU_TA;
  return kind === EWorldBuildingType.DONG_TIAN ? EFightType.DONG_TIAN : EFightType.MAINLINE;
}

// --- Events

/** All events that can be reached from the start, by rising id. */
export function graphFrom(startId: number): GraphEvent[] {
  const ids = new Set([startId]);
  for (const id of ids) for (const next of buildingEventRow(id)?.next ?? []) ids.add(next);
  return [...ids].sort((a, b) => a - b).map((id) => ({ id, nextIds: [...(buildingEventRow(id)?.next ?? [])] }));
}

export const isBattle = ({ needType }: Need): boolean => needType === FIGHT || needType === BOSS;
export const isHandIn = ({ needType }: Need): boolean => needType === DOOR || needType === SUBMIT_ITEM;

/** An event's parameter, for the kinds that have a number and for those that have a list. */
export const numberOf = ({ needPara }: Need): number => (typeof needPara === 'number' ? needPara : 0);
export const pairsOf = ({ needPara }: Need): Goods[] => (Array.isArray(needPara) ? needPara : []);

export const effectsOf = (run: BuildingRun | undefined): number[] => (run ? [...run.buffIds, ...run.debuffIds] : []);

export const heldInRun = ({ bag }: BuildingRun, itemId: number): number =>
  bag.reduce((sum, { id, num = 0 }) => (id === itemId ? sum + num : sum), 0);

/** The text key of the reason why a choice is closed to this run and these CARD_BASE ids, if it is. */
export function unmetNeed(event: Need, run: BuildingRun, cardIds: readonly number[]): string | undefined {
  const { needType } = event;
  if (needType === BUFF_LIMIT && effectsOf(run).includes(numberOf(event))) return 'LYBUILDINGEVENTMAIN_0';
  if (isHandIn(event) && pairsOf(event).some(([id, num]) => heldInRun(run, id) < num)) return 'sameless_121';
  if (needType !== CAMP_LIMIT && needType !== CAREER_LIMIT) return undefined;

  const [wanted, count] = pairsOf(event)[0] ?? [0, Infinity];
  const field = needType === CAMP_LIMIT ? 'cardCamp' : 'career';
  const fitting = cardIds.filter((id) => gxls.getter.getByIdAndName(EXlsName.CARD_BASE, id)?.[field] === wanted);
  if (fitting.length >= count) return undefined;
  return needType === CAMP_LIMIT ? 'LYBUILDINGEVENTMAIN_10' : 'LYBUILDINGEVENTMAIN_0';
}

/** The leader of a monster team. */
export function bossOf(teamId: number): { cardId: number; name: string } {
  const team = gxls.getter.getByIdAndName(EXlsName.MONSTER_TEAM, teamId);
  const monster = gxls.getter.getByIdAndName(EXlsName.GLOBAL_MONSTER, team?.bossId);
  return { cardId: monster?.card ?? 0, name: getTxt(EXlsName.TXT_MONSTER, monster?.txtmonster) };
}

/** Whether the map may take the player back to an event that has been passed. */
export function isJumpTarget({ id, nextIds }: GraphEvent): boolean {
  return nextIds.length > 0 && buildingEventRow(id)?.needType !== EWorldBuildingEventType.RETURN;
}

/** Revive number n of a run, counted from 0, costs entry n. */
export const revivePrices = (): Goods[] => gxls.getter.getWorldConfig().buildingRevival ?? [];

// --- Encounters

export const flipRounds = (): FlipRoundRow[] => getConfigByFilter(EXlsName.COMPASS_GAMES, () => true);

export const castSeconds = (): number => gxls.getter.getGlobalParamById('fishTime') ?? 30;
const lineSeconds = (): number => gxls.getter.getGlobalParamById('txtFishTime') ?? 5;

/** The number of lines in the log of a cast. */
export const logLength = (): number => Math.ceil(castSeconds() / lineSeconds());

/** The index of the newest line of a cast that has this many milliseconds left. */
export function newestLine(leftMs: number): number {
  const last = logLength() - 1;
  return Math.max(0, Math.min(last, last - Math.floor(leftMs / 1000 / lineSeconds())));
}
