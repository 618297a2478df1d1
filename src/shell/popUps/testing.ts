import { isOpen, wait } from '#play';
import { gui } from '@/game';
import type { LayerName } from '@/ui/frame/base/layers';
import { uiLink } from '../links/uiLink';

/** Returns to the home tab until this window opens by itself. Each return shows one of those that a login has queued. */
export async function meetPopUp(name: LayerName): Promise<boolean> {
  for (let visit = 0; visit < 6 && !isOpen(name); visit++) {
    gui.closeLayer('all');
    for (const tab of ['lyLLMain', 'lyDFMain'] as const) {
      uiLink.open(tab);
      await wait(2);
    }
  }
  return isOpen(name);
}
