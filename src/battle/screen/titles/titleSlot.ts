/*
 * Picks the title for a battle, then resets the panel that is already there or loads a new one.
 * Loading finishes later, so `_wanted` carries the latest choice to the load callback.
 */
import { instantiate, tween, UIBase } from '@/ui';
import { hasPrefab } from '@/engine/assets/prefabs';
import { UIComponentBase } from '@/ui/frame/base/uiComponentBase';
import type { FightData } from '../../flow/fightData';
import { fightTitles } from './fightTitles';

const RETRY_SECONDS = 0.1;

/** Holds the title panel that suits the battle. Panels of earlier battles are kept, hidden, for reuse. */
export class TitleSlot extends UIComponentBase {
  private _wanted: string | undefined;

  show(record: FightData): void {
    const name = Object.keys(fightTitles).find((each) => fightTitles[each]!(record) && hasPrefab(each));
    this._wanted = name;
    for (const child of this.node.children) child.active = child.name === name;
    const known = name && this.node.childByName(name);
    if (known) known.getComponent(UIBase)?.reset({});
    else if (name) this.build(name, record.typeStr);
  }

  private build(name: string, key: string): void {
    this.load(`prefab/node/${name}`, 'prefab', null, (_error, prefab) => {
      // During the load another title may have been chosen, or a second load of the same one may
      // have added its panel. Either way this result is dropped.
      if (name !== this._wanted || this.node.childByName(name)) return;
      // A failed load is repeated until it succeeds or the check above ends it.
      if (!prefab) return this.scheduleOnce(() => this.build(name, key), RETRY_SECONDS);
      const panel = instantiate(prefab);
      // `show` finds and hides panels by this name.
      panel.name = name;
      panel.opacity = 0;
      this.node.addChild(panel);
      panel.getComponent(UIBase)?.init(key);
      tween(panel).to(0.5, { opacity: 255 }).start();
    });
  }
}
