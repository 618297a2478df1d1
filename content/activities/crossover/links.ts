// The ways to the guests, and the texts of their pages.
import { IPLinkLink as Link } from '@/activities/crossover/ipLinkTypes';
import { PRICE_ICON } from '../../priceIcon';
import { layer, layers, links } from '../../shell/link';
import { t, texts } from '../../table';
import { GUEST_BAR } from '../template/wishes/tickets';
import { PEARL_BAR } from './define';

const shared = { level: 41, openDay: 43 };

export const ways = links([
  {
    ...shared,
    id: Link.HUB,
    key: 'lyIPLinkMain',
    name: t('天外来客', 'Guests from beyond'),
    rule: t(
      '天门每八周开启一次，为期七日，七位神明应邀而来。\n每日可与一位来客对饮；错过的日子，可在天门关闭前补上。\n太岁随客而至，众人合力守门，按七日总伤害排名。\n天外珠与邀客笺长久有效，可留待下次天门开启。',
      'The gate opens every eight weeks for seven days, and seven gods come as guests.\nHave a cup of tea with one of them each day. A day that you miss can be made up for until the gate shuts.\nTaisui follows the guests. Everybody holds the gate, and the damage of all seven days decides the ranking.\nPearls and letters of invitation keep until the gate opens again.',
    ),
  },
  {
    ...shared,
    id: Link.RECRUIT,
    key: 'lyIPLinkRecruit',
    name: t('天外邀客', 'Invitations'),
    rule: t(
      '寄出邀客笺，请一位天外之客入世。笺至必有回礼，久候之客三十封内必至，至尊之客六十封内必至。\n每日首封免寄费，未满之数可留待下次天门开启。',
      'Send letters of invitation through the gate. Every letter is answered with a gift, and the guest you wish for comes within 30 letters, the greatest within 60.\nThe first letter of a day is free, and the count keeps until the gate opens again.',
    ),
  },
  { ...shared, id: Link.SIGN, key: 'lyIPLinkSign', name: t('云上茶席', 'Tea in the clouds') },
  {
    ...shared,
    id: Link.GIFT,
    key: 'lyIPLinkGift',
    name: t('天外贺礼', 'Gifts of the stars'),
    rule: t(
      '选定一位来客，其星级达标即可领取贺礼，并可购得同星礼包。\n来客可以改选，已领取的贺礼不再重复。',
      'Choose one of the guests. Each star that your own card of that guest has reached brings a free gift and one for sale.\nYou may change your mind, but each gift is given only once.',
    ),
  },
  {
    ...shared,
    id: Link.PASS,
    key: 'lyIPLinkXKJS',
    name: t('云游帖', 'Pass of the clouds'),
    rule: t(
      '每日开启一阶奖励，错过的日子可以补领。解锁后，已开启的进阶奖励可一并领取。\n天门关闭时，未领取的奖励随信寄出。',
      'Each day opens one more row of rewards, and those of earlier days can still be claimed. Whoever unlocks the pass also gets the premium rewards of all days so far.\nWhen the gate shuts, the rewards that are left come by mail.',
    ),
  },
  {
    ...shared,
    id: Link.BOSS,
    key: 'lyIpLinkMainTaiSuiInvade',
    name: t('太岁入侵', 'Invasion of Taisui'),
    rule: t(
      '太岁的强弱随本界众人的平均境界而变。它不会倒下，造成的伤害计入七日总榜。\n每日可出战三次，零点重置。',
      'Taisui is as strong as the people of this server are on average. It never falls: your damage adds up over the seven days.\nYou have three fights a day.',
    ),
  },
  {
    ...shared,
    id: Link.TOWER,
    key: 'lyIPLinkYaoTa',
    name: t('浮空妖塔', 'Tower of monsters'),
    rule: t(
      '逐层而上，守卫的强弱随你的境界而变。每战耗一次机会，胜负皆然。\n已通过的最高一层可以扫荡。机会每日零点重置。',
      'Climb from stone to stone. The guards are as strong as your level asks. Each fight uses up a try, won or lost.\nThe highest stone that you have cleared can be swept. New tries come at midnight.',
    ),
  },
  { ...shared, id: Link.MERCHANT, key: 'lyIPLinkShangHui', name: t('云市', 'Market in the clouds') },
  { ...shared, id: Link.PACKS, key: 'lyIPLinkShop', name: t('笺铺', 'Letters and paper') },
]);

export const frames = layers([
  layer('lyIPLinkMain', Link.HUB),
  layer('lyIPLinkRecruit', Link.RECRUIT, GUEST_BAR),
  layer('lyIPLinkSign', Link.SIGN),
  layer('lyIPLinkGift', Link.GIFT),
  layer('lyIPLinkXKJS', Link.PASS),
  layer('lyIpLinkMainTaiSuiInvade', Link.BOSS, PEARL_BAR),
  layer('lyIPLinkYaoTa', Link.TOWER, PEARL_BAR),
  layer('lyIPLinkShangHui', Link.MERCHANT, PEARL_BAR),
  layer('lyIPLinkShop', Link.PACKS, PEARL_BAR),
]);

