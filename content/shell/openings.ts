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
  /** Players' records and the order of the guides depend on it. Never change it or use one again. */
  id: number;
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
 * The systems that are announced with a banner when their link opens, in the order of their ids. Each also has a reward
 * in "lyFuncNotice". List a system only once it is built.
 */
export const openings: Opening[] = [
  {
    id: 1, link: 1001, icon: 'stone-tower', name: t('通天塔', 'Tower to heaven'),
    desc: t('一层一妖，层层皆有所得。', 'A demon and a prize on every floor.'),
    door: [TRIALS, 'tower', t('缺灵元就来登塔，能爬多高爬多高。', 'Short of spirit cores? Climb as high as your team can.')],
  },
  {
    id: 2, link: 1003, icon: 'mountain-cave', name: t('资源幻境', 'Resource mirages'),
    desc: t('灵材满谷，量力而取。', 'Valleys rich in rare materials.'),
    door: [TRIALS, 'resourceRealms', t('每天都有免费次数，别浪费。', 'You have free runs every day. Do not waste them.')],
  },
  {
    id: 3, link: 2001, icon: 'cauldron', name: t('炼丹', 'Alchemy'),
    desc: t('炉火已起，只欠灵草。', 'The fire is lit. Only the herbs are missing.'),
    door: [HOME, 'alchemy', t('丹药能涨修为。第一张丹方，去“新手”里领。', 'Pills feed your cultivation. Your first recipe waits under Start.')],
  },
  {
    id: 4, link: 2044, icon: 'cloud-ring', name: t('神游', 'God travel'),
    desc: t('身在洞府，神游太虚。', 'The body rests, the spirit wanders.'),
    door: [WORLD, 'godTravel', t('你不在时它也在攒东西，常来收。', 'It gathers goods even while you are away. Collect them here.')],
  },
  {
    id: 5, link: 1002, icon: 'daemon-skull', name: t('心魔', 'Heart demons'),
    desc: t('最难过的关，在自己心里。', 'The hardest foes are your own.'),
    door: [TRIALS, 'heartDemons', t('伤势会带进下一关，增益可要选好。', 'Wounds carry over here, so choose your blessings well.')],
  },
  {
    id: 6, link: 2045, icon: 'tied-scroll', name: t('派遣', 'Dispatch'),
    desc: t('四方有求，神魔代劳。', 'Errands for idle gods.'),
    door: [WORLD, 'dispatch', t('派神魔出去跑腿，到时回来领赏。', 'Send cards on errands, and come back for their pay.')],
  },
  {
    id: 8, link: 2024, icon: 'rune-sword', name: t('神器', 'Artifacts'),
    desc: t('神兵有灵，择主而侍。', 'Weapons that choose their master.'),
    door: [TRAINING, 'artifacts', t('神器随阵出战，全队都受益。', 'An artifact joins your formation and helps the whole team.')],
  },
  {
    id: 9, link: 2011, icon: 'fire-shrine', name: t('观神台', 'God terrace'),
    desc: t('地水火风，各有其主。', 'Earth, water, fire and wind each have their own.'),
    door: [HOME, 'altars', t('缺哪个阵营，就去哪座坛召唤。', 'Summon at the altar of the camp that your team lacks.')],
  },
  {
    id: 11, link: 2010, icon: 'star-formation', name: t('聚灵阵', 'Array of resonance'),
    desc: t('一人得道，诸将同升。', 'When one rises, all of them do.'),
    door: [HOME, 'resonance', t('入阵的神魔，不花灵元也能升级。', 'Cards in the array keep up with your best ones for free.')],
  },
  {
    id: 12, link: 4006, icon: 'scroll-unfurled', name: t('仙术', 'Spells'),
    desc: t('千卷仙书，今日开封。', 'A thousand scrolls, opened today.'),
    door: [TRAINING, 'spells', t('每学一门，你就强一分。', 'Every spell that you learn makes you stronger for good.')],
  },
  {
    id: 13, link: 1006, icon: 'mountains', name: t('不周山', 'Mount Buzhou'),
    desc: t('天柱虽折，山路犹在。', 'Climb the broken pillar of heaven.'),
    door: [TRIALS, 'battlefield', t('从这里上山。路长，带上治疗。', 'The mountain is this way. It is a long climb, so bring a healer.')],
  },
  {
    id: 14, link: 1008, icon: 'sea-dragon', name: t('四灵秘境', 'Four spirits'),
    desc: t('四座灵塔，轮流开门。', 'Four towers that open in turn.'),
    door: [TRIALS, 'spiritTowers', t('每座塔都庇佑本系神魔。', 'Each tower blesses the cards of its own camp.')],
  },
  {
    id: 15, link: 1007, icon: 'big-wave', name: t('大禹治水', 'Taming the flood'),
    desc: t('洪水滔天，步步是抉择。', 'The waters rise, and every step is a choice.'),
    door: [TRIALS, 'battlefield', t('上古战场发了水，去帮大禹一把。', 'The old battlefield is under water. Go and lend Yu a hand.')],
  },
  {
    id: 26, link: 4035, icon: 'ringing-bell', name: t('法器', 'Magic tools'),
    desc: t('一器在手，多一门神通。', 'Every tool teaches a skill.'),
    door: [CARDS, null, t('点开一位神魔，看看“法器”页。星级越高，能带的越多。', 'Open a card and look at its Tools page. More stars open more slots.')],
  },
  {
    id: 27, link: 4036, icon: 'plant-roots', name: t('息壤', 'Living soil'),
    desc: t('一捧息壤，生生不息。', 'A handful of earth that never stops growing.'),
    door: [CARDS, null, t('高星神魔多了“息壤”页，每种息壤能带一块。', 'Cards with many stars have a Soils page now. They wear one soil of each kind.')],
  },
  {
    id: 28, link: 7350, icon: 'yin-yang', name: t('勾玉', 'Magatama'),
    desc: t('两玉相合，自生妙法。', 'Two halves make a skill.'),
    door: [CARDS, null, t('高星神魔的身旁多了勾玉。凑成一对，就多一个技能。', 'Cards with many stars can wear magatama. Each pair grants a skill.')],
  },
  {
    id: 29, link: 4043, icon: 'concentration-orb', name: t('内丹', 'Inner pills'),
    desc: t('百年修为，凝于一丹。', 'A century of practice in one pearl.'),
    door: [CARDS, null, t('高星神魔多了“内丹”页，凑齐一套更强。', 'Cards with many stars have a Pills page now. A matching set is the strongest.')],
  },
  {
    id: 30, link: 4040, icon: 'aura', name: t('潜能', 'Potential'),
    desc: t('神魔之力，尚未见底。', 'There is more in them than they show.'),
    door: [CARDS, null, t('星级够高的神魔，能在“潜能”页再进一步。', 'Cards with enough stars can grow further on their Potential page.')],
  },
  {
    id: 35, link: 4013, icon: 'stars-stack', name: t('升星', 'Stars'),
    desc: t('多一颗星，换一重天。', 'Every star is a new beginning.'),
    door: [CARDS, null, t('点开一位神魔，看看“升星”页。重复的神魔别丢，正好用得上。', 'Open a card and look at its Stars page. Keep your duplicates: this is what they are for.')],
  },
  {
    id: 37, link: 2017, icon: 'temple-gate', name: t('界盟', 'Sect'),
    desc: t('山上有灯，灯下有人。', 'There is light on the hill, and company.'),
    door: [HOME, 'sect', t('独行的路走完了。挑一个界盟，里头有人帮你。', 'You need not walk alone. Choose a sect: its people will help you.')],
  },
  {
    id: 38, link: 1004, icon: 'crossed-swords', name: t('论剑台', 'Duelling terrace'),
    desc: t('灯火满座，只等对手。', 'The lamps are lit. Only a rival is missing.'),
    door: [TRIALS, 'arena', t('来论剑吧，胜负都有剑名可得。别忘了布好防守阵容。', 'Come and duel. You earn renown even when you lose, but set up your defence first.')],
  },
  {
    id: 39, link: 2016, icon: 'cloud-ring', name: t('云游', 'Roaming'),
    desc: t('一步一云，一云一物。', 'A stone for every step, and something on every stone.'),
    door: [TRIALS, 'roaming', t('云上有条石路，每块石头都放着东西。先看清楚，再决定迈几步。', 'There is a path of stones in the clouds, with something on each. Look ahead before you choose a step.')],
  },
  {
    id: 40, link: 1005, icon: 'candlebright', name: t('求仙路', 'Road of seekers'),
    desc: t('一烛一程，步步生光。', 'One candle, three floors, and whatever its light finds.'),
    door: [TRIALS, 'seekers', t('点上灯，走一程求仙路。伤会带着走，路要挑着走。', 'Light your candle and set out. Wounds stay with you on this road, so choose each step well.')],
  },
  {
    id: 41, link: 1110, icon: 'asian-lantern', name: t('仙家游艺', 'Pastimes'),
    desc: t('三幅画轴，一日闲情。', 'Three painted scrolls, and an idle hour in each.'),
    door: [TRAINING, 'pastimes', t('修炼也要歇一歇。画里能钓鱼、猜谜、翻牌，赢来的玉筹日后换宝贝。', 'Rest now and then. Fish, answer and turn cards in the scrolls: the tallies you win buy treasures later.')],
  },
  {
    id: 42, link: 5018, icon: 'squirrel', name: t('上古灵脉', 'Spirit veins'),
    desc: t('一根麻绳，两头松鼠。', 'One rope, and squirrels at both ends.'),
    door: [TRAINING, 'spiritVeins', t('山上的灵树醒了。派松鼠去拖，别让邻居抢了先。', 'The trees on your mountain are awake. Send your squirrels before a neighbour does.')],
  },
  {
    id: 43, link: 1055, icon: 'mine-wagon', name: t('云浮玉矿', 'Jade mines'),
    desc: t('灯在人在，玉脉不眠。', 'The vein is yours while your lamp burns.'),
    door: [TRIALS, 'crossServer', t('异域战场的玉矿开了。占一处矿位，人走了灯也替你采玉。', 'The mines beyond the gate are open. Take a slot, and it digs for you even while you are away.')],
  },
  {
    id: 44, link: 3019, icon: 'pagoda', name: t('珍宝楼', 'Treasure pavilion'),
    desc: t('楼中藏宝，楼顶问星。', 'Treasures on its shelves, and stars above its roof.'),
    door: [HOME, 'prayers', t('带上祈星香去楼顶许愿，得来的玉筹可在楼下换宝。', 'Take star incense to the roof and make a wish. The tallies it earns buy treasures downstairs.')],
  },
  {
    id: 45, link: 1067, icon: 'crossed-axes', name: t('界盟斗法', 'Duel of sects'),
    desc: t('两盟相逢，胜者扬名。', 'Two gates, and one of them must give way.'),
    door: [HOME, 'sect', t('各盟正在斗法，进界盟看看该去敲谁的门。', 'The sects have challenged each other. Go to ours, and see whose gate is next.')],
  },
  {
    id: 46, link: 8300, icon: 'watchtower', name: t('界盟战', 'Sect war'),
    desc: t('七夜之后，谁的旗还在？', 'After seven nights, whose banner still stands?'),
    door: [HOME, 'sect', t('烽火点起来了！从界盟过去，先替大伙儿探探雾里有什么。', 'The beacon burns! Go there from our sect, and see what the fog hides.')],
  },
  {
    id: 47, link: 1114, icon: 'dragon-head', name: t('凶犁斗场', 'Arena of Xiongli'),
    desc: t('三桥横渡，三阵争锋。', 'Three bridges over the gorge, one for each of your teams.'),
    door: [TRIALS, 'arena', t('论剑台后有一道深峡，要三阵齐出才能渡过。先把人手分好。', 'Behind the terrace lies a gorge that takes three teams to cross. Share out your cards well.')],
  },
  {
    id: 48, link: 8903, icon: 'card-play', name: t('灯下牌局', 'Card duels'),
    desc: t('一盏灯，九格，十张牌。', 'One lamp, nine cells, ten cards.'),
    door: [WORLD, 'duel', t('有人送了你五张牌！先在这儿看看，再去地图上找个牌友。', 'Somebody has left you five cards! Have a look at them, then find a duellist on the map.')],
  },
  {
    id: 49, link: 1063, icon: 'lantern-flame', name: t('深渊魔域', 'The abyss'),
    desc: t('四灯一绳，光自渊底来。', 'Four lanterns on one rope, and a light from below.'),
    door: [TRIALS, 'crossServer', t('异域战场下面还有一道深渊。带上灯，找三个信得过的人再下去。', 'There is an abyss below the gate. Take a lantern, and three people whom you trust.')],
  },
  {
    id: 50, link: 1083, icon: 'laurels-trophy', name: t('仙道之巅', 'Tournament'),
    desc: t('千灯满座，只为一人。', 'A thousand lamps, and one who remains.'),
    door: [TRIALS, 'arena', t('论剑台那边点起了千盏灯。进去押一注，看看谁能站到最后。', 'They lit a thousand lamps beyond the duelling terrace. Place a bet, and see who remains.')],
  },
  {
    id: 51, link: 1088, icon: 'rally-the-troops', name: t('万盟争霸', 'Ten thousand alliances'),
    desc: t('一城灯火，一盟荣辱。', 'While its windows are lit, your sect stands.'),
    door: [TRIALS, 'crossServer', t('诸盟都有自己的城，咱们也有一座。开战时，灯就是命。去看看。', 'Every sect has a city there, and so does ours. In a war its lamps are its life. Go and look.')],
  },
  {
    id: 52, link: 1086, icon: 'cloud-ring', name: t('决战九霄', 'War in the nine heavens'),
    desc: t('一阶一名，步步争先。', 'One name on every step.'),
    door: [TRIALS, 'crossServer', t('诸服高手都在那道石阶上。胜过谁，就站到谁的位置。', 'The best of all servers stand on that stair. Beat one, and his step is yours.')],
  },
]; // prettier-ignore

