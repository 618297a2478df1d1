/*
 * Opens the magic screen and passes the optional magic id on to its pages.
 */
import type { TapParams } from '@/ui/controls/tabs/tapLayerInfo';
import { MembersLayer } from '../needsSect';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** `id` is the magic to show first. */
    lyZMMagic: { id?: number } | void;
  }
}

export class LyZMMagic extends MembersLayer {
  override init(parameters?: TapParams & { id?: number }): void {
    // Done before super.init, which gets no parameters itself, so the id travels in ext.
    this.tapInfos = this.tapInfos.map((page) => ({ ...page, ext: parameters?.id }));
    super.init();
  }
}
