import { t, texts } from '../../table';

const PRICE = "<img src='%s' width=32 height=32 align=center />%s";

export default texts({
  LYMISSIONSMAIN_0: t('遣将四方', 'Far errands'),
  LYMISSIONSMAIN_2: ['', t('派遣', 'Dispatch'), t('加速', 'Finish'), t('领取', 'Collect')],
  LYMISSIONSMAIN_4: t('队伍已满', 'The party is full'),
  LYMISSIONSMAIN_5: t('免费刷新', 'Free refresh'),
  LYMISSIONSMAIN_8: t('请先选择神魔', 'Choose a card first'),
  LYMISSIONSMAIN_11: t('游历值不足', 'Not enough travel points'),
  LYMISSIONSMAIN_12: t('已完成', 'Done'),
  LYMISSIONSMAIN_13: t('尚有稀有任务未派遣，仍要刷新？', 'A rare mission is still on offer. Refresh anyway?'),
  LYMISSIONSMAIN_14: t(`刷新 ${PRICE}`, `Refresh ${PRICE}`),
  LYMISSIONSMAIN_15: t(`加速 ${PRICE}`, `Finish ${PRICE}`),
  LYMISSIONSMAIN_16: t('免费加速', 'Finish free'),
  LYMISSIONSMAIN_DEMANDS: t('%s星 · %s', '%s-star · %s'),
  LYMISSIONSMAIN_POINTS: t('游历值 %s', 'Travel points: %s'),
  LYMISSIONSMAIN_PRIVILEGE: t('派遣特权', 'Tokens'),
  LYMISSIONSMAIN_EMPTY: t('任务已办完，刷新可得新任务', 'All done. Refresh for new missions.'),
  LYMISSIONSMAIN_AUTO_PICK: t('自动接稀有任务', 'Auto-start rare ones'),
  LYMISSIONSMAIN_AUTO_DISPATCH: t('自动选择神魔', 'Auto-pick cards'),
  MissonLevelTip: t('VIP3开启', 'Opens at VIP 3'),
  LYMISSIONSSHENMO_0: t('选择神魔', 'Choose a party'),
  LYMISSIONSSHENMO_1: t('需要', 'Needs'),
  LYMISSIONSSHENMO_2: t('神魔星级不足', 'No card has enough stars'),
  LYMISSIONSSHENMO_3: t('缺少所需阵营的神魔', 'The party lacks a required camp'),
  LYMISSIONSSHENMO_4: t('一键上阵', 'Quick pick'),
  LYMISSIONSSHENMO_5: t('所需阵营没有空闲的神魔', 'No card of a required camp is idle'),
  LYMISSIONSSHENMO_6: t('派遣', 'Dispatch'),
});
