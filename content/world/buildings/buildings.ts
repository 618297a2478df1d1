// The insides of the halls, towers and caves that the worlds' stories place on the maps.
import { EWorldBuildingType } from '@/battle/sim/kinds/fightTypes';
import type { BuildingButtonRow } from '@/config/rows/world';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { FU_DI_SHOPS } from '@/items/shop/shopTypes';
import type { BuildingRow } from '@/world/worldRows';
import { EWorldNpcBtnType as Button, EWorldNpcType, EWorldNpcUnlockType } from '@/world/worldTypes';
import { pointId } from '../../shell/points';
import { cores, greenCaskets, jade, lanterns, rootPills, starSouls, stones } from '../../social/tasks/goods';
import { addTo, t, table } from '../../table';
import { site } from '../maps/sites';
import { chapterNumber, hallId } from '../story/chapters';
import { emberSands } from '../story/emberSands';
import { foeTeam } from '../story/foes';
import { frostIsles } from '../story/frostIsles';
import { jadeVale } from '../story/jadeVale';
import { landmarkId } from '../story/landmarks';
import { building } from '../story/placing';
import type { Tale } from '../story/tale';
import { TALISMAN } from './finds';
import { islePlots } from './islePlots';
import { ALTAR_LINK } from './links';
import { eventsOf, id, type Plot } from './plot';
import { sandPlots } from './sandPlots';
import { valePlots } from './valePlots';

const SPIRIT_ENERGY = 204;
const DAILY_ENTRIES = 2;
/** A building has a thousand ids. Its events count from 0, and these are the offsets of its other rows. */
const [DEEP_EVENTS, STAGES, BUTTONS] = [100, 200, 900];

const firstIdOf = (worldId: number, place: number) => id(1000 * (6 * (worldId - 1) + place));

interface ButtonContent extends Omit<BuildingButtonRow, 'id' | 'buildId' | 'txtBuildEvent' | 'showButton'> {
  label: string;
  /** Shown while the children are. */
  desc?: string;
  children?: ButtonContent[];
}

/** A tree of buttons, numbered from `rootId`. */
function buttons(buildId: number, rootId: number, root: ButtonContent) {
  const all = [root];
  for (const { children = [] } of all) all.push(...children);
  const idOf = (button: ButtonContent) => rootId + all.indexOf(button);
  return all.flatMap((button) => {
    const { label, desc, children, ...row } = button;
    const own = { id: idOf(button), buildId, txtBuildEvent: idOf(button) };
    return [
      table(EXlsName.BUILD_JUMP, [{ ...row, ...own, ...(children && { showButton: [children.map(idOf)] }) }]),
      table(EXlsName.TXT_BUILD_EVENT, [{ id: own.id, button: label, ...(desc && { desc }) }]),
    ];
  });
}

type Inside = Pick<BuildingRow, 'time' | 'exploreReward'> & { children: ButtonContent[] };

/** Gives a building of the map its buttons and its story's texts. */
function furnish(buildId: number, firstId: number, [name, desc]: readonly string[], plot: Plot, inside: Inside) {
  const { children, ...cells } = inside;
  const { title: storyTitle, opening, ending } = plot;
  return [
    addTo(EXlsName.WORLD_BUILDING, [{ id: buildId, buildButton: firstId + BUTTONS, ...cells }]),
    table(EXlsName.TXT_BUILDING, [{ id: buildId, name, title1: name, storyTitle, opening, ending }]),
    ...buttons(buildId, firstId + BUTTONS, { type: Button.NORMAL, label: name!, desc, children }),
  ];
}

const entry = (label: string, startId: number, difficulty = 1): ButtonContent => ({
  type: Button.BUILDING,
  label,
  btnPara: [[startId, difficulty]],
});

const milestones = (...prizes: [Goods, Goods, Goods]): Inside['exploreReward'] =>
  prizes.map(([item, num], index) => [[30, 60, 100][index]!, item, num]);

function hall({ worldId, chapters }: Tale, area: number, plot: Plot) {
  const { level, hall: texts } = chapters[area - 1]!;
  const number = chapterNumber(worldId, area);
  const firstId = firstIdOf(worldId, area);
  return [
    ...eventsOf(firstId, plot, { worldId, level, prize: [stones(200 * number), cores(10 * number)], isExplored: true }),
    ...furnish(hallId(worldId, area), firstId, texts, plot, {
      exploreReward: milestones(rootPills(1), jade(20), lanterns(1)),
      children: [entry(plot.title, firstId)],
    }),
  ];
}

