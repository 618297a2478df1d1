// These are the behaviour trees for each kind of actor. Speeds are in units a tick, and the engine ticks 60 times a
// second.
import { actionData } from '../actionData';
import { type BTNode, type BTTree, ITreeAbortType } from '../behaviour/btNode';
import { DecoratorInverter, Sequence, SequenceSelector } from '../behaviour/composites';
import type { ITreeNodeComponet } from '../treeNodeComponent';
import {
  ActionAttack,
  ActionBeAttacked,
  ActionDeath,
  ActionRewardBoxScale,
  ActionSkill,
} from './leaves/callbackActions';
import {
  conditionalBeAttack,
  conditionalCollision,
  conditionalExistMonster,
  conditionalExistNode,
  conditionalHP,
  ConditionalIntoActtack,
  conditionIsMoving,
  condtionalExistSkill,
} from './leaves/conditions';
import { ActionMoveToMonster, ActionMoveToTarget, ActionMoveToUINode, ActionPatrol } from './leaves/moveActions';
import { ActionWait } from './leaves/plainActions';

const sequence = (...children: BTNode[]) => new Sequence(children);
const selector = (...children: BTNode[]) => new SequenceSelector(children);
const not = (child: BTNode) => new DecoratorInverter(child);
/** A sequence that aborts the later branches when one of its conditions changes. */
const urgent = (...children: BTNode[]) => new Sequence(children, ITreeAbortType.LowPriority);

/**
 * At 60 ticks a second this is 150 units a second.
 */
const PLAYER_PACE = { walkSpeed: 2.5 };

/**
 * Within range a queued skill goes before the ordinary attack, which is followed by a rest. Out of
 * range the figure walks to the nearest monster unless the joystick steers it. With no monsters, a
 * steered figure stops the selector at `conditionIsMoving`, so the patrol doesn't pull against the
 * joystick. `ConditionalIntoActtack` writes a missing `attackRange` into the shared data as 150,
 * so the walk uses that too, not its own 300.
 */
export const playerTree = ({ aiTreeNodeData: data }: ITreeNodeComponet): BTTree => ({
  root: selector(
    urgent(
      conditionalExistMonster(),
      selector(
        sequence(
          new ConditionalIntoActtack(data),
          selector(
            sequence(condtionalExistSkill(data), new ActionSkill(data)),
            sequence(new ActionAttack(data), new ActionWait(data.attackDuration)),
          ),
        ),
        sequence(urgent(not(conditionIsMoving(data))), sequence(new ActionMoveToMonster(data, PLAYER_PACE))),
      ),
    ),
    conditionIsMoving(data),
    new ActionPatrol(data, PLAYER_PACE),
  ),
});

/**
 * A hit that leaves hit points fails at `not(conditionalHP)`, so death follows only at 0. The
 * reach of `Infinity` makes the collision test ask just whether both nodes exist. `playerNode` and
 * `walkSpeed` are read while the tree is built, so they must be set before.
 */
export function monsterTree(monster: ITreeNodeComponet): BTTree {
  const data = monster.aiTreeNodeData;
  return {
    root: selector(
      urgent(conditionalBeAttack(monster), new ActionBeAttacked(data), not(conditionalHP(data)), new ActionDeath(data)),
      urgent(
        conditionalCollision(monster.node, actionData.playerNode, Infinity),
        new ActionMoveToTarget(data, data),
        new ActionAttack(data),
        new ActionWait(2),
      ),
      sequence(new ActionPatrol(data, data)),
    ),
  };
}

/**
 * A bullet whose target has gone dies without attacking.
 */
export const bulletTree = ({ aiTreeNodeData: data }: ITreeNodeComponet): BTTree => ({
  root: selector(
    urgent(not(conditionalExistNode(data)), new ActionDeath(data)),
    sequence(new ActionMoveToTarget(data, { walkSpeed: 15 }), new ActionAttack(data), new ActionDeath(data)),
  ),
});

/**
 * `targetPos` must be set: without it the move fails, and the death that gets the box collected is
 * not reached.
 */
export const rewardBoxTree = ({ aiTreeNodeData: data }: ITreeNodeComponet): BTTree => ({
  root: sequence(
    new ActionRewardBoxScale(data),
    new ActionMoveToUINode(data, { walkSpeed: 25 }),
    new ActionDeath(data),
  ),
});

/**
 * The death animation is the number's whole life; its end returns the number to the pool.
 */
export const tipNumTree = ({ aiTreeNodeData: data }: ITreeNodeComponet): BTTree => ({
  root: sequence(new ActionDeath(data)),
});
