import { EFightTypeExt } from '@/battle/sim/kinds/fightTypes';
import { EXlsName } from '@/config/xlsName';
import { GuideCloseMask } from '@/shell/guide/guideTypes';
import type { EPointKey } from '@/shell/points/pointKeys';
import { mainTaskId } from '../social/tasks/mainLine';
import { t } from '../table';
import { azhao, guide, type Line, say, tap } from './guides';
import { pointId } from './points';

const [VISIT, GATHER, THIEF] = [1, 2, 3].map((step) => mainTaskId(1, step));
/** Numbered conditions that pass over a line. */
const [CANNOT_ADVANCE, CANNOT_RAISE_CARD] = [2, 19];
/** A numbered condition that passes over the rest of a step. */
const NO_FIRST_BREAKTHROUGH = 24;
/** More progress than any main task asks for. */
const ALL = 99;

/** Leaves out the rest of a step once a counter has reached a value. */
const until = (point: EPointKey, value: number) => ({ conditionType: [[pointId(point), value]] });
/** Leaves out the rest of a step unless this is the main task, with a progress from `least` to `most`. */
const during = (task: number, least = 0, most = ALL) => ({ conditionType: [[pointId('eventId'), task, most, least]] });
/** The line waits until the world is in front and the figure stands still. */
const inWorld: Partial<Line> = { atLinkIds: 'lyWJMain', stowStep: 'lyWJMain' };

const claim = (task: number, text: string, more: Partial<Line>): Line[] => [
  tap('mainTask', text, { ...inWorld, ...more }),
  tap('taskButton', undefined, { stowStep: 'lyWJRenWu' }),
  { does: 'finger', stowStep: 'lyShowReward', button: GuideCloseMask },
]; // prettier-ignore

const dream: Line[] = [
  { does: 'fight', ext: EFightTypeExt.FIRST_FIGHT },
  tap('leaveVictory', t('好梦该醒了。总有一天，他们真会听你号令。', 'Time to wake up. One day they really will answer your call.'), { stowStep: 'lyFightSuccess' }),
]; // prettier-ignore

const waking: Line[] = [
  say(t('你醒了？我是阿照，替这座洞府守灯的狐狸。', 'Awake at last? I am Azhao, the fox who keeps the lamp here.'), { atLinkIds: 'lyDFMain' }),
  {
    does: 'selector',
    text: t('上一位主人说去去就回。灯油我添了三百年，等来的是你。', 'My last master said she would be right back. That was three hundred years ago.'),
    answers: [
      [
        t('她还会回来吗？', 'Will she come back?'),
        t('会的吧。她留的十盏魂灯，先归你。', 'I think so. Until then, her ten soul lanterns are yours.'),
      ],
      [
        t('她留下什么没有？', 'Did she leave anything?'),
        t('你倒爽快。有十盏魂灯，都归你了。', 'Straight to the point. I like that. Ten soul lanterns, and they are yours.'),
      ],
    ],
  },
]; // prettier-ignore

// Like the gathering below, this runs to its end, and the second step only takes over after an interruption.
const fromTheDepths: Line[] = [
  tap('nineDepths', t('这一盏通向九幽。今天不收灯。', 'This one reaches the Nine Depths. Today it is free.'), { stowStep: 'lyDFRecruit' }),
  tap('drawOne', t('嘘，底下有人应了。', 'Hush. Somebody down there has answered.')),
  tap('keepCards', undefined, { stowStep: 'lyDFRecruitAction' }),
  tap('leaveTerrace', t('这里每天都能免费召唤，记得常来。', 'There are free summons here every day. Come back often.')),
]; // prettier-ignore
const draw: Line[] = [
  tap('terrace', t('一盏魂灯，唤一位神魔。去招魂台。', 'Each lantern calls a spirit to your side. Tap Summons.'), { atLinkIds: 'lyDFMain', ...until('normalCard', 1) }),
  tap('drawTen', t('十盏一起点上！', 'Light all ten at once!'), { stowStep: 'lyDFRecruit' }),
  tap('keepCards', undefined, { stowStep: 'lyDFRecruitAction' }),
  ...fromTheDepths,
]; // prettier-ignore
const firstDepths: Line[] = [
  tap('terrace', t('招魂台还有一盏灯没点。', 'One light at the summons is still waiting.'), { atLinkIds: 'lyDFMain', ...until('seniorCard', 1) }),
  ...fromTheDepths,
]; // prettier-ignore

const formation: Line[] = [
  tap('cardsTab', t('去见见你的新伙伴。', 'Come and meet your new companions.'), { atLinkIds: 'lyDFMain' }),
  tap('formation', t('一次能有六位随你出战。', 'Six of them can fight at your side.')),
  tap('fillFormation', t('先让最强的上。', 'Let the strongest step forward.'), { stowStep: 'lyFormationMain' }),
  tap('saveFormation', t('像样多了。记得保存。', 'Now that is a team. Save it.')),
  tap('leaveFormation'),
]; // prettier-ignore

