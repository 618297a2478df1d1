import { gxls } from '@/config/gxls';
import { getConfigByFilter } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import type { ERankingType } from '@/core/constants/rankings';
import { ERoute } from '@/core/constants/serverRoutes';
import { EStatusCode } from '@/core/constants/statusCode';
import { rewardRankingTypes, SJRankingProto } from '@/ranks/rankTypes';
import { rankingKeyOf } from '@/social/ranking/rankData';
import { profileOf } from '../player/profile';
import { give } from '../server/goods';
import type { Player } from '../server/player';
import { refuse, system } from '../server/system';
import { placeOf, type Standing } from '../social/rankings';

declare module '../server/system' {
  interface SharedRecords {
    /** The uid of whoever reached an achievement first, by server and achievement id. */
    rankFirsts: Record<number, Record<number, string>>;
  }
}

const rowsOf = (type: ERankingType | undefined) =>
  getConfigByFilter(EXlsName.RANK_ACHIEVEMENT, (row) => row.type === type);
const holderOf = ({ realm, sid }: Player, id: number) => realm.view('rankFirsts')[sid]?.[id];
const openRowsOf = (player: Player, type: ERankingType) => rowsOf(type).filter(({ id }) => !holderOf(player, id));

/** Gives the achievements that nobody holds yet to a character whose score reaches them. True if there were any. */
function award(player: Player, type: ERankingType, { id: uid, score }: Standing): boolean {
  const { realm, sid } = player;
  const reached = openRowsOf(player, type).filter(({ para }) => score >= para);
  for (const { id } of reached) (realm.record('rankFirsts')[sid] ??= {})[id] = uid;
  return reached.length > 0;
}

function announceFirsts({ realm, sid }: Player, achievement: ERankingType[], knowing?: Player): void {
  const players = realm.playersOf(sid).filter((player) => player !== knowing);
  if (achievement.length) realm.pushTo(players, ERoute.NOTIFY_RANKING, { achievement });
}

/** Checks the player's own scores only, which is cheap enough for every hour. All but `knowing` are told. */
function awardOwn(player: Player, types: readonly ERankingType[], knowing?: Player): void {
  const reached = types.filter((type) => {
    const ranking = player.realm.lists.rankings[type];
    if (!ranking || !openRowsOf(player, type).length) return false;
    return award(player, type, { id: player.uid, score: ranking.scoreOf?.(player) ?? placeOf(player, type).score });
  });
  announceFirsts(player, reached, knowing);
}

export default system({
  records: () => ({ rankFirsts: {} }),
  hourlyVisit: (player) => awardOwn(player, rewardRankingTypes),
  logout: (player) => awardOwn(player, rewardRankingTypes),

  // Scores are computed when they are read, so that is when the leader's firsts are noticed.
  onRankingRead(player, type, [leader]) {
    if (leader && award(player, type, leader)) announceFirsts(player, [type]);
  },

  routes: {
    [SJRankingProto.GET_ACHIEVEMENTS](player, { types = [] }) {
      const wanted = rewardRankingTypes.filter((type) => types.includes(type));
      awardOwn(player, wanted, player);
      const achievementsOf = (type: ERankingType) =>
        rowsOf(type).map(({ id, para }) => {
          const holder = player.realm.character(holderOf(player, id) ?? '');
          return { id, score: para, ...(holder && { userInfo: profileOf(holder) }) };
        });
      return { data: wanted.map((type) => ({ type, achievements: achievementsOf(type) })) };
    },

    [SJRankingProto.RECEIVE_ACHIEVEMENT](player, { id, type }) {
      const rows = id ? [gxls.getter.getByIdAndName(EXlsName.RANK_ACHIEVEMENT, id) ?? []].flat() : rowsOf(type);
      if (!rows[0]) return refuse(EStatusCode.INVALID_PARAM);
      const key = rankingKeyOf(rows[0].type);
      const achieveIds = ((player.data.ranking[key] ??= {}).achieveIds ??= []);
      const reached = rows.filter((row) => holderOf(player, row.id));
      if (!reached.length) return refuse(EStatusCode.CONDITION_NOT_MET);
      const due = reached.filter((row) => !achieveIds.includes(row.id));
      if (!due.length) return refuse(EStatusCode.ALREADY_RECEIVED);
      achieveIds.push(...due.map((row) => row.id));
      player.notify({ ranking: { [key]: { achieveIds } } });
      return { reward: give(player, gxls.getter.addXlsGoods(...due.map((row) => row.reward))).items };
    },
  },
});
