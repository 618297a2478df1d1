/*
 * Lets the player choose how many speed-up items to spend on a running job and sends that number.
 * The job type decides the item and the seconds each one saves, and every change of the count
 * redraws both.
 */
import { convertSecondToTime3, getNumById, gnet, gui, sprintf_g } from '@/game';
import { type CountSliderView, createDialog, fill, type Layers, type Node, part, UIBase } from '@/ui';
import { setItemInfo } from '../cells/setItemInfo';
import { speedUpOf } from './makeRules';
import { type EMakeType, MakeProto } from './makeTypes';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** Without `max`, every held item is offered. */
    lySTRongLianAddSpeed: { type: EMakeType; max?: number };
  }
}

/** Spends speed-up items on a running alchemy or smelting job. */
export class LySTRongLianAddSpeed extends UIBase {
  content!: Node;
  picker!: CountSliderView;

  override init({ type, max }: Layers['lySTRongLianAddSpeed']): void {
    createDialog({ content: this.content, host: this, tid: 'LYSTRONGLIANSELECT_5' });
    const { picker } = this;
    const { item, seconds } = speedUpOf(type);
    picker.onChange = () => {
      setItemInfo({ item: part(this, 'pfItem'), id: item, num: picker.count });
      fill(this, { saved: sprintf_g('LYSTRONGLIANADDSPEED_2', convertSecondToTime3(picker.count * seconds)) });
    };
    // A `max` of 0 counts as absent, so the held amount is offered then too.
    picker.show(max || getNumById(item), Infinity);
    // Called by hand once, so that the item and the saved time are filled in from the start.
    picker.onChange();
    fill(this, { btnCancel: () => gui.closeLayer(this), btnOK: () => this.confirm(type) });
  }

  private confirm(type: EMakeType): void {
    if (!this.picker.count) return gui.tidTip('LYSTRONGLIANADDSPEED_4');
    // Sends without waiting and closes at once, so this dialog never shows the outcome.
    gnet.send(MakeProto.SPEEDUP, { type, num: this.picker.count });
    gui.closeLayer(this);
  }
}
