import { energyRecovery, spinCost } from '@/world/compass/compassRules';
import { amountOf, give } from '../../server/goods';
import type { Player } from '../../server/player';
import { system } from '../../server/system';

declare module '../../server/system' {
  interface PlayerRecord {
    /** The interval until which energy has grown back, counted since 1970, like the compass's countdown. */
    energyRound: number;
  }
}

const roundAt = (ts: number) => Math.floor(ts / energyRecovery().everyMs);

/** Below the limit, energy grows back in each interval, whether the player is online or not. */
function recover(player: Player): void {
  const round = roundAt(player.realm.now());
  const passed = round - player.view.energyRound;
  if (passed <= 0) return;
  player.data.energyRound = round;
  const [energyId] = spinCost();
  const { amount, limit } = energyRecovery();
  const missing = limit - amountOf(player, energyId);
  if (missing > 0) give(player, [[energyId, Math.min(passed * amount, missing)]]);
}

export default system({
  start: ({ createTs }) => ({ energyRound: roundAt(createTs) }),

  created({ data: { userInfo } }) {
    userInfo.jingLi ||= energyRecovery().limit;
  },

  login(player) {
    recover(player);
    return { userInfo: player.view.userInfo };
  },

  hourlyVisit: recover,
});
