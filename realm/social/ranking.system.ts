import { gxls } from '@/config/gxls';
import { ERankingType } from '@/core/constants/rankings';
import { EStatusCode } from '@/core/constants/statusCode';
import { SJRankingProto } from '@/ranks/rankTypes';
import { NOT_RANKED, type OwnRankings, rankingKeyOf, rankWithoutDianZan } from '@/social/ranking/rankData';
import { give } from '../server/goods';
import type { Player } from '../server/player';
import { refuse, system } from '../server/system';
import { addLike, pageOf } from './rankings';

declare module '../server/system' {
  interface PlayerRecord {
    ranking: OwnRankings;
  }
}

const DEFAULT_LIKES = 3;

/** The ladder's rows have no like buttons, but its podium has. */
const mayBeLiked = (type: ERankingType) => type === ERankingType.JZJX || !rankWithoutDianZan.includes(type);

function getRanking(player: Player, request: { types?: number[]; start?: number; stop?: number }) {
  const { types = [], start = 0, stop = 0 } = request;
  const isRange = Number.isSafeInteger(start) && Number.isSafeInteger(stop) && start >= 0 && stop >= start;
  if (!isRange || !types.length || !types.every((type) => ERankingType[type])) return refuse(EStatusCode.INVALID_PARAM);
  const blockOf = (type: ERankingType) =>
    player.realm.lists.rankings[type]
      ? pageOf(player, type, start, stop)
      : { type, isClosed: true, myRankData: { rank: NOT_RANKED, score: 0 } };
  return { data: [...new Set(types)].map(blockOf) };
}

export default system({
  start: () => ({ ranking: {} }),
  rankings: {
    [ERankingType.CE]: { scoreOf: ({ view }) => view.userInfo.ce },
    [ERankingType.LV]: { scoreOf: ({ view }) => view.userInfo.lv },
  },
  records: () => ({ scores: {}, likes: {} }),
  login: ({ view }) => ({ ranking: view.ranking }),

  newDay({ data }) {
    const liked = Object.values(data.ranking).filter(({ likeList }) => likeList?.length);
    for (const own of liked) own.likeList = [];
    return liked.length ? { refreshRanking: data.ranking } : undefined;
  },

  routes: {
    [SJRankingProto.GET_RANKING]: getRanking,
    [SJRankingProto.GET_JM_RANKING]: getRanking,

    [SJRankingProto.GIVE_LIKE_RANKING](player, request) {
      const { uid = '' } = request;
      const type = request.type as ERankingType;
      const ranking = player.realm.lists.rankings[type];
      if (!ranking || ranking.teams || !mayBeLiked(type)) return refuse(EStatusCode.INVALID_PARAM);
      const key = rankingKeyOf(type);
      const likeList = ((player.data.ranking[key] ??= {}).likeList ??= []);
      const limit = gxls.getter.getGlobalParamById('rankingLikeNum') ?? DEFAULT_LIKES;
      if (likeList.length >= limit) return refuse(EStatusCode.NO_TIMES_LEFT);
      if (likeList.includes(uid)) return refuse(EStatusCode.ALREADY_LIKED);
      if (!addLike(player, type, uid)) return refuse(EStatusCode.INVALID_PARAM);
      likeList.push(uid);
      player.notify({ ranking: { [key]: { likeList } } });
      return { reward: give(player, gxls.getter.getGlobalParamById('rankingLikeReward') ?? []).items };
    },
  },
});
