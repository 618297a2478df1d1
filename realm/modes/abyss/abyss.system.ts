import { system } from '../../server/system';
import { abyssRecord } from './season';

export default system({
  start: () => ({
    abyss: { stamina: { count: 0, lastTs: 0 }, silverBox: 0, goldBox: 0 },
  }),
  login: (player) => ({ fuBen: { symy: abyssRecord(player) } }),
});
