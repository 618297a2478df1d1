import { gui } from '@/game';
import type { UIBase } from '@/ui';
import { zongMenMgr } from './zongMenMgr';

/** A link may lead to a screen for members before the player has a sect. It then gives way to the search for one. */
export function needsSect(screen: UIBase): void {
  if (!zongMenMgr.hasInit || zongMenMgr.id) return;
  screen.scheduleOnce(() => {
    gui.openLayer('lyZMSearch');
    gui.closeLayer(screen);
  });
}
