import { HOUR_MS } from '@/core/time/days';
import { groupOf } from '../../server/gameServers';
import { system } from '../../server/system';
import { isScreenOpen } from '../trials/trials';
import { changingMines } from './miners';
import { holdingOf, takeSlot } from './mines';

/** The rich account has held a slot for some hours, and beaten off two attacks. */
const ADDRESS = { ksId: 8, kcId: 3 };
const [HIGHEST, HOURS, MARKS] = [11, 5, 2];

export default system({
  created(player) {
    if (!player.view.rich || !isScreenOpen(player, 'lyYFYKMain')) return;
    const { realm, sid, uid } = player;
    const sinceTs = realm.now() - HOURS * HOUR_MS;
    if (!realm.view('mines')[groupOf(sid)[0]!]) return;
    const mines = changingMines(player);
    takeSlot(mines, player, ADDRESS, sinceTs);
    Object.assign(holdingOf(mines, uid)!.slot, { defence: MARKS });
    player.data.mines.highest = HIGHEST;
  },
});
