import type { MonsterTeam } from '@/battle/attributes/monsterAccessor';
import { EFormationType } from '@/cards/formation/formationTypes';
import { ECardTab, shownCard } from '@/cards/redPoints/cardUtilsDetails';
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { EBtnShow } from '@/core/constants/showKeys';
import { gd } from '@/core/data/gd';
import { EMgr, gmgr } from '@/core/registry';
import { isShowActiv } from '@/core/start/featureSwitches';
import { uiLink } from '@/shell/links/uiLink';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { EGlobalTaskFinishMode } from '@/social/tasks/taskTypes';
import { EPointCycleType, EPointKey } from '../../points/pointKeys';
import { pointMgr } from '../../points/pointMgr';
import type { TowerRecord } from '@/modes/trials/trialTypes';

const NORMAL_CAMP = 7;
/** The camps of the spirit towers, which have seasons, and their names in the towers' record. */
const SPIRIT_CAMPS: readonly [camp: number, key: string][] = [
  [3, 'wind'],
  [4, 'fire'],
  [5, 'water'],
  [6, 'soil'],
];
const FEW_PLACES = 10;

const dot = (name: string) => () => redPointMgr.getIsShow(name);
const isStronger = (kind: number, team: unknown) =>
  (gmgr.get(EMgr.FORMATION)?.ce(kind) ?? 0) >= gxls.getter.calcMonsterTeamCE(team as MonsterTeam);

function hasMainTask(): boolean {
  const [main] = gmgr.get(EMgr.REN_WU)?.getMainTaskData() ?? [];
  const row = gxls.getter.getByIdAndName(EXlsName.GLOBAL_TASK, main?.id);
  if (!main || !row) return false;
  if (row.mode === EGlobalTaskFinishMode.POINT) return false;
  const seniorDraws = gxls.getter.getPointType(EPointKey.SENIOR_CARD, EPointCycleType.FOREVER);
  if (row.mode === EGlobalTaskFinishMode.MAINLINE && row.point === seniorDraws) {
    const unlocked = unlockedBy(main.id - 1);
    if (unlocked !== undefined) return unlocked;
  }
  const status = gmgr.get(EMgr.REN_WU)?.getWorldTaskItem(main.id)?.status;
  return status === EReceiveStatus.UNFINISHED || status === EReceiveStatus.FINISHED;
}

/** Whether the player has visited the feature of the building that a task unlocked. Undefined if it unlocked none. */
function unlockedBy(task: number): boolean | undefined {
  const { getter } = gxls;
  const building = getter.getByIdAndName(
    EXlsName.WORLD_BUILDING,
    getter.getByIdAndName(EXlsName.GLOBAL_TASK, task)?.npcUnlock,
  );
  const [button] = getter.xlxItem2Array(building?.buildButton);
  const { point, para } = (getter.getByIdAndName(EXlsName.BUILD_JUMP, button) ?? {}) as {
    point?: number;
    para?: unknown;
  };
  return point && para ? pointMgr.check(point, Number(para)) : undefined;
}

/** Whether the player can attempt a tower's next floor. A tower without a team for that floor always qualifies. */
function canClimb(camp: number, { maxFloor = 0 }: TowerRecord): boolean {
  const floor = gxls.getter.getTempByIdAndName(EXlsName.TEMP_CAMP_TOWER, camp)?.[maxFloor - 1];
  return !floor?.id || !floor.monsterTeam || isStronger(EFormationType.DEFAULT, floor.monsterTeam);
}

function canClimbSpiritTower(): boolean {
  for (const [camp, key] of SPIRIT_CAMPS) {
    const tower = gmgr.get(EMgr.LI_LIAN)?.getCampTower()?.[key];
    if (!tower?.maxFloor || gd.sysTs < (tower.startTs ?? 0) || gd.sysTs > (tower.endTs ?? 0)) continue;
    const floor = gxls.getter.getTempByIdAndName(EXlsName.TEMP_CAMP_TOWER, camp)?.[tower.maxFloor - 1];
    if (floor?.id && floor.monsterTeam) return isStronger(EFormationType.DEFAULT, floor.monsterTeam);
  }
  return false;
}

function canFaceHeartDemon(): boolean {
  const row = gxls.getter.getByIdAndName(EXlsName.XIN_MO, gmgr.get(EMgr.LI_LIAN)?.getXinMo()?.curFloor ?? 1);
  return !!row?.monsterTeam && isStronger(EFormationType.XIN_MO, row.monsterTeam);
}

function canClimbTower(): boolean {
  const tower = gmgr.get(EMgr.LI_LIAN)?.getCampTower()?.normal;
  return !!tower && (tower.maxFloor ?? 0) >= 0 && uiLink.check('lyLLClimbingTower') && canClimb(NORMAL_CAMP, tower);
}

function hasFewCardPlaces(): boolean {
  const cards = gmgr.get(EMgr.CARD);
  return !!cards && cards.getCardMaxNum() - cards.getCardCount() < FEW_PLACES;
}

/** The hint conditions, by their number in WEAK_GUIDE_TRIGGER. */
const conditions: Record<number, () => boolean> = {
  1: hasMainTask,
  2: dot('lyActivityBeginners'),
  3: dot('lyActivityUpStar'),
  4: dot('lyWJMain_lyDZXLMain_upgrade'),
  5: dot('lyDFMain_lyMakeMain_lianDan'),
  6: dot('lyDFMain_lySJRankingMain'),
  7: dot('lyXLMain_lyXianShuMain_notActive'),
  8: dot('lyXLMain_lyLBMain_unlock'),
  9: dot('lyXLMain_lySQMain_unlock'),
  10: canFaceHeartDemon,
  11: () => uiLink.check('lyYYZCMain'),
  12: () => uiLink.check('lySGZCMain'),
  13: dot('lyXSSevenLogin'),
  14: dot('lyXSCrazyDraw'),
  15: dot('lyBiographyReward'),
  16: () => uiLink.check('lyZMMain') && !!gmgr.get(EMgr.ZONG_MEN)?.id && !!gmgr.get(EMgr.ZONG_MEN)?.checkDCRedHasNum(),
  17: canClimbTower,
  18: canClimbSpiritTower,
  19: () =>
    !!gmgr.get(EMgr.CARD)?.detailCard &&
    shownCard.canWearArtifact() &&
    isShowActiv(EBtnShow.LYSMCARDDETAIL_BTNSHENBING),
  20: () => shownCard.hasDot(ECardTab.GOU_YU),
  21: () => shownCard.hasDot(ECardTab.FA_QI),
  22: () => shownCard.hasDot(ECardTab.XI_RANG),
  23: hasFewCardPlaces,
  24: dot('lyWJMain_lyDZXLMain_danYao'),
};

/** Evaluates the conditions under which a hint is shown. */
export class GuideLowStateContext {
  isOpenState(condition: number): boolean {
    return conditions[condition]?.() ?? false;
  }
}
