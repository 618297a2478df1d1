// Applies an event to the run that reaches it.
import { EWorldBuildingType } from '@/battle/sim/kinds/fightTypes';
import { EFormationType, type FormationEntry } from '@/cards/formation/formationTypes';
import { gxls } from '@/config/gxls';
import type { BuildingButtonRow } from '@/config/rows/world';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { assign } from '@/core/data/objects';
import { rewardOf } from '@/social/tasks/taskRules';
import { buildingEventRow, entryOf, fightTypeOf, FULLY_EXPLORED, graphFrom } from '@/world/buildings/buildingRules';
import { heldInRun, isHandIn, numberOf, pairsOf } from '@/world/buildings/buildingRules';
import type { BuildingEventRow, BuildingRun } from '@/world/buildings/buildingTypes';
import { buildingRow } from '@/world/worldRules';
import { EBuildingBagItemType, EWorldBuildingEventType } from '@/world/worldTypes';
import { sideOf } from '../../cards/formation.system';
import type { Player } from '../../server/player';
import { raiseGodTravel } from '../godTravel.system';
import { changeNpc, npcOf } from '../npcs.system';
import { encounters } from './encounters';
import { progressOf } from './progress';

const { TEMP, REAL } = EBuildingBagItemType;
const { HP, BUFF, DEBUFF, KEY, TEMP_ITEM } = EWorldBuildingEventType;

export function formationTypeOf(kind: EWorldBuildingType): EFormationType {
  return gxls.getter.getByIdAndName(EXlsName.FIGHT_TYPE_PARA, fightTypeOf(kind))?.formation ?? EFormationType.DEFAULT;
}

export const teamOf = ({ view }: Player, kind: EWorldBuildingType): FormationEntry[] =>
  view.formations[formationTypeOf(kind)] ?? [];

/** The full hit points of a team's cards, by unique id. */
export function fullHealthOf(player: Player, team: readonly FormationEntry[]): Map<string, number> {
  const { cards } = sideOf(player, team);
  const healthAt = (position: number) => cards.find(({ opts }) => opts.position === position)?.baseAttr.hp ?? 1;
  return new Map(team.map(({ uniqueId, position }) => [uniqueId, healthAt(position)]));
}

/** Adds to the run's bag, or takes from it with negative amounts. */
export function stow(run: BuildingRun, goods: readonly Goods[], type: EBuildingBagItemType): void {
  for (const [id, num] of goods) {
    const held = run.bag.find((item) => item.id === id && item.type === type);
    if (held) held.num += num;
    else run.bag.push({ id, num, type });
  }
  run.bag = run.bag.filter(({ num }) => num > 0);
}

/** Heals or hurts the living cards by a share of their full health. Only battles kill. */
function changeHealth(player: Player, run: BuildingRun, share: number): void {
  for (const [uniqueId, maxHp] of fullHealthOf(player, teamOf(player, run.type))) {
    const before = run.cardHpMpList.find((card) => card.uniqueId === uniqueId);
    if (before?.curHp === 0) continue;
    const curHp = Math.max(1, Math.round((before?.curHp ?? maxHp) + maxHp * share));
    run.cardHpMpList = run.cardHpMpList.filter((card) => card !== before);
    if (curHp < maxHp) run.cardHpMpList.push({ ...before, uniqueId, curHp, maxHp });
  }
}

/** Adds an event's exploration to the building, and returns the milestones that it has reached. */
function explore(player: Player, buildingId: number, gain: number): Goods[] {
  const before = npcOf(player, buildingId).explore;
  const after = Math.min(FULLY_EXPLORED, before + gain);
  if (after > before) changeNpc(player, buildingId, { explore: after });
  const reached = buildingRow(buildingId)?.exploreReward?.filter(([at]) => before < at && at <= after) ?? [];
  return reached.map(([, id, num]) => [id, num]);
}

function addOnce(list: number[], id: number): void {
  if (!list.includes(id)) list.push(id);
}

/**
 * Moves the run to an event. Returns the goods that the caller has to pay out, and the items found that stay in the run.
 * An event that was passed before does no harm and pays nothing, but gives its key or blessing again.
 */
export function arrive(player: Player, run: BuildingRun, event: BuildingEventRow): { goods: Goods[]; found: Goods[] } {
  const { id, needType } = event;
  const progress = progressOf(player, run.id);
  run.curEventId = id;

  const begin = encounters[needType]?.begin;
  const isUnplayed = !progress.played.includes(id) && !run.qiYuEvents.some((game) => game.id === id);
  if (begin && isUnplayed) run.qiYuEvents.push({ id, data: begin() });
  if (needType === BUFF) addOnce(run.buffIds, numberOf(event));
  const isFind = needType === KEY || needType === TEMP_ITEM;
  const found = isFind ? pairsOf(event).filter(([item]) => !heldInRun(run, item)) : [];
  stow(run, found, TEMP);
  if (progress.passIds.includes(id)) return { goods: [], found };

  progress.passIds.push(id);
  if (event.shenYouReward) raiseGodTravel(player, event.shenYouReward);
  if (needType === DEBUFF) addOnce(run.debuffIds, numberOf(event));
  if (needType === HP) changeHealth(player, run, numberOf(event) / 10_000);
  if (isHandIn(event)) stow(run, gxls.getter.arrayMultiplyByTimes(pairsOf(event), -1), TEMP);
  if (!event.next?.length) changeNpc(player, run.id, { isPass: true });
  // A mini-game pays its event's reward itself.
  const goods = gxls.getter.addXlsGoods(begin ? [] : rewardOf(event), explore(player, run.id, event.explore ?? 0));
  stow(run, goods, REAL);
  return { goods, found };
}

export function startRun(player: Player, button: BuildingButtonRow): BuildingRun {
  const { id, type } = buildingRow(button.buildId)!;
  const { startId } = entryOf(button);
  const run: BuildingRun = {
    id,
    type,
    btnId: button.id,
    curEventId: startId,
    events: graphFrom(startId),
    qiYuEvents: [],
    cardHpMpList: [],
    buffIds: [],
    debuffIds: [],
    bag: [],
    reviveNum: 0,
  };
  player.data.buildings.runs.push(run);
  if (type === EWorldBuildingType.DONG_TIAN) assign(progressOf(player, id), { passIds: [], played: [] });
  arrive(player, run, buildingEventRow(startId)!);
  return run;
}

/** The event with this id, if it is one of the run's current choices. */
export function choiceOf(run: BuildingRun | undefined, eventId: unknown): BuildingEventRow | undefined {
  const choices = run?.events.find(({ id }) => id === run.curEventId)?.nextIds;
  return buildingEventRow(choices?.find((id) => id === eventId));
}
