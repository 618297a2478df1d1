/*
 * Plays cues as actions of their own, several at a time. An action stays in a map under its uid
 * from its start until its ACTION_OVER event, and update() drives whatever the map holds.
 */
import { EventContract } from '@/core/events/eventContract';
import { FightActionEvent } from '../stageTypes';
import { actionBuilder, type Cue } from './actionBuilder';
import type { SkillAction } from './skillAction';

/** Plays entries, deaths and revivals beside the actions of the records. */
export class StaticActionController extends EventContract {
  private readonly _actions = new Map<number, SkillAction>();

  constructor() {
    super();
    this.on(FightActionEvent.ACTOR_STATE, this.play);
    this.on(FightActionEvent.ACTION_OVER, ({ uid }) => {
      // Must be read before the entry is deleted. For an action that isn't in the map it is
      // undefined.
      const type = this._actions.get(uid)?.type;
      this._actions.delete(uid);
      if (type === 'ruchang' || type === 'ruchang-static') this.emit(FightActionEvent.ACTION_BEGIN);
    });
  }

  play(cue: Cue): void {
    const action = actionBuilder.build(cue);
    if (!action) return;
    action.isStatic = true;
    // Stored before play(), because an action without tracks already ends inside that call.
    this._actions.set(action.uid, action);
    action.play();
  }

  update(dt: number): void {
    for (const action of this._actions.values()) action.update(dt);
  }

  clear(): void {
    for (const action of this._actions.values()) action.destroy();
    this._actions.clear();
  }
}
