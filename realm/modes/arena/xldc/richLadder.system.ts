import { FORMATION } from '@/modes/arena/xldc/xldcRules';
import { hourOf } from '../../../server/life';
import { addCount } from '../../../server/limits';
import { system } from '../../../server/system';
import { setScore } from '../../../social/rankings';
import { ladderWindow } from './climbers';
import { FOUGHT, LADDER, matchTally, WON } from './ladder';
import { threeTeams } from './teams';

const SCORE = 1130;
const [MATCHES, VICTORIES] = [9, 6];
/** Others have had so many hours to challenge the account before somebody looks. */
const LIVED_HOURS = 48;

/** The rich account has fought on the ladder for some days. */
export default system({
  created(player) {
    if (!player.view.rich) return;
    const { data, realm } = player;
    const kinds = new Map(data.cards.toReversed().map((card) => [card.id, card]));
    data.formations[FORMATION] = threeTeams([...kinds.values()]);
    const group = ladderWindow.change(player);
    setScore(player, LADDER, SCORE);
    addCount(player, matchTally(player), FOUGHT, MATCHES);
    addCount(player, matchTally(player), WON, VICTORIES);
    // Living through them again for each further account would take seconds.
    if (realm.playersOf(player.sid).length === 1) group.livedHour = hourOf(realm.now()) - LIVED_HOURS;
  },
});
