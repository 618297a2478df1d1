import { system } from '../server/system';
import { mailUnclaimed } from './prizes';

export default system({
  periodEnds(player, period) {
    const ended = [...player.realm.prizes].filter((prizes) => prizes.tally(player).per === period);
    mailUnclaimed(player, ended);
  },
});
