import { EMgr, gmgr, gutil_char } from '@/game';
import { TapLayer } from '@/ui';
import { ChongZhiEvent } from '@/recharge/rechargeProto';
import { EClickType } from '@/sdk/messages/clickType';
import { SdkMsg } from '@/sdk/messages/sdkMsg';
import { sdk } from '@/sdk/sdk';
import { TimeTriggerEvent } from '@/shell/time/timeTriggerMgr';
import type { TapParams } from '@/ui/controls/tabs/tapLayerInfo';
import { globalLayerInfo } from '@/ui/frame/dialogs/layerInfo';
import { ActivityEvent, NormalActivityEvent } from '../activityEvents';
import { EActivityNormalType } from '../activityTypes';
import { activityNormal } from '../normal/activityNormal';
import { _refreshRedPoint } from '../normal/normalDots';
import { XFCBConfigInfo } from './raceKinds';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyActivityXFCB: TapParams | void;
  }
}

/** The race of a new server. Its pages follow the kind that runs, also when midnight brings the next one. */
export class LyActivityXFCB extends TapLayer {
  override init(params?: TapParams): void {
    sdk.onMsg(SdkMsg.TRACK_CLICK_EVENT, EClickType.KFCB);
    if (!gmgr.get(EMgr.ACTIVITY).hasInit) this.on(ActivityEvent.BEREADY, this.requestInfo);
    super.init(params);
    this.on([NormalActivityEvent.GET_XFCB_CURRENTINFO, NormalActivityEvent.REFRESH_XFCB_ACTIVITY], this.drawTitle);
    this.on([ActivityEvent.CHANGE_ROTATEINFO, TimeTriggerEvent.H_24], this.requestInfo);
    this.on(ChongZhiEvent.REFLASH_KFCB_RECEIVE, () => _refreshRedPoint(EActivityNormalType.KFCB));
  }

  override onTapChange(): void {
    this.tapGroup.activePanelTitle(true);
    this.requestInfo();
  }

  private requestInfo(): void {
    activityNormal.requestXFCBCurrentInfo();
  }

  private drawTitle(): void {
    const config = XFCBConfigInfo[activityNormal.getkfcbInfo().id];
    if (this.tapGroup.tapIdx !== 0 || !config) return;
    const title = gutil_char<string[]>('PFXINFUCHONGBANG_1')[config.index];
    this.tapGroup.layerInfoJs.refreshByLinkID(globalLayerInfo(this.node.name, 'linkId'), undefined, title);
  }
}
