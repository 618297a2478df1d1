import { HOUR_MS } from '@/core/time/days';
import { system } from '../../server/system';
import { isScreenOpen } from '../trials/trials';
import { changingMines, minesWeek } from './miners';
import { publishScores, settleAttack, takeSlot } from './mines';

const ADDRESS = { ksId: 8, kcId: 3 };
const [HIGHEST, SCORE] = [11, 2400];
const HOURS_HELD = 5;
/** When others have attacked the slot, in hours ago. All were beaten off. */
const ATTACKS = [4, 1];

/** The rich account holds a slot for some hours. */
export default system({
  created(player) {
    const { realm, sid, uid, view } = player;
    if (!view.rich || !isScreenOpen(player, 'lyYFYKMain') || minesWeek.spanOf(player).phase !== 'open') return;
    const now = realm.now();
    const mines = changingMines(player);
    realm.clock.at(now - HOURS_HELD * HOUR_MS, () => takeSlot(mines, player, ADDRESS));
    const rivals = realm.standInsOf(sid).slice(-ATTACKS.length);
    rivals.forEach((rival, index) =>
      realm.clock.at(now - ATTACKS[index]! * HOUR_MS, () => settleAttack(mines, rival, ADDRESS, false)),
    );
    mines.scores[uid] = SCORE;
    publishScores(realm, mines);
    player.data.mines.highest = HIGHEST;
  },
});
