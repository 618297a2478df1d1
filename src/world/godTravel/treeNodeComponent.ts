import type { Point } from '@/engine/math';
import { UIBase } from '@/ui/frame/base/uiBase';
import { AITreeType } from './godTravelTypes';

export type ActorId = string | number;

/** The state that an actor shares with the nodes of its behaviour tree. Both sides may change it. */
export interface TreeNodeData {
  aiType: AITreeType;
  /** The actor's key in its map of the blackboard. */
  id: ActorId;
  targetType: AITreeType;
  targetID: ActorId;
  /** Units a tick. */
  walkSpeed?: number;
  /** A move to the target stops at this distance. */
  endDistance?: number;
  attackRange?: number;
  /** The damage of one hit. */
  attackNum?: number;
  /** Seconds of rest after an ordinary attack. */
  attackDuration?: number;
  /** The queued skill charges. */
  skills?: number[];
  /** True while the joystick steers the actor. */
  moving?: boolean;
  /** Where a bullet was fired from. */
  startPos?: Point;
  /** Where a reward box flies to. */
  targetPos?: Point;
}

export interface Hit {
  harm: number;
  /** Where the shot came from. */
  pos?: Point;
}

/** An actor of the shooter as the tree's leaves see it. Each action calls `done` when its animation is over. */
export class ITreeNodeComponet extends UIBase {
  readonly aiTreeNodeData: TreeNodeData = { aiType: AITreeType.None, id: 0, targetType: AITreeType.None, targetID: 0 };
  hp?: number;
  /** The hits that it has yet to take. */
  hitteds?: Hit[];

  actionAttck?(done: () => void): void;
  actionBeAttacked?(hit: Hit, done: () => void): void;
  actionDeath?(done: () => void): void;
  actionSkill?(skill: number, done: () => void): void;
  actionScale?(done: () => void): void;
}
