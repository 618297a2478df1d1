import { EXlsName } from '@/config/xlsName';
import { idsOf } from '../../ids';
import { parameters } from '../../parameters';
import { pointId } from '../../shell/points';
import { t, table, texts } from '../../table';

const id = idsOf('battle');
const DOUBLE_SPEED = { level: 3, text: id(901) };
const TRIPLE_SPEED = { level: 20, text: id(902) };

export const speeds = parameters({
  velocityUnlock: [[pointId('actorLevel'), DOUBLE_SPEED.level]],
  velocityUnlock1: [[pointId('actorLevel'), TRIPLE_SPEED.level]],
  txtVelocityUnlock: DOUBLE_SPEED.text,
  txtVelocityUnlock1: TRIPLE_SPEED.text,
});

export const speedTips = table(EXlsName.TXT_DESC, [
  {
    id: DOUBLE_SPEED.text,
    desc: t(`修为达到${DOUBLE_SPEED.level}级后开启二倍速`, `Double speed opens at level ${DOUBLE_SPEED.level}`),
  },
  {
    id: TRIPLE_SPEED.text,
    desc: t(`修为达到${TRIPLE_SPEED.level}级后开启三倍速`, `Triple speed opens at level ${TRIPLE_SPEED.level}`),
  },
]);

export default texts({
  FIGHT_BASE: [t('闪避', 'Dodge'), t('免疫', 'Immune'), t('复活', 'Revived')],
  FIGHT_FLOAT_CRIT: t('暴击', 'Crit!'),
  FIGHT_FLOAT_GUARD: t('分担', 'Shared'),
  FIGHT_FLOAT_KILL: t('斩杀', 'Slain'),
  FIGHT_FLOAT_MP: t('怒气%s', '%s rage'),
  FIGHT_FLOAT_TOTAL: t('总伤害', 'Damage'),
  FIGHT_FLOAT_HEALED: t('总治疗', 'Healed'),

  LYFIGHT_0: t('第%s/%s回合', 'Round %s/%s'),
  LYFIGHT_1: t('跳过尚未开启：%s', 'Skipping is locked: %s'),
  LYFIGHT_2: t('第%s回合', 'Round %s'),
  LYFIGHT_3: t('已撤离战斗', 'You have left the battle'),
  LYFIGHT_4: t('撤离将视为战败，确定撤离吗？', 'Leaving counts as a defeat. Leave the battle?'),
  LYFIGHT_5: t('撤离', 'Leave'),
  LYFIGHT_12: t('第%s回合起可跳过，VIP%s可直接跳过', 'You can skip from round %s, or at once with VIP %s'),
  LYFIGHT_BOSS_JUMP: t('首领战第2回合起可跳过', 'A boss battle can be skipped from round 2'),
  LYFIGHT_CE: t('战力 %s', 'Power %s'),
  LYFIGHT_DUEL: t('决战', 'Showdown'),
  LYFIGHT_JUMP: t('跳过', 'Skip'),
  LYFIGHT_ESCAPE: t('撤离', 'Leave'),
  LYFIGHT_SPEED: t('倍速', 'Speed'),
  LYFIGHT_BUFFS: t('增益', 'Buffs'),
  LYFIGHT_HANG_UP: t('挂机', 'Hide'),
  LYFIGHT_BLESSING: t('祝福', 'Boon'),
  LYFIGHT_STEP: t('单步', 'Step'),
  LYFIGHT_AUTO: t('自动', 'Auto'),
  LYFIGHT_FORM: t('布阵', 'Team'),
  LYFIGHT_HIDE: t('收起', 'Hide'),

  LYFIGHTBUFFS_0: t('本场增益', 'Battle buffs'),
  LYBUFFLIST_0: t('状态', 'Status'),
  LYBUFFLIST_1: t('增益', 'Buffs'),
  LYBUFFLIST_2: t('减益', 'Debuffs'),
  LYBUFFLIST_3: t('暂无状态', 'No effects at the moment'),
  LYBUFFSELECT_TITLE: t('天降机缘', 'A turn of fortune'),
  LYBUFFSELECT_0: t('选择一项增益，助你闯过下一战', 'Choose a buff for the next battle'),
  LYBUFFSELECT_AUTO: t('%s秒后自动选择', 'Chosen for you in %s s'),
  LYBUFFSELECT_CHOOSE: t('选择', 'Choose'),
  LYBLESSING_0: t('女娲赐福', 'Nüwa’s blessing'),
  LYBLESSING_1: t(
    '娲皇垂目，见你独行万界，\n遂以五色石之余晖相护。\n\n凡天命所系之战，\n你的神魔皆得其庇佑。',
    'The goddess has seen you walk the worlds alone, and lends you the last light of her five-coloured stones.\n\nIn the battles that fate has set for you, your cards fight under her protection.',
  ),
});
