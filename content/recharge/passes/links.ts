/*
 * Declares the ways into the pass and fund screens, the layers that they open and the hub card for
 * the funds. Several links share one layer and differ in the tab that they pass, so the id picks
 * the tab and the key picks the screen.
 */
import { RechargeLink } from '@/recharge/rechargeTypes';
import { hubCards } from '../../activities/define';
import { layer, layers, links, tab } from '../../shell/link';
import { t } from '../../table';
import { JADE, LAMP } from '../goods';
import { MONEY_BAR } from '../links';

/**
 * Shared by every pass link, including the realm pass that sits among the funds.
 */
const rule = t(
  '达到目标即可领取免费奖励。解锁战令后可同时领取进阶奖励，此前达成的也会补发，加成永久有效。',
  'Each goal that you reach pays a free reward. Unlocking the pass adds a premium reward to every goal, also to those behind you, and its bonus lasts for good.',
);
/**
 * Only the two funds use this one, since their rewards follow days and not goals.
 */
const fundRule = t(
  '购买当日为第1天，每日解锁一份奖励。未领取的奖励会一直保留。',
  'The day of purchase is day 1, and each day unlocks one reward. Unclaimed rewards are kept.',
);

/**
 * Tab numbers count from 0 within a layer. Those of the fund screen follow the order of
 * PFFUNDMAIN_TABS in the pass texts, so reorder both together. Each tab has a level of its own:
 * the gold fund needs 20, though its screen opens at 10.
 */
export default links([
  { id: 2103, key: 'lyBattlePassMain', name: t('境界', 'Realm'), level: 10, rule, param: tab(0) },
  { id: 8530, key: 'lyBattlePassMain', name: t('通天塔', 'Tower'), level: 10, rule, param: tab(1) },
  { id: 8531, key: 'lyBattlePassMain', name: t('不周山', 'Buzhou'), level: 32, rule, param: tab(2) },
  { id: 8532, key: 'lyBattlePassMain', name: t('治水', 'Flood'), level: 38, rule, param: tab(3) },
  { id: 3031, key: 'lyBattlePassCampTower', name: t('战令', 'Pass'), level: 8, rule },
  { id: 3097, key: 'lyBattlePassBuZhouShan', name: t('战令', 'Pass'), level: 32, rule },
  { id: 3098, key: 'lyBattlePassDaYuZhiShui', name: t('战令', 'Pass'), level: 38, rule },
  { id: 3057, key: 'lyActivityFundMain', name: t('基金', 'Funds'), level: 10 },
  { id: RechargeLink.FUND_TH, key: 'lyActivityFundMain', name: t('特惠基金', 'Silver fund'), level: 10, rule: fundRule, param: tab(0) },
  { id: RechargeLink.FUND_HH, key: 'lyActivityFundMain', name: t('豪华基金', 'Gold fund'), level: 20, rule: fundRule, param: tab(1) },
  { id: RechargeLink.BATTLE_PASS, key: 'lyActivityFundMain', name: t('境界战令', 'Realm pass'), level: 10, rule, param: tab(2) },
]); // prettier-ignore

export const frames = layers([
  layer('lyBattlePassMain', [2103, 8530, 8531, 8532], MONEY_BAR),
  layer('lyBattlePassCampTower', 3031, MONEY_BAR),
  layer('lyBattlePassBuZhouShan', 3097, MONEY_BAR),
  layer('lyBattlePassDaYuZhiShui', 3098, MONEY_BAR),
  layer('lyActivityFundMain', [RechargeLink.FUND_TH, RechargeLink.FUND_HH, RechargeLink.BATTLE_PASS], MONEY_BAR),
]);

/**
 * Leads to the fund link that names no tab.
 */
export const card = hubCards([
  {
    id: 106,
    page: 'fuYuan',
    link: 3057,
    icon: 'coins-pile',
    desc: t('一次投入，日日有收。', 'Invest once, and collect every day.'),
    reward: [JADE, LAMP],
  },
]);
