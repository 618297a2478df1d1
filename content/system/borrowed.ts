import { t, texts } from '../table';

const NUMERALS = [...'一二三四五六七八九十'];
const ROMAN = ['I', 'II', 'III', 'IV', 'V', 'VI', 'VII', 'VIII', 'IX', 'X'];

/** Texts that are named after one screen and used by several systems. The keys are sorted. */
export default texts({
  LYACTIVITYXFCB_1: t('活动已结束', 'The event is over'),
  LYACTIVITYXSRQRANK_1: t('积分', 'Points'),
  /** The currency sign before a price. */
  LYCZMAIN_5: '¥',
  /** Takes the number bought and the limit. */
  LYCZMAIN_19: t('限购：%s/%s', 'Limit: %s/%s'),
  LYDFGONGMING_3: t('选择神魔', 'Choose a card'),
  LYDFRECRUIT_8: t('召唤次数已达上限', 'You have reached the summoning limit'),
  LYDZXLMAIN_7: t('奖励已领取', 'You have claimed this'),
  LYFORMATION_0: t('阵位已满', 'The formation is full'),
  LYFORMATION_4: t('同名神魔已在阵中', 'This card is already in the formation'),
  LYHUNQIRECYCLE_0: t('魂器回收', 'Recycle weapon'),
  LYHUNQIRECYCLE_1: t('回收后魂器将消失，并返还以下材料', 'The weapon is destroyed. You get back:'),
  LYHUNQIRECYCLE_2: t('回收消耗', 'Cost'),
  LYITEMDETAIL_22: t('技能效果', 'Skill effect'),
  LYITEMDETAIL_23: t('%s,提升%s', '%s: %s'),
  LYITEMDETAIL_24: t('生效数量:<color=#65c363>%s</c>/%s', 'In effect: <color=#65c363>%s</c>/%s'),
  LYITEMDETAIL_25: t('累计加成:提升<color=#65c363>%s</c>', 'Total bonus: <color=#65c363>%s</c>'),
  LYITEMDETAIL_40: t('回收', 'Recycle'),
  LYKFQDREWARDPREIEW_1: t('奖励已领取', 'You have claimed this'),
  LYLLZIYUANFUBTN_0: t('免费次数：%s', 'Free: %s'),
  LYLLZIYUANFUBTN_1: t('可购买次数：%s', 'Can buy: %s'),
  LYLPTIANFUDETAIL_0: t('%s级', 'Lv %s'),
  LYSHANGHUIMAIN_0: t('今日福利已领取', "You have claimed today's gift"),
  LYSHANGHUISELECT_3: t('购买', 'Buy'),
  LYSHANGHUISELECT_11: t('刷新成功', 'Refreshed'),
  LYSHANGHUISELECT_13: t('已售罄', 'Sold out'),
  LYSHANGHUISELECT_17: t('已拥有%s，仍要购买吗？', 'You already own %s. Buy it anyway?'),
  LYSHANGHUISELECT_18: t('已学会%s，仍要购买吗？', 'You have already learned %s. Buy it anyway?'),
  /** By a shop row's refresh type; the count follows. */
  LYSHANGHUISELECT_20: [
    '',
    t('每日限购：', 'Daily: '),
    t('每周限购：', 'Weekly: '),
    t('每月限购：', 'Monthly: '),
    t('本期限购：', 'This period: '),
  ],
  LYSHANGHUISELECT_22: t('购买次数已用尽', 'No purchases left'),
  /** A place in a ranking that nobody holds. */
  LYSJRANKINGMAIN_2: t('虚位以待', 'Vacant'),
  LYSKILLDETAIL_0: t('当前助力已是满级', 'This aid is at its highest level'),
  LYSKILLDETAIL_13: t('遗忘成功！', 'Forgotten!'),
  LYSKILLDETAIL_14: t('重置成功！', 'Reset!'),
  /** The camps, by camp − 1. */
  LYSMCARDDETAIL_5: [
    t('阴', 'Yin'),
    t('阳', 'Yang'),
    t('风', 'Wind'),
    t('火', 'Fire'),
    t('水', 'Water'),
    t('地', 'Earth'),
    t('神', 'Divine'),
  ],
  LYQXMAIN_12: t('没有可上阵的神魔', 'There is no card to place'),
  PFBQMAIN_6: t('达到%s后开启', 'Opens at %s'),
  PFBQMAIN_12: t('神器已配置', 'Artifacts equipped'),
  LYSMMAIN_3: t('阵容', 'Formation'),
  LYSMSBDETAIL_9: t('锻造', 'Forge'),
  /** The numerals from one to ten, by value − 1. */
  LYSTLINGWU_3: NUMERALS.map((numeral, index) => t(numeral, ROMAN[index]!)),
  LYWKWISHCARDTITLE3: t('限兑：', 'Limit: '),
  LYWKWISHCARDTITLE6: t('概率公示', 'Drop rates'),
  LYXFCBRANK_6: t('排名', 'Rank'),
  LYZCBAOKU_1: t('兑换成功', 'Exchanged'),
  /** A pack's button: free, a price in money, or an item's icon and count. */
  MINIACTIVITYTEMPLATE_10: t('免费', 'Free'),
  MINIACTIVITYTEMPLATE_11: '¥%s',
  MINIACTIVITYTEMPLATE_12: "<img src='%s' align=center/>%s",
  PFACTIVITYEXCHANGE_4: t('兑换结束：%s', 'Closes in %s'),
  PFACTIVITYJJGJ_5: t('条件未达成', 'You have not earned this yet'),
  PFDAILYDEAL_4: t('已购买其中的礼包，无法一键购买', 'You have already bought one of these packs'),
  PFFLDINGYUE_11: t('订阅后方可购买，是否前往订阅？', 'These goods are for subscribers. Look at the subscription?'),
  PFLLARENANORMALMAIN_10: t('购买次数不足', 'No purchases left'),
  PFSMCARDDETAILATTR_2: t('升级成功！', 'Level up!'),
  PFSMCARDDETAILATTR_10: t('按住升级按钮不放可以连续升级哦', 'Hold the button to keep levelling up'),
  PFSMCARDDETAILATTR_13: t('锻造+%d', 'Forge +%d'),
  PFSMCARDZJ_6: t('尚未解锁', 'Still locked'),
  PFVIPMAIN_5: t('VIP%s可购买', 'From VIP %s'),
});
