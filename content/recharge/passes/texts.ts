/*
 * Holds the texts of the pass and fund screens. Entries that are lists are read by position, so an
 * entry can't be dropped or moved without shifting the ones after it; the spirit pass keeps its
 * place though passes.ts defines no such series. Some texts repeat numbers set elsewhere: 12 bouts
 * a level equals the mountain pass's step, and 25 days equals the rounds of the funds.
 */
import { t, texts } from '../../table';

/**
 * This has a %s of its own for the image, so a text such as `${ICON}%s` takes two values, the
 * image first and the amount second. Both languages must keep that order.
 */
const ICON = "<img src='%s' width=32 height=32 align=center/>";

// The lists go by pass type: level, camp tower, spirit towers, Mount Buzhou, the flood.
export default texts({
  LYBATTLEPASS_0: t('免费', 'Free'),
  LYBATTLEPASS_1: t('进阶', 'Premium'),
  LYBATTLEPASS_2: t('%s 解锁', 'Unlock for %s'),
  LYBATTLEPASS_3: t(`进阶共得 ${ICON}%s`, `Premium pays ${ICON}%s`),
  LYBATTLEPASS_5: t('继续领取', 'Get more'),
  LYBATTLEPASS_7: t('奖励已全部领取', 'You have claimed every reward'),
  LYBATTLEPASS_8: t('暂无可领取的奖励', 'There is nothing to claim yet'),
  LYBATTLEPASS_9: [t('当前：%s', 'Now: %s'), t('当前：第%s层', 'Now: floor %s'), t('当前：第%s层', 'Now: floor %s'), t('已过%s关，每层12关', 'Won %s bout{s}, 12 a level'), t('当前：第%s层', 'Now: floor %s')],
  LYBATTLEPASS_10: t(' 解锁', ' to unlock'),
  LYBATTLEPASS_11: t('解锁即得', 'Instantly'),
  LYBATTLEPASS_15: [t('修炼速度+%s', 'Cultivation +%s'), t('每日免费扫荡+%s', 'Free sweeps a day +%s'), t('奖励+%s', 'Rewards +%s'), t('不周山奖励+%s', 'Mountain rewards +%s'), t('治水奖励+%s', 'Flood rewards +%s')],
  LYBATTLEPASS_TITLES: [t('境界战令', 'Realm pass'), t('通天战令', 'Tower pass'), t('四灵战令', 'Spirit pass'), t('不周战令', 'Mountain pass'), t('治水战令', 'Flood pass')],
  LYBATTLEPASS_TAB: t('%s阶', 'Book %s'),
  LYBATTLEPASS_ALL: t('进阶奖励总览', 'All premium rewards'),
  LYBATTLEPASS_MORE: t('解锁后还可领取', 'Premium would add'),
  LYBATTLEPASS_EMPTY: t('暂无战令', 'No pass is on offer'),
  LYBATTLEPASS_ROUND: t('通关不周山第%s层', 'Clear level %s of Mount Buzhou'),
  LYBATTLEPASS_CLIMBING: t('攀登中 %s/%s', 'Climbing %s/%s'),
  LYBATTLEPASSTIP: '%s/%s',
  LYCEREMONYBATTLEPASS_0: t('奖励精选', 'Among the rewards'),
  LYCEREMONYBATTLEPASS_1: t(' 购买', ' to buy'),
  PFACTIVITYJJGJ_1: t('剩余%s', '%s left'),
  PFACTIVITYJJGJ_6: t(`总价值 ${ICON}%s`, `Worth ${ICON}%s in all`),
  PFACTIVITYJJGJ_7: t('二十五日，日日有礼', 'A reward a day for 25 days'),
  PFACTIVITYJJGJ_8: t('今日为第%s天', 'Today is day %s'),
  PFACTIVITYJJGJ_9: t('已得加成%s', 'Your bonus: %s'),
  PFFUNDMAIN_TABS: [t('特惠基金', 'Silver fund'), t('豪华基金', 'Gold fund'), t('境界战令', 'Realm pass')],
}); // prettier-ignore
