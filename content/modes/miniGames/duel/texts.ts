import { languagesOf, t, texts } from '../../../table';
import { worlds } from '../../../world/maps/sites';

const [chinese = [], english = []] = [0, 1].map((language) => worlds.map(({ name }) => languagesOf(name)![language]));

export default texts({
  LYTDPBAG_1: t('先选满五张牌', 'Choose five cards first'),
  LYTDPBAG_2: t('牌组只能用同一阵营的牌', 'All five cards must be of one camp'),
  LYTDPBAG_3: t('已经选满五张，先撤下一张', 'You have five cards. Take one out first'),
  LYTDPBAG_4: t('开局', 'Play'),
  LYTDPMAIN_1: t('现在离席算负。确定认输吗？', 'Leaving now counts as a defeat. Do you give up?'),
  LYTDPDETAIL_0: t('阵营', ' camp'),
  TDP_DOOR: t('牌局', 'Duel'),
  TDP_TITLE: t('灯下牌局', 'Card duels'),
  TDP_CARDS: t('牌匣', 'Duel cards'),
  TDP_EDIT: t('选牌', 'Choose cards'),
  TDP_CARD: t('牌面', 'Card'),
  TDP_DECK: t('出战牌组', 'Your deck'),
  TDP_NO_CARDS: t('还没有这个阵营的牌。去找各地的牌友下一局吧。', 'You have no cards of this camp yet. The duellists on the maps give them away.'),
  TDP_HOW_TO_CHOOSE: t('点牌选入或撤下，五张须同一阵营', 'Tap cards to add or remove them. All five are of one camp'),
  TDP_HOW_TO_EDIT: t('点牌看说明，点牌组换牌', 'Tap a card to read it, or your deck to change it'),
  TDP_WHERE: t(`牌友每天候在${chinese.join('、')}`, `Duellists sit in ${english.join(', ')}`),
  TDP_YOUR_TURN: t('你的回合', 'Your turn'),
  TDP_THEIR_TURN: t('对手回合', 'Their turn'),
  TDP_LESSONS: [
    t('把一张牌拖到空格里。点一下牌，能看到它的本事。', 'Drag a card onto a free cell. Touch a card to read it.'),
    t('数字大的一边对着敌牌小的一边，就能把它翻过来。', 'Where your higher number meets a lower one, the other card turns over and is yours.'),
    t('翻过来的牌也会被翻回去，弱的一边要朝着墙。', 'Cards can be turned back again. Keep their weak sides to the wall.'),
    t('棋盘满时，占格多的人赢。持平算负。', 'When the board is full, whoever holds more cells wins. A tie is lost.'),
  ],
  TDP_ADVICE: t('点一下牌，能看到它的本事', 'Touch a card to read what it can do'),
  TDP_WON: t('胜', 'Victory'),
  TDP_LOST: t('负', 'Defeat'),
  TDP_LEAVE: t('点击任意处离席', 'Tap anywhere to leave'),
}); // prettier-ignore
