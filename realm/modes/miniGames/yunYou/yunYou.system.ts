import { gxls } from '@/config/gxls';
import { goodsOf } from '@/config/lookups/tableRows';
import { EStatusCode } from '@/core/constants/statusCode';
import { assign } from '@/core/data/objects';
import { addDays, getDayStartTime } from '@/core/time/days';
import { EMiniGameType } from '@/modes/miniGames/board/boardRows';
import { YunYouProto } from '@/modes/miniGames/yunYou/yunYouProto';
import { boardRowsOf, challengeLimit } from '@/modes/miniGames/yunYou/yunYouRules';
import type { YunYouRecord } from '@/modes/miniGames/yunYou/yunYouTypes';
import { EPointKey } from '@/shell/points/pointKeys';
import { give } from '../../../server/goods';
import { isLinkOpen } from '../../../server/links';
import type { Player } from '../../../server/player';
import { count } from '../../../server/points';
import { Refusal, refuse, system } from '../../../server/system';
import { beginFlip, playFlip } from '../board/flips';
import { appraise, takeStep } from '../board/walk';

declare module '../../../server/system' {
  interface PlayerRecord {
    yunYou: YunYouRecord;
  }
}

const nextBoard = (mapId = 0) => (boardRowsOf(mapId + 1).length ? mapId + 1 : 1);

/** The player's walk. Each midnight lays out other goods ahead of the figure, and allows new challenges. */
function walkOf(player: Player): YunYouRecord {
  const now = player.realm.now();
  if ((player.view.yunYou.refreshTs ?? 0) > now) return player.data.yunYou;
  const { yunYou } = player.data;
  return assign(yunYou, {
    mapId: nextBoard(yunYou.mapId),
    passIdxArr: [],
    refreshTs: addDays(getDayStartTime(now), 1),
    normalGame: { ...yunYou.normalGame, fightNum: 0 },
  });
}

/** Sends what has changed, once a request: a second push would start the walk from the wrong stone. */
const notify = (player: Player, yunYou: YunYouRecord) => player.notify({ activity: { normalActivity: { yunYou } } });

export default system({
  // The first four steps are free.
  start: ({ rich }) => ({
    yunYou: rich ? { cur: 12, steps: [3, 0, 5, 2] } : { cur: 0, steps: [3, 1, 4, 2] },
  }),

  normalRecords: {
    yunYou: walkOf,
  },

  routes: {
    [YunYouProto.JIAN_DING](player) {
      if (!isLinkOpen(player, 'lyYYMain')) return refuse(EStatusCode.NOT_OPEN);
      const walk = walkOf(player);
      const refusal = appraise(player, walk, gxls.getter.getGlobalParamById('yunYouEvaluateSpend') ?? []);
      if (refusal) return refusal;
      notify(player, { steps: walk.steps });
    },

    [YunYouProto.SHI_YONG_BU_SHU](player, { idx, cur }) {
      if (!isLinkOpen(player, 'lyYYMain')) return refuse(EStatusCode.NOT_OPEN);
      const walk = walkOf(player);
      // The card flip on the present stone has to be played first.
      if (walk.miniGame?.data?.total) return refuse(EStatusCode.CONDITION_NOT_MET);
      const step = takeStep(walk, idx, cur);
      if (step instanceof Refusal) return step;
      count(player, EPointKey.YUN_YOU);

      const changed: YunYouRecord = { steps: walk.steps };
      const rows = boardRowsOf(walk.mapId);
      const [from, last] = [walk.cur ?? 0, rows.length - 1];
      let to = from + step;
      if (from < last && to >= last) changed.reward = [...(walk.reward ?? []), rows[last]!.passReward!];
      if (to > last) {
        to -= rows.length;
        assign(changed, { mapId: nextBoard(walk.mapId), passIdxArr: [to] });
      } else changed.passIdxArr = [...(walk.passIdxArr ?? []), to];
      changed.cur = to;

      const { event, reward = [] } = boardRowsOf(changed.mapId ?? walk.mapId)[to]!;
      const isFlip = event === EMiniGameType.FAN_PAI;
      if (isFlip) changed.miniGame = { data: beginFlip(), prize: reward };
      assign(walk, changed);
      notify(player, changed);
      return { reward: isFlip ? [] : give(player, reward).items };
    },

    [YunYouProto.TONG_GUAN](player) {
      const walk = walkOf(player);
      if (!walk.reward?.length) return refuse(EStatusCode.ALREADY_RECEIVED);
      const goods = gxls.getter.accIdNumByXlsGoods(walk.reward.flatMap((id) => goodsOf(id)));
      walk.reward = [];
      notify(player, { reward: [] });
      return {
        reward: give(
          player,
          goods.map(({ id, num }) => [id, num]),
        ).items,
      };
    },

    [YunYouProto.DOYUNYOUMINIGAME](player, { eventParas = [] }) {
      const { miniGame = {} } = walkOf(player);
      const result = playFlip(player, miniGame.data, eventParas, miniGame.prize ?? []);
      if (!(result instanceof Refusal)) notify(player, { miniGame: { data: miniGame.data } });
      return result;
    },

    [YunYouProto.STARTYUNYOUNORMALGAME](player) {
      if (!isLinkOpen(player, 'lyYYMain')) return refuse(EStatusCode.NOT_OPEN);
      const walk = walkOf(player);
      const { fightNum = 0, data } = walk.normalGame ?? {};
      if (data?.total) return;
      if (fightNum >= challengeLimit()) return refuse(EStatusCode.NO_TIMES_LEFT);
      walk.normalGame = { fightNum: fightNum + 1, data: beginFlip() };
      notify(player, { normalGame: walk.normalGame });
    },

    [YunYouProto.DOYUNYOUNORMALGAME](player, { eventParas = [] }) {
      const { normalGame = {} } = walkOf(player);
      const result = playFlip(
        player,
        normalGame.data,
        eventParas,
        gxls.getter.getGlobalParamById('yunYouChallengeReward') ?? [],
      );
      if (result instanceof Refusal) return result;
      // A ghost ends the game without a victory.
      const isWon = result.isFinish && result.ext?.list?.[eventParas[1]!]?.num !== 0;
      if (isWon) count(player, EPointKey.YUN_YOU_CHALLENGE_NUM);
      notify(player, { normalGame: { data: normalGame.data } });
      return result;
    },
  },
});
