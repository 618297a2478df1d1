import { gd, gutil_char, today } from '@/game';
import { type CountdownView, TapLayer } from '@/ui';
import { TemplateActivityEvent } from '@/activities/template/templateEvents';
import type { TapParams } from '@/ui/controls/tabs/tapLayerInfo';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { matInfo, shopKey } from './matMgr';
import { PfMATPlayGame } from './pfMATPlayGame';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyMATMain: TapParams | void;
  }
}

const SHOP = 1;

/** The dice board with its shop and tasks. */
export class LyMATMain extends TapLayer {
  time!: CountdownView;

  override init(params?: TapParams): void {
    super.init(params);
    this.on(TemplateActivityEvent.CHANGE, this.showTime);
    this.showTime();
  }

  override onTapChange(index: number): void {
    if (index !== SHOP) return;
    gd.user.set(shopKey(matInfo().activityId), today());
    redPointMgr.refresh('lyMATMain_shop');
  }

  override onClose(): void {
    this.node.getComponentInChildren(PfMATPlayGame)?.onClose();
  }

  private showTime(): void {
    const { endTs = 0 } = matInfo();
    this.time.until(endTs, { template: gutil_char('MINIACTIVITYTEMPLATE_18'), ended: gutil_char('LYJZFYMAIN_23') });
  }
}
