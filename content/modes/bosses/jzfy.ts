/*
 * Builds the tables of a daily event with one beast in each world. `rowsOf` turns an entry of
 * `beasts` into a block of ids and writes the rows that hang on it: monster, team, NPC, rankings,
 * goals and rewards. The default export joins these blocks and adds what the beasts share, such as
 * the schedule, the parameters, the mails and the link. The place of a beast in the list sets its
 * number, its map and the size of its prizes, so the order of the list matters.
 */
import { EActivityType } from '@/activities/activityTypes';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { ELogId } from '@/core/constants/logIds';
import type { JzfyParams } from '@/modes/bosses/jzfy/jzfyRules';
import { EWorldNpcType } from '@/world/worldTypes';
import { hubCards, turns } from '../../activities/define';
import { GOURD, MARROW, PURE_MARROW, SEAL, SPRING_WATER, TRUE_FIRE } from '../../cards/gear/neiDan/pills';
import { fragmentOf, powerFragments } from '../../growth/spells/shenTong';
import { foundAt } from '../../items/sources';
import { layer, layers, links } from '../../shell/link';
import { t, table } from '../../table';
import { giant } from '../../world/maps/models';
import { spots } from '../../world/maps/sites';
import { figureOfCard, npc } from '../../world/story/placing';
import { darkIron, energy, jade, lanterns, stones } from '../trials/define';
import { id, loneBoss, parameterRows, rankBands, rewardRows } from './define';

const LINK = 1024;
/**
 * One text serves the goals of all beasts. It lies below their own blocks, the first of which
 * starts at id(300).
 */
const GOAL_TEXT = id(200);
/** The spot of a world's first area that is kept free for its beast. */
const SPOT = 7;

/** One beast in each world. `harm` is what a team of the unlock level deals. */
const beasts = [
  { cardId: 6201, unlock: 24, harm: 200_000, name: t('穷奇', 'Qiongqi') },
  { cardId: 4301, unlock: 35, harm: 400_000, name: t('狻猊', 'Suanni') },
  { cardId: 5301, unlock: 50, harm: 800_000, name: t('玄冥巨鼋', 'Xuanming') },
];

/** The last beast opens shortly before inner pills do, and gives what they need: for a fight, and for each stage. */
const pillSpoils: Goods[] = [[GOURD, 1], [MARROW, 3]]; // prettier-ignore
const pillPrizes: Goods[] = [[GOURD, 1], [PURE_MARROW, 1], [SPRING_WATER, 2], [SEAL, 1], [TRUE_FIRE, 1]]; // prettier-ignore

function rowsOf({ cardId, unlock, harm, name }: (typeof beasts)[number], index: number) {
  // Counts from 1 and is also the map id, so moving an entry within the list sends its beast to
  // another world and changes its row ids.
  const bossId = index + 1;
  /** This id is shared by the beast's monster, team, NPC, position and fight reward. */
  const rowId = id(200 + 100 * bossId);
  // The first beast pays its winner jade(80) and darkIron(10), the third jade(160) and
  // darkIron(30). These bands use the offsets 10 to 16 of the beast's block, the next ones 20 to
  // 26 and the stages 30 to 34, so nothing reaches the block of the next beast.
  const local = rankBands(rowId + 10, (weight) => [jade(4 * weight * (bossId + 1)), darkIron(weight * bossId)]);
  // Rounding up keeps the number of lanterns whole and at least one: weight 10 gives 3, weight 2
  // gives 1.
  const across = rankBands(rowId + 20, (weight) => [jade(5 * weight * (bossId + 1)), lanterns(Math.ceil(weight / 4))]);
  // Goes by position, so a beast added at the end of the list would take over the inner pill
  // prizes.
  const isLast = bossId === beasts.length;
  /** Each beast guards two divine powers, whose fragments its stages give in turn. */
  const fragments = (step: number): Goods => [fragmentOf(2 * index + 1 + (step % 2)), 5];
  // The goals double from half of `harm`: 200,000 gives 100,000, 200,000, 400,000, 800,000 and
  // 1,600,000. For the first beast the fragments alternate between fragmentOf(1) and
  // fragmentOf(2). `pillPrizes` is read by step, so it needs an entry for each of the five
  // factors.
  const stages = [0.5, 1, 2, 4, 8].map((times, step) => ({
    content: harm * times,
    reward: rowId + 30 + step,
    goods: [
      darkIron(2 * (step + bossId)),
      energy(800 * bossId),
      fragments(step),
      ...(isLast ? [pillPrizes[step]!] : []),
    ],
  }));
  const desc = t('封印松动，凶兽将出。', 'Its seal is breaking.');
  // A ranking row pairs the local band with the band at the same index across servers. That works
  // because both lists come from `rankBands` and so have the same rank limits. The goods are left
  // out of these rows, since the reward table holds them under the reward id.
  return [
    table(EXlsName.JZFY_BASE, [
      { id: bossId, mapId: bossId, cardId, unlock, monsterTeam: rowId, npc: rowId, position: rowId, reward: rowId },
    ]),
    ...loneBoss(rowId, cardId, name),
    ...npc(
      { id: rowId, type: EWorldNpcType.BOSS, model: giant(figureOfCard(cardId)), name, desc },
      spots(bossId, 1)[SPOT]!,
    ),
    rewardRows([
      { reward: rowId, goods: [stones(8000 * bossId), ...(isLast ? pillSpoils : [])] },
      ...local,
      ...across,
      ...stages,
    ]),
    table(
      EXlsName.JZFY_REWARD,
      local.map(({ goods: _goods, ...band }, at) => ({
        id: band.reward,
        bossId,
        ...band,
        crossServerReward: across[at]!.reward,
      })),
    ),
    table(
      EXlsName.JZFY_CHALLENGE,
      stages.map(({ content, reward }) => ({ id: reward, bossId, key: GOAL_TEXT, content, reward })),
    ),
  ];
}

