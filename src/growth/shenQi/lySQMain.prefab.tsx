import type { TapParams } from '@/ui/controls/tabs/tapLayerInfo';
import { TapScreen } from '@/ui/kit';
import { listPages } from './lists/listPages';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** `id` is the artifact that the first tab shows. */
    lySQMain: TapParams<{ id?: number }> | void;
  }
}

export default (
  <TapScreen
    name="lySQMain"
    scene="artifacts"
    pages={[{ layerName: 'pfSQDetail', btnSpf: ['ui:icon-rune-sword'], redKey: 'lyXLMain_lySQMain' }, ...listPages()]}
  />
);
