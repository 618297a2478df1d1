import { EBtnShow, isShowActiv } from '@/game';
import { TapLayer } from '@/ui';
import type { TapParams } from '@/ui/controls/tabs/tapLayerInfo';
import { EEffectAudioSource } from '@/ui/controls/effects/eEffectAudioSource';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyQZGMain: TapParams | void;
  }
}

/** The feature switch of each tab. */
const switches = ['', '', EBtnShow.PFSMCARDDETAILFAQI, EBtnShow.PFSMCARDDETAILXIRANG];

/** The house of rarities: four shops whose goods the player rerolls. */
export class LyQZGMain extends TapLayer {
  override init(params?: TapParams): void {
    this.tapInfos = this.tapInfos.map((info, index) => ({ ...info, active: isShowActiv(switches[index] ?? '') }));
    super.init(params);
    const openAudio = this.node.addComponent(EEffectAudioSource);
    openAudio.clip = 'audio/confirm';
    openAudio.play();
  }
}
