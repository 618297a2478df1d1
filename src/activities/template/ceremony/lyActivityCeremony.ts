import { type Sprite, TapLayer } from '@/ui';
import type { TapParams } from '@/ui/controls/tabs/tapLayerInfo';
import { ETemplateActivity } from '@/core/constants/activities';
import { getTabInfoByActivityId } from '../templateTabs';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyActivityCeremony: TapParams | void;
  }
}

/** The festival of robes. Its loom stands inside, all other tabs on the terrace in front of it. */
export class LyActivityCeremony extends TapLayer {
  scene!: Sprite;

  override init(params?: TapParams): void {
    this.tapInfos = getTabInfoByActivityId(ETemplateActivity.QING_DIAN, this.tapInfos);
    super.init(params);
  }

  override onTapChange(index: number): void {
    this.scene.frame = `sprite/landscape/${index ? 'ceremonyTerrace' : 'ceremony'}`;
  }
}
