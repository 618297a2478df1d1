import {
  convertNum,
  EXlsName,
  getItemIconByID,
  getNumById,
  getTxt,
  gui,
  gutil_char,
  gxls,
  iconNameOf,
  sprintf_g,
  thisHour,
} from '@/game';
import { type ETileListView, fill, type Node, part, type TileNode, tween, stopTweens, UIBase, UIType } from '@/ui';
import type { FigureView } from '@/cards/kit';
import { LOCALSTORAGE_KEYS } from '@/core/constants/storageKeys';
import { getDayLocalData, setDayLocalData } from '@/core/data/dayData';
import { input } from '@/engine/input/input';
import { gotoItemSource } from '@/items/cells/showItemDetail';
import { GoodsRowView } from '@/items/kit';
import { userMgr } from '@/player/userMgr';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { needsSect } from '../needsSect';
import { ZongMenEvent } from '../sectEvents';
import { getJMItemByRange, sectLevelRow } from '../sectHelpers';
import type { SectBargain } from '../sectTypes';
import { SectDot } from '../sectDots';
import { zongMenMgr } from '../zongMenMgr';
import { priceAfter } from './bargainRules';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyZMBargainirg: void;
  }
}

/** The player's own part in the day's bargain. The numbers select the main button's text. */
enum EState {
  SILENT,
  BARGAINED,
  BOUGHT,
}

/** The card that sells the treasure. */
const SELLER = 1101;
/** How high the treasure hangs at its full price, and how far it can come down. */
const [HIGH, DROP] = [430, 190];
/** Until somebody has bargained, the treasure is all there is to see. */
const LARGE = 1.4;

/** The sect bargains for a treasure together: each member once a day, and whoever has done so may buy it. */
export class LyZMBargainirg extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  list!: ETileListView<SectBargain>;
  seller!: FigureView;
  treasure!: Node;
  /** The item in which the price is counted. */
  propId = 0;

  /** Whether the server has sent the day's bargains. */
  private isLoaded = false;

  override init(): void {
    needsSect(this);
    this.seller.show(SELLER, { folder: 'spine/liHuiBig/' });
    this.on(ZongMenEvent.GET_BATGAINLIST, () => {
      this.isLoaded = true;
      this.refresh();
    });
    this.on(ZongMenEvent.UPDATE_DETAIL, this.refresh);
    this.on(ZongMenEvent.GET_INFO, this.requestList);
    fill(this, { btnMain: () => this.act(), btnOthers: () => gui.openLayer('lyZMBargainirgOthers') });
    this.followTime(thisHour, this.requestList);
    this.treasure.y = HIGH;
    this.refresh();
    this.requestList();
  }

  private requestList(): void {
    zongMenMgr.getBargainList();
  }

  private get fullPrice(): number {
    return gxls.getter.getJmConfig().jieMengZhenBaoSale ?? 0;
  }
  private get price(): number {
    return priceAfter(this.fullPrice, zongMenMgr.bargains);
  }
  private get state(): EState {
    const own = zongMenMgr.bargains.find(({ uid }) => uid === userMgr.uid);
    return !own ? EState.SILENT : own.isBuy ? EState.BOUGHT : EState.BARGAINED;
  }
  /** The bargains after which the price will hardly fall. */
  private get capacity(): number {
    return sectLevelRow(zongMenMgr.getData().lv)?.peopleNum ?? 0;
  }

  private refresh(): void {
    const { fullPrice, price, state, propId } = this;
    const { bargains, bargainsRewards } = zongMenMgr;
    const isKnown = this.isLoaded || bargains.length > 0;
    // Somebody may have bargained and left.
    const members = Math.max(bargains.length, zongMenMgr.getData().memberNum ?? 0);
    this.list.setRows(
      isKnown ? bargains.toSorted((a, b) => (b.price ?? 0) - (a.price ?? 0)) : undefined,
      this.drawBargain,
      { keepPos: true },
    );
    if (state === EState.BOUGHT && !getDayLocalData(LOCALSTORAGE_KEYS.ZONGMENBARGAIN, false)) {
      setDayLocalData(LOCALSTORAGE_KEYS.ZONGMENBARGAIN, true);
      redPointMgr.refresh(SectDot.BARGAIN);
    }
    const [remark] = getJMItemByRange(gxls.getter.getJmConfig().jieMengZhenBaoTalk ?? [], price) ?? [];
    fill(this, {
      btnMain: { text: gutil_char<string[]>('LYZMBARGAINIRG_4')[state], grey: state === EState.BOUGHT },
      sum: {
        show: isKnown,
        text: sprintf_g('LYZMBARGAINIRG_0', bargains.length, members, iconNameOf(propId), fullPrice - price),
      },
      prices: isKnown,
      remark: getTxt(EXlsName.TXT_DESC, remark, 'desc'),
      propIcon: { frame: getItemIconByID(propId) },
      full: convertNum(fullPrice),
      cut: price !== fullPrice,
      now: convertNum(price),
    });
    part(this, 'rewards', GoodsRowView).show(bargainsRewards.map(({ id = 0, num = 0 }) => ({ id, num })));
    stopTweens(this.treasure);
    const y = HIGH - DROP * (1 - price / (fullPrice || 1));
    const scale = bargains.length ? 1 : LARGE;
    tween(this.treasure).to(0.8, { y, scaleX: scale, scaleY: scale }, { easing: 'backOut' }).start();
  }

  private drawBargain(cell: TileNode, { name = '', price = 0, isBuy }: SectBargain, index: number): void {
    fill(cell, {
      stripe: index % 2 === 0,
      who: `${index + 1}.${name}`,
      off: sprintf_g('LYZMBARGAINIRG_3', iconNameOf(this.propId), price),
      bought: !!isBuy,
    });
  }

  private act(): void {
    const { state, price, propId } = this;
    if (this.isWaiting || state === EState.BOUGHT) return;
    if (state === EState.SILENT) return this.waitFor(zongMenMgr.sendBargain(), () => input.cover(), this.requestList);
    if (zongMenMgr.bargains.length >= this.capacity) return this.buy();
    const question = sprintf_g('LYZMBARGAINIRG_1', iconNameOf(propId), convertNum(price));
    const isLast = zongMenMgr.bargains.length >= (zongMenMgr.getData().memberNum ?? 0);
    gui.confirm(isLast ? question : `${question}\n${gutil_char('LYZMBARGAINIRG_2')}`, () => this.buy());
  }

  private buy(): void {
    if (this.price > getNumById(this.propId)) gotoItemSource({ id: this.propId });
    else if (!this.isWaiting) this.waitFor(zongMenMgr.buyBargain(), undefined, this.requestList);
  }
}
