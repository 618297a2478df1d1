import { turns } from '../../activities/define';
import { layer, layers, links } from '../../shell/link';
import { t, table } from '../../table';
import { EXlsName } from '@/config/xlsName';
import { DUEL_LINK, HONOUR_BAR } from './goods';

const RULES = 332;

/** Each week from Monday, 8:00, until Sunday at midnight. */
export const schedule = turns([{ id: 'guildBattle', every: 'week', start: [1, 8] }]);

export default links([
  {
    id: DUEL_LINK,
    key: 'lyGuildFight',
    opening: {
      id: 45,
      icon: 'crossed-axes',
      name: t('界盟斗法', 'Duel of sects'),
      desc: t('两盟相逢，胜者扬名。', 'Two gates, and one of them must give way.'),
      door: [
        'lyDFMain',
        'sect',
        t(
          '各盟正在斗法，进界盟看看该去敲谁的门。',
          'The sects have challenged each other. Go to ours, and see whose gate is next.',
        ),
      ],
    },
    name: t('界盟斗法', 'Duel of sects'),
    level: 67,
    openDay: 11,
  },
]);

export const frames = layers([
  layer('lyGuildFight', DUEL_LINK, HONOUR_BAR),
  layer('lyGuildFightExchangeShop', DUEL_LINK, HONOUR_BAR),
]);

export const rules = table(EXlsName.TXT_DESC, [
  {
    id: RULES,
    name: t('界盟斗法', 'Duel of sects'),
    rule: t(
      '周一备战，周二至周六交战，周日论功行赏。\n匹配到敌盟后，逐一挑战其盟众。连胜越多，每胜得分越高。胜后气血略有恢复；败则连胜中断，精力大减。精力耗尽或敌盟无人可战时，本轮结束。\n每轮所得积分计入个人榜与界盟榜，敌盟亦会因此失分。\n遭人攻打后，可在战报中向其复仇。',
      'The sects get ready on Monday, fight from Tuesday to Saturday, and are paid on Sunday.\nOnce a rival is found, challenge its members one by one. The longer your streak, the more each victory is worth. After a victory your team recovers a little. A defeat ends the streak and costs much energy. The run is over when your energy is spent or nobody is left.\nEvery point counts for you and for your sect, and the rival loses some of its own.\nThe battle log lists whoever has attacked your sect, so that you can take revenge.',
    ),
  },
]);
