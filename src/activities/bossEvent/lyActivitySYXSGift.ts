import { EXlsName, getTxt, goodsOf, gui, gxls } from '@/game';
import { fill, part, UIBase } from '@/ui';
import { fightMgr } from '@/battle/flow/fightMgr';
import { EFightTypeExt } from '@/battle/sim/kinds/fightTypes';
import { FigureView } from '@/cards/kit';
import { GoodsRowView } from '@/items/kit';
import { chongZhiMgr } from '@/recharge/chongZhiMgr';
import { ChongZhiEvent } from '@/recharge/rechargeProto';
import { rechargeRow } from '@/recharge/rechargeRules';
import { priceText } from '@/recharge/rechargeUtils';
import { ActivityEvent, NormalActivityEvent } from '../activityEvents';
import { EActivityNormalType } from '../activityTypes';
import { BOSS_CARD } from './bossEventRules';
import { checkRunning, currentPack } from './bossEventViews';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyActivitySYXSGift: void;
  }
}

/** A pack's preview battle is listed under this link followed by the pack's id. */
const LINK = 3094;

/** The event's packs, one at a time. The next one appears once the last is bought. */
export class LyActivitySYXSGift extends UIBase {
  override init(): void {
    this.on([ActivityEvent.GET_ACTIVITY, ChongZhiEvent.REFRESH_RECORDINFO], this.refresh);
    this.on(NormalActivityEvent.CHANGE, (kinds) => {
      if (kinds.includes(EActivityNormalType.SYXS)) this.refresh();
    });
    part(this, 'figure', FigureView).show(BOSS_CARD);
    this.refresh();
  }

  private refresh(): void {
    const id = currentPack();
    if (!id) return this.scheduleOnce(() => gui.closeLayer(this));
    const row = rechargeRow(id);
    const txtDesc = gxls.getter.getByIdAndName(EXlsName.SYXS_GIFT, id)?.txtDesc;
    part(this, 'sv', GoodsRowView).show(goodsOf(row?.reward));
    fill(this, {
      title: row?.name ?? '',
      desc: getTxt(EXlsName.TXT_DESC, txtDesc, 'rule'),
      btnBuy: { text: priceText(chongZhiMgr.getPrice(id)), click: () => checkRunning() && chongZhiMgr.chong(id, id) },
      btnPreview: () => fightMgr.fight(EFightTypeExt.PREVIEW, { linkId: Number(`${LINK}${id}`) }),
    });
  }
}
