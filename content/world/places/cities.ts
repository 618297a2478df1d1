import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { EShopRefreshType, EShopType } from '@/items/shop/shopTypes';
import type { EPointKey } from '@/shell/points/pointKeys';
import { goods, shop } from '../../items/shops/define';
import { layer, layers, links } from '../../shell/link';
import { pointId } from '../../shell/points';
import { cityTasks } from '../../social/tasks/define';
import {
  breathPills,
  choiceCaskets,
  cores,
  greenCaskets,
  herbs,
  iron,
  jade,
  lamps,
  lanterns,
  sandalCaskets,
  starSouls,
  stones,
  thresholdStones,
} from '../../social/tasks/goods';
import { phrase, t, table } from '../../table';
import { worlds } from '../maps/sites';
import { landmarkId } from '../story/landmarks';
import { worldRowId } from '../story/placing';

const [TREASURY, CITY, BOARD, RUN] = [2019, 7701, 7702, 7703];

export default [
  ...links([
    { id: TREASURY, key: 'lyZCBaoKu', name: t('宝库', 'Treasure house'), param: '?' },
    { id: CITY, key: 'lyZCMain', name: t('主城', 'City'), param: '?' },
    { id: BOARD, key: 'lyZCXuanShang', name: t('悬赏榜', 'Bounties'), param: '?' },
    {
      id: RUN,
      key: 'lyFMTMain',
      name: t('封魔台', 'Demon seal'),
      param: '?',
      rule: t(
        '逐层走完封魔台即可获得奖励，并开启下一难度。途中伤势不会恢复，战败则全队倒下。进入次数每日重置。',
        'Walk all steps to earn the reward and open the next difficulty. Wounds do not heal on the way, and a defeat fells the whole team. Entries return every day.',
      ),
    },
  ]),
  layers([
    layer('lyZCBaoKu', TREASURY),
    layer('lyZCMain', CITY),
    layer('lyZCXuanShang', BOARD),
    layer('lyFMTMain', RUN),
  ]),
];

export const treasuries = worlds.flatMap(({ id: worldId }) => {
  const shopId = 810 + worldId;
  return [
    table(EXlsName.CARD_NPC, [
      { id: landmarkId(worldId, 'city'), model: 'treasurer', cardSprite: 'treasurer', shopId },
    ]),
    shop({ id: shopId, type: EShopType.CITY, linkId: TREASURY, refreshType: EShopRefreshType.WEEK, moneyBarId: 1 }),
    ...goods(
      shopId,
      (number) => worldRowId(worldId, 21, number),
      [
        [0, cores(300 * worldId), stones(4000 * worldId)],
        [1, thresholdStones(5 * worldId), stones(4500 * worldId)],
        [2, breathPills(worldId), jade(30 * worldId)],
        [3, starSouls(5), jade(80)],
        [4, sandalCaskets(1), jade(60), { discount: 8 }],
        [5, lamps(1), jade(220), { discount: 9 }],
        [6, iron(10 * worldId), stones(900 * worldId)],
        [7, herbs(10 * worldId), stones(1400 * worldId)],
        [8, greenCaskets(1), jade(18)],
      ],
      { refreshType: EShopRefreshType.WEEK, maxNum: 3 },
    ),
  ];
});

/** A condition with its target in each city. */
type Demand = [number: number, key: EPointKey, text: string, targets: [number, number, number]];

interface Notice {
  /** The number from which the ids of the notice are made. Its demands take the numbers after it. */
  slot: number;
  name: string;
  story: string;
  demands: Demand[];
  pay: (worldId: number) => Goods[];
}

// prettier-ignore
const notices: Notice[] = [
  {
    slot: 0,
    name: t('招募守夜人', 'Watchmen wanted'),
    story: t('城头缺人守夜。带得来人手、练得出本事的，城主有赏。', 'The walls are short of a night watch. The governor pays whoever brings recruits and drills them.'),
    demands: [
      [0, 'anyCard', t('召唤%s次', 'Summon %s time{s}'), [5, 30, 100]],
      [1, 'cardLevel', t('一位神魔升至%s级', 'Raise a card to level %s'), [10, 30, 60]],
    ],
    pay: (worldId) => [jade(50 * worldId), lanterns(2 * worldId)],
  },
  {
    slot: 10,
    name: t('重开市集', 'Wake the market'),
    story: t('雾起之后，市集冷清了三年。商会想找一位带头花钱的客人。', 'The market has stood empty since the mist came. The merchants need a customer whom others will follow.'),
    demands: [
      [0, 'shopBuy', t('在商铺购买%s次', 'Buy %s time{s} in shops'), [3, 20, 60]],
      [1, 'guaJiSpeedUp', t('快速神游或收取%s次', 'Make %s quick travel{s} or harvest{s}'), [1, 6, 20]],
    ],
    pay: (worldId) => [stones(10000 * worldId), greenCaskets(2 * worldId)],
  },
  {
    slot: 20,
    name: t('试药之人', 'A taster for the apothecary'),
    story: t('药铺新炼了一炉丹，需要有人服下，并且隔几天还能回来说说感受。', 'The apothecary needs somebody to take the new pills, and to be well enough some days later to report.'),
    demands: [
      [0, 'xiuWeiDan', t('服用修为丹%s次', 'Take %s cultivation pill{s}'), [3, 20, 60]],
      [1, 'loginDay', t('登录%s天', 'Log in on %s day{s}'), [2, 5, 12]],
    ],
    pay: (worldId) => [breathPills(2 * worldId), cores(300 * worldId)],
  },
  {
    slot: 30,
    name: t('斩心魔', 'The demon within'),
    story: t('城里最难缉拿的要犯，人人心里都有一个。', 'The most wanted outlaw in town. Everybody harbours one.'),
    demands: [
      [0, 'xinMo', t('战胜第%s个心魔', 'Overcome heart demon %s'), [3, 15, 40]],
      [1, 'resource', t('挑战资源幻境%s次', 'Enter a resource mirage %s time{s}'), [2, 12, 40]],
      [2, 'cardLevel', t('一位神魔升至%s级', 'Raise a card to level %s'), [20, 40, 80]],
    ],
    pay: (worldId) => [jade(100 * worldId), starSouls(worldId), choiceCaskets(1)],
  },
];

export const bounties = worlds.flatMap(({ id: cityId }) =>
  notices.flatMap(({ slot, name, story, demands, pay }) => {
    const id = worldRowId(cityId, 20, slot);
    const tasks = demands.map(([number, key, text, targets]) => {
      const num = targets[cityId - 1]!;
      return { id: id + number, point: pointId(key), num, desc: phrase(text, num) };
    });
    return [
      ...cityTasks([
        { id, cityId, tasks: [tasks.map((task) => task.id)], goods: pay(cityId), text: { name, rule: story } },
      ]),
      table(
        EXlsName.CITY_TASKS,
        tasks.map(({ desc: _desc, ...row }) => ({ ...row, txtDesc: row.id })),
      ),
      table(
        EXlsName.TXT_DESC,
        tasks.map((task) => ({ id: task.id, desc: task.desc })),
      ),
    ];
  }),
);
