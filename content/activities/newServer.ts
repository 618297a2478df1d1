import { layer, layers, links } from '../shell/link';
import { t, texts } from '../table';

export const ways = links([
  { id: 8600, key: 'lyFuncNotice', name: t('功能预告', 'The road ahead'), level: 3 },
  { id: 8690, key: 'lyNewServerActivities', name: t('开界盛事', 'A new world') },
]);
export const frames = layers([layer('lyFuncNotice', 8600), layer('lyNewServerActivities', 8690)]);

export default texts({
  ActivityTimeAttr: [t('剩余时间：', 'Time left: '), t('长期开放', 'Always open')],
  BANNER_newServer: t('开服豪礼', 'Opening gifts'),
  BANNER_newServer_TEXT: t('新界初开，日日有礼。', 'A gift for each of the first days.'),
  BANNER_limitDraw: t('限时翻牌', 'Limited draw'),
  BANNER_limitDraw_TEXT: t('翻开灵牌，迎请神魔。', 'Turn the cards and see who comes.'),
  BANNER_CrashBack: t('充值返利', 'Rebate'),
  BANNER_CrashBack_TEXT: t('测试期间的充值，今日奉还。', 'What you spent during the test comes back.'),
  BANNER_biography: t('传记', 'Biography'),
  BANNER_biography_TEXT: t('每写下一章故事，都有一份酬谢。', 'Every chapter of your story brings rewards.'),
  BANNER_funNotice: t('功能预告', 'The road ahead'),
  BANNER_funNotice_TEXT: t('每开启一项玩法，都有一份贺礼。', 'A gift for every feature that you unlock.'),
});
