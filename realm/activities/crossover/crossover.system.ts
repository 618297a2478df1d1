/** The crossover: its turn, its boss with a ranking, and the ranking of the invitations. */
import { tsrqTeam } from '@/activities/crossover/ipLinkRules';
import { ETemplateSubActivity } from '@/activities/tables/activityRows';
import type { Turn } from '@/activities/tables/activityTurns';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { gxls } from '@/config/gxls';
import { ETemplateActivityId } from '@/core/constants/activities';
import { ELogId } from '@/core/constants/logIds';
import { ERankingType } from '@/core/constants/rankings';
import { EShopId } from '@/core/constants/shops';
import { EStatusCode } from '@/core/constants/statusCode';
import { EPointKey } from '@/shell/points/pointKeys';
import { harmOf, standInsFrom } from '../../modes/bosses/bosses';
import { type Tries, triesOf } from '../../server/limits';
import type { Player } from '../../server/player';
import { count } from '../../server/points';
import { Refusal, refuse, system } from '../../server/system';
import { clearRanking, type OnServer, payByRank, type Ranking, setScore } from '../../social/rankings';
import { turnOf } from '../activities';
import { letRivalsGain } from '../rivals';
import { shopOfTemplate } from '../template/shops';
import { nextDayOf, notifyTemplate, openPart, templateActivity, templateKinds } from '../template/template';

const KEY = 'ldhd';
const { LDHD } = ETemplateActivityId;

// --- The rankings

const boards = { [ERankingType.TSRQ]: ELogId.MAIL_TSRQ, [ERankingType.CLZM]: ELogId.MAIL_CLZM };
type Board = keyof typeof boards;
const { TSRQ, CLZM } = ERankingType;

/** How many letters the most eager stand-in writes in a day. */
const LETTERS = 24;
/** What a player of a level deals in a day's three fights. */
const harmADay = (lv: number) => Math.round(0.7 * lv ** 4);
const HUB_LEVEL = 41;

function letOthersGain(on: OnServer, turn: Turn, board: Board): void {
  const key = `${KEY}.${board}`;
  if (board === CLZM) return letRivalsGain(on, key, turn, board, LETTERS);
  const fighters = standInsFrom(on, HUB_LEVEL).sort((one, other) => other.standIn!.lv - one.standIn!.lv);
  letRivalsGain(on, key, turn, board, harmADay(fighters[0]?.standIn!.lv ?? 0), fighters);
}

const boardWithOthers = (board: Board): Ranking => ({
  onRead(player) {
    const turn = turnOf(player, KEY);
    if (turn) letOthersGain(player, turn, board);
  },
});

function payOut(on: OnServer, turn: Turn): void {
  for (const board of [TSRQ, CLZM] as const) {
    letOthersGain(on, turn, board);
    payByRank(on, board, boards[board]);
  }
}

// --- The boss

const params = () => gxls.getter.getLimitActivityParam();
const fights = (): Tries => ({ key: `${KEY}.boss`, per: 'day', free: params().bossLimit ?? 0 });

templateKinds[ETemplateSubActivity.BOSS] = {
  record: (player, part) => ({
    boss: {
      fightNum: triesOf(player, fights()).used,
      refreshTs: nextDayOf(player, part),
    },
  }),
};

const openBoss = (player: Player) => openPart(player, LDHD, { kind: ETemplateSubActivity.BOSS });

export default system({
  onWish(player, activityId, num) {
    if (activityId === LDHD) setScore(player, CLZM, (before) => before + num);
  },

  rankings: { [TSRQ]: boardWithOthers(TSRQ), [CLZM]: boardWithOthers(CLZM) },
  events: {
    [KEY]: templateActivity(KEY, LDHD, {
      begin: (on) => [TSRQ, CLZM].forEach((board) => clearRanking(on, board)),
      end: payOut,
    }),
  },

  battles: {
    [EFightType.TSRQ]: {
      isOneStep: true,
      meet(player) {
        const part = openBoss(player);
        if (part instanceof Refusal) return part;
        // The average that the player was told at login; it may have moved since.
        const enemy = tsrqTeam(player.view.cultivation.worldAvgLv || player.view.userInfo.lv);
        return enemy ? { enemy, price: { tries: fights() } } : refuse(EStatusCode.NOT_OPEN);
      },
      settle(player, battle) {
        const harm = harmOf(battle);
        setScore(player, TSRQ, (before) => before + harm);
        count(player, EPointKey.TSRQ_HURT, harm);
        notifyTemplate(player, LDHD, 'boss');
        return { reward: params().bossReward, ext: JSON.stringify({ harm }) };
      },
    },
  },

  shopRules: {
    [EShopId.LDHD]: shopOfTemplate(LDHD),
  },
});
