import { gui } from '@/game';
import type { UIBase } from '@/ui';
import { zongMenMgr } from '../../zongMenMgr';

/** Asks for a sect's details and opens its card. */
export function openSectCard(screen: UIBase, id: number | undefined): void {
  if (!id || screen.isWaiting) return;
  screen.waitFor(zongMenMgr.getJmInfoByJmID(id), ({ data: { jmDetail } }) => {
    if (jmDetail) gui.openLayer('lyZMMingTie', { jmDetail });
  });
}
