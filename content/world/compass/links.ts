/*
 * Connects the compass to the rest of the game: its two links, the layers they open, the item bars
 * on those layers, and the items it consumes or yields. The link ids and bar ids declared at the
 * top join the exports together. The rule text repeats in words what other tables set in numbers,
 * so a change of costs or limits has to be made in both.
 */
import { EXlsName } from '@/config/xlsName';
import { EBagType } from '@/core/constants/bagTypes';
import { EShopId, EShopRefreshType } from '@/items/shop/shopTypes';
import { COMPASS_LINK } from '@/world/compass/compassRules';
import { items } from '../../items/items';
import { goods } from '../../items/shops/define';
import { foundAt } from '../../items/sources';
import { layer, layers, links } from '../../shell/link';
import { jade } from '../../social/tasks/goods';
import { t, table } from '../../table';
import { compassId, ENERGY, INCENSE, VIRTUE } from './cells';

const TALENT_LINK = 7850;
/**
 * Each id is used twice in `frames`, once by a layer and once by the row that lists the items on
 * its bar.
 */
const [SPIN_BAR, TALENT_BAR] = [compassId(1), compassId(2)];
/**
 * Both links open at the same level, and the talents also depend on the compass link.
 */
const LEVEL = 18;

/**
 * The keys here are the same strings that `frames` passes to `layer`, so they must be renamed
 * together.
 */
export default links([
  {
    id: COMPASS_LINK,
    key: 'lyLPMain',
    notice: 1,
    news: t('指针一转，机缘自来。', 'Fortune lies where the needle stops.'),
    name: t('罗盘', 'Compass'),
    level: LEVEL,
    depend: 'lyWJMain',
    rule: t(
      '1. 每转消耗精力，精力每小时恢复。\n2. 所得物品存入乾坤袋，可随时领取。\n3. 遇到奇遇时，它会在你所在的区域停留一天；完成后获得气运，加持之后的转动。\n4. 许愿后，指针必定落在所愿的方位。每日有免费次数，之后每次消耗一炷心愿香。\n5. 功德可用于提升天赋，天赋只在所属的世界生效。',
      '1. Each turn costs vigour, which returns every hour.\n2. Goods collect in the pouch until you claim them.\n3. An encounter waits for a day in the area where you stand. Finishing it brings luck for your next turns.\n4. With a wish, the needle stops where you want it to. Some wished spins are free each day; further ones burn incense.\n5. Virtue raises talents. They work in the world that they belong to.',
    ),
  },
  { id: TALENT_LINK, key: 'lyLPTianFu', name: t('罗盘天赋', 'Talents'), level: LEVEL, depend: COMPASS_LINK },
]);

/**
 * Incense appears only on the spinning layer, because talents are paid for with virtue alone.
 */
export const frames = [
  layers([layer('lyLPMain', COMPASS_LINK, SPIN_BAR), layer('lyLPTianFu', TALENT_LINK, TALENT_BAR)]),
  table(EXlsName.ITEM_MONITOR, [
    { id: SPIN_BAR, items: [VIRTUE, INCENSE], pos: [[0, 0]] },
    { id: TALENT_BAR, items: [VIRTUE], pos: [[0, 0]] },
  ]),
];

/**
 * Shared by the item and the attribute row, so that both show the same name.
 */
const virtue = t('功德', 'Virtue');

/**
 * The shop refreshes daily. It offers up to ten sticks of incense at 10 jade each, and up to three
 * lots of 50 energy at 60 jade. At a base cost of 5 for a turn, one lot pays for ten.
 */
export const supplies = [
  ...items([
    {
      id: VIRTUE,
      type: 0,
      icon: 'lotus.gold',
      quality: 4,
      name: virtue,
      desc: t('转动罗盘所积，可提升罗盘天赋。', 'Gathered by turning the compass. It raises the compass’s talents.'),
    },
    {
      id: INCENSE,
      type: EBagType.PROP,
      icon: 'incense.ember',
      quality: 4,
      name: t('心愿香', 'Wishing incense'),
      desc: t('燃一炷，罗盘便落在所愿的方位。', 'Burn a stick, and the compass stops where you wish.'),
    },
  ]),
  table(EXlsName.ID_TO_ATTR, [{ id: VIRTUE, attr: 'gongDe', name: virtue }]),
  ...goods(EShopId.SHOP1, compassId, [[1, [INCENSE, 1], jade(10)]], { refreshType: EShopRefreshType.DAY, maxNum: 10 }),
  ...goods(EShopId.SHOP1, compassId, [[2, [ENERGY, 50], jade(60)]], { refreshType: EShopRefreshType.DAY, maxNum: 3 }),
  foundAt(COMPASS_LINK, [VIRTUE]),
];
