// Actions that ask their actor for an animation and wait until it calls back.
import { eventDispatcher } from '@/core/events/eventDispatcher';
import { actionData } from '../../actionData';
import { BTAction, ITreeState } from '../../behaviour/btNode';
import { AITreeType, ShenYouEvent } from '../../godTravelTypes';
import type { ITreeNodeComponet, TreeNodeData } from '../../treeNodeComponent';

const { Running, Success, Failure } = ITreeState;

enum Tag {
  NotAsked,
  Waiting,
  CalledBack,
}

abstract class CallbackAction extends BTAction {
  protected actionTag = Tag.NotAsked;
  protected readonly done = (): void => void (this.actionTag = Tag.CalledBack);

  constructor(protected readonly aITreeNodeData: TreeNodeData) {
    super();
  }

  override onStar(): void {
    super.onStar();
    this.actionTag = Tag.NotAsked;
  }

  override onUpdate(): ITreeState {
    if (this.actionTag === Tag.CalledBack) return this.finish(Success);
    this.askOnce();
    return Running;
  }

  /** Starts the actor's animation. Returns false if the actor has none, which counts as called back. */
  protected abstract ask(actor: ITreeNodeComponet): boolean;

  protected get actor(): ITreeNodeComponet | undefined {
    return actionData.getActor(this.aITreeNodeData.aiType, this.aITreeNodeData.id);
  }

  protected askOnce(): void {
    if (this.actionTag !== Tag.NotAsked) return;
    this.actionTag = Tag.Waiting;
    const { actor } = this;
    if (!actor || !this.ask(actor)) this.done();
  }

  protected finish(result: ITreeState): ITreeState {
    this.actionTag = Tag.NotAsked;
    return result;
  }
}

/** Attacks. An attacker with a fixed target queues one hit on it in every update until the animation ends. */
export class ActionAttack extends CallbackAction {
  override onUpdate(): ITreeState {
    const { targetType, targetID, attackNum = 0, startPos } = this.aITreeNodeData;
    if (this.actionTag !== Tag.CalledBack && targetType !== AITreeType.None) {
      const target = actionData.getActor(targetType, targetID);
      if (!target) return this.finish(Success);
      if (attackNum > 0) target.hitteds?.push({ harm: attackNum, pos: startPos });
    }
    return super.onUpdate();
  }

  protected ask(actor: ITreeNodeComponet): boolean {
    actor.actionAttck?.(this.done);
    return !!actor.actionAttck;
  }
}

/** Takes the first queued hit. It fails for an actor without a hit or without hit points. */
export class ActionBeAttacked extends CallbackAction {
  override onUpdate(): ITreeState {
    const { actor } = this;
    if (!actor) return this.finish(Failure);
    if (this.actionTag === Tag.NotAsked && !(actor.hitteds?.length && actor.hp)) return Failure;
    return super.onUpdate();
  }

  protected ask(actor: ITreeNodeComponet): boolean {
    const hit = actor.hitteds!.shift()!;
    actor.hp = Math.max(0, actor.hp! - hit.harm);
    if (!actor.actionBeAttacked) return false;
    if (hit.harm > 0) eventDispatcher.dispatchEvent(ShenYouEvent.ActionTipNum, { node: actor.node, harmNum: hit.harm });
    actor.actionBeAttacked(hit, this.done);
    return true;
  }
}

/** Plays the actor's death and then announces it. Without an animation it succeeds in its first update. */
export class ActionDeath extends CallbackAction {
  override onUpdate(): ITreeState {
    this.askOnce();
    if (this.actionTag !== Tag.CalledBack) return Running;
    const { aiType: type, id } = this.aITreeNodeData;
    eventDispatcher.dispatchEvent(ShenYouEvent.ActionDeath, { type, id });
    return this.finish(Success);
  }

  protected ask(actor: ITreeNodeComponet): boolean {
    actor.actionDeath?.(this.done);
    return !!actor.actionDeath;
  }
}

/** Casts the first queued skill charge. An actor without skills attacks instead. */
export class ActionSkill extends CallbackAction {
  protected ask(actor: ITreeNodeComponet): boolean {
    const skill = this.aITreeNodeData.skills?.shift();
    if (skill === undefined) return false;
    if (actor.actionSkill) actor.actionSkill(skill, this.done);
    else actor.actionAttck?.(this.done);
    return !!(actor.actionSkill ?? actor.actionAttck);
  }
}

export class ActionRewardBoxScale extends CallbackAction {
  protected ask(actor: ITreeNodeComponet): boolean {
    actor.actionScale?.(this.done);
    return !!actor.actionScale;
  }
}