/**
 * Smaller openings, by link. They only get a notice at the top of the screen, which leads there when tapped. A notice
 * waits for the level alone, so it can't announce a link with a server day.
 */
export const minorOpenings: Record<number, string> = {
  2018: t('每天来签到，都有一份礼。', 'A present for every day that you come.'),
  2102: t('看看今天有什么盛事。', 'See what is going on today.'),
  [TRIALS]: t('前路的试炼，先睹为快。', 'Have a look at the trials ahead.'),
  1023: t('天裂一隙，强敌将至。', 'Something comes through a crack in the sky.'),
  1024: t('封印松动，凶兽将出。', 'The seals are breaking.'),
  1062: t('古战场上，邪神苏醒。', 'An old evil wakes on the battlefield.'),
  2002: t('千锤百炼，凡铁成钢。', 'A thousand blows turn iron into steel.'),
  2004: t('旧魂去，新神来。', 'Old spirits leave, and greater ones return.'),
  2008: t('大道漫漫，结伴而行。', 'A long road is shorter in company.'),
  2015: t('指针一转，机缘自来。', 'Fortune lies where the needle stops.'),
  2037: t('玉不琢，不成器。', 'Uncut jade protects nobody.'),
  2105: t('天下奇珍，尽在一阁。', 'Rare goods from every world.'),
  2106: t('玉树一摇，仙石满地。', 'One shake, and stones rain down.'),
  3004: t('商队到了，货物日日新。', 'The caravans bring new goods every day.'),
  3060: t('心有所念，必有回响。', 'Name the one you are waiting for.'),
  4017: t('一宝一世界。', 'A world in every treasure.'),
  7301: t('一魂一器，只认一主。', 'A weapon that knows only one hand.'),
};

