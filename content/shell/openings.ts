import { EXlsName } from '@/config/xlsName';
import { mainTaskId } from '../social/tasks/mainLine';
import { t, table } from '../table';
import type { Target } from './guidePaths';
import { azhao, guide, say, tap } from './guides';
import { pointId } from './points';

/** The links of the main screen's tabs. */
export const MainTab = { HOME: 1, TRIALS: 2, WORLD: 3, CARDS: 4, TRAINING: 5 } as const;
const { HOME, TRIALS, WORLD, TRAINING } = MainTab;

interface Opening {
  link: number;
  icon: string;
  name: string;
  desc: string;
  /** After the banner, the guide points at the system's button on a main tab and says what it is good for. */
  door: [tab: number, button: Target, advice: string];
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
    door: [HOME, 'alchemy', t('灵草炼成丹，修为涨得快。', 'Herbs make pills, and pills speed up your cultivation.')],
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
]; // prettier-ignore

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

export const guides = [
  ...openings.flatMap(({ link, door: [tab, button, advice] }) =>
    guide(EXlsName.GLOBAL_GUIDE, guideOf(link), azhao, [[tap(button, advice, { atLinkIds: tab })]]),
  ),
  ...guide(EXlsName.GLOBAL_GUIDE, BUILDINGS_GUIDE, azhao, [
    [say(t('灯亮了！点过灯的地方都能进去，里头有故事，也有宝贝。', 'It burns! You can step into any place that you have lit. Each has a story, and things to find.'))],
  ]), // prettier-ignore
  table(
    EXlsName.TRIGGER_NODE,
    [
      ...openings.map(({ link }) => ({ id: link, type: 2, linkId: link, guide: guideOf(link) })),
      // Buildings have no link. The first one opens with the main task that lights its lamp.
      { id: 1, type: 1, point: pointId('mainTask'), para: mainTaskId(1, 4), guide: BUILDINGS_GUIDE },
    ],
    { linkId: EXlsName.LINK_TABLE, point: EXlsName.GLOBAL_POINT, guide: EXlsName.GLOBAL_GUIDE },
  ),
];
