// The steps from a tap on an entry button to the entry request.
import { EXlsName, getTxt, gnet, gui, gutil_char, gxls, PRIORITY, sprintf_g } from '@/game';
import { getFormationType } from '@/battle/flow/ownSide';
import { EWorldBuildingType } from '@/battle/sim/kinds/fightTypes';
import { formationMgr } from '@/cards/formation/formationMgr';
import { EFormationType } from '@/cards/formation/formationTypes';
import type { BuildingButtonRow } from '@/config/rows/world';
import { wanJieMgr } from '../../wanJieMgr';
import { buildingRow } from '../../worldRules';
import { buildingEventMgr } from '../buildingEventMgr';
import { dailyEntries } from '../buildingMarks';
import { BuildingEventProto } from '../buildingProto';
import { fightTypeOf, isExhausted } from '../buildingRules';

export const buildingName = (id: number): string => getTxt(EXlsName.TXT_BUILDING, id);

export const noFreeTime = (caveId: number): boolean => !dailyEntries(caveId).left;

export const sendEnterBuilding = (btnId: number): void =>
  void gnet.send(BuildingEventProto.SELECT_BUILDING_BTN, { btnId });

/** Enters, after a warning if the formation is much weaker than the main one. */
function _confirmEnterBuilding(formationType: EFormationType, btnId: number): void {
  const mainPower = formationMgr.ce(EFormationType.DEFAULT);
  const share = mainPower ? formationMgr.ce(formationType) / mainPower : 1;
  if (share >= (gxls.getter.getGlobalParamById('zhenRongCha') ?? 0) / 10_000) return sendEnterBuilding(btnId);
  const ok = { cb: () => sendEnterBuilding(btnId) };
  const content = gutil_char('LYBUILDINGDETAILS_8');
  gui.alert({ content, enableClose: true, ok, cancel: {} }, PRIORITY.ALERT, 'LYBUILDINGDETAILS');
}

/** Lets the player arrange the team of a tower or a cave, and then enters. */
function enterFormations(kind: EWorldBuildingType | undefined, btnId: number): void {
  const type = fightTypeOf(kind);
  gui.openLayer('lyFormationMain', { type, cb: () => _confirmEnterBuilding(getFormationType(type), btnId) });
}

/** Resumes this building's run, or starts one. That gives up a run in another building of the same kind. */
export function preEnterFuBen({ id: btnId, buildId }: BuildingButtonRow): void {
  const kind = buildingRow(buildId)?.type;
  const run = buildingEventMgr.getRunOfKind(kind);
  if (run?.id === buildId) return sendEnterBuilding(run.btnId);
  if (isExhausted(wanJieMgr.getNpcInfo(buildId))) return gui.tidTip('LYBUILDINGDETAILS_4');
  if (kind === EWorldBuildingType.DONG_TIAN && noFreeTime(buildId)) return gui.tidTip('LYLLZIYUANFUBTN_3');

  const start = () => (kind === EWorldBuildingType.MAINLINE ? sendEnterBuilding(btnId) : enterFormations(kind, btnId));
  if (run)
    gui.openLayer('lyBuildingAlert', { content: sprintf_g('LYBUILDINGDETAILS_1', buildingName(run.id)), ok: start });
  else start();
}
