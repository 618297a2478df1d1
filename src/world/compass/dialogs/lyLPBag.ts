/*
 * Shows the bag's goods as they are at opening and claims them together. The list is not redrawn:
 * the dialog closes when a claim is answered or when new world data shows a smaller bag.
 */
import { colorStr, gui, sprintf_g } from '@/game';
import { setItemInfo } from '@/items/cells/setItemInfo';
import type { RewardItem } from '@/net/proto/messages';
import { createDialog, type ETileListView, fill, ink, type Node, UIBase } from '@/ui';
import { WanJieEvent } from '../../worldEvents';
import { bagCapacity } from '../compassRules';
import { LuoPanEvent } from '../compassTypes';
import { luoPanMgr } from '../luoPanMgr';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyLPBag: void;
  }
}

/** The goods that spins have collected. They are claimed all at once. */
export class LyLPBag extends UIBase {
  content!: Node;
  grid!: ETileListView<RewardItem>;

  override init(): void {
    createDialog({ content: this.content, host: this, tid: 'LP_BAG', rows: this.grid });
    const bag = luoPanMgr.getBag();
    const count = bag.length;
    // This event also follows a refused claim, so the dialog closes on either answer.
    this.on(LuoPanEvent.GET_COMPASS_BAG_REWARD, () => gui.closeLayer(this));
    // After a new login the list may show goods whose claim has gone through.
    this.on(WanJieEvent.WORLD_DATA, () => {
      // `count` dates from the opening. If 5 goods were listed and the bag now has 0, the list is
      // out of date, while an equal or larger bag leaves the dialog open.
      if (luoPanMgr.getBag().length < count) gui.closeLayer(this);
    });
    this.grid.setRows([...bag], (item, { id, num }) => setItemInfo({ item, id, num }));
    // The button is grey for an empty bag, and a tap during a pending claim sends nothing more.
    fill(this, {
      lbSize: sprintf_g('LYLPBAG_0', colorStr(count, ink.darkGood), bagCapacity()),
      btn: { grey: !count, click: () => this.isWaiting || this.waitFor(luoPanMgr.requestBagReward()) },
    });
  }
}
