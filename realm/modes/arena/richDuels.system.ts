import { assign } from '@/core/data/objects';
import { hourOf } from '../../server/life';
import { addTo } from '../../server/limits';
import { system } from '../../server/system';
import { arenaSeason } from './duellists';
import { seasonFights, setDuelScore } from './duels';

const SCORE = 1260;
const SEASON_DUELS = 9;
/** Others have had so many hours to challenge the account before somebody looks. */
const LIVED_HOURS = 48;

/** The rich account has duelled for some days. */
export default system({
  created(player) {
    if (!player.view.rich) return;
    const { data, realm } = player;
    assign(data.duels, { fights: 34, wins: 21, streak: 2, bestStreak: 6, bestRank: 9, bestScore: 1304 });
    data.duels.cardWins = { 7201: 14, 7101: 9 };
    const group = arenaSeason.change(player);
    setDuelScore(player, SCORE);
    addTo(player, seasonFights(player), SEASON_DUELS);
    // Living through them again for each further account would take seconds.
    if (realm.playersOf(player.sid).length === 1) group.livedHour = hourOf(realm.now()) - LIVED_HOURS;
  },
});
