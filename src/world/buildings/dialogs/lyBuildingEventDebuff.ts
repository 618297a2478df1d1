/*
 * Lists the effects of a run and doubles as a picker for one debuff. With a callback only debuffs
 * are listed and a tap selects one; the button then passes its id to the callback and closes the
 * layer. Without it, buffs and debuffs are shown together and the button is hidden.
 */
import { gui } from '@/game';
import { Align } from '@/engine/widgets/align';
import { createDialog, type ETileListView, fill, ink, type Layers, type Node, part, UIBase } from '@/ui';
import { buildingEventMgr } from '../buildingEventMgr';
import { effectsOf } from '../buildingRules';
import { type EffectEntry, effectEntry } from './effectTexts';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** With `cb` the player picks a debuff to drop. */
    lyBuildingEventDebuff: { id: number; cb?: (effectId: number) => void };
  }
}

/** The effects that a run has gathered. */
export class LyBuildingEventDebuff extends UIBase {
  content!: Node;
  list!: ETileListView<EffectEntry>;

  private selectedId: number | undefined;

  override init({ id, cb }: Layers['lyBuildingEventDebuff']): void {
    const run = buildingEventMgr.getBuildingData(id);
    const debuffIds = run?.debuffIds ?? [];
    // An effect without texts yields an empty array, which flatMap drops, so it gets no row.
    const entries = (cb ? debuffIds : effectsOf(run)).flatMap((effect) => effectEntry(effect) ?? []);
    if (!cb) part(this, 'list', Align).bottom = 8;
    createDialog({ content: this.content, host: this, tid: 'BUILDING_EFFECTS', rows: this.list });
    // A tap redraws the whole list to move the mark, and keepPos stops that from scrolling it
    // back.
    const draw = () =>
      this.list.setRows(
        entries,
        (cell, { id: effectId, name, desc, icon }) =>
          fill(cell, {
            '.': () => {
              this.selectedId = effectId;
              draw();
            },
            icon: { frame: icon },
            name: { text: name, color: debuffIds.includes(effectId) ? ink.darkBad : ink.darkGood },
            desc,
            selected: !!cb && effectId === this.selectedId,
          }),
        { keepPos: true },
      );
    const remove = () => {
      if (!this.selectedId) return gui.tidTip('LYBUILDINGEVENTDEBUFF_2');
      // The callback gets the id before the layer closes; dropping the debuff is left to the
      // caller.
      cb?.(this.selectedId);
      gui.closeLayer(this);
    };
    fill(this, { btnRemove: { show: !!cb, click: remove } });
    draw();
  }
}
