import { EXlsName } from '@/config/xlsName';
import { ELogId } from '@/core/constants/logIds';
import { COIN, MOST_EXCHANGED } from '@/modes/arena/xdzd/xdzdRules';
import { hubCards } from '../../activities/define';
import { layer, layers, links } from '../../shell/link';
import { t, table } from '../../table';
import { rankBands, rewardRows } from '../bosses/define';
import { jade, starSouls } from '../trials/define';
import { id, renown } from './define';

const TOURNAMENT = 1083;
const [LEVEL, OPEN_DAY] = [88, 24];

const rule = t(
  `每周三、周六10:00开赛，诸服论剑前128名自动参赛，以“仙道之巅”阵容出战；未布此阵者，用主阵容。\n全程十一轮，每轮一小时：海选六轮，按胜点取前三十二；此后败者离场，直至决出第一。\n每轮有一场对决供众人竞猜：开赛赠筹码，看台有红包，猜中得双倍。对决开始后可随时观战。\n终了时，参与过竞猜者，剩余筹码每百枚折为奖励，至多折换${MOST_EXCHANGED}枚，与排名奖励一并以邮件发放。`,
  `Every Wednesday and Saturday from 10:00, the first 128 duellists of all servers meet. They fight with their tournament formation or, without one, with their main formation.\nThere are eleven rounds of an hour each. After six rounds of audition the best 32 remain, and from then on the loser leaves, until one is left.\nEverybody can bet on one match of each round. You get chips at the start and more from red packets, and a won bet pays double. Once a fight has begun, you can watch it.\nIf you have joined in, every hundred chips that you have left at the end are exchanged for rewards, up to ${MOST_EXCHANGED} chips. They come by mail, as do those for your rank.`,
);

const bands = rankBands(id(4040), (weight) => [renown(60 * weight), jade(30 * weight), starSouls(weight)]);

const stands: [id: number, line: string][] = [
  [2400026, t('左边那位，我押了！', 'My chips are on the left one!')],
  [2400027, t('右边气势更盛，稳了。', 'The right one has the look of a winner.')],
  [2400028, t('上回爆了冷门，这回我可学乖了。', 'I lost on the favourite last time. Never again.')],
  [2400029, t('谁还有瓜子？', 'Has anybody got melon seeds left?')],
  [2400030, t('快看，灯往那边去了！', 'Look, the lamps are moving over there!')],
  [2400031, t('强者对强者，一眨眼就错过。', 'Two masters. Blink, and you miss it.')],
  [2400032, t('筹码没了，只剩嗓门。', 'My chips are gone. I still have my voice.')],
  [2400033, t('前排的，坐下！', 'You there in the first row, sit down!')],
];
const moreStands: [id: number, line: string][] = [
  [2400044, t('风这么大，台上的人衣角都不动。', 'All this wind, and not a sleeve moves down there.')],
  [2400045, t('这一剑我看懂了，下一剑可不好说。', 'I understood that stroke. I may not understand the next.')],
  [2400046, t('少押些，茶钱要留着。', 'Bet small, and keep something for tea.')],
  [2400047, t('我师兄说左边赢。他从没猜对过。', 'My brother says left. He has never been right.')],
  [2400048, t('安静些，快看！', 'Hush, and look!')],
  [2400049, t('谁把灯笼挂在我眼前？', 'Who hung a lantern in front of my nose?')],
  [2400050, t('战力高又如何？要看阵容。', 'Power is not all. Look at the teams.')],
  [2400051, t('等我练成了，也去台上站一站。', 'One day I will stand down there myself.')],
  [2400052, t('这两位，昨夜怕是都没睡。', 'I bet neither of them slept last night.')],
  [2400053, t('红包！落到哪儿了？', 'A packet! Where did it fall?')],
  [2400054, t('赢了我请酒，输了你们请我。', 'If I win, the drinks are on me. If I lose, they are on you.')],
  [2400055, t('这椅子比蒲团硬多了。', 'This seat is harder than any prayer mat.')],
  [2400056, t('那片云不妙，谁带了伞？', 'I do not like that cloud. Who has an umbrella?')],
  [2400057, t('右边那位，我认得他师父。', 'I know the master of the one on the right.')],
  [2400058, t('今日只看不押……算了，押一点。', 'No bets today, I only watch. Well, a small one.')],
  [2400059, t('输赢都好，打得漂亮就行。', 'Win or lose, let it be beautiful.')],
  [2400060, t('手心都是汗，又不是我上场。', 'My palms are wet, and I am not even fighting.')],
];

export default [
  ...links([
    {
      id: TOURNAMENT,
      key: 'lyXDZDMain',
      opening: {
        id: 50,
        icon: 'laurels-trophy',
        name: t('仙道之巅', 'Tournament'),
        desc: t('千灯满座，只为一人。', 'A thousand lamps, and one who remains.'),
        door: [
          'lyLLMain',
          'arena',
          t(
            '论剑台那边点起了千盏灯。进去押一注，看看谁能站到最后。',
            'They lit a thousand lamps beyond the duelling terrace. Place a bet, and see who remains.',
          ),
        ],
      },
      name: t('仙道之巅', 'Tournament'),
      level: LEVEL,
      openDay: OPEN_DAY,
      rule,
    },
  ]),
  layers([layer('lyXDZDMain', TOURNAMENT)]),

  rewardRows(bands),
  table(EXlsName.TXT_LOG, [
    {
      id: ELogId.MAIL_XDZD,
      title: t('仙道之巅排名奖励', 'Tournament: rank reward'),
      _desc: t('本届仙道之巅已落幕，道友位列第%s名。', 'The tournament is over. Your final rank is %s.'),
      rankingReward: bands.map(({ reward, rankMax }): [number, number] => [reward, rankMax]),
    },
    {
      id: ELogId.MAIL_XDZD_COINS,
      title: t('竞猜筹兑换', 'Tournament: your chips'),
      _desc: t(
        `看台散场，道友余下%s枚筹码，已折为奖励（至多折换${MOST_EXCHANGED}枚）。`,
        `The stands are empty. You had %s chips left, and they are exchanged (${MOST_EXCHANGED} at most).`,
      ),
    },
    ...[...stands, ...moreStands].map(([id, _desc]) => ({ id, _desc })),
  ]),
];

export const cards = hubCards([
  {
    id: 28,
    page: 'daily',
    link: TOURNAMENT,
    icon: 'laurels-trophy',
    reward: [COIN],
    desc: t('诸服高手，一日决出第一。', 'The best of all servers, and one day to decide.'),
  },
]);
