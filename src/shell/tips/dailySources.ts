import { EMgr, gmgr, EXlsName, gxls, isItemsEnough } from '@/game';
import { recipeOf } from '@/items/crafting/makeRules';
import { EMakeType } from '@/items/crafting/makeTypes';
import { EBagUseType } from '@/items/itemTypes';
import { userMgr } from '@/player/userMgr';
import type { EventName } from '@/core/events/gameEvents';
import type { ManagerOf } from '@/core/registry';
import { EShenYouState, ShenYouEvent } from '@/world/godTravel/godTravelTypes';

/** The states of a repeatable activity, in list order from the bottom. */
export enum DailyState {
  None,
  Doing,
  Start,
  Finish,
}

/** A timer counts up from `startTime` or down to `endTime`. Both are server times in milliseconds. */
export interface DailyStanding {
  state: DailyState;
  startTime?: number;
  endTime?: number;
}

/** A dispatched party and its return time. */
export interface DispatchTask {
  ts?: number;
}

const ALCHEMY = EMakeType.LIAN_DAN;
const OWN_TREE = 1;
const { None, Doing, Start, Finish } = DailyState;

/**
 * Whether a known or immediately learnable recipe makes a pill for the current realm from ingredients the player has.
 */
function canMakePill(furnace: NonNullable<ManagerOf<typeof EMgr.MAKE>>): boolean {
  const learnable = Object.values(furnace.lockList[ALCHEMY - 1] ?? {}).filter(
    ({ levelUnlock, isEnough }) => isEnough && levelUnlock <= userMgr.lv,
  );
  return [...(furnace.getMakeData(ALCHEMY)?.tuZhiIds ?? []), ...learnable.map(({ id }) => id)].some((id) => {
    const { product, spend = [], material1 = [] } = recipeOf(ALCHEMY, id) ?? {};
    const pill = gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, product?.[0]?.[0]);
    const isWanted =
      pill && ((pill.levelMax ?? userMgr.bigLv) === userMgr.bigLv || pill.effect === EBagUseType.DAN_YAO);
    return isWanted && material1.some((material) => isItemsEnough([...spend, material]));
  });
}

/** A source of daily tips. */
export interface DailySource {
  linkID: number;
  icon: string;
  headName: string;
  startName: string;
  /** The events that recheck this source. */
  news: readonly EventName[];
  /** Returns undefined to leave the entry unchanged. */
  look(task?: DispatchTask): DailyStanding | undefined;
}

export const dailySources: readonly DailySource[] = [
  {
    linkID: 1055,
    icon: 'ui:icon-mining',
    headName: 'PFDAILYTIPS_3',
    startName: 'PFDAILYTIPS_51',
    news: ['yyzc-yfyk-state-change', 'activity-yfykHandler-refresh-energy'],
    look() {
      const mines = gmgr.get(EMgr.YI_YU_ZHAN_CHANG);
      const limit = Number(gxls.getter.getByIdAndName(EXlsName.YYZC_BASE, 'energyLimit')?.content ?? 0);
      const standings: Record<number, () => DailyStanding> = {
        1: () => ({ state: None }),
        2: () => ({ state: Doing, startTime: mines!.getYFYKMyMineData()?.gain?.receivedTs }),
        3: () => ({ state: Finish }),
        4: () => ({ state: limit > (mines!.getYFYKEnergyData()?.free ?? 0) ? Start : None }),
      };
      return standings[mines?.yfykState ?? 0]?.();
    },
  },
  {
    linkID: 2001,
    icon: 'ui:icon-cauldron',
    headName: 'PFDAILYTIPS_1',
    startName: 'PFDAILYTIPS_50',
    news: ['make-lian-dan-state-change'],
    look() {
      const furnace = gmgr.get(EMgr.MAKE);
      const standings: Record<number, () => DailyStanding> = {
        1: () => ({ state: canMakePill(furnace!) ? Start : None }),
        2: () => ({ state: Doing, endTime: furnace!.getMakeData(ALCHEMY)?.endTs }),
        3: () => ({ state: Finish }),
      };
      return standings[furnace?.makeState[ALCHEMY] ?? 0]?.();
    },
  },
  {
    linkID: 2044,
    icon: 'ui:icon-cloud-ring',
    headName: 'PFDAILYTIPS_0',
    startName: 'PFDAILYTIPS_50',
    news: [ShenYouEvent.STATE_CHANGE],
    look() {
      const travel = gmgr.get(EMgr.SHEN_YOU);
      if (travel?.shenYouState === EShenYouState.Adding) return { state: Doing, startTime: travel.data?.receivedTs };
      return travel?.shenYouState === EShenYouState.MaxTime ? { state: Finish } : undefined;
    },
  },
  {
    linkID: 2045,
    icon: 'ui:icon-horse-head',
    headName: 'PFDAILYTIPS_2',
    startName: 'PFDAILYTIPS_52',
    news: ['world-dispatch-state-change'],
    look(task) {
      const dispatch = gmgr.get(EMgr.REN_WU);
      const standings: Record<number, () => DailyStanding> = {
        1: () => ({ state: None }),
        2: () => ({ state: Start }),
        3: () => ({
          state: Doing,
          endTime: (task ?? dispatch!.getDoingAndRewardAndAvailableDispatchTasks().taskDoing[0])?.ts,
        }),
        4: () => ({ state: Finish }),
      };
      return standings[dispatch?.dispatchState ?? 0]?.();
    },
  },
  {
    linkID: 5018,
    icon: 'ui:icon-tree-face',
    headName: 'PFDAILYTIPS_4',
    startName: 'PFDAILYTIPS_53',
    news: ['dong-tian-state-change'],
    look() {
      const veins = gmgr.get(EMgr.DONGTIAN);
      const standings: Record<number, () => DailyStanding> = {
        1: () => ({ state: Start }),
        2: () => ({ state: Doing, endTime: veins!.getLastTimeByStatus(OWN_TREE) }),
        3: () => ({ state: None }),
      };
      return standings[veins?.dongTianState ?? 0]?.();
    },
  },
];
