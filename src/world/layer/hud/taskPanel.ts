import { colorStr, EXlsName, getItemIconByID, getTxt, gutil_char, sprintf_g } from '@/game';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { direction, distance, type Point } from '@/engine/math';
import { showItemDetail } from '@/items/cells/showItemDetail';
import type { WorldRecord } from '@/social/tasks/records/worldTasks';
import { renWuMgr } from '@/social/tasks/renWuMgr';
import { RenWuEvent } from '@/social/tasks/taskEvents';
import { EGlobalTaskFinishMode, EGlobalTaskType } from '@/social/tasks/taskTypes';
import { fill, type Node, UIBase } from '@/ui';
import type { WWorld } from '../../map/walking/wWorld';
import { wanJieMgr } from '../../wanJieMgr';
import { WanJieEvent, WorldEvent } from '../../worldEvents';
import { placeOf } from '../../worldRules';
import type { WorldPlace } from '../../worldTypes';
import { worldGuide } from '../worldGuide';

const { UNFINISHED, FINISHED, RECEIVED } = EReceiveStatus;
const [DONE_COLOR, OPEN_COLOR] = ['63E172', 'ff7358'];
/** The arrow hides within this many pixels of its target. */
const NEAR = 250;
const PULSE = { low: 100, high: 255, perSecond: 250 };

/** The angle of an arrow that is drawn pointing down. */
export const arrowAngle = (from: Point, to: Point): number => direction(from, to) + 90;

const wantsEvent = ({ status, mode, isTrigger }: WorldRecord) =>
  status === UNFINISHED && mode === EGlobalTaskFinishMode.EVENT && isTrigger;

/** Where the player has to go for a task: to its next event, or to its NPC. */
const destinationOf = (task: WorldRecord): WorldPlace | undefined =>
  placeOf(wantsEvent(task) ? wanJieMgr.eventByTaskID(task.id)?.pos : task.npcPos);

/** The main task, the next building on the main line, and the arrow around the figure that points to the task. */
export class TaskPanel extends UIBase {
  actorDirction!: Node;

  private task: WorldRecord | undefined;
  /** Whether the task counted another find, whose reply is still due. */
  private hasFound = false;
  private found = 0;
  private target: { worldId: number; position: Point } | undefined;
  private pulse = 0;
  private pulseDirection = 1;

  override onInit(): void {
    fill(this, { btnWJContent: () => this.follow() });
    this.on(RenWuEvent.UPDATE_ALL, (groups) => groups.includes('main') && this._showTaskInfo());
    this.on([WanJieEvent.EVENTS_NEW, WorldEvent.NPC_DIRTY], this._updateDirctionState);
    this.on(WanJieEvent.EVENTS_FINISH, this.goOnFinding);
    this._showTaskInfo();
  }

  _showTaskInfo(): void {
    const tasks = renWuMgr.getWorldTaskList(EGlobalTaskType.MAIN);
    const before = this.task;
    const task = (this.task = tasks.find(({ status }) => status !== RECEIVED) ?? tasks.at(-1));
    if (before && task?.id === before.id && wantsEvent(task)) this.hasFound ||= task.cur > this.found;
    this.found = task?.cur ?? 0;
    fill(this, {
      title: task?.title ?? gutil_char('WJ_MAIN_TASK'),
      lbDesc: task ? goalOf(task) : gutil_char('sameless_48'),
      done: task?.status === FINISHED,
    });
    this.showNextTarget();
    this._updateDirctionState();
  }

  /** Claims a finished step in a building without a tap. */
  autoSubmit(): void {
    const { task } = this;
    if (task?.status !== FINISHED || task.mode !== EGlobalTaskFinishMode.MAINLINE || this.isWaiting) return;
    this.waitFor(renWuMgr.requestGlobalTaskReward(task.id, task.type), () => {});
  }

  /** Whether the task leads to what stands at that pixel position of the map. */
  leadsTo(position: Point): boolean {
    const place = this.task && destinationOf(this.task);
    const world = wanJieMgr.worldMap;
    return !!place && place.worldId === world?.worldId && world.isThingAt(place, position);
  }

  private follow(): void {
    const { task } = this;
    if (!task) return this._showTaskInfo();
    if (task.status === FINISHED && task.mode === EGlobalTaskFinishMode.MAINLINE) return this.autoSubmit();
    const destination = destinationOf(task);
    if (destination) worldGuide(destination);
    else if (wantsEvent(task)) renWuMgr.refreshTasks();
  }

  /** A task that asks for several finds leads from one to the next. */
  private goOnFinding(): void {
    const { task, hasFound } = this;
    this.hasFound = false;
    if (hasFound && task && wantsEvent(task)) worldGuide(destinationOf(task));
  }

  private showNextTarget(): void {
    const next = wanJieMgr.getNextTarget(this.task?.id ?? 0);
    fill(this, { task: !!next });
    if (!next) return;
    const [steps, title, itemId] = next;
    fill(this, {
      'task/dec': sprintf_g('LYWJNEXTBUILD', gutil_char('LYSTLINGWU_3')[steps - 1] ?? steps, title),
      'task/icon': itemId ? { show: true, frame: getItemIconByID(itemId), click: () => showItemDetail(itemId) } : false,
    });
  }

  private _updateDirctionState(): void {
    const place = this.task && destinationOf(this.task);
    const world = wanJieMgr.worldMap;
    const position = place && place.worldId === world?.worldId ? world.rawTargetPos(place) : undefined;
    this.target = position && { worldId: place!.worldId, position };
  }

  dirctionWalk({ worldId, actorPos }: WWorld, dt: number): void {
    const { target, actorDirction: arrow } = this;
    arrow.active = target?.worldId === worldId && distance(actorPos, target.position) > NEAR;
    if (!arrow.active) {
      this.pulse = 0;
      return;
    }
    this.pulse = Math.max(PULSE.low, Math.min(PULSE.high, this.pulse + dt * this.pulseDirection * PULSE.perSecond));
    if (this.pulse === PULSE.high) this.pulseDirection = -1;
    if (this.pulse === PULSE.low) this.pulseDirection = 1;
    arrow.opacity = this.pulse;
    arrow.angle = arrowAngle(actorPos, target!.position);
  }
}

function goalOf({ txtDesc, status, cur, total }: WorldRecord): string {
  const count = status === FINISHED ? total : cur;
  const goal = getTxt(EXlsName.TXT_DESC, txtDesc, 'source2');
  return `${goal} (${colorStr(count, count >= total ? DONE_COLOR : OPEN_COLOR)}/${total})`;
}