const SPIRITS: [name: string, card: number][] = [
  [t('山魈', 'Imp'), 2301], [t('木魅', 'Dryad'), 6401], [t('火鸦', 'Crow'), 4401],
  [t('玄龟', 'Turtle'), 5301], [t('罗刹', 'Rakshasi'), 1201], [t('九尾', 'Fox'), 3101],
  [t('炎狮', 'Lion'), 4301], [t('烛龙', 'Dragon'), 4201],
]; // prettier-ignore

function tower({ worldId, chapters, places }: Tale, plot: Plot) {
  const level = chapters[2].level + 1;
  const firstId = firstIdOf(worldId, 5);
  const prize = [stones(1000 * worldId), cores(50 * worldId)];
  const stages = SPIRITS.map((spirit, index) => ({
    id: firstId + STAGES + index,
    foe: [...spirit, ''] as const,
    level: level + 5 * (index + 1),
    reward: [jade(20), cores(100 * worldId * (index + 1)), ...(index % 2 ? [starSouls(worldId)] : [])],
  }));
  const altar: ButtonContent = {
    type: Button.FU_LING,
    label: t('缚灵祭坛', 'Spirit altar'),
    para: [[TALISMAN, 1]],
    btnPara: stages.map((stage) => [stage.id, stage.id]),
    linkId: ALTAR_LINK,
  };
  return [
    ...eventsOf(firstId, plot, { worldId, level, prize, isExplored: true, trophy: [TALISMAN, 1] }),
    ...stages.flatMap((stage) => foeTeam(stage.id, stage.foe, { worldId, level: stage.level, isBoss: true })),
    table(
      EXlsName.GLOBAL_REWARD,
      stages.map((stage) => ({ id: stage.id, reward: stage.reward })),
    ),
    ...furnish(landmarkId(worldId, 'tower'), firstId, places.tower, plot, {
      exploreReward: milestones(greenCaskets(worldId), jade(50), lanterns(3)),
      children: [entry(plot.title, firstId), altar],
    }),
  ];
}

/** A cave pays spirit energy, and has a door to the store of its world's field, where that is spent. */
function cave({ worldId, chapters, places }: Tale, plot: Plot) {
  const { level } = chapters[3];
  const firstId = firstIdOf(worldId, 6);
  const depth = (startId: number, ownLevel: number, times: number) =>
    eventsOf(startId, plot, {
      worldId,
      level: ownLevel,
      prize: [[SPIRIT_ENERGY, 4 * worldId * times]],
      isExplored: false,
    });
  const depths: ButtonContent = {
    type: Button.NORMAL,
    label: plot.title,
    desc: t('越往深处，妖物越强，灵气也越浓。', 'The depths have stronger monsters and twice the spirit energy.'),
    children: [
      entry(t('外洞', 'Outer cave'), firstId),
      { ...entry(t('深处', 'The depths'), firstId + DEEP_EVENTS, 2), para: [jade(100 * worldId)] },
    ],
  };
  const store = { type: Button.LINK, label: t('福地宝铺', 'Shop'), btnPara: FU_DI_SHOPS[3 * (worldId - 1)]!.shopId };
  return [
    ...depth(firstId, level, 1),
    ...depth(firstId + DEEP_EVENTS, level + 10, 2),
    ...furnish(landmarkId(worldId, 'cave'), firstId, places.cave, plot, {
      time: DAILY_ENTRIES,
      children: [depths, store],
    }),
  ];
}

const worlds = [
  [jadeVale, valePlots],
  [emberSands, sandPlots],
  [frostIsles, islePlots],
] as const;

export default worlds.flatMap(([tale, plots]) => [
  ...plots.halls.flatMap((plot, index) => hall(tale, index + 1, plot)),
  ...tower(tale, plots.tower),
  ...cave(tale, plots.cave),
]);

const GATE = id(100);
const gateName = t('沙海古渡', 'Desert Crossing');
const gateDesc = t(
  '石门里吹出来的风是烫的。跨过去，便是沙海。',
  'The wind that blows through this arch is hot. One step further lies the desert.',
);

/** The way from the first world into the second. */
export const gate = [
  ...building(
    {
      id: GATE,
      type: EWorldNpcType.MAINLINE,
      model: 'array',
      name: gateName,
      desc: gateDesc,
      unlockType: EWorldNpcUnlockType.POINT,
      point: pointId('worldMapId'),
      para: 2,
    },
    site(1, 'crossing'),
  ),
  table(EXlsName.WORLD_BUILDING, [
    { id: GATE, mapId: 1, type: EWorldBuildingType.TRANSMISSION, txtBuilding: GATE, buildButton: GATE },
  ]),
  table(EXlsName.TXT_BUILDING, [{ id: GATE, name: gateName, title1: gateName }]),
  ...buttons(GATE, GATE, { type: Button.TRANSMISSION, label: gateName, desc: gateDesc, para: 10, btnPara: 2 }),
];
