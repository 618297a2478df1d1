// The roaming board's links, shop, shoes and texts.
import { EXlsName } from '@/config/xlsName';
import { EBagType } from '@/core/constants/bagTypes';
import { EShopId, EShopRefreshType } from '@/items/shop/shopTypes';
import { items } from '../../../items/items';
import { goods, shop } from '../../../items/shops/define';
import { guildLink } from '../../../items/shops/links';
import { foundAt } from '../../../items/sources';
import { parameters } from '../../../parameters';
import { CORE, LAMP, LANTERN, STAR_SOUL, STONES, THRESHOLD } from '../../../recharge/goods';
import { layer, layers, links } from '../../../shell/link';
import { t, table, texts } from '../../../table';
import { COIN, id, LINK, SHOES, SHOP_LINK } from './define';

const LEVEL = 41;
const BAR = id(10);

export default [
  ...items([
    {
      id: SHOES, type: EBagType.PROP, icon: 'tabi-boot.azure', quality: 3,
      name: t('步云履', 'Cloud shoes'),
      desc: t('穿上它，步步生云。云游时可补满步数。', 'Clouds grow under every step. They fill your empty steps when you go roaming.'),
    },
  ]),
  ...links([
    {
      id: LINK,
      key: 'lyYYMain', opening: { id: 39, icon: 'cloud-ring', name: t('云游', 'Roaming'), desc: t('一步一云，一云一物。', 'A stone for every step, and something on every stone.'), door: ['lyLLMain', 'roaming', t('云上有条石路，每块石头都放着东西。先看清楚，再决定迈几步。', 'There is a path of stones in the clouds, with something on each. Look ahead before you choose a step.')] },
      name: t('云游', 'Roaming'),
      level: LEVEL,
      icon: COIN,
      showType: 0,
      source: t('云游', 'Roaming'),
      rule: t(
        '步云履补满四个步数，步数可按任意顺序使用。落在哪块云石，就得哪里的宝物。\n翻牌石上可翻牌得云游币。\n走到尽头开启宝箱，再入新的云路。\n每日零点云石上的宝物更换，挑战次数重置。人不必回头。',
        'Cloud shoes fill your four steps. Use them in any order: you get what lies on the stone where a step ends.\nOn a stone with cards you turn them for cloud coins.\nThe last stone opens a chest, and another board begins.\nAt midnight new goods are laid out and your challenges renew. You stay where you are.',
      ),
    },
    guildLink(SHOP_LINK, EShopId.SHOP5, t('云游铺', 'Roaming shop'), LEVEL),
  ]),
  layers([layer('lyYYMain', LINK, BAR)]),
  table(EXlsName.ITEM_MONITOR, [{ id: BAR, items: [COIN, SHOES], pos: [[0, 0]] }], { items: EXlsName.GLOBAL_ITEM }),
  foundAt(LINK, [COIN, SHOES]),
  shop({ id: EShopId.SHOP5, refreshType: EShopRefreshType.WEEK, moneyBarId: BAR }),
  ...goods(
    EShopId.SHOP5,
    id,
    [
      [20, [SHOES, 1], [COIN, 30], { maxNum: 3 }],
      [21, [LAMP, 1], [COIN, 260], { maxNum: 1 }],
      [22, [STAR_SOUL, 5], [COIN, 90], { maxNum: 3 }],
      [23, [LANTERN, 1], [COIN, 60], { maxNum: 5 }],
      [24, [THRESHOLD, 20], [COIN, 40], { maxNum: 5 }],
      [25, [CORE, 5000], [COIN, 35], { maxNum: 5 }],
    ],
    { refreshType: EShopRefreshType.WEEK },
  ),
  ...goods(EShopId.SHOP1, id, [[40, [SHOES, 1], [STONES, 25_000]]], { refreshType: EShopRefreshType.DAY, maxNum: 2 }),
  parameters({
    yunYouEvaluateSpend: [[SHOES, 1]],
    yunYouChallenge: 2,
    yunYouChallengeReward: [[COIN, 5]],
  }),
  texts({
    WALK_APPRAISE: t('补步', 'Fill steps'),
    WALK_SKIP: t('跳过行走', 'Skip the walk'),
    YUNYOU_PLACE: t('行至%s/%s石', 'Stone %s of %s'),
    YUNYOU_REFRESH: t('%s后更换宝物', 'New goods in %s'),
    YUNYOU_SHOP: t('云游铺', 'Shop'),
    YUNYOU_CHEST: t('云路宝箱', 'Chest of the clouds'),
    LYYYMAIN_4: t('步数还没用完，不必补', 'You still have all four steps'),
    LYYYMAIN_7: t('走到云路尽头即可开启', 'Reach the last stone to open it'),
    LYYYMAIN_8: t('云路有变，正在重新寻路', 'The way has changed. Finding your place…'),
    LYYYMAIN_9: t('已找回云路', 'Here you are again'),
    LYYYMAIN_10: t('正在行走，请稍候', 'Wait until you have arrived'),
    LYYYMAIN_11: t('今日挑战次数已用完', 'No challenges left today'),
    LYYYMAIN_12: t('挑战 %s/%s', 'Cards %s/%s'),
  }),
]; // prettier-ignore
