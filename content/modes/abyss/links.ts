import { EXlsName } from '@/config/xlsName';
import { ELogId } from '@/core/constants/logIds';
import { EStatusCode } from '@/core/constants/statusCode';
import { foundAt } from '../../items/sources';
import { layer, layers, links } from '../../shell/link';
import { t, table } from '../../table';
import { rankBands, rewardRows } from '../bosses/define';
import { cores, deepLamps, jade, starSouls, stones } from '../trials/define';
import { HEART, id, LAMP_OIL } from './define';

const ABYSS = 1063;

const rule = t(
  '每周一08:00起组队，12:00起每日08:00至23:59可探渊，周日22:00结算。\n四人一队，各自探索，每次探索消耗灯油，灯油随时间恢复。\n打不过的强敌可标记求援，由队友代为出手。击败守关者，或备足渊心晶，便可入下一层。\n第三层起，伤势会延续到下一战，入新层或次日痊愈。结算时按个人与队伍排名发放奖励。',
  'Teams form on Monday from 08:00. From 12:00 on the abyss is open daily from 08:00 to 23:59, until Sunday 22:00.\nFour belong to a team, and each explores alone. An exploration burns oil, which comes back with time.\nMark an enemy that is too strong, and a team-mate can beat it for you. Beat the guardian or gather enough crystals, and the next floor opens.\nFrom the third floor on, wounds last until the next floor or the next day. At the end players and teams are paid for their ranks.',
);

const players = rankBands(id(201), (weight) => [jade(40 * weight), deepLamps(weight), starSouls(4 * weight)]);
const teams = rankBands(id(221), (weight) => [jade(25 * weight), cores(800 * weight), stones(20_000 * weight)]);
const bandsOf = (bands: typeof players) => bands.map(({ reward, rankMax }): [number, number] => [reward, rankMax]);

export default [
  ...links([
    {
      id: ABYSS,
      key: 'lyShenYuanMain',
      opening: {
        id: 49,
        icon: 'lantern-flame',
        name: t('深渊魔域', 'The abyss'),
        desc: t('四灯一绳，光自渊底来。', 'Four lanterns on one rope, and a light from below.'),
        door: [
          'lyLLMain',
          'crossServer',
          t(
            '异域战场下面还有一道深渊。带上灯，找三个信得过的人再下去。',
            'There is an abyss below the gate. Take a lantern, and three people whom you trust.',
          ),
        ],
      },
      name: t('深渊魔域', 'The abyss'),
      level: 84,
      openDay: 21,
      rule,
    },
  ]),
  layers([layer('lyShenYuanMain', ABYSS), layer('lyShenYuanRank', ABYSS), layer('lyShenYuanMainTeamDetail', ABYSS)]),
  foundAt(ABYSS, [HEART, LAMP_OIL]),

  rewardRows([...players, ...teams]),
  table(EXlsName.TXT_LOG, [
    {
      id: ELogId.MAIL_SYMY_SELF,
      title: t('深渊魔域个人排名奖励', 'The abyss: your rank'),
      _desc: t('本季探渊已终，道友位列第%s名。', 'The abyss has closed for this week. Your final rank is %s.'),
      rankingReward: bandsOf(players),
    },
    {
      id: ELogId.MAIL_SYMY_TEAM,
      title: t('深渊魔域队伍排名奖励', 'The abyss: your team’s rank'),
      _desc: t('四灯同归，贵队位列第%s名。', 'All lanterns are back. Your team’s final rank is %s.'),
      rankingReward: bandsOf(teams),
    },
  ]),

  table(
    EXlsName.RC,
    (
      [
        [EStatusCode.ABYSS_NO_TEAM, t('先要有一支队伍', 'You need a team first')],
        [EStatusCode.ABYSS_HAS_TEAM, t('已有队伍', 'You have a team already')],
        [EStatusCode.ABYSS_TEAM_FULL, t('该队已满员', 'That team is full')],
        [EStatusCode.ABYSS_TEAM_GONE, t('该队已解散', 'That team is gone')],
        [EStatusCode.ABYSS_OWN_TEAM_FULL, t('本队已满员', 'Your team is full')],
        [EStatusCode.ABYSS_APPLICANT_GONE, t('该申请已失效', 'This application is no longer open')],
        [
          EStatusCode.ABYSS_TEAM_BOUND,
          t('探渊已始，队伍不可离散', 'Once the exploration has begun, a team stays together'),
        ],
        [EStatusCode.ABYSS_NAME_TAKEN, t('队名已被使用', 'Another team has this name')],
      ] as const
    ).map(([code, txt]) => ({ id: code, type: 0, txt })),
  ),
];
