import { EXlsName } from '@/config/xlsName';
import { EStatusCode } from '@/core/constants/statusCode';
import { t, table, texts } from '../../table';

const PRICE = "<img src='%s' width=36 height=36 align=center />%s";

export default texts({
  LYZMDC_5: t('道场', 'Muster ground'),
  LYZMDC_8: t('先击败眼前的妖王', 'The beasts before this one still stand'),
  LYZMDC_9: t('唯盟主与副盟主可击鼓聚众', 'Only the leader and the vice leaders may beat the drum'),
  LYZMDC_10: t(
    '是否击鼓，召集全盟同门？\n此后%s小时内不可再召集。',
    'Beat the drum and call everybody?\nIt then rests for %s hour{s}.',
  ),
  LYZMDC_12: t(
    `是否花费${PRICE}鼓舞士气？
与妖王交战时，%s +%s。`,
    `Spend ${PRICE} to raise your spirits?
Against the beast: %s +%s.`,
  ),
  LYZMDC_13: t(`是否花费${PRICE}购买一次挑战？`, `Spend ${PRICE} on one more try?`),
  LYZMDC_14: t('此妖王已伏诛', 'This beast has fallen'),
  LYZMDC_16: t('鼓声方歇，%s后可再次召集', 'The drum still rests for %s'),
  LYZMDC_17: t('鼓舞：%s', 'Spirit: %s'),
  LYZMDC_18: t('无', 'none'),
  LYZMDC_19: t('剩余%s', '%s left'),
  LYZMDC_20: t('士气已至顶峰', 'Your spirits could not be higher'),
  LYZMDC_21: t('鼓声传遍山门，同门正赶来', 'The drum carries far. They are coming'),
  LYZMDC_22: t('士气大振！', 'Your spirits rise!'),
  LYZMDC_23: t('与此妖王交手一次后方可扫荡', 'Fight this beast once before you sweep'),
  LYZMDC_24: t('今日购买次数已用尽', 'You can’t buy more tries today'),
  LYZMDC_25: t('是否按最佳战绩%s扫荡一次？', 'Use a try to repeat your best damage of %s?'),
  LYZMDC_26: t('气血 %s', 'Health %s'),
  LYZMDC_27: t('妖王·', 'The '),
  LYZMDC_28: t('每战', 'Each fight'),
  LYZMDC_29: t(
    `是否花费${PRICE}购买一次挑战，并按最佳战绩%s扫荡？`,
    `Buy a try for ${PRICE} and repeat your best damage of %s?`,
  ),
  ZMDC_NO_TRIES: t('你今日的挑战次数已用尽。', 'You have no tries left today.'),
  ZMDC_FELLED: t('伏诛', 'Felled'),
  ZMDC_MUSTER: t('聚众', 'Muster'),
  ZMDC_RANKING: t('战功榜', 'Ranking'),
  ZMDC_OWN_RANK: t('我 · 第%s名', 'You: rank %s'),
  ZMDC_LAST_BLOW: t('最后一击', 'Last blow'),
  ZMDC_THIS_WEEK: t('本周', 'This week'),
  ZMDC_LAST_WEEK: t('上周', 'Last week'),
  ZMDC_NOBODY: t('尚无人出手', 'Nobody has struck it yet'),
});

export const statusCodes = table(EXlsName.RC, [
  { id: EStatusCode.SECT_BOSS_GONE, type: 0, txt: t('此妖王已被同门击败', 'Somebody has felled this beast just now') },
  { id: EStatusCode.SECT_MUSTER_COOLING, type: 0, txt: t('鼓声方歇，稍后再来', 'The drum still rests') },
]);
