// Actions that move their actor one step a tick. The step is also taken on the tick that reports success.
import { uisize } from '@/core/start/view';
import { game } from '@/engine/game';
import { distance, type Point } from '@/engine/math';
import { actionData } from '../../actionData';
import { BTAction, ITreeState } from '../../behaviour/btNode';
import type { TreeNodeData } from '../../treeNodeComponent';

const PATROL_SECONDS = 2;

abstract class MoveAction extends BTAction {
  /** Units a tick. */
  protected readonly speed: number;

  constructor(
    protected readonly aITreeNodeData: TreeNodeData,
    { walkSpeed = 1 }: { walkSpeed?: number } = {},
  ) {
    super();
    this.speed = walkSpeed;
  }

  override onUpdate(): ITreeState {
    const mover = actionData.getNode(this.aITreeNodeData.aiType, this.aITreeNodeData.id);
    const goal = this.goal();
    if (!mover || !goal) return ITreeState.Failure;
    const gap = distance(mover, goal);
    const share = gap && this.speed / gap;
    mover.setPosition(mover.x + (goal.x - mover.x) * share, mover.y + (goal.y - mover.y) * share);
    return this.isDone(gap) ? ITreeState.Success : ITreeState.Running;
  }

  protected abstract goal(): Point | undefined;

  /** `gap` is the distance to the goal before this tick's step. */
  protected abstract isDone(gap: number): boolean;
}

export class ActionMoveToMonster extends MoveAction {
  protected goal(): Point | undefined {
    return actionData.getMostCloseMonsters(1)[0];
  }

  protected isDone(gap: number): boolean {
    return gap <= (this.aITreeNodeData.attackRange || 300);
  }
}

export class ActionMoveToTarget extends MoveAction {
  protected goal(): Point | undefined {
    return actionData.getNode(this.aITreeNodeData.targetType, this.aITreeNodeData.targetID);
  }

  protected isDone(gap: number): boolean {
    return gap <= (this.aITreeNodeData.endDistance || 50);
  }
}

export class ActionMoveToUINode extends MoveAction {
  protected goal(): Point | undefined {
    return this.aITreeNodeData.targetPos;
  }

  protected isDone(gap: number): boolean {
    return gap <= this.speed;
  }
}

/** Wanders towards a random point of the screen for a while. */
export class ActionPatrol extends MoveAction {
  private readonly point = { x: 0, y: 0 };
  private startTime = 0;

  override onStar(): void {
    super.onStar();
    const { width, height } = uisize();
    this.startTime = game.time;
    this.point.x = treeRandomNum(-width / 2, width / 2);
    this.point.y = treeRandomNum(-height / 2, height / 2);
  }

  protected goal(): Point {
    return this.point;
  }

  protected isDone(): boolean {
    return game.time - this.startTime > PATROL_SECONDS;
  }
}

/** A random number that keeps off both ends of the range. */
export function treeRandomNum(min: number, max: number, draw = Math.random()): number {
  const steps = Math.round(draw * (max - min));
  if (steps === 0) return min + 1;
  return Math.round(draw * max) === max ? max - 1 : min + steps - 1;
}
