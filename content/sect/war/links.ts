import { layer, layers, links } from '../../shell/link';
import { t } from '../../table';
import { WAR_BAR, WAR_LINK } from './goods';

export default links([
  {
    id: WAR_LINK,
    key: 'lyZMWarMain',
    opening: {
      id: 46,
      icon: 'watchtower',
      name: t('界盟战', 'Sect war'),
      desc: t('七夜之后，谁的旗还在？', 'After seven nights, whose banner still stands?'),
      door: [
        'lyDFMain',
        'sect',
        t(
          '烽火点起来了！从界盟过去，先替大伙儿探探雾里有什么。',
          'The beacon burns! Go there from our sect, and see what the fog hides.',
        ),
      ],
    },
    name: t('界盟战', 'Sect war'),
    level: 72,
    openDay: 14,
    rule: t(
      '界盟2级且成员满5人即可参战。战事始于周日10:00，终于周六22:00；每日10:00至22:00可出战，驱雾不限时间。\n进攻山门须先击溃驻军，再战守阵灵兽。灵兽倒下，其盟即失山门；无门可归者出局。高塔击溃驻军便可夺取。\n每晚22:00，部分山门崩落。护法以上可率众迁往空门，每周三次。周五起，山门若无队驻守，会被失所之盟夺走。\n小队共有八支，一名神魔只能在一队。伤势持续至零点。\n出局或战终之时，按坚守之久以邮件犒赏。',
      'A sect of level 2 with 5 members takes part. The war runs from Sunday, 10:00, to Saturday, 22:00. Attacks are possible from 10:00 to 22:00; fog can be driven away at any hour.\nAt a gate, rout the groups that hold it, then face its guardian. If that falls, the sect loses the gate, and without a gate it is out. A tower is yours when its groups are routed.\nEach night at 22:00 some of the gates fall. Protectors and higher ranks can move the sect to a free one, three times a week. From Friday on, a gate that no group holds can be lost to a sect without one.\nYou have eight groups, and a card stands in one of them only. Wounds last until midnight.\nWhen your sect is out or the war is over, you are paid by mail for how long it held out.',
    ),
  },
]);

export const frames = layers([layer('lyZMWarMain', WAR_LINK, WAR_BAR)]);
