// The layers through which a run's choices and encounters are played.
import { eventDispatcher, gui, gutil_char } from '@/game';
import { fightMgr } from '@/battle/flow/fightMgr';
import { EWorldBuildingType } from '@/battle/sim/kinds/fightTypes';
import { gxls } from '@/config/gxls';
import { EWorldBuildingEventType } from '../../worldTypes';
import { buildingEventMgr } from '../buildingEventMgr';
import { BuildingEventEvent } from '../buildingProto';
import { fightTypeOf, numberOf } from '../buildingRules';
import type { BuildingRun, EventView } from '../buildingTypes';

export const openRevive = ({ id, type }: BuildingRun): void =>
  gui.openLayer('lyBuildingEventRevive', { buildingId: id, type: fightTypeOf(type) });

/** Shows the enemy. The battle's result moves the run on, so no event request follows. */
export function previewBattle(run: BuildingRun, choice: EventView): void {
  const fightType = fightTypeOf(run.type);
  const isCave = run.type === EWorldBuildingType.DONG_TIAN;
  const monsterTeam = gxls.getter.getMonsterTeamById(numberOf(choice));
  const ext = JSON.stringify({ eventId: choice.id });
  gui.openLayer('lyMonsterInfo', {
    fightType,
    monsterTeam,
    rwd: choice.reward,
    isNoHp: !isCave,
    isFormation: !isCave,
    btns: isCave ? [{ icon: 'ui:icon-angel-wings', cb: () => openRevive(run), isClose: false }] : [],
    cb: () => fightMgr.fight(fightType, { id: run.id, monsterTeam, ext }),
  });
}

/** Lets the player pick the debuff to drop, or asks whether to go on without one. */
export function pickDebuff({ id, debuffIds }: BuildingRun, send: (eventParas?: string[]) => void): void {
  if (debuffIds.length) return gui.openLayer('lyBuildingEventDebuff', { id, cb: (effect) => send([String(effect)]) });
  gui.alert({
    content: gutil_char('LYBUILDINGEVENTMAIN_6'),
    enableClose: true,
    ok: { text: gutil_char('LYBUILDINGEVENTMAIN_3'), cb: () => send() },
    cancel: { text: gutil_char('LYBUILDINGEVENTMAIN_2') },
  });
}

const ENCOUNTER_LAYERS = ['lyDYMain', 'lyWJFanPaiEvent', 'lyDYZSQuestions'] as const;

export const isEncounterOpen = (): boolean => ENCOUNTER_LAYERS.some((layer) => gui.checkLayer(layer));

/** Opens the event's mini-game, if that is still to be played, and returns the name of its layer. */
export function openEncounter(buildingId: number, { id: eventId, needType, reward }: EventView): string | undefined {
  const state = buildingEventMgr.getEventData(buildingId, eventId);
  if (!state) return undefined;
  if (needType !== EWorldBuildingEventType.QUESTION) {
    const layer = needType === EWorldBuildingEventType.FISH ? 'lyDYMain' : 'lyWJFanPaiEvent';
    gui.openLayer(layer, { buildingId, eventId });
    return layer;
  }
  gui.openLayer('lyDYZSQuestions', {
    questionsArr: state.questions ?? [],
    rewards: reward,
    cb: (answers) => buildingEventMgr.doQiYuEvent(buildingId, eventId, answers.map(String)),
    onEventName: BuildingEventEvent.DO_QI_YU_EVENT,
    overCb: (rwd) => eventDispatcher.dispatchEvent(BuildingEventEvent.QI_YU_EVENT_OVER, { buildingId, eventId, rwd }),
  });
  return 'lyDYZSQuestions';
}
