import { EXlsName } from '@/config/xlsName';
import { idsOf } from '../ids';
import { foundAt } from '../items/sources';
import { layer, layers, links, tab } from '../shell/link';
import { PRICE_ICON } from '../priceIcon';
import { t, table, texts } from '../table';

const SOULS_BAR = idsOf('cards')(51);
const STONES_BAR = idsOf('cards')(52);

export const doors = links([
  {
    id: 2004,
    key: 'lyZSD',
    notice: 1,
    news: t('旧魂去，新神来。', 'Old spirits leave, and greater ones return.'),
    // The star-up page names the card that it is short of.
    param: '?',
    name: t('转生殿', 'Hall of rebirth'),
    level: 10,
    rule: t(
      '献祭多余的神魔，可融合出更高星级的神魔。新神魔继承第一位材料的等级，其余材料的升级消耗与装备全数返还。',
      'Spare cards fuse into one of more stars. It keeps the level of the first material. The levels and gear of the others come back to you.',
    ),
  },
  {
    id: 6951,
    key: 'lyZSD',
    param: tab(1),
    name: t('分解', 'Release'),
    level: 10,
    source: t('分解多余的神魔', 'Release cards that you can spare'),
    rule: t(
      '分解神魔可得神魂与魂石，并返还全部升级消耗与装备。每次至多分解十位。',
      'A released card yields divine souls and soul stones, and returns its gear and all that its levels cost. You can release ten at a time.',
    ),
  },
  {
    id: 6952,
    key: 'lyZSD',
    param: tab(2),
    name: t('置换', 'Replace'),
    level: 10,
    rule: t(
      '十星及以上的神魔可置换为另一位神魔，星级与等级不变。需消耗目标神魔的五星本体，原神魔的装备退回背包。',
      'A card of ten stars or more can pass its stars and level to another. That takes five-star copies of the new card. Gear returns to the bag.',
    ),
  },
  {
    id: 6953,
    key: 'lyZSD',
    param: tab(3),
    name: t('归元', 'Reset'),
    level: 10,
    rule: t(
      '七星及以上的神魔可归元为五星一级，并返还碎片、升级消耗与装备。圣系神魔不可归元。',
      'A card of seven stars or more can go back to five stars and level 1. You get fragments, its gear and what its levels cost. Saints cannot be reset.',
    ),
  },
  {
    id: 2010,
    key: 'lyDFGongMing',
    opening: {
      id: 11,
      icon: 'star-formation',
      name: t('聚灵阵', 'Array of resonance'),
      desc: t('一人得道，诸将同升。', 'When one rises, all of them do.'),
      door: [
        'lyDFMain',
        'resonance',
        t('入阵的神魔，不花灵元也能升级。', 'Cards in the array keep up with your best ones for free.'),
      ],
    },
    name: t('聚灵阵', 'Array of resonance'),
    level: 25,
    rule: t(
      '等级最高的六位神魔为阵基。阵中神魔共享第六位阵基的等级与装备。神魔离阵后，该位需冷却一段时间。',
      'Your six highest cards carry the array. Cards in its slots take on the level and equipment of the sixth. A slot cools down after its card leaves.',
    ),
  },
]);

export const frames = layers([
  layer('lyZSD', [2004, 6951, 6952, 6953], SOULS_BAR),
  layer('lyDFGongMing', 2010, STONES_BAR),
]);

export const moneyBars = table(EXlsName.ITEM_MONITOR, [
  { id: SOULS_BAR, items: [201, 208], pos: [[0, 0]] },
  { id: STONES_BAR, items: [215, 202], pos: [[0, 0]] },
]);

export const sources = [foundAt('lyZSD:1', [208, 215, 3003]), foundAt(3023, [52003, 52005])];

