import { EXlsName, goodsOf, gui, gutil_char, rowsOf, sprintf_g } from '@/game';
import { createDialog, type ETapButtonGroup, fill, type Node, part, setNodeRedPoint, UIBase } from '@/ui';
import { setItemInfo } from '@/items/cells/setItemInfo';
import { chongZhiMgr } from '@/recharge/chongZhiMgr';
import { ChongZhiEvent } from '@/recharge/rechargeProto';
import { rechargeRow } from '@/recharge/rechargeRules';
import { priceText } from '@/recharge/rechargeUtils';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { VeinDot } from '../veinRedPoints';
import type { StoreTierRow } from '../veinRows';
import { DongTianEvent } from '../veinTypes';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyStoreHouse: void;
  }
}

/** The three parts of the hollow tree. The first is free; each is emptied once, when it is full. */
export class LyStoreHouse extends UIBase {
  content!: Node;
  tabs!: ETapButtonGroup;
  private readonly tiers = rowsOf(EXlsName.CORNUCOPIA);
  private tier!: StoreTierRow;

  override init(): void {
    createDialog({ content: this.content, host: this, tid: 'DONGTIAN_15' });
    redPointMgr.setRedPointNode(VeinDot.STOREHOUSE, part(this, 'btnFree'));
    this.on(ChongZhiEvent.STORE_HOUSE_NOTIFY, () => {
      this.draw();
      this.emit(DongTianEvent.REFRESH_DING_BTN);
    });
    const names = gutil_char<string[]>('DONGTIAN_STORE_3');
    const first = Math.max(0, this.tiers.findIndex(({ id }) => id === this.current)); // prettier-ignore
    this.tabs.setTabs(names, (index) => this.select(index), first);
  }

  /** The part that is being filled; none once all are empty. */
  private get current(): number {
    return chongZhiMgr.rechargeData.mountainRecharge?.id ?? 0;
  }
  private get points(): number {
    return chongZhiMgr.rechargeData.mountainRecharge?.jf ?? 0;
  }
  private isFull({ id, endPace }: StoreTierRow): boolean {
    return id === this.current && this.points >= endPace;
  }

  private select(index: number): void {
    this.tier = this.tiers[index]!;
    this.draw();
  }

  private draw(): void {
    const { id, pay, startPace, endPace, progress, discount } = this.tier;
    const row = rechargeRow(pay);
    const isFree = !row?.money;
    const isDone = !this.current || this.current > id;
    const shown = id === this.current ? this.points : 0;
    const [[item, num] = [0, 0]] = goodsOf(row?.reward);
    setItemInfo({ item: part(this, 'jade'), id: item, num });
    fill(this, {
      art: { frame: `veins:hollow-${id}` },
      discount: `${discount}%`,
      badge: !isFree,
      progress: { progress: shown / endPace, text: `${Math.min(shown, endPace)}/${endPace}` },
      done: isDone,
      open: !isDone,
      tip: sprintf_g('DONGTIAN_44', `${Math.floor((progress / (endPace - startPace)) * 1000) / 10}%`),
      btnFree: {
        show: isFree,
        grey: isDone,
        text: gutil_char(isDone ? 'sameless_3' : 'DONGTIAN_STORE_0'),
        click: () => this.take(),
      },
      btnBuy: { show: !isFree, grey: isDone, text: priceText(row?.money ?? 0), click: () => this.take() },
    });
    this.tiers.forEach((tier, index) => setNodeRedPoint(this.tabs.content.children[index]!, this.isFull(tier)));
  }

  private take(): void {
    const { id, pay } = this.tier;
    if (this.current && id > this.current) return gui.tidTip('DONGTIAN_STORE_2');
    if (!this.isFull(this.tier)) return gui.tidTip(id === this.current ? 'DONGTIAN_STORE_1' : 'DONGTIAN_55');
    if (chongZhiMgr.checkLimit(pay, id)) chongZhiMgr.chong(pay, id);
  }
}
