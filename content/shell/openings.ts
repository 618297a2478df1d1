import { EXlsName } from '@/config/xlsName';
import { mainTaskId } from '../social/tasks/mainLine';
import { t, table } from '../table';
import type { Target } from './guidePaths';
import { azhao, guide, say, tap } from './guides';
import { pointId } from './points';

/** The links of the main screen's tabs. */
export const MainTab = { HOME: 1, TRIALS: 2, WORLD: 3, CARDS: 4, TRAINING: 5 } as const;
const { HOME, TRIALS, WORLD, CARDS, TRAINING } = MainTab;

interface Opening {
  link: number;
  icon: string;
  name: string;
  desc: string;
  /**
   * After the banner, the guide points at the system's button on a main tab and says what it is good for. Where that
   * button may be hidden, as for a timed event or a page of a card, it has `null` and only tells the way.
   */
  door: [tab: number, button: Target | null, advice: string];
}

/**
 * The systems that are announced when their link opens; each also has a reward in "lyFuncNotice". List a system only
 * once it is built. Players' records hold places in this list, so new entries go to the end.
 */
export const openings: Opening[] = [
  {
    link: 1001, icon: 'stone-tower', name: t('通天塔', 'Tower to heaven'),
    desc: t('一层一妖，层层皆有所得。', 'A demon and a prize on every floor.'),
    door: [TRIALS, 'tower', t('缺灵元就来登塔，能爬多高爬多高。', 'Short of spirit cores? Climb as high as your team can.')],
  },
  {
    link: 1003, icon: 'mountain-cave', name: t('资源幻境', 'Resource realms'),
    desc: t('灵材满谷，量力而取。', 'Valleys rich in rare materials.'),
    door: [TRIALS, 'resourceRealms', t('每天都有免费次数，别浪费。', 'You have free runs every day. Do not waste them.')],
  },
  {
    link: 2001, icon: 'cauldron', name: t('炼丹', 'Alchemy'),
    desc: t('炉火已起，只欠灵草。', 'The fire is lit. Only the herbs are missing.'),
    door: [HOME, 'alchemy', t('丹药能涨修为。第一张丹方，去“新手”里领。', 'Pills feed your cultivation. Your first recipe waits under Start.')],
  },
  {
    link: 2044, icon: 'cloud-ring', name: t('神游', 'God travel'),
    desc: t('身在洞府，神游太虚。', 'The body rests, the spirit wanders.'),
    door: [WORLD, 'godTravel', t('你不在时它也在攒东西，常来收。', 'It gathers goods even while you are away. Collect them here.')],
  },
  {
    link: 1002, icon: 'daemon-skull', name: t('心魔', 'Heart demons'),
    desc: t('最难过的关，在自己心里。', 'The hardest foes are your own.'),
    door: [TRIALS, 'heartDemons', t('伤势会带进下一关，增益可要选好。', 'Wounds carry over here, so choose your blessings well.')],
  },
  {
    link: 2045, icon: 'tied-scroll', name: t('派遣', 'Dispatch'),
    desc: t('四方有求，神魔代劳。', 'Errands for idle gods.'),
    door: [WORLD, 'dispatch', t('派神魔出去跑腿，到时回来领赏。', 'Send cards on errands, and come back for their pay.')],
  },
  {
    link: 2015, icon: 'compass', name: t('罗盘', 'Compass'),
    desc: t('指针一转，机缘自来。', 'Fortune lies where the needle stops.'),
    door: [WORLD, 'compass', t('精力每小时恢复，攒着不如转一转。', 'Vigour returns every hour. Spend it on a turn or two.')],
  },
  {
    link: 2024, icon: 'rune-sword', name: t('神器', 'Artifacts'),
    desc: t('神兵有灵，择主而侍。', 'Weapons that choose their master.'),
    door: [TRAINING, 'artifacts', t('神器随阵出战，全队都受益。', 'An artifact joins your formation and helps the whole team.')],
  },
  {
    link: 2011, icon: 'fire-shrine', name: t('观神台', 'Terrace of the gods'),
    desc: t('地水火风，各有其主。', 'Earth, water, fire and wind each have their own.'),
    door: [HOME, 'altars', t('缺哪个阵营，就去哪座坛召唤。', 'Summon at the altar of the camp that your team lacks.')],
  },
  {
    link: 4017, icon: 'gem-pendant', name: t('灵宝', 'Treasures'),
    desc: t('一宝一世界。', 'A world in every treasure.'),
    door: [TRAINING, 'treasures', t('集齐碎片，就能唤醒灵宝。', 'Gather its fragments, and a treasure wakes.')],
  },
  {
    link: 2010, icon: 'star-formation', name: t('聚灵阵', 'Array of resonance'),
    desc: t('一人得道，诸将同升。', 'When one rises, all of them do.'),
    door: [HOME, 'resonance', t('入阵的神魔，不花灵元也能升级。', 'Cards in the array keep up with your best ones for free.')],
  },
  {
    link: 4006, icon: 'scroll-unfurled', name: t('仙术', 'Spells'),
    desc: t('千卷仙书，今日开封。', 'A thousand scrolls, opened today.'),
    door: [TRAINING, 'spells', t('每学一门，你就强一分。', 'Every spell that you learn makes you stronger for good.')],
  },
  {
    link: 1006, icon: 'mountains', name: t('不周山', 'Mount Buzhou'),
    desc: t('天柱虽折，山路犹在。', 'Climb the broken pillar of heaven.'),
    door: [TRIALS, 'battlefield', t('从这里上山。路长，带上治疗。', 'The mountain is this way. It is a long climb, so bring a healer.')],
  },
  {
    link: 1008, icon: 'sea-dragon', name: t('四灵秘境', 'Four spirits'),
    desc: t('四座灵塔，轮流开门。', 'Four towers that open in turn.'),
    door: [TRIALS, 'spiritTowers', t('每座塔都庇佑本系神魔。', 'Each tower blesses the cards of its own camp.')],
  },
  {
    link: 1007, icon: 'big-wave', name: t('大禹治水', 'Taming the flood'),
    desc: t('洪水滔天，步步是抉择。', 'The waters rise, and every step is a choice.'),
    door: [TRIALS, 'battlefield', t('上古战场发了水，去帮大禹一把。', 'The old battlefield is under water. Go and lend Yu a hand.')],
  },
  {
    link: 2105, icon: 'open-treasure-chest', name: t('奇珍阁', 'House of rarities'),
    desc: t('天下奇珍，尽在一阁。', 'Rare goods from every world.'),
    door: [HOME, 'rarities', t('好东西不便宜，先看看也好。', 'Good things have their price, but looking is free.')],
  },
  {
    link: 3004, icon: 'shop', name: t('商会', 'Market'),
    desc: t('商队到了，货物日日新。', 'The caravans bring new goods every day.'),
    door: [HOME, 'market', t('每天都有折扣，别错过魂灯。', 'There are bargains every day. Watch for the lanterns.')],
  },
  {
    link: 2004, icon: 'ouroboros', name: t('转生殿', 'Hall of rebirth'),
    desc: t('旧魂去，新神来。', 'Old spirits leave, and greater ones return.'),
    door: [HOME, 'rebirth', t('多余的神魔，能融成更高星的。', 'Spare cards fuse into cards with more stars.')],
  },
  {
    link: 2014, icon: 'podium', name: t('天榜', 'Rankings'),
    desc: t('榜上有名，天下皆知。', 'The names that all the worlds know.'),
    door: [HOME, 'rankings', t('有人创下纪录，人人都有赏。', 'When anybody sets a record, everybody gets a prize.')],
  },
  {
    link: 1023, icon: 'portal', name: t('虚空入侵', 'Void invasion'),
    desc: t('天裂一隙，强敌将至。', 'Something comes through a crack in the sky.'),
    door: [HOME, null, t('虚空来敌每天12点到22点现身，从“活动”进去。打不倒它也有赏。', 'The invader comes every day from 12:00 to 22:00. Look under Events: every blow pays.')],
  },
  {
    link: 2002, icon: 'anvil-impact', name: t('炼器', 'Forge'),
    desc: t('千锤百炼，凡铁成钢。', 'A thousand blows turn iron into steel.'),
    door: [HOME, 'alchemy', t('丹房添了铁砧，旧装备能合成新的。', 'There is an anvil in here now. It makes better gear from old.')],
  },
  {
    link: 1024, icon: 'wax-seal', name: t('九州封印', 'The Nine Seals'),
    desc: t('封印松动，凶兽将出。', 'The seals are breaking.'),
    door: [HOME, null, t('凶兽每天11点到23点现身各界。去“活动”里，自会给你带路。', 'Beasts roam the worlds from 11:00 to 23:00. Look under Events, and you will be led to them.')],
  },
  {
    link: 3060, icon: 'falling-star', name: t('心愿神魔', 'Wishing well'),
    desc: t('心有所念，必有回响。', 'Name the one you are waiting for.'),
    door: [HOME, null, t('点“心愿”，选一位想要的神魔。每天都能免费许一次愿。', 'Tap Wishes and choose the card that you want. One draw a day is free.')],
  },
  {
    link: 1062, icon: 'evil-wings', name: t('邪神入侵', 'The evil god'),
    desc: t('古战场上，邪神苏醒。', 'An old evil wakes on the battlefield.'),
    door: [TRIALS, 'battlefield', t('邪神打不死，伤得越重赏得越多。', 'It cannot be killed. The harder you hit, the more you earn.')],
  },
  {
    link: 2037, icon: 'emerald', name: t('玉符', 'Jades'),
    desc: t('玉不琢，不成器。', 'Uncut jade protects nobody.'),
    door: [HOME, 'alchemy', t('这里也能炼玉了，神魔可佩两枚。', 'You can fuse jades here now, for your cards to wear.')],
  },
  {
    link: 4035, icon: 'ringing-bell', name: t('法器', 'Magic tools'),
    desc: t('一器在手，多一门神通。', 'Every tool teaches a skill.'),
    door: [CARDS, null, t('点开一位神魔，看看“法器”页。星级越高，能带的越多。', 'Open a card and look at its Tools page. More stars open more slots.')],
  },
  {
    link: 4036, icon: 'plant-roots', name: t('息壤', 'Living soil'),
    desc: t('一捧息壤，生生不息。', 'A handful of earth that never stops growing.'),
    door: [CARDS, null, t('高星神魔多了“息壤”页，每种息壤能带一块。', 'Cards with many stars have a Soils page now. They wear one soil of each kind.')],
  },
  {
    link: 7350, icon: 'yin-yang', name: t('勾玉', 'Magatama'),
    desc: t('两玉相合，自生妙法。', 'Two halves make a skill.'),
    door: [CARDS, null, t('高星神魔的身旁多了勾玉。凑成一对，就多一个技能。', 'Cards with many stars can wear magatama. Each pair grants a skill.')],
  },
  {
    link: 4043, icon: 'concentration-orb', name: t('内丹', 'Inner pills'),
    desc: t('百年修为，凝于一丹。', 'A century of practice in one pearl.'),
    door: [CARDS, null, t('高星神魔多了“内丹”页，凑齐一套更强。', 'Cards with many stars have a Pills page now. A matching set is the strongest.')],
  },
  {
    link: 4040, icon: 'aura', name: t('潜能', 'Potential'),
    desc: t('神魔之力，尚未见底。', 'There is more in them than they show.'),
    door: [CARDS, null, t('星级够高的神魔，能在“潜能”页再进一步。', 'Cards with enough stars can grow further on their Potential page.')],
  },
  {
    link: 2009, icon: 'conversation', name: t('传音', 'Chat'),
    desc: t('千里传音，如在耳边。', 'A voice that carries a thousand miles.'),
    door: [HOME, 'chat', t('修行的不止你一个，去打声招呼。', 'You are not the only one on this road. Say hello.')],
  },
  {
    link: 2106, icon: 'fruit-tree', name: t('玉树', 'Jade tree'),
    desc: t('玉树一摇，仙石满地。', 'One shake, and stones rain down.'),
    door: [HOME, 'jadeTree', t('仙石不够就点这里，每天能免费摇。', 'Short of stones? Tap this plus, and shake the tree.')],
  },
  {
    link: 2013, icon: 'bookshelf', name: t('见闻', 'Journal'),
    desc: t('所见所闻，皆入一卷。', 'All that you have met, in one book.'),
    door: [HOME, 'journal', t('万界里的奇遇都会记在这里，每记一条都有赏。', 'What you find in the worlds goes in here. Every entry pays.')],
  },
  {
    link: 2008, icon: 'three-friends', name: t('道友', 'Friends'),
    desc: t('大道漫漫，结伴而行。', 'A long road is shorter in company.'),
    door: [HOME, 'friends', t('每天和道友互赠友情，攒够了能召唤。', 'Trade gifts with friends every day. They pay for summons.')],
  },
  {
    link: 4013, icon: 'stars-stack', name: t('升星', 'Stars'),
    desc: t('多一颗星，换一重天。', 'Every star is a new beginning.'),
    door: [CARDS, null, t('点开一位神魔，看看“升星”页。重复的神魔别丢，正好用得上。', 'Open a card and look at its Stars page. Keep your duplicates: this is what they are for.')],
  },
  {
    link: 7301, icon: 'winged-sword', name: t('魂器', 'Soul weapon'),
    desc: t('一魂一器，只认一主。', 'A weapon that knows only one hand.'),
    door: [CARDS, null, t('有些神魔有专属魂器。星级够了，就能在身旁的格子里佩上。', 'Some cards have a weapon of their own. With enough stars, its slot opens beside them.')],
  },
]; // prettier-ignore

