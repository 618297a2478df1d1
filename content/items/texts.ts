/*
 * Gathers the words of the bag, of an item's details and of the reward windows, each pairing
 * Chinese with English under the key of its place on a screen. Values go in at `%s` in order, so a
 * translation must keep their number and sequence. Some texts carry markup for colours and images,
 * which must survive in both languages.
 */
import { t, texts } from '../table';

/**
 * The position in LYBAG_5 is the tab's number: Items is 1, Gear 2, Manuals 6 and Pills 17. The
 * blank entries hold the places between, so removing one would shift every later name. In
 * LYITEMDETAIL_15 the first `%s` is the image's source and the second the amount.
 */
export default texts({
  /** The bag's tabs, by the kind of things in them. */
  LYBAG_5: ['', t('道具', 'Items'), t('装备', 'Gear'), t('材料', 'Materials'), t('玉符', 'Jades'), '', t('功法', 'Manuals'), '', '', '', t('魂器', 'Weapons'), t('其他', 'Others'), '', t('法器', 'Tools'), t('息壤', 'Soils'), t('勾玉', 'Magatama'), '', t('内丹', 'Pills')],
  LYBAG_7: t('已学会', 'Learned'),
  LYBAG_8: t('暂时没有任何%s哦', 'No %s here yet'),
  LYBAGRESOURCE_0: t('神魔容量', 'Room for cards'),
  LYBAGRESOURCE_1: t('当前神魔容量：%s/%s', 'Cards: %s of %s'),

  LYITEMDETAIL_0: t('出售', 'Sell'),
  LYITEMDETAIL_1: t('使用', 'Use'),
  LYITEMDETAIL_5: t('数量不足', 'You have none of it'),
  LYITEMDETAIL_6: t('融合所需的数量不足', 'Not enough fragments'),
  LYITEMDETAIL_7: t('使用所需的数量不足', 'Not enough to be used'),
  LYITEMDETAIL_9: t('等级不符合', 'Your level does not fit'),
  LYITEMDETAIL_10: t('开启', 'Open'),
  LYITEMDETAIL_15: t("出售可得<img src='%s' width=36 height=36 align=center /><color=#0f7b34>%s</c>，确认出售吗？", "Sell it for <img src='%s' width=36 height=36 align=center /><color=#0f7b34>%s</c>?"),
  LYITEMDETAIL_17: t('今日修为丹可服用次数已达上限', 'No more of these pills today'),
  LYITEMDETAIL_18: t('当前选择使用的是较低境界的丹药\n确认是否使用？', 'This pill is meant for a lower stage.\nTake it all the same?'),
  LYITEMDETAIL_29: t('<color=#ff7358>提示：</c>突破大境界后服用次数将重置', '<color=#ff7358>Note:</c> a new great stage resets the count'),
  LYITEMDETAIL_30: t('修为丹今日服用次数：', 'Cultivation pills taken today: '),
  LYITEMDETAIL_31: t('请先选中想要获得的物品', 'Choose first what you want'),
  LYITEMDETAIL_49: t('已达到单次开启数量上限', 'No more can be opened at once'),
  LYCOMMONREWARDPREVIEW_0: t('奖励预览', 'Rewards to come'),
  LYSHOWREWARD_0: t('获得奖励', 'Rewards'),
  PFITEMDETAILBASE_0: t('拥有：', 'Held: '),
  PFITEMDETAILBASE_1: t('获取', 'Find'),
  PFITEMDETAILBOX_0: t('开启后随机获得其一', 'One of these comes out'),
  PFITEMDETAILBOX_1: t('任选其一', 'Take one for each'),
  LYITEMDETAIL2_6: t('数量：%s/%s', 'Number: %s of %s'),
});
