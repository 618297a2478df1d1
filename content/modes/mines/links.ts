import { EPrivilegeType } from '@/battle/attributes/sources/recharge';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { EShopId, EShopRefreshType } from '@/items/shop/shopTypes';
import { MINE_LOG_LINK, MINES_LINK } from '@/modes/mines/mineTypes';
import { ELimitTimeType, privilegeId } from '@/recharge/rechargeTypes';
import { items } from '../../items/items';
import { type GoodContent, goods, shop } from '../../items/shops/define';
import { guildLink } from '../../items/shops/links';
import { foundAt } from '../../items/sources';
import { JADE } from '../../recharge/goods';
import { privileges } from '../../recharge/privilege';
import { layer, layers, links } from '../../shell/link';
import { t, table } from '../../table';
import { cores, darkIron, deepLamps, lanterns, starSouls, stones } from '../trials/define';
import { DAY, id, LEVEL, tallies, YUN_FU_LU } from './define';

const SHOP = 3050;
const PRIVILEGE_POINTS: Goods = tallies(200);

const wares: GoodContent[] = [
  [1, deepLamps(1), tallies(340)],
  [2, lanterns(1), tallies(80)],
  [3, starSouls(5), tallies(95)],
  [4, darkIron(150), tallies(85)],
  [5, cores(2000), tallies(75)],
  [6, stones(100_000), tallies(70)],
  [7, [52005, 1], tallies(800), { maxNum: 1 }],
];

export default [
  ...links([
    {
      id: MINES_LINK,
      key: 'lyYFYKMain',
      opening: {
        id: 43,
        icon: 'mine-wagon',
        name: t('云浮玉矿', 'Jade mines'),
        desc: t('灯在人在，玉脉不眠。', 'The vein is yours while your lamp burns.'),
        door: [
          'lyLLMain',
          'crossServer',
          t(
            '异域战场的玉矿开了。占一处矿位，人走了灯也替你采玉。',
            'The mines beyond the gate are open. Take a slot, and it digs for you even while you are away.',
          ),
        ],
      },
      name: t('云浮玉矿', 'Jade mines of Yunfu'),
      level: LEVEL,
      openDay: DAY,
      source: t('占一处玉矿，灯亮便有收益', 'Hold a vein; it yields while your lamp burns'),
      rule: t(
        '诸服道友共争十五处玉矿。每人至多占一个矿位，占矿即逐时积攒收益，满八小时为止，记得常来收取。\n占矿耗1点精力，每四小时恢复1点。空位立得，有守军则须连战取胜。占过一级，方可进入下一级。\n每击退一次来犯，守军便留下一道伤痕，生命减一成，故屡败屡战者终可得胜。八级起须出两队。\n每日0时至8时不得攻打他人矿位。失去或离开矿位时，所积收益以邮件送达。\n周日22:00清点积分，按个人与界盟名次发放奖励，周一重开。',
        'Players of all servers contest fifteen kinds of vein. Each may hold one slot. It gathers goods for eight hours, so come back often to collect them.\nTaking a slot costs 1 energy, and one returns every four hours. An empty slot is yours at once; others you must fight for. Hold a vein of one kind to enter the next.\nEvery attack that the guards beat off leaves a mark on them, which costs a tenth of their hit points. Keep trying, and you will win. From the eighth kind on, two teams fight.\nBetween midnight and 08:00 nobody can attack a player. Whatever a lost slot had gathered comes by mail.\nOn Sunday at 22:00 the points are counted, and players and sects are paid by rank. On Monday all begins anew.',
      ),
    },
    { id: MINE_LOG_LINK, key: 'lyYFYKLog', name: t('矿脉战报', 'Reports from the mines'), level: LEVEL, openDay: DAY },
    { ...guildLink(SHOP, EShopId.SHOP15, t('玉矿铺', 'Miners’ shop'), LEVEL), openDay: DAY },
  ]),
  layers([layer('lyYFYKMain', MINES_LINK), layer('lyYFYKLog', MINE_LOG_LINK)]),

  ...items([
    {
      id: YUN_FU_LU,
      type: 0,
      icon: 'rune-stone.jade',
      quality: 4,
      name: t('云浮令', 'Yunfu tally'),
      desc: t('玉矿所出的凭信，玉矿铺认它。', 'A miner’s tally. The miners’ shop takes it.'),
    },
  ]),
  table(EXlsName.ID_TO_ATTR, [{ id: YUN_FU_LU, attr: 'yunFuLu', name: t('云浮令', 'Yunfu tally') }]),
  foundAt(MINES_LINK, [YUN_FU_LU]),
  table(EXlsName.ITEM_MONITOR, [{ id: id(1), items: [YUN_FU_LU], pos: [[0, 0]] }]),
  shop({ id: EShopId.SHOP15, linkId: SHOP, moneyBarId: id(1) }),
  ...goods(EShopId.SHOP15, id, wares, { maxNum: 5, refreshType: EShopRefreshType.WEEK }),

  ...privileges([
    {
      id: privilegeId.yfyk,
      privilegeType: EPrivilegeType.YFYK,
      para: [2, 1000],
      name: t('采玉令', 'Token of the mines'),
      desc: t('30天内，玉矿每日可多购2点精力，产出+10%。', 'For 30 days: buy 2 more energy a day in the mines, and your vein yields 10% more.'),
      price: 30,
      limitType: ELimitTimeType.MONTH,
      days: 30,
      levelLimit: LEVEL,
      showItem: YUN_FU_LU,
      goods: [[JADE, 300], PRIVILEGE_POINTS],
    },
  ]), // prettier-ignore
];