/** Smaller openings, by link. They only get a notice at the top of the screen, which leads there when tapped. */
export const minorOpenings: Record<number, string> = {
  2018: t('每天来签到，都有一份礼。', 'A present for every day that you come.'),
  7700: t('灵田与矿脉，日夜都有产出。', 'Your fields and mines work day and night.'),
  2102: t('看看今天有什么盛事。', 'See what is going on today.'),
  [TRIALS]: t('前路的试炼，先睹为快。', 'Have a look at the trials ahead.'),
  2049: t('神魔每升一星，都有奖励。', 'A prize for each new star on your best card.'),
  2103: t('境界战令：每逢精进，都有奖励。', 'A pass that pays as you advance.'),
  7902: t('又一处幻境开放了。', 'Another valley is open to you.'),
  7903: t('又一处幻境开放了。', 'Another valley is open to you.'),
  7904: t('又一处幻境开放了。', 'Another valley is open to you.'),
};

const textOf = (link: number) => 600000 + link;
const guideOf = (link: number) => 100000 + 10 * link;

export default table(
  EXlsName.FUNCTION_OPEN,
  openings.map(({ link, icon }, index) => ({ id: index + 1, linkId: link, txtDesc: textOf(link), icon })),
  { linkId: EXlsName.LINK_TABLE, txtDesc: EXlsName.TXT_DESC },
);

