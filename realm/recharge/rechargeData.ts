import { ERoute } from '@/core/constants/serverRoutes';
import type { PerkOptions } from '@/battle/attributes/growthOptions';
import { perkOptionsOf } from '@/recharge/rechargeRules';
import type { RechargeData } from '@/recharge/rechargeTypes';
import { runningIdOf } from '../activities/activities';
import type { Player } from '../server/player';

type Part = keyof RechargeData;

/** How each part of the client's recharge data is read. The system that owns a part adds it; login and the new day send all. */
export const rechargeParts: { [Key in Part]?: (player: Player) => RechargeData[Key] } = {};

const read = (player: Player, parts: readonly Part[]): Partial<RechargeData> =>
  Object.fromEntries(parts.map((part) => [part, rechargeParts[part]?.(player)]));

const allParts = () => Object.keys(rechargeParts) as Part[];

export const rechargeDataOf = (player: Player): RechargeData => ({ record: {}, ...read(player, allParts()) });

/** Sends these parts to the client. A purchase does that by itself. */
export function notifyRecharge(player: Player, ...parts: Part[]): void {
  if (parts.length) player.push(ERoute.NOTIFY_STRUCTURE, { recharge: read(player, parts) });
}

/** Runs a change and sends the parts that it has altered. */
export function changeRecharge<Result>(player: Player, change: () => Result): Result {
  const snapshot = (part: Part) => JSON.stringify(rechargeParts[part]!(player));
  const before = allParts().map(snapshot);
  const result = change();
  notifyRecharge(player, ...allParts().filter((part, index) => snapshot(part) !== before[index]));
  return result;
}

/** The VIP level, privileges and passes, and the exchange event's theme, for the perk functions: `getShenYouFreeNum(gxls.getter, perksOf(player))`. */
export const perksOf = (player: Player): PerkOptions => ({
  ...perkOptionsOf(read(player, ['vip', 'privilege', 'battlePass'])),
  now: player.realm.now(),
  xshdId: runningIdOf(player, 'xshd'),
});