const firstWalk: Line[] = [
  tap('worldTab', t('山下的灯都灭了，带上火种去吧。', 'The lamps in the vale have gone out. Take a flame and go and see.'), { atLinkIds: 'lySMMain', ...until('mainTask', VISIT) }),
  ...claim(VISIT, t('桃婆婆在等你。点任务，自会认路。', 'Granny Peach is waiting. Tap your task to walk there.'), until('mainTask', VISIT)),
]; // prettier-ignore

// Each of these three steps runs to the end of the task. The later two only take over after an interruption. From the
// first tuft the figure walks on to the second by itself.
const handIn = (text: string, least?: number) => claim(GATHER, text, during(GATHER, least));
const enoughGrass = (least: number): Line[] =>
  handIn(t('够做灯芯了，给婆婆送去。', 'That will make a wick. Take it to Granny Peach.'), least);
const gathering: Line[] = [
  tap('mainTask', t('她还有事相求。', 'She has a favour to ask.'), { ...inWorld, ...during(GATHER, 0, 0) }),
  tap('taskButton', undefined, { stowStep: 'lyWJRenWu' }),
  ...enoughGrass(2),
]; // prettier-ignore
const secondTuft: Line[] = [
  tap('mainTask', t('灯芯草还缺一丛呢。', 'One tuft of wick grass is still missing.'), { ...inWorld, ...during(GATHER, 1, 1) }),
  ...enoughGrass(1),
]; // prettier-ignore

const levelUp: Line[] = [
  tap('cardsTab', t('前面有妖气，先用灵元养养神魔。', 'I smell trouble. Spend those spirit cores on a card first.'), {
    atLinkIds: 'lyWJMain',
    conditionType: [...until('cardLevel', 2).conditionType, ...during(THIEF).conditionType],
  }),
  tap('firstCard', undefined, { conditionType: CANNOT_RAISE_CARD }),
  tap('levelUp', undefined, { stowStep: 'lySMCardDetail', conditionType: CANNOT_RAISE_CARD }),
  say(t('强多了！走，去会会那个偷灯油的。', 'Much better! Now for whoever stole the lamp oil.'), { stowStep: 'lySMCardDetail', delayTime: 0.8 }),
]; // prettier-ignore

// This runs to the end of its task, too.
const reward = (text: string, least?: number) => claim(THIEF, text, during(THIEF, least));
const battle: Line[] = [
  tap('mainTask', t('这回可不是梦了。', 'This time it is no dream.'), { ...inWorld, ...during(THIEF, 0, 0) }),
  tap('taskButton', undefined, { stowStep: 'lyWJRenWu' }),
  tap('leaveVictory', t('头一仗，打得漂亮！', 'Your first real victory!'), { stowStep: 'lyFightSuccess' }),
  ...reward(t('灯油讨回来了，去领酬劳。', 'The oil is back. Collect your reward.')),
]; // prettier-ignore

const breakthrough: Line[] = [
  tap('meditation', t('这一战让你修为大涨。坐下，静心。', 'That fight has fed your cultivation. Sit down and breathe.'), { ...inWorld, conditionType: NO_FIRST_BREAKTHROUGH }),
  tap('breakThrough', t('就是现在，突破！', 'Now. Advance!'), { stowStep: 'lyDZXLMain', conditionType: CANNOT_ADVANCE }),
  say(t('修为自己会涨，你不在的时候也一样。等它满了，就来这里突破。', 'Cultivation grows by itself, even while you are away. Advance whenever it is full.'), { delayTime: 2 }),
]; // prettier-ignore

const farewell: Line[] = [
  say(t('去把村里的灯点亮吧。走得再远也别怕，家里这盏夜夜都亮着。', 'Now go and light the village lamp. However far you walk, mine is lit every night.'), { atLinkIds: 'lyWJMain' }),
]; // prettier-ignore

/** A new player dreams of a battle, wakes up, gathers a team, and does the first three main tasks. */
export default guide(EXlsName.PLOT_GUIDE, 1, azhao, [
  dream,
  waking,
  draw,
  firstDepths,
  formation,
  firstWalk,
  gathering,
  // The steps that take over speak in other words, or else a tap on "Skip step" would seem to do nothing.
  secondTuft,
  handIn(t('婆婆还等着灯芯草呢。', 'Granny Peach is still waiting for her wick grass.'), 2),
  levelUp,
  battle,
  reward(t('讨回灯油的酬劳还没领呢。', 'The reward for the oil is still yours to collect.'), 1),
  breakthrough,
  farewell,
]);
