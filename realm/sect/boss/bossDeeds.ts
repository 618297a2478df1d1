// How the stand-ins of a sect fight its beast and call the others to it.
import { gxls } from '@/config/gxls';
import { addDays, DAY_MS, getWeekStartTime } from '@/core/time/days';
import { EJmZhiWeiId } from '@/sect/sectTypes';
import { standInHarm } from '../../modes/bosses/bosses';
import type { Hour } from '../../server/life';
import type { Player } from '../../server/player';
import type { Realm } from '../../server/realm';
import type { Sect } from '../sectRecords';
import { standInsIn } from '../sects';
import { beginWeek, bossLevelOf, bossOf, fullHpOf, muster, strike } from './sectBoss';

const FIRST_HOUR = 8;
/** Two or three fights a day. */
const FIGHT_CHANCE = 1 / 6;
/** The hours at which somebody beats the drum. */
const DRUM_HOURS = [12, 20];

/** Whoever is weaker than the beast falls early. */
function harmBy(member: Player, bossLevel: number, hour: number): number {
  const ratio = Math.min(1, member.standIn!.lv / bossLevel);
  return Math.round(standInHarm(member, hour) * ratio ** 2);
}

/** The last beast rises on Mondays only, so the stand-ins leave some of it for each day until then. */
function reserveOf(bossId: number, ts: number): number {
  if (!gxls.getter.isJmDcLastBoss(bossId)) return 0;
  const nextWeek = addDays(getWeekStartTime(ts), 7);
  return (fullHpOf(bossId) * (nextWeek - ts)) / (7 * DAY_MS);
}

function fight(realm: Realm, sect: Sect, { ts, hour, draw }: Hour): void {
  beginWeek(realm, sect);
  for (const member of standInsIn(realm, sect)) {
    const isFighting = draw() < FIGHT_CHANCE;
    const { id, hp } = bossOf(realm, sect);
    if (isFighting && hour >= FIRST_HOUR && hp > reserveOf(id, ts))
      strike(sect, member, harmBy(member, bossLevelOf(id), hour));
  }
}

function callMembers(realm: Realm, sect: Sect, { ts, hour }: Hour): void {
  const { gatherEndTs, hp } = bossOf(realm, sect);
  if (!DRUM_HOURS.includes(hour) || ts < gatherEndTs || !hp) return;
  const caller = standInsIn(realm, sect).find(({ uid }) => sect.members[uid]!.zhiWeiId <= EJmZhiWeiId.FU_MENG_ZHU);
  if (caller) muster(sect, caller);
}

export const bossDeeds = [callMembers, fight];
