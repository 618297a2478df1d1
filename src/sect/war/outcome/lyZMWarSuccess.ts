import { gutil_char } from '@/game';
import { WarOutcomeLayer } from './warOutcomeLayer';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyZMWarSuccess: void;
  }
}

export class LyZMWarSuccess extends WarOutcomeLayer {
  protected override describe(): string {
    return gutil_char('LYZMWARSUCCESS_0');
  }
}