export default texts({
  LYIPLINKMAIN_0: t('天门%s后关闭', 'The gate shuts in %s'),
  LYIPLINKMAIN_1: t('余%s', '%s left'),
  IPLINK_GATE: t('邀客', 'Invite'),
  IPLINK_GIFT: t('贺礼', 'Gifts'),
  IPLINK_SIGN: t('茶席', 'Tea'),
  IPLINK_BOSS: t('太岁', 'Taisui'),
  IPLINK_TOWER: t('妖塔', 'Tower'),
  IPLINK_MARKET: t('云市', 'Market'),
  IPLINK_PASS: t('云游帖', 'Pass'),

  IPLINK_1: t('改选', 'Change'),
  IPLINK_5: t('选择来客', 'Choose a guest'),
  IPLINK_8: t('请先选择一位来客', 'Choose a guest first'),
  IPLINK_10: t('需达到%s星', 'Your card needs %s star{s}'),
  IPLINK_11: t('贺礼%s后截止', 'Gifts for another %s'),
  IPLINK_NOBODY: t('谁来赴约？', 'Whose stars count?'),
  IPLINK_STAR_NOW: t('当前%s星', 'Stars now: %s'),

  IPLINK_13: t('总伤害', 'Damage'),
  IPLINK_14: t('书信', 'Letters'),
  IPLINK_RANKS: t('名次', 'Ranking'),
  IPLINK_PRIZES: t('奖励', 'Rewards'),
  IPLINK_BOSS_RANKING: t('守门榜', 'Who holds the gate'),
  IPLINK_LETTER_RANKING: t('邀客榜', 'Who writes most'),

  PFIPLINKTAISUIINVADE_0: t('%s后重置', 'New fights in %s'),
  PFIPLINKTAISUIINVADE_1: t('今日已战<color=#%s>%s</color>/%s', 'Fights today: <color=#%s>%s</color>/%s'),
  PFIPLINKTAISUIINVADE_2: t('出战可得', 'Each fight brings'),
  PFIPLINKTAISUIINVADE_3: t('机会已重置', 'New fights are ready'),

  IPLINK_TEA: t('与%s对饮', 'Tea with %s'),
  IPLINK_TEA_WORDS: [
    t('白泽知万物之名，却先问起你的名字。', 'Baize knows the name of everything, and asks for yours first.'),
    t('洛神以袖拂去杯上的水汽，说洛水今年很静。', 'The goddess wipes the mist from her cup. The Luo is calm this year, she says.'),
    t('大鹏只喝了一口，茶席便晃了三晃。', 'The great Peng takes one sip, and the whole table sways.'),
    t('敖青自带了东海的水，说这样茶才有骨头。', 'Ao Qing has brought his own water from the eastern sea. It gives the tea some bone.'),
    t('烛九睁眼看茶，茶便热了。', 'Zhujiu opens an eye to look at the tea, and it is hot again.'),
    t('夸父一饮而尽，又问还有没有。', 'Kuafu empties the pot and asks whether there is more.'),
    t('大羿把最后一盏留给了太阳。', 'Yi the archer leaves the last cup for the sun.'),
  ],
  IPLINK_DRINK: t('对饮', 'Drink'),
  IPLINK_DRUNK: t('今日已饮，明日请早', 'The cup is empty. Another guest comes tomorrow'),
  IPLINK_DRUNK_ALL: t('七盏已尽，后会有期', 'Seven cups, seven friends. Until next time'),

  LYIPLINKYAOTA_5: t(
    `用去余下的%s次机会，并加购%s次\n花费${PRICE_ICON}%s`,
    `Tries left: %s. Bought tries: %s.\nPrice: ${PRICE_ICON}%s`,
  ),
  IPLINK_TRIES: t('机会：%s', 'Tries: %s'),
  IPLINK_FLOOR: t('第%s阶', 'Stone %s'),
  IPLINK_TOP: t('已登塔顶', 'You stand at the top'),
  IPLINK_FIRST: t('首通奖励', 'First victory'),
  IPLINK_SOLD_OUT: t('今日机会已尽', 'No tries are left today'),
  IPLINK_BUY_TRY: t(
    `是否花费${PRICE_ICON}%s加购1次机会？`,
    `Buy one more try for ${PRICE_ICON}%s?`,
  ),
  IPLINK_MERMAID: t('一珠一物，不讲价。月亮给的珠子，最公道。', 'One pearl, one price. The moon made them, so nobody haggles.'),

  ActivityIP: t('天门在开界第43日开启，此后每八周一次', 'The gate opens on day 43 of a server, and every eight weeks from then on'),
  ActivityIPTime: t('%s月%s日起', 'From %s/%s on'),
  BANNER_ipChain: t('天外来客', 'Guests from beyond'),
  BANNER_ipChain_TEXT: t('天门将启，七神赴约。', 'A gate will open, and seven gods come to tea.'),
}); // prettier-ignore
