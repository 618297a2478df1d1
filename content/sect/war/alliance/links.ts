import { layer, layers, links } from '../../../shell/link';
import { t } from '../../../table';
import { WAR_BAR, WAR_LINK } from './goods';

export default links([
  {
    id: WAR_LINK,
    key: 'lyWMZBMain',
    opening: {
      id: 51,
      icon: 'rally-the-troops',
      name: t('万盟争霸', 'Ten thousand alliances'),
      desc: t('一城灯火，一盟荣辱。', 'While its windows are lit, your sect stands.'),
      door: [
        'lyLLMain',
        'crossServer',
        t(
          '诸盟都有自己的城，咱们也有一座。开战时，灯就是命。去看看。',
          'Every sect has a city there, and so does ours. In a war its lamps are its life. Go and look.',
        ),
      ],
    },
    name: t('万盟争霸', 'Ten thousand alliances'),
    level: 92,
    openDay: 27,
    source: t('攻破敌城所得', 'Dropped by the defenders of a city'),
    rule: t(
      '每周一开战。诸服战力最高的界盟各据一城，周二、周三与周五的十点至子夜交战三轮。\n城中灯火即守军之力。每次攻城免费次数有限，其后以催阵鼓出战；焚天雷符可引动天雷，先声夺人。\n每组伤敌最多的界盟晋级下一轮，各轮名次皆得积分。全组皆破之时，魔龙降世，人人可讨。\n不在时，你的队伍也会为本盟出战。周六起按总榜论功行赏。',
      'Every Monday a new war begins. The strongest sects of all servers hold a city each, and fight on Tuesday, Wednesday and Friday from ten until midnight.\nThe lights of a city are its guard. Some attacks are free, and drums pay for more. A thunder charm brings a strike down from the sky.\nThe sects that do most damage in their group rise to the next round, and every place brings points. When all cities of a group have fallen, the dragon comes for everybody.\nWhile you are away your team fights on for your sect. The rewards are paid on Saturday.',
    ),
  },
]);

export const frames = layers([
  layer('lyWMZBMain', WAR_LINK, WAR_BAR),
  layer('lyWMZBCityMap', WAR_LINK, WAR_BAR),
  layer('lyWMZBFight', WAR_LINK, WAR_BAR),
  layer('lyWMZBTLZH', WAR_LINK, WAR_BAR),
]);
