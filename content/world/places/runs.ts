import { EXlsName } from '@/config/xlsName';
import { EEventCondition } from '@/world/worldTypes';
import { cards } from '../../cards/cards';
import { pointId } from '../../shell/points';
import { cores, herbs, jade, rootPills, starSouls, stones, thresholdStones } from '../../social/tasks/goods';
import { phrase, t, table, type TableSource } from '../../table';
import { emberSands } from '../story/emberSands';
import { foeTeam } from '../story/foes';
import { frostIsles } from '../story/frostIsles';
import { jadeVale } from '../story/jadeVale';
import { type Answer, buttonsOf, worldRowId } from '../story/placing';
import type { Foe, Tale } from '../story/tale';

const { RESOURCE, POINT, FIGHT, TIDEMARK_PAI } = EEventCondition;

const TITLES = [
  t('第一重封印', 'The first seal'),
  t('第二重封印', 'The second seal'),
  t('第三重封印', 'The third seal'),
];

function step(id: number, desc: string, answers: readonly Answer[]): TableSource[] {
  const { ids, rows } = buttonsOf(EXlsName.SCRIPT_BUTTON, id, answers);
  return [
    table(EXlsName.SCRIPT_BASE, [{ id, txtEvent: id, buttons: ids }]),
    table(EXlsName.TXT_EVENT, [{ id, desc }]),
    ...rows,
  ];
}

/**
 * Five steps down to the shade of one of the world's bosses: an altar, a battle, a locked niche and two more battles. In
 * the harder runs somebody waits behind the niche with a pack of cards.
 */
function runOf({ worldId, chapters }: Tale, difficulty: number): TableSource[] {
  const id = worldRowId(worldId, 10 + difficulty, 0);
  const hasDuel = difficulty > 1;
  const events = (hasDuel ? [1, 2, 3, 6, 4, 5] : [1, 2, 3, 4, 5]).map((place) => id + place);
  const { foe, boss } = chapters[difficulty]!;
  const level = chapters[difficulty]!.level + 1;
  const rank = 3 * (worldId - 1) + difficulty;

  const battle = (stepId: number, enemy: Foe, story: string, isBoss = false) => [
    ...foeTeam(stepId, enemy, { worldId, level: isBoss ? level : Math.floor(0.7 * level), isBoss }),
    ...step(stepId, phrase(story, enemy[0]), [
      { label: t('迎战', 'Fight'), needType: FIGHT, needPara: stepId, goods: [stones(500 * rank)] },
    ]),
  ];

  return [
    table(EXlsName.CITY_SCRIPT, [
      {
        id,
        cityId: worldId,
        difficulty,
        txtDesc: id,
        icon: cards.find((card) => card.id === boss[1])!.figure,
        reward: id,
        eventNum: events.length,
        events,
      },
    ]),
    table(EXlsName.TXT_DESC, [
      {
        id,
        rule: TITLES[difficulty - 1]!,
        name: boss[0],
        desc: t(
          '它的影子被镇在台下。封印每夜都会松动一分。',
          'Its shade is bound below the platform, and the seal loosens every night.',
        ),
      },
    ]),
    table(EXlsName.GLOBAL_REWARD, [
      {
        id,
        reward: [
          jade(10 + 5 * rank),
          cores(100 * rank),
          thresholdStones(rank),
          ...(difficulty === 3 ? [starSouls(1)] : []),
        ],
      },
    ]),
    ...step(
      id + 1,
      t(
        '石阶盘旋而下。入口的香炉已经冷了很久。',
        'The stairs wind down into the dark. The censer by the door has long been cold.',
      ),
      [
        {
          label: t('焚三株灵草', 'Burn 3 herbs'),
          needType: RESOURCE,
          needPara: [herbs(3)],
          lacking: t('灵草不足', 'You need 3 spirit herbs'),
          goods: [rootPills(worldId)],
        },
        { label: t('径直下去', 'Go straight down') },
      ],
    ),
    ...battle(
      id + 2,
      chapters[difficulty - 1]!.foe,
      t('一道符纸落地，%s从墙里走了出来。', 'A talisman drops from the wall, and out steps a shade: %s.'),
    ),
    ...step(
      id + 3,
      t(
        '壁龛上留着前人的禁制，修为够了才解得开。',
        'An earlier keeper has warded this niche. Only a practised hand can open it.',
      ),
      [
        {
          label: t('解开禁制', 'Lift the ward'),
          needType: POINT,
          needPara: [pointId('actorLevel'), level + 2],
          lacking: t('境界不足，禁制纹丝不动', 'The ward holds. Return at a higher level'),
          goods: [cores(50 * rank)],
        },
        { label: t('继续前行', 'Walk on') },
      ],
    ),
    ...(hasDuel
      ? step(
          id + 6,
          t(
            '转角处亮着一盏灯，灯下有人在洗牌。“赢我一局再走？”',
            'A lamp burns around the corner, and somebody shuffles cards beneath it. “Beat me once before you go?”',
          ),
          [
            {
              label: t('入座对弈', 'Sit down to play'),
              needType: TIDEMARK_PAI,
              needPara: 2 * worldId + difficulty - 3,
              goods: [stones(1000 * rank)],
            },
            { label: t('继续前行', 'Walk on') },
          ],
        )
      : []),
    ...battle(
      id + 4,
      foe,
      t('锁链声越来越近。%s守着最后一道门。', 'The rattle of chains draws near. The last door has a guard: %s.'),
    ),
    ...battle(
      id + 5,
      boss,
      t('封印已裂开一线。%s正等着你。', 'The seal has cracked, and its prisoner is waiting for you: %s.'),
      true,
    ),
  ];
}

export default [jadeVale, emberSands, frostIsles].flatMap((tale) =>
  [1, 2, 3].flatMap((difficulty) => runOf(tale, difficulty)),
);

export const entries = table(EXlsName.WORLD_BASE, [
  { id: 'fbFree', content: 1 },
  { id: 'fbPay', content: 2 },
  { id: 'fbPrice', content: [jade(60)] },
  { id: 'fbPriceAdd', content: [jade(40)] },
  { id: 'fbPriceMax', content: [jade(100)] },
]);
