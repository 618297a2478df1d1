import { rowsOf } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import { EStatusCode } from '@/core/constants/statusCode';
import { donations } from '@/sect/war/alliance/donations/donationRules';
import { WmzbProto } from '@/sect/war/alliance/wmzbProto';
import { EPrepareWarType, type WmzbPush } from '@/sect/war/alliance/wmzbTypes';
import { EPointKey } from '@/shell/points/pointKeys';
import { goodsOf } from '../../../../modes/trials/trials';
import { give, pay } from '../../../../server/goods';
import { addCount, claimedIds, claimReply, countsOf, type Tally } from '../../../../server/limits';
import { isLinkOpen } from '../../../../server/links';
import type { Player } from '../../../../server/player';
import { count } from '../../../../server/points';
import { refuse, system } from '../../../../server/system';
import { claimPrizes, type Prizes } from '../../../../social/prizes';
import { cityOf, KEY, LINK, tellPlayer, warOf } from '../allianceWar';
import { countForCity, donate, effortData, isHelpOpen, noteNewcomer, pointsFor } from './efforts';

const made: Tally = { key: 'wmzb.donations', per: 'day' };
const claims = ({ startTs }: { startTs: number }): Tally => ({ key: 'wmzb.tasks', per: { round: startTs } });

function donated(player: Player): Pick<WmzbPush, 'lowerNum' | 'higherNum'> {
  const { [EPrepareWarType.LOWER]: lowerNum = 0, [EPrepareWarType.HIGHER]: higherNum = 0 } = countsOf(player, made);
  return { lowerNum, higherNum };
}

/** What a member gets for the sect's efforts of the week. */
const tasks: Prizes = {
  layer: 'lyWMZBMain',
  until: { activity: KEY },
  tally: (player) => claims(warOf(player)),
  all(player) {
    const war = isLinkOpen(player, LINK) ? warOf(player) : undefined;
    const city = war && cityOf(player, war);
    if (!city) return [];
    const points = pointsFor(player, war, city.id);
    return rowsOf(EXlsName.WMZB_TAST).map(({ id, point, para, reward }) => ({
      id,
      isEarned: (points[point] ?? 0) >= para,
      goods: goodsOf(reward),
    }));
  },
  unclaimed: 'mailed',
};

export default system({
  prizes: [tasks],
  newDay(player) {
    if (isLinkOpen(player, LINK)) tellPlayer(player, donated(player));
  },
  allianceWarData: (player, war) => ({
    ...donated(player),
    ...effortData(player, war),
    receiveTaskIds: claimedIds(player, claims(war)),
  }),
  onSectJoined: noteNewcomer,
  onCount: countForCity,

  routes: {
    [WmzbProto.PRE_PARE_WAR](player, { type = 0 }) {
      if (!isLinkOpen(player, 'lyWMZBCityPreWarMain')) return refuse(EStatusCode.NOT_OPEN);
      const war = warOf(player);
      if (!cityOf(player, war)) return refuse(EStatusCode.WAR_NO_CITY);
      if (!isHelpOpen(war)) return refuse(EStatusCode.NOT_OPEN);
      const donation = donations().find((each) => each.type === type);
      if (!donation) return refuse(EStatusCode.INVALID_PARAM);
      const { cost, limit, reward } = donation;
      if (limit && (countsOf(player, made)[type] ?? 0) >= limit) return refuse(EStatusCode.NO_TIMES_LEFT);
      const refusal = pay(player, [cost]);
      if (refusal) return refusal;
      addCount(player, made, type, 1);
      donate(player, type);
      count(player, EPointKey.WMZB_HELP_COUNT, 1);
      tellPlayer(player, donated(player));
      return { reward: give(player, reward).items };
    },

    [WmzbProto.RECEIVE_TASK](player, { id = 0 }) {
      if (!isLinkOpen(player, LINK)) return refuse(EStatusCode.NOT_OPEN);
      const war = warOf(player);
      if (!cityOf(player, war)) return refuse(EStatusCode.WAR_NO_CITY);
      return claimReply(claimPrizes(player, tasks, [id]), () =>
        tellPlayer(player, { receiveTaskIds: claimedIds(player, claims(war)) }),
      );
    },
  },
});