export default texts({
  LYZSD_3: t('融合成功', 'The fusion has succeeded'),
  lYZSDSELECTALL_2: t('当前暂无满足一键筛选条件', 'Your spare cards allow no fusion yet'),
  REBIRTH_FUSE_ALL: t('一键融合', 'Fuse all'),
  PFZSDMIX_3: t('融合', 'Fuse'),
  PFZSDMIX_4: t('任意', 'Any'),
  PFZSDMIX_5: t('%s%s星', '%s, %s star{s}'),
  PFZSDMIX_6: ['', t('阴系', 'Yin'), t('阳系', 'Yang'), t('风系', 'Wind'), t('火系', 'Fire'), t('水系', 'Water'), t('地系', 'Earth'), t('圣系', 'Saint')],
  PFZSDMIX_7: t('%s星', '%s star{s}'),

  PFZSDRESOLVE_1: t('分解位已满', 'All slots are taken'),
  PFZSDRESOLVE_3: t('所选神魔中有%s星及以上的神魔，是否分解？', 'Some of these cards have %s star{s} or more. Release them?'),
  PFZSDRESOLVE_6: t('神魔分解', 'Release cards'),
  PFZSDRESOLVE_7: t('没有四星以下的闲置神魔', 'You have no idle card below four stars'),
  PFZSDRESOLVE_8: t('请先选择要分解的神魔', 'Choose the cards to release first'),
  PFZSDRESOLVE_10: t('分解', 'Release'),
  PFZSDRESOLVE_12: t('正在设置，请稍候', 'One moment, please'),
  REBIRTH_RESOLVE_HINT: t('选择下方的神魔，此处显示分解所得', 'Choose cards below to see what they yield'),
  REBIRTH_AUTO_RESOLVE: t('召唤时自动分解地品神魔', 'Release common cards when drawn'),
  REBIRTH_SELECT_ALL: t('一键放入', 'Auto-fill'),
  REBIRTH_KEPT: t('已留下队伍升星所需的%s', 'Kept for your team’s next star: %s'),
  CARD_ASK_UNLOCK: t('该神魔已锁定，是否解锁？', 'This card is locked. Unlock it?'),
  REBIRTH_AND: t('，', ' and '),
  REBIRTH_MIRRORED: t('%s正与之共鸣，请先更换共鸣的神魔', '%s resonates with this card. Change that first.'),

  PFZSDREPLACE_0: t('原神魔与所选材料将被消耗，是否置换？', 'This card and the materials will be gone. Replace it?'),
  PFZSDREPLACE_2: t('置换材料不足', 'Choose more materials'),
  PFZSDREPLACE_5: t('请先选择要置换的神魔', 'Choose the card to replace first'),
  PFZSDRESETSTAR_1: t('请先选择一位神魔', 'Choose a card first'),
  PFZSDRESETSTAR_2: t('该神魔将失去现有的星级与等级，是否归元？', 'This card will lose its stars and levels. Reset it?'),
  REBIRTH_REPLACE: t('置换', 'Replace'),
  REBIRTH_REPLACE_HINT: t('将星级与等级传给另一位神魔', 'Pass stars and level to another card'),
  REBIRTH_RESET: t('归元', 'Reset'),
  REBIRTH_RESET_HINT: t('选择一位七星及以上的神魔，此处显示归元所得', 'Choose a card of seven stars or more to see what comes back'),
  REBIRTH_RETURNS: t('归元返还', 'You get back'),
  REBIRTH_SHOP: t('神魂铺', 'Shop'),
  REBIRTH_NO_TEN_STARS: t('暂无十星及以上的神魔', 'No card here has ten stars yet'),
  REBIRTH_NO_SEVEN_STARS: t('暂无可归元的神魔', 'No card here can be reset'),

  LYDFGONGMING_0: t('共鸣位已全部开启', 'All slots are open'),
  LYDFGONGMING_1: t(`是否花费${PRICE_ICON}%s开启一个共鸣位？`, `Spend ${PRICE_ICON}%s on another slot?`),
  LYDFGONGMING_2: t(`是否花费${PRICE_ICON}%s结束冷却？`, `Spend ${PRICE_ICON}%s to end the cooldown?`),
  LYDFGONGMING_8: 'Lv',
  LYDFGONGMING_9: t('请先开启前面的共鸣位', 'Open the slots before this one first'),
  LYDFGONGMING_10: t('已开启新的共鸣位', 'A new slot is open'),
  LYDFGONGMING_11: t(`魂石不足%s，是否改用${PRICE_ICON}%s开启？`, `You have fewer than %s soul stones. Spend ${PRICE_ICON}%s instead?`),
  LYDFGONGMINGUn_2: t('离阵后神魔恢复原有等级，该位需冷却%s', 'The card returns to its own level, and the slot cools down for %s.'),
  RESONANCE_LEVEL: t('共鸣等级', 'Shared level'),
  RESONANCE_FIRST_SLOT: t('开启第一格：%s', 'The first one opens for %s'),
  RESONANCE_OR: t('或', ' or '),
  RESONANCE_SLOTS: t('共鸣位', 'Slots'),
  RESONANCE_RAISE: t('提升阵基', 'Raise your cards'),
  RESONANCE_TAKE_OUT: t('离开聚灵阵', 'Leave the array'),
  RESONANCE_LOSS: t('战力下降', 'Power lost'),
}); // prettier-ignore