const textOf = (link: number) => 600000 + link;
const guideOf = (link: number) => 100000 + 10 * link;

export default table(
  EXlsName.FUNCTION_OPEN,
  openings.map(({ id, link, icon }) => ({ id, linkId: link, txtDesc: textOf(link), icon })),
  { linkId: EXlsName.LINK_TABLE, txtDesc: EXlsName.TXT_DESC },
);

export const texts = table(
  EXlsName.TXT_DESC,
  openings.map(({ link, name, desc }) => ({ id: textOf(link), name, desc })),
);

const BUILDINGS_GUIDE = 100000;

export const guides = [
  ...openings.flatMap(({ link, door: [tab, button, advice] }) =>
    guide(EXlsName.GLOBAL_GUIDE, guideOf(link), azhao, [
      [button ? tap(button, advice, { atLinkIds: tab }) : say(advice, { atLinkIds: tab })],
    ]),
  ),
  ...guide(EXlsName.GLOBAL_GUIDE, BUILDINGS_GUIDE, azhao, [
    [say(t('灯亮了！点过灯的地方都能进去，里头有故事，也有宝贝。', 'It burns! You can step into any place that you have lit. Each has a story, and things to find.'))],
  ]), // prettier-ignore
  table(
    EXlsName.TRIGGER_NODE,
    [
      // Guides that are triggered together play in the order of these ids, which is that of their banners.
      ...openings.map(({ id, link }) => ({ id: id + 1, type: 2, linkId: link, guide: guideOf(link) })),
      // Buildings have no link. The first one opens with the main task that lights its lamp.
      { id: 1, type: 1, point: pointId('mainTask'), para: mainTaskId(1, 4), guide: BUILDINGS_GUIDE },
    ],
    { linkId: EXlsName.LINK_TABLE, point: EXlsName.GLOBAL_POINT, guide: EXlsName.GLOBAL_GUIDE },
  ),
];
