import type { Profile } from '@/net/proto/messages';
import type { Player } from '../server/player';
import { type StandIn, standInsOf } from '../server/standIns';
import { presenceOf, profileOf } from './profile';
import { firstLooks, standInLooks } from './standInLooks';

/** Stand-ins' power by level, as their cards and gear make it. Levels in between lie on a straight line. */
const POWERS: readonly [lv: number, ce: number][] = [
  [1, 3500], [5, 7000], [10, 17_000], [20, 50_000], [31, 88_000], [45, 145_000], [48, 205_000], [60, 410_000], [72, 690_000],
  [85, 1_160_000], [98, 1_710_000], [104, 1_980_000], [116, 2_460_000], [150, 3_500_000],
]; // prettier-ignore

/** About how strong a stand-in of this level is. */
export function powerOfStandIn({ lv, seed }: Pick<StandIn, 'lv' | 'seed'>): number {
  const above = Math.max(
    1,
    POWERS.findIndex(([level]) => level >= lv),
  );
  const [[fromLv, from], [toLv, to]] = [POWERS[above - 1]!, POWERS[above]!];
  const luck = 0.94 + 0.12 * ((seed % 97) / 97);
  return Math.round((from + ((to - from) * (lv - fromLv)) / (toLv - fromLv)) * luck);
}

/**
 * By how much a team does better in long fights than its power says, since a stronger one also survives for longer. It
 * is 1 after about a week.
 */
export const enduranceOf = (power: number): number => (power / 600_000) ** 0.4;

/** The name alone, which costs nothing. */
export const nameOf = (player: Player): string =>
  player.standIn ? standInsOf(player.sid)[player.standIn.index]!.name : player.view.name;

/** The power alone, for sums and comparisons over many characters. */
export function briefPowerOf(player: Player): number {
  const { realm, uid, standIn } = player;
  if (!standIn || realm.characters.isBuilt(uid)) return player.view.userInfo.ce;
  const estimate = powerOfStandIn(standIn);
  const last = realm.characters.lastViewOf(uid);
  // One that was stronger than others of its level still is, so that nobody grows weaker overnight.
  return last ? Math.round((last.userInfo.ce * estimate) / powerOfStandIn(last.standIn!)) : estimate;
}

/**
 * A character's name, looks, level and power for maps and long lists. Unlike `profileOf`, it doesn't build a stand-in's
 * record, and estimates the power of one that isn't built yet or has outgrown it.
 */
export function briefOf(player: Player): Profile {
  const { realm, uid, sid, standIn } = player;
  if (!standIn || realm.characters.isBuilt(uid)) return profileOf(player);
  const { name, gender } = standInsOf(sid)[standIn.index]!;
  return {
    uid,
    sid,
    name,
    gender,
    lv: standIn.lv,
    ce: briefPowerOf(player),
    ...firstLooks(gender),
    ...standInLooks(standIn, gender, sid),
    ...presenceOf(player),
  };
}
