/*
 * Leads the player through the first-recharge chain one pack at a time. `refresh` gets the current
 * step from the recharge record, draws it with `drawChainOffer`, and closes the layer when no step
 * is left. The first step is a gift, so its button is changed after the draw, depending on whether
 * the player has recharged yet.
 */
import { EXlsName, gui, gutil_char, gxls } from '@/game';
import { fill, UIBase, UIType } from '@/ui';
import { FirstRecharge } from '@/core/constants/recharge';
import { EClickType } from '@/sdk/messages/clickType';
import { SdkMsg } from '@/sdk/messages/sdkMsg';
import { sdk } from '@/sdk/sdk';
import { uiLink } from '@/shell/links/uiLink';
import { PointEvent, pointMgr } from '@/shell/points/pointMgr';
import { fightMgr } from '@/battle/flow/fightMgr';
import { EFightTypeExt } from '@/battle/sim/kinds/fightTypes';
import { chongZhiMgr } from '../../chongZhiMgr';
import { ChongZhiEvent } from '../../rechargeProto';
import { payMultiPoint } from '../../rechargeRules';
import { drawChainOffer } from './chainOffer';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyActivityXRSC: void;
  }
}

/** A step's battle preview is listed under this link followed by the step's id. */
const LINK = 3065;

/** The first-recharge chain: a gift for any recharge, then packs that are bought one after another. */
export class LyActivityXRSC extends UIBase {
  protected override _uiType = UIType.NORMAL_BLOCK;

  override init(): void {
    sdk.onMsg(SdkMsg.TRACK_CLICK_EVENT, EClickType.FIRST_RECHARGE);
    this.on(ChongZhiEvent.REFRESH_RECORDINFO, this.refresh);
    // Other points change too, and they don't matter here. This one does, because it turns the
    // gift's button from recharging to claiming.
    this.on(PointEvent.CHANGE, () => pointMgr.isChanged(payMultiPoint()) && this.refresh());
    this.refresh();
  }

  private refresh(): void {
    const id = gxls.getter.getFirstRechargeCurId(chongZhiMgr.rechargeData.record, EXlsName.FIRST_CHARGE_NEW);
    // Scheduled and not immediate, since `init` calls this method while the layer is still
    // opening.
    if (!id) return this.scheduleOnce(() => gui.closeLayer(this));
    const isGift = id === FirstRecharge.FIRST_RECHARGE_A;
    drawChainOffer(this, {
      id,
      txtDesc: gxls.getter.getByIdAndName(EXlsName.FIRST_CHARGE_NEW, id)?.txtDesc,
      headline: gutil_char<string[]>('LYACTIVITYXRSC_TITLES')[isGift ? 0 : 1]!,
      // The digits are joined and then read as a number: an id of 12 would give 306512, where a
      // sum would give 3077.
      onPreview: () => fightMgr.fight(EFightTypeExt.PREVIEW, { linkId: Number(`${LINK}${id}`) }),
    });
    if (!isGift) return;
    const hasRecharged = pointMgr.get(payMultiPoint()) > 0;
    // After a recharge just the label changes, and the click that `drawChainOffer` set stays, so
    // the gift goes through the same `chong` call as a pack. Before it, the click is replaced as
    // well and leads to the recharge screen. This must come after the draw, which would overwrite
    // it.
    fill(this, {
      btnPay: hasRecharged ? { tid: 'sameless_2' } : { tid: 'LYACTIVITYXRSC_3', click: () => uiLink.open('lyCZMain') },
    });
  }
}
