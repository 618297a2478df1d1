import { layer, layers, links, tab } from '../../../shell/link';
import { PRICE_ICON } from '../../../priceIcon';
import { t, texts } from '../../../table';
import { CeremonyLink, SILK_BAR, THIMBLE_BAR } from './define';

const rule = t(
  '云裳庆典每二十八日一开，为期七日。\n以天蚕丝上机织造，可得华服图样与珍品，每日首次免费。\n织造满数可领长卷之赏；完成委托，亦得天蚕丝。\n每日雅事自行累计庆典热度，热度渐高，可登台阶领赏。得华帖者，每阶之赏加倍，已领者补发。\n天蚕丝与金针长久有效，可留待下次庆典；未领之赏随信寄出。',
  'The festival of robes lasts seven days and returns every 28.\nHeavenly silk pays for the loom, which weaves patterns of robes and other fine things. The first weave of each day is free.\nThe long scroll rewards how often you have woven, and commissions bring more silk.\nDaily deeds raise the festivity by themselves, and with it you climb the terrace. The invitation doubles every step, also those claimed before.\nSilk and needles keep until the next festival. Unclaimed rewards come by mail.',
);

const shared = { key: 'lyActivityCeremony', level: 34, openDay: 43, rule };
const { DRAW, STAGES, TASKS, LADDER, SHOP, PACKS } = CeremonyLink;

export const ways = links([
  { ...shared, id: DRAW, name: t('云裳庆典', 'Festival of robes'), param: tab(0), source: t('云裳庆典织造', 'The loom of the festival of robes') },
  { ...shared, id: STAGES, name: t('织锦长卷', 'Festival: the scroll'), param: tab(1) },
  { ...shared, id: TASKS, name: t('庆典委托', 'Commissions'), param: tab(2), source: t('完成云裳庆典委托', 'Commissions of the festival of robes') },
  { ...shared, id: LADDER, name: t('登台', 'Festival: the terrace'), param: tab(3), source: t('云裳庆典登台', 'The terrace of the festival of robes') },
  { ...shared, id: SHOP, name: t('绣坊', 'Embroiderers'), param: tab(4) },
  { ...shared, id: PACKS, name: t('庆典礼匣', 'Festival: boxes'), param: tab(5) },
]); // prettier-ignore

export const frame = layers([
  {
    ...layer('lyActivityCeremony', [DRAW, STAGES, TASKS, LADDER, SHOP, PACKS], SILK_BAR),
    itemMonitor: [SILK_BAR, SILK_BAR, SILK_BAR, SILK_BAR, THIMBLE_BAR, SILK_BAR],
  },
]);

const asked = (zh: string, en: string) => t(`<color=#644e3d>${zh}</color>`, `<color=#644e3d>${en}</color>`);

export default texts({
  CEREMONY_DRAW: t('织造', 'Loom'),
  CEREMONY_STAGES: t('长卷', 'Scroll'),
  CEREMONY_TASKS: t('委托', 'Tasks'),
  CEREMONY_LADDER: t('登台', 'Terrace'),
  CEREMONY_SHOP: t('绣坊', 'Shop'),
  CEREMONY_PACKS: t('礼匣', 'Boxes'),
  CEREMONY_LEFT: t('剩余%s', '%s left'),
  CEREMONY_ONE: t('织造一次', 'Weave once'),
  CEREMONY_TEN: t('织造十次', 'Weave ten'),
  CEREMONY_ODDS: t('概率', 'Odds'),
  CEREMONY_LOG: t('记录', 'Log'),
  CEREMONY_TRY: t('试衣', 'Try on'),
  PFACTIVITYCEREMONYMAIN_0: t('仙玉可织造次数：%s', 'Weaves that jade can pay for: %s'),
  PFACTIVITYCEREMONYMAIN_3: asked(
    `是否花费${PRICE_ICON}<color=#0f7b34>%s</color>织造%s次？`,
    `Spend ${PRICE_ICON}<color=#0f7b34>%s</color> to weave %s time{s}?`,
  ),
  LYCEREMONYDRAWRECORD_0: t('织造记录', 'What the loom gave'),
  LYCEREMONYDRAWRECORD_5: t('已是第一页', 'This is the first page'),
  LYCEREMONYDRAWRECORD_6: t('已是最后一页', 'This is the last page'),
  LYKFQD_3: t('领取', 'Claim'),
  LYKFQD_4: [t('已完成', 'Done'), t('未完成', 'Not yet')],
  LYKFQD_5: t('剩余%s次', '%s left'),
  LYKFQD_6: t('已售罄', 'Sold out'),
  LYKFQD_7: t('织造满%s次', 'Weave %s time{s}'),
  LYKFQDREWARDPREIEW_0: ' %s/%s',
  CEREMONY_WOVEN: t('已织%s次', 'Woven: %s'),
  CEREMONY_HEAT: t('庆典热度', 'Festivity'),
  CEREMONY_STEP: t('热度达到%s', 'A festivity of %s'),
  CEREMONY_DEEDS: t('每日雅事', 'Daily deeds'),
  CEREMONY_ALL_STEPS: t('全部台阶', 'All steps'),
  CEREMONY_PASS: t('购得华帖，每阶之赏加倍', 'The invitation doubles every step'),
  CEREMONY_PASS_ON: t('华帖在身，每阶之赏加倍', 'You are invited: every step pays double'),
  CEREMONY_PASS_BUY: t('求取华帖', 'Invitation'),
  CEREMONY_PASS_TITLE: t('登台华帖', 'Invitation to the terrace'),
  CEREMONY_NOTHING: t('尚未织造', 'The loom has not been used yet'),
  CEREMONY_DEEDS_NOTE: t('每日做成即自行累计庆典热度，次日可再做。', 'Each raises the festivity at once, and again every day.'),
  CEREMONY_GREETING: t('客官慢看，金针换锦绣，童叟无欺。', 'Take your time. Golden needles buy anything on this wall.'),
  CEREMONY_TAILOR: t('庆典将至，绣坊人手不足，道友可愿相助？', 'So much to sew, so few hands! Would you help us out?'),
}); // prettier-ignore
