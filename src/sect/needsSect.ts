import { gui } from '@/game';
import { TapLayer, type UIBase } from '@/ui';
import { ZongMenEvent } from './sectEvents';
import { zongMenMgr } from './zongMenMgr';

/**
 * A link may lead to a screen for members before the player has a sect. It then gives way to the search for one. It also
 * closes when the player is removed from the sect.
 */
export function needsSect(screen: UIBase): void {
  screen.on(ZongMenEvent.JM_LOCAL_LEAVE, () => gui.closeLayer(screen));
  if (!zongMenMgr.hasInit || zongMenMgr.id) return;
  screen.scheduleOnce(() => {
    gui.openLayer('lyZMSearch');
    gui.closeLayer(screen);
  });
}

/** A screen with pages for members of a sect. */
export class MembersLayer extends TapLayer {
  override onInit(): void {
    needsSect(this);
  }
}
