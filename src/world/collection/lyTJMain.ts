/*
 * Shows all entries of the event collection with the share found and the reward waiting. `refresh`
 * redraws everything from `wjEventCollection`, at opening and after each claim or new world data,
 * so the screen keeps no state of its own. `claim` sends the request through `wanJieMgr`, and the
 * resulting event brings the screen up to date.
 */
import { EXlsName, getItemIconByID, getTxt, gui, sprintf_g } from '@/game';
import { type ETileListView, fill, type TileNode, UIBase, UIType } from '@/ui';
import { type CollectEntry, wjEventCollection } from '../state/wjEventCollection';
import { wanJieMgr } from '../wanJieMgr';
import { WanJieEvent } from '../worldEvents';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyTJMain: void;
  }
}

/** The handbook of world events. The rewards of all new entries are claimed together. */
export class LyTJMain extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  svList!: ETileListView<CollectEntry>;

  override init(): void {
    this.on([WanJieEvent.GET_EVENT_COLLECTION_REWARD, WanJieEvent.WORLD_DATA], this.refresh);
    this.refresh();
  }

  private refresh(): void {
    const entries = wjEventCollection.getData();
    const { rewardValue } = wjEventCollection;
    const found = entries.filter(({ show }) => show).length;
    // One icon stands for the whole total, taken from the first reward of the first entry. With no
    // entries it is undefined and the icon is cleared.
    const rewardId = entries[0]?.reward[0]?.[0];
    this.svList.setRows(entries, drawEntry, { keepPos: true });
    // The `|| 1` keeps an empty list at progress 0 instead of dividing by zero. With 3 of 12
    // found, the bar stands at 0.25.
    fill(this, {
      bar: { progress: found / (entries.length || 1), text: sprintf_g('TJ_FOUND', found, entries.length) },
      sSpendIcon: { frame: rewardId ? getItemIconByID(rewardId) : null },
      lbSpendNum: rewardValue,
      btnLingQu: { grey: !rewardValue, click: () => this.claim() },
    });
  }

  private claim(): void {
    // Nothing is sent for a total of 0 or while an earlier claim is pending, so quick taps make
    // one request.
    if (wjEventCollection.rewardValue && !this.isWaiting) this.waitFor(wanJieMgr.eventCollectionReward());
  }
}

function drawEntry(cell: TileNode, entry: CollectEntry): void {
  const { show, isReward, icon, quality, txtDesc } = entry;
  // The dot marks entries that are found but not yet claimed. An entry not found shows `bgEmpty`,
  // and tapping it does nothing.
  fill(cell, {
    '.': { dot: show && !isReward, click: () => show && gui.openLayer('lyTJDetail', entry) },
    bg: show,
    bgEmpty: !show,
    'bg/sight': { frame: `journal:${icon}` },
    'bg/bgIcon': { frame: `items:q_${quality}` },
    'bg/icon': { frame: `items:${icon}` },
    'bg/lbName': getTxt(EXlsName.TXT_DESC, txtDesc),
  });
}
