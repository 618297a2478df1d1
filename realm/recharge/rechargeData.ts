import { ERoute } from '@/core/constants/serverRoutes';
import type { PerkOptions } from '@/battle/attributes/growthOptions';
import { perkOptionsOf } from '@/recharge/rechargeRules';
import type { RechargeData } from '@/recharge/rechargeTypes';
import { runningIdOf } from '../activities/activities';
import type { Player } from '../server/player';

type Part = keyof RechargeData;

declare module '../server/system' {
  interface Lists {
    /** The readers of the client's recharge data. Login and the new day send all parts. */
    rechargeParts: { [Key in Part]?: (player: Player) => RechargeData[Key] };
  }
}

const read = (player: Player, parts: readonly Part[]): Partial<RechargeData> =>
  Object.fromEntries(parts.map((part) => [part, player.realm.lists.rechargeParts[part]?.(player)]));

const allParts = ({ realm }: Player) => Object.keys(realm.lists.rechargeParts) as Part[];

export const rechargeDataOf = (player: Player): RechargeData => ({ record: {}, ...read(player, allParts(player)) });

/** Sends these parts to the client. A purchase does that by itself. */
export function notifyRecharge(player: Player, ...parts: Part[]): void {
  if (parts.length) player.push(ERoute.NOTIFY_STRUCTURE, { recharge: read(player, parts) });
}

/** Runs a change and sends the parts that it has altered. */
export function changeRecharge<Result>(player: Player, change: () => Result): Result {
  const snapshot = (part: Part) => JSON.stringify(player.realm.lists.rechargeParts[part]!(player));
  const before = allParts(player).map(snapshot);
  const result = change();
  notifyRecharge(player, ...allParts(player).filter((part, index) => snapshot(part) !== before[index]));
  return result;
}

/** The VIP level, privileges and passes, and the exchange event's theme, for the perk functions: `getShenYouFreeNum(gxls.getter, perksOf(player))`. */
export const perksOf = (player: Player): PerkOptions => ({
  ...perkOptionsOf(read(player, ['vip', 'privilege', 'battlePass'])),
  now: player.realm.now(),
  xshdId: runningIdOf(player, 'xshd'),
});
