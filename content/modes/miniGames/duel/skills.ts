import { EXlsName } from '@/config/xlsName';
import { type DuelSkillRow, EDuelEffect as Effect, EDuelSkillType } from '@/modes/miniGames/duel/duelTypes';
import { t, table } from '../../../table';

const { ONCE, CONSUMED } = EDuelSkillType;

type Skill = Omit<DuelSkillRow, 'txtTidemarkCard'> & { name: string; desc: string };

/** The label on the card has room for two characters, or eight letters. */
const skills = {
  swap: {
    id: 1, trigger: 'attackBefore0', effect: Effect.SWAP,
    name: t('换位', 'Swap'),
    desc: t('落子时与相邻的一张敌牌互换位置，再从新位置出击。', 'Changes places with an enemy beside it when it is played, and fights from there.'),
  },
  charge: {
    id: 2, trigger: 'attackBefore0', effect: Effect.MOVE,
    name: t('突进', 'Charge'),
    desc: t('落子后先移到旁边的空格（依上、左、下、右），再出击。', 'Moves to a free cell beside it first (up, left, down, then right), and fights from there.'),
  },
  prowl: {
    id: 3, trigger: 'attackEnd', effect: Effect.MOVE, type: [ONCE],
    name: t('游走', 'Prowl'),
    desc: t('得手后移到旁边的空格，再战一次。', 'After a win it moves to a free cell beside it and fights again.'),
  },
  trample: {
    id: 4, trigger: 'successful0', effect: Effect.JIAN_TA, type: [ONCE],
    name: t('践踏', 'Trample'),
    desc: t('被它翻转的牌立刻替你出击。', 'The cards that it turns fight for you at once.'),
  },
  crush: {
    id: 5, trigger: 'successful0', effect: Effect.LOWER_NEIGHBOURS, num: 2, type: [ONCE],
    name: t('震慑', 'Daunt'),
    desc: t('得手后，相邻的敌牌各边减二。', 'After a win the enemies beside it lose 2 on every side.'),
  },
  frenzy: {
    id: 6, trigger: 'attackEnd', effect: Effect.LIAN_JI, type: [ONCE],
    name: t('连击', 'Frenzy'),
    desc: t('得手后再战一次。', 'After a win it fights again.'),
  },
  volley: {
    id: 7, trigger: 'attackBefore0', effect: Effect.LONG_RANGE, num: 1,
    name: t('远击', 'Volley'),
    desc: t('落子时还会攻击隔一格的敌牌，中间有敌牌则被挡住。', 'Also attacks enemies two cells away, unless another enemy stands in between.'),
  },
  pierce: {
    id: 8, trigger: 'attackBefore0', effect: Effect.WEAKEST_SIDE,
    name: t('攻弱', 'Pierce'),
    desc: t('落子时攻击相邻敌牌最弱的一边。', 'Strikes the weakest side of each enemy beside it.'),
  },
  armor: {
    id: 9, trigger: 'defense', effect: Effect.ARMOR, num: 1, type: [CONSUMED],
    name: t('铁甲', 'Armour'),
    desc: t('第一次被击败时不会翻转。', 'The first defeat does not turn it.'),
  },
  dodge: {
    id: 10, trigger: 'defense', effect: Effect.DODGE, num: 0.3,
    name: t('闪避', 'Dodge'),
    desc: t('被击败时有三成机会躲开。', 'Escapes three defeats in ten.'),
  },
  sting: {
    id: 11, trigger: 'enter1', effect: Effect.COUNTER,
    name: t('反击', 'Sting'),
    desc: t('敌牌落在旁边时，抢先攻击它。', 'Strikes first when an enemy is played beside it.'),
  },
  menace: {
    id: 12, trigger: 'enter11', effect: Effect.LOWER_ENTERING, num: 1,
    name: t('威压', 'Menace'),
    desc: t('敌牌落在旁边时，各边减一。', 'An enemy that is played beside it loses 1 on every side.'),
  },
  rally: {
    id: 13, trigger: 'attackBefore0', effect: Effect.RAISE_ALL, num: 1,
    name: t('鼓舞', 'Rally'),
    desc: t('落子时，你的手牌各边加一。', 'The cards in your hand gain 1 on every side.'),
  },
  hex: {
    id: 14, trigger: 'attackBefore0', effect: Effect.LOWER_SOME, num: [[1, 2]],
    name: t('诅咒', 'Hex'),
    desc: t('落子时，对手的一张手牌各边减二。', 'One card in the other hand loses 2 on every side.'),
  },
  redraw: {
    id: 15, trigger: 'successful0', effect: Effect.CHANGE_HOLD, num: 1, type: [CONSUMED],
    name: t('唤回', 'Recall'),
    desc: t('首次得手后，从收藏中补一张同阵营的手牌。', 'After its first win another card of your collection joins your hand.'),
  },
  devour: {
    id: 16, trigger: 'attackAfter0', effect: Effect.REMOVE_BEATEN, type: [CONSUMED],
    name: t('吞噬', 'Devour'),
    desc: t('首次击败的牌离开棋盘，空出它的格子。', 'The first cards that it beats leave the board, and their cells are free again.'),
  },
  smoke: {
    id: 17, trigger: 'attackAfter1', effect: Effect.REMOVE_SELF,
    name: t('化烟', 'Smoke'),
    desc: t('被击败时化烟而去，不会落入敌手。', 'Vanishes when it is beaten, so that nobody else can have it.'),
  },
  curse: {
    id: 18, trigger: 'removed', effect: Effect.LOWER_NEIGHBOURS, num: 2,
    name: t('余毒', 'Venom'),
    desc: t('离开棋盘时，相邻的敌牌各边减二。', 'When it leaves the board, the enemies beside it lose 2 on every side.'),
  },
} satisfies Record<string, Skill>; // prettier-ignore

export type SkillName = keyof typeof skills;
const names = Object.keys(skills) as SkillName[];

export const skillId = (name: SkillName): number => skills[name].id;
export const skillText = (name: SkillName): Pick<Skill, 'name' | 'desc'> => skills[name];

export default [
  table(
    EXlsName.TIDEMARK_CARD_SKILL,
    names.map((key) => {
      const { name: _name, desc: _desc, ...row }: Skill = skills[key];
      return { ...row, txtTidemarkCard: row.id };
    }),
    { txtTidemarkCard: EXlsName.TXT_TIDEMARK_CARD },
  ),
  table(
    EXlsName.TXT_TIDEMARK_CARD,
    names.map((key) => ({ id: skillId(key), name: skills[key].name, desc: skills[key].desc })),
  ),
];
