import {
  convertSecondToTime,
  gd,
  getItemIconByID,
  gui,
  gutil_char,
  gxls,
  iconNameOf,
  isItemsEnough,
  sprintf_g,
} from '@/game';
import { CostLineView } from '@/items/kit';
import { chongZhiMgr } from '@/recharge/chongZhiMgr';
import { tellGuide } from '@/shell/guide/tellGuide';
import { createDialog, type ETileListView, fill, type Node, part, type TileNode, UIBase } from '@/ui';
import { wanJieMgr } from '../wanJieMgr';
import { WanJieEvent } from '../worldEvents';
import { npcText } from '../worldRules';
import { COLLECT_AFTER_MS, type Pool, poolsAt, quickTerms } from './poolRules';
import { countText, gatheredText, pictureOf, rateText } from './poolTexts';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyWJResPool: void;
  }
}

const HOUR = 3600;

/** The time since the last collection; absent while the player owns no building. */
function elapsedMs(): number | undefined {
  const [first] = wanJieMgr.getResPools();
  return first && wanJieMgr.getBuildingResTs(first.id);
}

/** The pools of the resource buildings, with the plain and the quick collection. */
export class LyWJResPool extends UIBase {
  content!: Node;
  grid!: ETileListView<Pool>;

  /** The state that the cells last showed, so that a tick redraws them only after a change. */
  private drawn = '';

  override init(): void {
    createDialog({ content: this.content, host: this });
    fill(this, { btn: () => this.collect(), btnQuick: () => this.askForQuick() });
    this.on([WanJieEvent.RECEIVE_REWARD, WanJieEvent.SPEEDUP_REWARD], this.refresh);
    this.schedule(this.refresh, 1);
    this.refresh();
    tellGuide(this.node.name);
  }

  private refresh(): void {
    const pools = poolsAt(wanJieMgr.getResPools(), gd.sysTs);
    const timeMax = pools[0]?.first.timeMax ?? 0;
    const ms = elapsedMs();
    const time = convertSecondToTime(Math.floor(Math.min((ms ?? 0) / 1000, timeMax)));
    fill(this, {
      lbTime: ms === undefined ? '' : gutil_char('LYWJRESPOOL_2') + time,
      lbTip: sprintf_g('LYWJRESPOOL_3', timeMax / HOUR),
    });

    const state = JSON.stringify([wanJieMgr.speedUpTimes, pools.map(({ cur, owned }) => [cur, owned])]);
    if (state === this.drawn) return;
    this.drawn = state;
    const { isFree, left, price } = quickTerms(wanJieMgr.speedUpTimes, chongZhiMgr.perks);
    fill(this, { lbCount: countText(isFree ? 'sameless_102' : 'LYWJRESPOOL_7', left) });
    part(this, 'cost', CostLineView).show(price);
    this.grid.setRows(pools, this.drawPool, { keepPos: true });
  }

  private drawPool(cell: TileNode, { first, itemId, owned, speed, cur, total }: Pool): void {
    const icon = { frame: getItemIconByID(itemId) };
    fill(cell, {
      title: npcText(first.id),
      num: gutil_char('sameless_51') + owned,
      num1: rateText(speed, first, owned > 0),
      num2: gatheredText(cur, total, owned > 0),
      icon1: icon,
      icon2: icon,
      bg: { frame: pictureOf(first) },
      bar: { progress: cur / total },
    });
  }

  private collect(): void {
    const ms = elapsedMs();
    if (ms === undefined) return gui.tidTip('LYWJMAIN_8');
    if (ms <= COLLECT_AFTER_MS) return gui.tidTip('LYWJMAIN_9');
    if (!this.isWaiting) this.waitFor(wanJieMgr.receiveReward());
  }

  private askForQuick(): void {
    if (elapsedMs() === undefined) return gui.tidTip('LYWJMAIN_8');
    const { left, price } = quickTerms(wanJieMgr.speedUpTimes, chongZhiMgr.perks);
    if (!left) return gui.tidTip('LYWJRESPOOL_9');
    const hours = Math.round((10 * (gxls.getter.getWorldConfig().speedTime ?? 0)) / HOUR) / 10;
    const [cost] = price;
    const icon = iconNameOf(cost?.[0]);
    const cb = () => {
      if (!this.isWaiting && isItemsEnough(price, true)) this.waitFor(wanJieMgr.speedUpReward());
    };
    gui.confirm(cost ? sprintf_g('LYWJRESPOOL_4', `'${icon}'`, cost[1], hours) : sprintf_g('LYWJRESPOOL_5', hours), cb);
  }
}
