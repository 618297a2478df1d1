import { EMgr, gmgr, EXlsName, gd, getNumById, gui, gxls, hasEnoughSpends } from '@/game';
import { EFormationType } from '@/cards/formation/formationTypes';
import { cardStorage } from '@/cards/store/cardStorage';
import { listedCards } from '@/cards/sortCard';
import { HeadLayers } from '@/core/constants/layers';
import { bagMgr } from '@/items/bag/bagMgr';
import { EMakeType } from '@/items/crafting/makeTypes';
import { EBagType } from '@/core/constants/bagTypes';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { userMgr } from '@/player/userMgr';
import { commonMgr } from '@/shell/common/commonMgr';
import { ETaskType } from '@/social/tasks/taskTypes';
import { MULTIPLE_KEY, spinCost } from '@/world/compass/compassRules';
import { EPointCycleType, EPointKey } from '../../points/pointKeys';
import { pointMgr } from '../../points/pointMgr';
import type { GuideTask } from '../script/guideTask';
import { isUnderWay } from './screens';

/** The high pool of the summoning terrace. */
const SENIOR_POOL = 3;

const formation = () => gmgr.get(EMgr.FORMATION)?.get(EFormationType.DEFAULT) ?? [];
const making = (type: number) => gmgr.get(EMgr.MAKE)?.getMakeData(type) ?? {};
const hasRecipe = (type: number) => !!making(type).tuZhiIds?.length;
const isMaking = (type: number) => !!making(type).curTuZhiId;
const isMade = (type: number) => isMaking(type) && (making(type).endTs ?? 0) <= gd.sysTs;
const compassTurns = () => gd.user.get(MULTIPLE_KEY, 1);

function canReachNextLevel(): boolean {
  const cost = gxls.getter.getByIdAndName(EXlsName.ACTOR_LEVEL, userMgr.lv)?.levelSpend?.[0]?.[1] ?? 0;
  return userMgr.lv < 10 && userMgr.xiuWei >= cost;
}

/** Whether the gifts for beginners that can be claimed hold a pill recipe that the player hasn't learned. */
function isRecipeUnclaimed(): boolean {
  const [recipes = {}] = gmgr.get(EMgr.MAKE)?.lockList ?? [];
  const scrolls = Object.values(recipes).map(({ item }) => item[0]?.[0]);
  const gifts = gmgr.get(EMgr.REN_WU)?.getRWItems(ETaskType.NEW_FU_LI) ?? [];
  return gifts.some(
    ({ status, rwd }) => status === EReceiveStatus.FINISHED && rwd.some(([item]) => scrolls.includes(item)),
  );
}

function canTurnCompass(): boolean {
  const [item, cost] = spinCost(compassTurns());
  return getNumById(item) >= cost;
}

function canRaiseCard(place: number): boolean {
  const card = cardStorage.getCardByUidAllType(listedCards()[place]);
  const row = gxls.getter.getByIdAndName(EXlsName.CARD_LEVEL, card?.lv);
  return !!card && !row?.breakSpend && hasEnoughSpends(row?.levelSpend ?? [], false);
}

/** Whether a column of the present tab's buttons is unfolded. */
function isUnfolded(): boolean {
  const tab = HeadLayers.findIndex((layer) => layer === commonMgr.scMainLayerName);
  return gd.user.get(`SCMAIN_BTNS_STATE_${Math.max(0, tab)}0`, -1) === -1;
}

/** Conditions, by number, for skipping a line because the player has already done it or can't do it. */
const passOver: Record<number, (ext: number) => boolean> = {
  1: () => formation().length >= 1,
  2: () => !canReachNextLevel(),
  3: () => formation().length >= 2 || cardStorage.getCardCount() < 2,
  4: () => !gui.getLayer('lyWJEventInfo'),
  5: () => hasRecipe(EMakeType.LIAN_DAN),
  6: () => isMaking(EMakeType.LIAN_DAN),
  7: () => hasRecipe(EMakeType.LIAN_QI),
  8: () => isMaking(EMakeType.LIAN_QI),
  9: () => !!gmgr.get(EMgr.SHEN_QI)?.getTotalNum(),
  10: () => !!gmgr.get(EMgr.SHEN_QI)?.getTotalNum() && !!gmgr.get(EMgr.SHEN_QI)?.getOneSlotData(0),
  11: () => isMade(EMakeType.LIAN_DAN),
  12: () => isMade(EMakeType.LIAN_QI),
  13: () => gd.user.get('mainUIBtnMore', true),
  14: () => compassTurns() > 1,
  15: () => true,
  16: () => !canTurnCompass(),
  18: () => !gmgr.get(EMgr.CARD)?.refreshRecruitRedPoint(SENIOR_POOL),
  19: (ext) => !canRaiseCard(ext),
  20: () => pointMgr.check(gxls.getter.getPointType(EPointKey.JF_CARD, EPointCycleType.FOREVER), 1),
  21: isUnfolded,
  25: () => !isRecipeUnclaimed(),
  26: isRecipeUnclaimed,
};

/** Conditions, by number, for skipping a whole step. */
const leaveOut: Record<number, (ext: number) => boolean> = {
  17: () => !gmgr.get(EMgr.CARD)?.recruitRedPoint1(SENIOR_POOL),
  21: () => isMaking(EMakeType.LIAN_DAN),
  22: () => !hasWholeFragments(),
  24: () => userMgr.lv > 1 || !canReachNextLevel(),
};

function hasWholeFragments(): boolean {
  return bagMgr.getBagList(EBagType.FRAGMENT, false).some(({ id }) => {
    const row = gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, id);
    return row && getNumById(id) >= (row.effectSpend ?? 0);
  });
}

/** Conditions, by number, to wait for after the server's confirmation. */
const arrived: Record<number, () => boolean> = {
  1: () => !!gui.getLayer('lyShowReward'),
  2: () => !!gmgr.get(EMgr.FIGHT)?.fighting,
  3: () => !!gui.getLayer('lyDFRecruitContinu'),
};

/** Whether to skip the line. */
export function guideGoNext({ conditionType, command }: GuideTask): boolean {
  return typeof conditionType === 'number' && !!passOver[conditionType]?.(Number(command.ext) || 0);
}

/**
 * Whether to skip the whole step. The condition may also be a list of points with a value each: the step is skipped once
 * one of them is reached.
 */
export function guideGoNextStep({ conditionType, command }: GuideTask): boolean {
  if (typeof conditionType === 'number') return !!leaveOut[conditionType]?.(Number(command.ext) || 0);
  const mainTask = gxls.getter.getPointType(EPointKey.EVENT_ID, EPointCycleType.FOREVER);
  return !!conditionType?.some(([point = 0, value = 0, most, least]) =>
    point === mainTask ? isPastOrAhead(value, most, least) : !!value && pointMgr.get(point) >= value,
  );
}

/** Whether the main task is another one, or its progress is beyond `most` or, if the step needs some, below `least`. */
function isPastOrAhead(task: number, most = 0, least?: number): boolean {
  const [main] = gmgr.get(EMgr.REN_WU)?.getMainTaskData() ?? [];
  if (!main) return false;
  const { id, progress = 0 } = main;
  if (id > task || (id === task && progress > most)) return true;
  // A walk or a battle that is going on may still bring the progress.
  return least !== undefined && (id < task || progress < least) && !isUnderWay();
}

/** Whether the guide may go on after the server has confirmed a tap. */
export const guideCheckNext = ({ conditionNext }: GuideTask): boolean => !!arrived[conditionNext ?? 0]?.();
