import { DUELS } from '@/modes/miniGames/duel/duelTypes';
import { layer, layers, links } from '../../../shell/link';
import { t } from '../../../table';

export default links([
  {
    id: DUELS,
    key: 'lyTDPBag',
    opening: {
      id: 48,
      icon: 'card-play',
      name: t('灯下牌局', 'Card duels'),
      desc: t('一盏灯，九格，十张牌。', 'One lamp, nine cells, ten cards.'),
      door: [
        'lyWJMain',
        'duel',
        t(
          '有人送了你五张牌！先在这儿看看，再去地图上找个牌友。',
          'Somebody has left you five cards! Have a look at them, then find a duellist on the map.',
        ),
      ],
    },
    name: t('灯下牌局', 'Card duels'),
    level: 80,
    openDay: 19,
    rule: t(
      '双方轮流把手牌放进九宫格。落下的牌与相邻的敌牌比较相对的两个数，大者翻转对方。\n牌名下的技能会改变这一切：点一点牌，就能看到说明。\n棋盘放满后，占格多的一方获胜，持平算负。\n万界各地的牌友每天都在等你，下完一局便送你一张还没有的牌，不论输赢。中途认输，仙石与玉筹便没有了。',
      'Both sides place cards on nine cells in turn. A new card compares its numbers with those that face it, and the higher one turns the other card over.\nSkills can change all of this. Touch a card to read what it does.\nWhen the board is full, whoever holds more cells wins. A tie is lost.\nSix duellists wait on the maps every day. After a game each gives you a card that you lack, win or lose. If you give up, that card is all you get.',
    ),
  },
]);

export const frames = layers([layer('lyTDPBag', DUELS)]);
