import { gxls } from '@/config/gxls';
import { getConfigByFilter } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { bountyOf } from '@/world/city/cityRules';
import type { BountyTaskRow, CityRecord } from '@/world/city/cityTypes';
import { WJCityProto } from '@/world/worldProto';
import { claimedIds, claimOnce, claimReply, type LastingTally } from '../../server/limits';
import type { Player } from '../../server/player';
import { pointValue } from '../../server/points';
import { system } from '../../server/system';
import { openAreas } from '../areas';
import { runOf } from './run.system';

const bounties: LastingTally = { key: 'city.bounties', per: 'ever' };

const taskRows = (): BountyTaskRow[] => getConfigByFilter(EXlsName.CITY_TASKS, () => true);

const progressOf = (player: Player, rows: readonly BountyTaskRow[]) =>
  rows.map(({ id, point, num }) => ({ id, num: Math.min(num, pointValue(player, point)) }));

const bountiesOf = (player: Player): CityRecord => ({
  rewardIds: claimedIds(player, bounties),
  tasks: progressOf(player, taskRows()),
});

export default system({
  onPoint(player, key) {
    const rows = taskRows().filter(
      ({ point }) => gxls.getter.getPointKey(gxls.getter.xlxItem2Array(point)[0]!) === key,
    );
    if (rows.length) player.notify({ world: { city: { tasks: progressOf(player, rows) } } });
  },
  worldState: (player) => ({ city: { ...bountiesOf(player), fmt: runOf(player) } }),

  routes: {
    [WJCityProto.LING_JIANG](player, { id = 0 }) {
      const result = claimOnce(player, bounties, [id], () => {
        const row = gxls.getter.getByIdAndName(EXlsName.CITY_REWARD, id);
        if (!row?.tasks) return undefined;
        const { status, cityId, reward } = bountyOf(row, bountiesOf(player));
        return { isEarned: status === EReceiveStatus.FINISHED && openAreas(player, cityId) > 0, goods: reward };
      });
      return claimReply(result, () => player.notify({ world: { city: { rewardIds: [id] } } }));
    },
  },
});
