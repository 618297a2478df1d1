/** How a rich player begins battles of each kind that has two requests. The caller fills in the enemy's team. */
import type { FightRequest } from '#realm/battle/fight.system';
import { runOf as floodRunOf } from '#realm/modes/dyzs/run';
import { runOf as roadRunOf } from '#realm/modes/qiuXian/run';
import { seatMainTeam } from '#realm/modes/trials/runs';
import type { Player } from '#realm/server/player';
import { ask } from '#realm/server/testing';
import { offerWorldTask } from '#realm/social/tasks/worldTasks.system';
import { currentEvents } from '#realm/world/events.system';
import { nextLevelOf } from '@/activities/template/godCard/godCardRules';
import { EFightType, EWorldBuildingType } from '@/battle/sim/kinds/fightTypes';
import { EFormationAssistType } from '@/cards/cardTypes';
import { EFormationType, FormationLength } from '@/cards/formation/formationTypes';
import { findXlsItemByParams, rowsOf } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import { canBeFought, hpOf, MONSTERS } from '@/modes/dyzs/dyzsRules';
import { nextRowOf, roadEventOf } from '@/modes/qiuXian/qiuXianRules';
import { EQiuXianEventType } from '@/modes/qiuXian/qiuXianTypes';
import { LiLianProto } from '@/modes/trials/liLianProto';
import { levelsOf } from '@/modes/trials/resource/resourceRules';
import { NORMALCAMP, type RunRecord, SLMJCAMPTYPES } from '@/modes/trials/trialTypes';
import { EGlobalTaskFinishMode } from '@/social/tasks/taskTypes';
import { buildingEventRow, findButton, isBattle, rootButtonOf } from '@/world/buildings/buildingRules';
import { stepButtons } from '@/world/city/cityRules';
import { buttonRow, buttonsOf, enemyOf } from '@/world/worldRules';
import { EWorldNpcBtnType } from '@/world/worldTypes';

type Requests = (player: Player) => Omit<FightRequest, 'type'>[];

/** The floor whose victory is paid, since nobody has reached it before. */
function newFloor(run: RunRecord & { maxFloor: number }) {
  run.curFloor = run.maxFloor;
  run.optionalBuffs = [];
  return [{ id: run.maxFloor }];
}

const towerFloors = (player: Player, camps: readonly number[]) =>
  rowsOf(EXlsName.CAMP_TOWER)
    .filter(({ type, lv }) => camps.includes(type) && lv === player.view.towerFloors[type])
    .map(({ id }) => ({ id }));

/** The first battle of the player's run through a building, with the run right before it. */
const inBuilding =
  (type: EWorldBuildingType): Requests =>
  ({ data }) => {
    const run = data.buildings.runs.find((each) => each.type === type)!;
    const before = run.events.find(({ id }) =>
      buildingEventRow(id)!.next?.some((next) => isBattle(buildingEventRow(next)!)),
    )!;
    run.curEventId = before.id;
    const eventId = buildingEventRow(before.id)!.next!.find((next) => isBattle(buildingEventRow(next)!));
    return [{ id: run.id, ext: JSON.stringify({ eventId }) }];
  };

/** One that isn't open at the time is refused when it is prepared. */
export const battleRequests: { [Type in EFightType]?: Requests } = {
  [EFightType.ZY](player) {
    // The second dungeon is fought for the price of another run.
    ask(player, LiLianProto.FUBEN_RES_QUICK_SAODANG, { id: levelsOf(2)[0]!.id });
    return [1, 2].map((type) => ({ id: levelsOf(type)[player.view.resourceLevels[type]! - 1]!.id }));
  },
  [EFightType.XIN_MO]: ({ data }) => newFloor(data.xinMo),
  [EFightType.BU_ZHOU_SHAN]: ({ data }) => newFloor(data.buZhouShan),
  [EFightType.CAMP_TOWER]: (player) => towerFloors(player, [NORMALCAMP]),
  [EFightType.SI_LING_TOWER]: (player) => towerFloors(player, SLMJCAMPTYPES),
  [EFightType.DONG_TIAN]: inBuilding(EWorldBuildingType.DONG_TIAN),
  [EFightType.WU_TA]: inBuilding(EWorldBuildingType.WU_TA),
  [EFightType.MAINLINE]: inBuilding(EWorldBuildingType.MAINLINE),
  [EFightType.SYXS]: () => [{}],
  [EFightType.SHEN_KA_TRIAL]: () => [{}],

  [EFightType.QIU_XIAN](player) {
    const row = nextRowOf(roadRunOf(player))!;
    row.eventIdx = row.events.findIndex(({ eventId }) => roadEventOf(eventId)!.eventType === EQiuXianEventType.FIGHT);
    return [{ id: row.id }];
  },

  [EFightType.WORLD_EVENT](player) {
    const battleOf = ({ id }: { id: number }) => buttonsOf(id).find((button) => enemyOf(buttonRow(button)!));
    const event = currentEvents(player).find((each) => each.endTs && battleOf(each))!;
    return [{ id: event.id, buttonId: battleOf(event), ext: JSON.stringify({ _id: event._id }) }];
  },

  [EFightType.FMT](player) {
    const { data } = player;
    seatMainTeam(player, EFormationType.FMT);
    const script = rowsOf(EXlsName.CITY_SCRIPT)[0]!;
    const battleAt = (step: number) => stepButtons(step).find((button) => enemyOf(button));
    const events = script.events.slice(script.events.findIndex(battleAt));
    data.cityRun = { ...data.cityRun, id: script.id, events };
    return [{ id: events[0], buttonId: battleAt(events[0]!)!.id }];
  },

  [EFightType.TASK](player) {
    const { id } = findXlsItemByParams(EXlsName.GLOBAL_TASK, { mode: EGlobalTaskFinishMode.FIGHT })!;
    offerWorldTask(player, id);
    return [{ id }];
  },

  [EFightType.FU_LING]: ({ view }) =>
    Object.entries(view.buildings.progress)
      .filter(([, { stage }]) => stage)
      .map(([building, { stage }]) => {
        const id = Number(building);
        const btnId = findButton(rootButtonOf(id), EWorldNpcBtnType.FU_LING)!.id;
        return { id, btnId, ext: JSON.stringify({ max: stage }) };
      }),

  [EFightType.SHEN_KA_CHAPTER]({ view }) {
    const row = nextLevelOf({ id: view.godCard.level })!;
    const formation = row.playerTeam.slice(0, FormationLength).map((id, index) => {
      return { uniqueId: String(id), type: EFormationAssistType.ROBOT, position: index + 1 };
    });
    return [{ id: row.id, ext: JSON.stringify({ formation }) }];
  },

  [EFightType.DYZS](player) {
    const { side, curFloor, monsterHps } = floodRunOf(player);
    const idx = MONSTERS.find((monster) => canBeFought(monsterHps, monster))!;
    const { id } = side!.cards.find((card) => hpOf(card) > 0)!;
    const monsterHpMpList = [{ curHp: monsterHps[idx] }];
    return [{ id: curFloor, ext: JSON.stringify({ idx }), selectCard: { id }, monsterHpMpList }];
  },
};
