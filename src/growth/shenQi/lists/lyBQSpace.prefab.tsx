import type { TapParams } from '@/ui/controls/tabs/tapLayerInfo';
import { TapScreen } from '@/ui/kit';
import { listPages } from './listPages';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyBQSpace: TapParams | void;
  }
}

/** The lists of artifacts by themselves, as the slots open them. */
export default <TapScreen name="lyBQSpace" scene="artifacts" pages={listPages()} />;
