import { assign } from '@/core/data/objects';
import { type Layers, setNodeRedPoint, TapLayer } from '@/ui';
import { SMCardEvent } from '../cardEvents';
import { cardMgr } from '../cardMgr';
import { hasBiographyReward } from '../redPoints/hubDots';
import type { BiographyData } from './biographyTypes';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** Tab 0 is the portrait and tab 1 the story. */
    lySMCardZhuanJi: { idx?: number; data: BiographyData };
  }
}

/** A card of the game, owned or not: its portrait and its story. */
export class LySMCardZhuanJi extends TapLayer {
  private _data: BiographyData = { cardID: 0, items: [] };

  override init({ idx, data }: Partial<Layers['lySMCardZhuanJi']> = {}): void {
    // Both pages get this one record, so each finds the card that the player has stepped to.
    assign(this._data, data);
    this.tapInfos = this.tapInfos.map((info) => ({ ...info, linkParam: this._data }));
    super.init({ idx });
    this.on(SMCardEvent.CARD_ZHUANJI_GETREWARD, this.showDot);
    this.on(SMCardEvent.REFRESH_CARD_ZHUANJI, (cardID) => {
      this._data.cardID = cardID;
      this.showDot();
    });
    this.showDot();
  }

  override reset({ idx = 0, data }: Partial<Layers['lySMCardZhuanJi']> = {}): void {
    assign(this._data, data);
    super.reset({ idx });
    this.showDot();
  }

  private showDot(): void {
    setNodeRedPoint(this.tapGroup.panelTaps[1], hasBiographyReward(cardMgr.getZhuanJiCardByID(this._data.cardID)));
  }
}