/**
 * The rule text below says in words that two beasts a day can be fought, so it has to change
 * together with `bossLimit`.
 */
const parameters: JzfyParams = { crossServerDay: 8, bossLimit: 2 };
const ranked = t('凶兽已重新封印，道友位列第%s名。', 'The beast is sealed again, and you finished at rank %s.');

/**
 * The hours 11 and 23 of the schedule are repeated in the rule text and on the hub card. The
 * link's level 24 is the unlock level of the first beast. `GOURD` occurs both in the fight reward
 * and in the stage prizes, and the set keeps it from being listed twice as a find.
 */
export default [
  turns([{ id: 'jzfy', type: EActivityType.JZFY, every: 1, preview: [1, 9], start: [1, 11], end: [1, 23] }]),
  table(EXlsName.JZFY_PARA, parameterRows(parameters)),
  ...beasts.flatMap(rowsOf),
  table(EXlsName.TXT_GLOBAL_POINT, [
    { id: GOAL_TEXT, txtPoint: t('对此凶兽造成%s伤害', 'Deal %s damage to this beast') },
  ]),
  table(EXlsName.TXT_LOG, [
    { id: ELogId.MAIL_JZFY, title: t('九州封印排名奖励', 'Nine Seals ranking'), _desc: ranked },
    { id: ELogId.MAIL_JZFY_KF, title: t('九州封印跨服奖励', 'Nine Seals: all servers'), _desc: ranked },
  ]),

  ...links([
    {
      id: LINK,
      key: 'lyJZFYMain',
      notice: 1,
      news: t('封印松动，凶兽将出。', 'The seals are breaking.'),
      name: t('九州封印', 'The Nine Seals'),
      level: 24,
      rule: t(
        '每日11:00至23:00，凶兽现身于各界，走到它面前即可挑战。\n每日可挑战两只，每只一次。各凶兽分别按伤害排名，奖励以邮件发放。未领取的目标奖励也会在结束时寄出。',
        'Every day from 11:00 to 23:00 a beast stands in each world. Walk up to it to fight.\nYou can fight two of them a day, each once. Every beast has its own ranking, which is paid by mail, as are the goals that you have not claimed by then.',
      ),
    },
  ]),
  foundAt(LINK, [...powerFragments, ...new Set([...pillSpoils, ...pillPrizes].map(([item]) => item))]),
  layers([layer('lyJZFYMain', LINK), { id: 'lyJZFYFight', linkIds: [LINK], itemMonitor: [1] }]),
  ...hubCards([
    {
      id: 2,
      page: 'daily',
      link: LINK,
      icon: 'wax-seal',
      reward: [202, 3101],
      desc: t('每日11:00至23:00，凶兽破封而出。', 'Beasts break their seals every day from 11:00 to 23:00.'),
    },
  ]),
];
