import { HOUR_MS, MINUTE_MS } from '@/core/time/days';
import { ELogId } from '@/core/constants/logIds';
import { assign } from '@/core/data/objects';
import { treeRows } from '@/modes/veins/veinRules';
import { VEINS_LINK } from '@/modes/veins/veinTypes';
import { writeGroupLog } from '../../server/logs';
import { isLinkOpen } from '../../server/links';
import { system } from '../../server/system';
import { changePull, logOf, newMountain, plant } from './mountains';
import { changingMountain, neighboursOf } from './neighbours';

const SQUIRRELS = 5;
const LEVELS = [3, 5, 2, 6, 4, 1];
const FRESH = 10_000;
const { LOG_SHANG_GU_LING_MAI: RAID, LOG_SHANG_GU_LING_MAI_PULL: GAIN, LOG_SHANG_GU_LING_MAI_PLUNDER: LOSS } = ELogId;

/** The rich account has squirrels on two mountains, and a neighbour at its best tree. */
export default system({
  created(player) {
    const { realm, uid, view } = player;
    if (!view.rich || !isLinkOpen(player, VEINS_LINK)) return;
    const now = realm.now();
    const [robber, thief, host] = neighboursOf(player);
    if (!robber || !thief || !host) return;

    const mountain = assign(realm.record(`mountain-${uid}`, newMountain(uid, now)), { pulls: [], grown: 20 });
    LEVELS.forEach((level, idx) => plant(mountain, idx, now, level));
    assign(mountain.trees[5]!, { expireTs: now + 3 * HOUR_MS, refreshTs: now + 3 * HOUR_MS });
    changePull(mountain, 0, now - 40 * MINUTE_MS, { self: { uid, count: 1, speed: FRESH } });
    changePull(mountain, 3, now - 2.4 * HOUR_MS, { target: { uid: robber.uid, count: 1, speed: 8500 } });
    changePull(mountain, 4, now - 30 * MINUTE_MS, { self: { uid, count: 1, speed: FRESH } });
    changePull(mountain, 4, now - 20 * MINUTE_MS, { target: { uid: thief.uid, count: 2, speed: FRESH } });
    mountain.robbers = [robber, thief].map((each) => ({ uid: each.uid, ts: now - 2 * HOUR_MS }));

    const other = changingMountain(host);
    const idx = other.trees.findIndex(({ id, expireTs }, slot) => id && !expireTs && !other.pulls.some((pull) => pull.idx === slot)); // prettier-ignore
    assign(player.data.mountain, { squirrels: SQUIRRELS, tired: 44, tier: 2, points: 640 });
    if (idx >= 0) {
      changePull(other, idx, now, { target: { uid, count: 1, speed: FRESH } });
      player.data.mountain.away = [host.uid];
    }

    const rows = treeRows();
    const news = [[GAIN, 2, 30], [LOSS, 8, 9], [RAID, 12, 7], [GAIN, 5, 3]] as const; // prettier-ignore
    for (const [id, row, hours] of news) {
      const ts = now - hours * HOUR_MS;
      const ext = id === LOSS ? { uid: thief.uid } : undefined;
      writeGroupLog(realm, logOf(uid), { id, params: [ts, rows[row]!.id], ts, ext });
    }
  },
});