export const texts = table(
  EXlsName.TXT_DESC,
  openings.map(({ link, name, desc }) => ({ id: textOf(link), name, desc })),
);

const BUILDINGS_GUIDE = 100000;

/** The player may have folded these buttons away. Their guides then begin with a tap that unfolds them. */
const FOLDABLE: (Target | null)[] = ['friends', 'journal'];
const IS_UNFOLDED = 13;
const unfold = tap('more', t('先把这里展开。', 'Unfold these first.'), { atLinkIds: HOME, conditionType: IS_UNFOLDED });

export const guides = [
  ...openings.flatMap(({ link, door: [tab, button, advice] }) =>
    guide(EXlsName.GLOBAL_GUIDE, guideOf(link), azhao, [
      [
        ...(FOLDABLE.includes(button) ? [unfold] : []),
        button ? tap(button, advice, { atLinkIds: tab }) : say(advice, { atLinkIds: tab }),
      ],
    ]),
  ),
  ...guide(EXlsName.GLOBAL_GUIDE, BUILDINGS_GUIDE, azhao, [
    [say(t('灯亮了！点过灯的地方都能进去，里头有故事，也有宝贝。', 'It burns! You can step into any place that you have lit. Each has a story, and things to find.'))],
  ]), // prettier-ignore
  table(
    EXlsName.TRIGGER_NODE,
    [
      // Guides that are triggered together play in the order of these ids, which is that of their banners.
      ...openings.map(({ link }, index) => ({ id: index + 2, type: 2, linkId: link, guide: guideOf(link) })),
      // Buildings have no link. The first one opens with the main task that lights its lamp.
      { id: 1, type: 1, point: pointId('mainTask'), para: mainTaskId(1, 4), guide: BUILDINGS_GUIDE },
    ],
    { linkId: EXlsName.LINK_TABLE, point: EXlsName.GLOBAL_POINT, guide: EXlsName.GLOBAL_GUIDE },
  ),
];
