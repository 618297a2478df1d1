// The daily games: their hub, how often they are played and what they pay.
import { EXlsName } from '@/config/xlsName';
import { ENewMiniGameType } from '@/modes/miniGames/daily/miniGameTypes';
import { foundAt } from '../../../items/sources';
import { parameters } from '../../../parameters';
import { layer, layers, links } from '../../../shell/link';
import { t, table, texts } from '../../../table';
import { TALLY } from '../tally';
import { prize } from './define';

const { DIAOYU, FANPAI, DATI } = ENewMiniGameType;
const HUB = 1110;
const LEVEL = 50;
/** The card of the quiz master, who knows the name of every creature. */
const BAIZE = 3401;

/** The links give the games their names. */
const games = [
  { id: 1, type: DIAOYU, link: 8920, key: 'lyMiniGameFish', name: t('月下垂钓', 'Moonlit pond') },
  { id: 2, type: DATI, link: 8921, key: 'lyMiniGameQuestion', name: t('白泽问答', 'Baize asks') },
  { id: 3, type: FANPAI, link: 8922, key: 'lyFanPai', name: t('九牌寻宝', 'Nine cards') },
];

export default [
  ...links([
    {
      id: HUB,
      key: 'lyMiniGameMain',
      opening: {
        id: 41,
        icon: 'asian-lantern',
        name: t('仙家游艺', 'Pastimes'),
        desc: t('三幅画轴，一日闲情。', 'Three painted scrolls, and an idle hour in each.'),
        door: [
          'lyXLMain',
          'pastimes',
          t(
            '修炼也要歇一歇。画里能钓鱼、猜谜、翻牌，赢来的玉筹日后换宝贝。',
            'Rest now and then. Fish, answer and turn cards in the scrolls: the tallies you win buy treasures later.',
          ),
        ],
      },
      name: t('仙家游艺', 'Pastimes'),
      level: LEVEL,
      source: t('仙家游艺', 'Pastimes'),
      rule: t(
        '垂钓：抛竿后留意水面，动静最大时起竿。\n问答：每答对一题，得一份奖品。\n翻牌：每轮翻一张牌，见好就收。\n次数每日零点重置。没玩完的一局会留着，不占新一天的次数。',
        'Fishing: cast, watch the water, and lift the rod at the biggest stir.\nQuiz: every right answer earns a prize.\nNine cards: turn one card a round, and stop while you are ahead.\nYour plays renew at midnight. A game that you leave waits for you, and counts for the day on which you began it.',
      ),
    },
    ...games.map(({ link, key, name }) => ({ id: link, key, name, level: LEVEL })),
  ]),
  layers([layer('lyMiniGameMain', HUB), ...games.map(({ key, link }) => layer(key, link))]),
  foundAt(HUB, [TALLY]),
  table(
    EXlsName.PORTABLE_SPACE,
    games.map(({ id, type, link }) => ({ id, type, linkId: link, reward: [prize.map(([id]) => id)] })),
    { linkId: EXlsName.LINK_TABLE, reward: EXlsName.GLOBAL_ITEM },
  ),
  parameters({
    gameFishTime: 2,
    gameTurnCardTime: 1,
    gameAnswerTime: 1,
    gameAnswerNpc: BAIZE,
    gameAnswerNum: 5,
    gameTurnCardReward: prize,
    gameFishReward: prize,
  }),
  texts({
    LYMINIGAME_0: t('今日次数已用完，明日再来', 'No plays left today. Come back tomorrow'),
    LYMINIGAME_1: t('此游戏暂未开放', 'This game is not open yet'),
    LYMINIGAME_2: t('今日剩余%s次', 'Left today: %s'),
    LYMINIGAME_3: t('答错了', 'That is not it'),
    LYMINIGAME_5: t(
      '新的一天开始了，游艺次数已重置。\n没玩完的一局还在，随时可以继续。',
      'A new day has begun, and your plays are renewed.\nA game that you were playing waits for you.',
    ),
    DAILY_GAME_ON: t('继续上一局', 'Go on playing'),
  }),
];
