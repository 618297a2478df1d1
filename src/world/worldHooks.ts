// The open tables through which other systems add their things and screens to the world. Fill them beside a manager.
import { EMgr, gmgr, gui } from '@/game';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import type { RewardItem } from '@/net/proto/messages';
import type { ButtonRow } from './worldRows';
import type {
  BossRecord,
  Cell,
  EEventCondition,
  EventToDo,
  EWorldEventBaseType,
  EWorldNpcType,
  WNPCBtnType,
  WorldData,
} from './worldTypes';

/**
 * Each entry opens the screen of an unlocked city or building that the player reaches. Without an entry, the place's
 * description shows as a tip.
 */
export const placeScreens: Partial<Record<EWorldNpcType, (npcId: number) => void>> = {};

/** Events that open a screen on arrival. All others start the hold bar. */
export const eventScreens: Partial<Record<EWorldEventBaseType, (event: EventToDo) => void>> = {};

/** Events that open a screen when the hold ends. All others perform their first button. */
export const heldEventScreens: Partial<Record<EWorldEventBaseType, (event: EventToDo) => void>> = {};

/**
 * The handlers for each kind of button requirement. A handler returns true if the event can be performed on the server
 * right away.
 */
export const buttonNeeds: Partial<Record<EEventCondition, (button: ButtonRow, event: EventToDo) => boolean>> = {};

/** The buttons of the NPC panel. A kind without an entry is not shown. `open` returns whether it has opened a screen. */
export const npcButtons: Partial<Record<WNPCBtnType, (npcId: number) => boolean>> = {};

export const worldHooks: {
  /** Each gets every world data set, before `WanJieEvent.WORLD_DATA` is raised. */
  onData: ((data: WorldData) => void)[];
  /** Each runs when another character logs in, before its world data arrive. */
  onNewCharacter: (() => void)[];
  /** Starts the card duel that a step of a city's run asks for. */
  openRunDuel?: (duel: { enemyId: number; eventId: number; buttonId: number }) => void;
  /** Opens the screen of a spirit spring that has just been unlocked. It shows the reward. */
  openSpring?: (data: { npcId: number; reward: RewardItem[] }) => void;
  /** The bosses of the running sealing event. */
  bosses?: {
    /** All that stand on the maps now, or those of one activity. */
    list(activityId?: number): BossRecord[];
    getBossByNpcId(npcId: number, cell: Cell): BossRecord | undefined;
    open(boss: BossRecord): void;
    /** When the running event ends. */
    endTs(): number;
  };
} = { onData: [], onNewCharacter: [] };

/** A button beside the map. It shows once its layer's link is open. */
export interface WorldButton {
  layer: string;
  side: 'left' | 'right';
  icon: string;
  /** The key of its caption. */
  tid: string;
  /** The button's red dot. The default is "lyWJMain_" followed by the layer's name. */
  dot?: string;
  /** Replaces opening the layer. */
  open?: () => void;
}

export const worldButtons: WorldButton[] = [
  { layer: 'lyBiography', side: 'right', icon: 'ui:icon-scroll-quill', tid: 'WJ_BIOGRAPHY', dot: 'lyBiographyReward' },
  { layer: 'lyWJRenWu', side: 'right', icon: 'ui:icon-tied-scroll', tid: 'WJ_TASKS', open: openPressingTask },
  {
    layer: 'lyFuncNotice',
    side: 'left',
    icon: 'ui:icon-wooden-sign',
    tid: 'WJ_NOTICE',
    dot: 'lyWJMain_lyFuncNoticeReward',
  },
];

/** Opens a finished task if there is one. Otherwise a side task comes before the main task, which has its own panel. */
function openPressingTask(): void {
  const tasks = gmgr.get(EMgr.REN_WU).getWorldTaskList(0);
  gui.openLayer('lyWJRenWu', {
    taskItem: tasks.find(({ status }) => status === EReceiveStatus.FINISHED) ?? tasks.at(-1),
  });
}
