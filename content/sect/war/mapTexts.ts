import { EXlsName } from '@/config/xlsName';
import { EStatusCode } from '@/core/constants/statusCode';
import { t, table, texts } from '../../table';

export default texts({
  // The state of whoever holds a place: free, ours, another sect's.
  LYZMWAR_0: [t('无主', 'Free'), t('本盟', 'Ours'), t('敌盟', 'Enemy')],
  LYZMWAR_1: t('虚位以待', 'Nobody here'),

  LYZMWARBUID_7: t('此地已有主，先攻下它再说。', 'Somebody lives there. Take it first.'),
  LYZMWARBUID_8: t('本周迁盟次数已用尽。', 'The sect can’t move again this week.'),
  LYZMWARBUID_9: t('%s以上方可如此。', 'Only a %s or higher can do that.'),
  LYZMWARBUID_14: t('宝匣 <color=#f3cf7f>%s</c>/%s', 'Boxes <color=#f3cf7f>%s</c>/%s'),
  LYZMWARBUID_15: t('盟匣 <color=#f3cf7f>%s</c>/%s', 'Sect boxes <color=#f3cf7f>%s</c>/%s'),
  LYZMWARBUID_16: t('高塔 <color=#f3cf7f>%s</c>/%s', 'Towers <color=#f3cf7f>%s</c>/%s'),
  LYZMWARBUID_17: t('山门 <color=#f3cf7f>%s</c>/%s', 'Gates <color=#f3cf7f>%s</c>/%s'),
  LYZMWARBUID_18: t('已探明敌盟 <color=#f3cf7f>%s</c>', 'Sects scouted: <color=#f3cf7f>%s</c>'),
  LYZMWARBUID_19: t('尚存诸盟 <color=#f3cf7f>%s</c>', 'Sects standing: <color=#f3cf7f>%s</c>'),
  LYZMWARBUID_20: t('%s后，%s座山门将崩落', 'In %s the night takes %s gate{s}'),
  LYZMWARBUID_21: t('今夜我盟山门将塌！护法可率众迁往空门。', 'Our gate falls tonight! A protector can move us.'),
  LYZMWARBUID_22: t('界盟已迁至新址', 'The sect has moved'),
  LYZMWARBUID_23: t('标记已取消', 'Mark removed'),
  LYZMWARBUID_25: t('此门已塌，只余焦土。', 'This gate has fallen. Only ashes are left.'),
  LYZMWARBUID_27: t('率全盟迁往此地？本周尚可迁%s/%s次。', 'Move the whole sect here? Moves left this week: %s of %s.'),

  LYZMWARMAP_DOOMED: t('此门今夜将塌！', 'This gate falls tonight!'),
  LYZMWARMAP_HINT: t(
    '点一点身边的迷雾，用火把照亮它：雾里藏着宝匣与高塔。点山门，看是谁家。',
    'Tap the fog next to your land and light it with a torch: it hides boxes and towers. Tap a gate to see whose it is.',
  ),
  LYZMWARMAP_HOMELESS: t('我盟已失山门！今夜之前须迁入空门。', 'Our gate is lost! We need a free one by tonight.'),
  LYZMWARMAP_OVER: t('本周战事已歇', 'This war is over'),
  LYZMWARMAP_FAR: t(
    '火把够不着那里，先照亮旁边的路。',
    'The torch doesn’t reach that far. Light the way next to it first.',
  ),
  LYZMWARMAP_NOSUPPLY: t('今日火把已用完，零点再领。', 'No torches left today. There are new ones at midnight.'),
  LYZMWARMAP_lyZMWarBuff: t('地利', 'Strengths'),
  LYZMWARMAP_lyZMWarBaoKu: t('宝匣录', 'Boxes'),
  LYZMWARMAP_lyShangHuiMain: t('商会', 'Shop'),
  LYZMWARMAP_lyZMWarBuidFormations: t('军阵', 'Groups'),
  LYZMWARMAP_lyZMWarBag: t('战囊', 'Bag'),
  LYZMWARMAP_lyZMWarTask: t('军令', 'Orders'),
  LYZMWARMAP_lyZMWarRecord: t('战报', 'Record'),
  LYZMWARMAP_lyJMInfoRankLayer: t('战榜', 'Ranks'),
  LYZMWARMAP_USED: t('已使用', 'Used'),
});

export const refusals = table(EXlsName.RC, [
  { id: EStatusCode.WAR_OUT, type: 0, txt: t('本盟未在此战之中', 'Your sect takes no part in the war now') },
  {
    id: EStatusCode.WAR_PLACE_CHANGED,
    type: 0,
    txt: t('战况有变，请再看一眼', 'Things have changed there. Look again.'),
  },
  { id: EStatusCode.WAR_NO_MOVES, type: 0, txt: t('本周迁盟次数已用尽', 'The sect can’t move again this week') },
  { id: EStatusCode.WAR_GUARDIAN_WELL, type: 0, txt: t('灵兽气血充盈，无须设宴', 'The guardian is in full health') },
]);
