import { EXlsName } from '@/config/xlsName';
import { EResourceId } from '@/core/constants/goods';
import type { MowMonsterRow } from '@/world/godTravel/godTravelTypes';
import { idsOf } from '../../ids';
import { range } from '../../numbers';
import { parameters } from '../../parameters';
import { mainTaskId } from '../../social/tasks/mainLine';
import { addTo, t, table } from '../../table';
import { epilogue } from '../story/epilogue';

const id = idsOf('worldEvents');
const PHANTOM = id(90000);
const HP = 2;
const CHAPTERS_OF_A_WORLD = 4;
const STEPS_OF_A_CHAPTER = 5;

/** The cards whose faces the phantoms of each world wear, from the smallest phantom to the largest. */
const faces = [
  [1401, 3201, 1302, 6401, 6201],
  [4401, 4101, 1301, 6101, 4301],
  [5101, 3301, 1101, 5301, 5201],
];

/** Hit points also set the size. A monster takes one hit a round of its tree, so each must fall to a single sword. */
const ranks = [
  { hp: 560, weight: 30 },
  { hp: 660, weight: 28 },
  { hp: 780, weight: 22 },
  { hp: 940, weight: 13 },
  { hp: 1260, weight: 7 },
];

const phantomId = (world: number, rank: number) => PHANTOM + 10 * world + rank;

export const player = parameters({
  ordinaryAttack: 1280,
  skillAttack: 3600,
  skillBulletNum: 6,
  ordinaryColdTime: 0.4,
  skillColdTime: 4,
  joystickSpeed: 6,
});

export const phantoms = [
  table(
    EXlsName.GLOBAL_MONSTER,
    faces.flatMap((cards, world) =>
      cards.map((card, rank) => ({
        id: phantomId(world, rank),
        card,
        txtmonster: PHANTOM,
        attr: [[HP, ranks[rank]!.hp] as [number, number]],
      })),
    ),
    { card: EXlsName.CARD_BASE },
  ),
  table(EXlsName.TXT_MONSTER, [{ id: PHANTOM, name: t('太虚魔影', 'Phantom of the void') }]),
];

export default table(
  EXlsName.MOW_MONSTER,
  faces.map((_, world): MowMonsterRow => ({
    id: world + 1,
    globalMonster: ranks.map(({ weight }, rank) => [phantomId(world, rank), weight]),
    reward: [[EResourceId.XIAN_SHI, 5], [3001, 3], [EResourceId.XIU_WEI, 2], [EResourceId.LING_QI, 2], [3002, 1]],
    time: 1,
    num: 5,
    numMax: 30 + 3 * world,
  })),
  { globalMonster: EXlsName.GLOBAL_MONSTER, reward: EXlsName.GLOBAL_ITEM },
); // prettier-ignore

const CHAPTERS = faces.length * CHAPTERS_OF_A_WORLD;

/** The epilogue, one chapter more, keeps the last world's phantoms. */
export const tasks = addTo(
  EXlsName.GLOBAL_TASK,
  range(1, CHAPTERS + 1).flatMap((chapter) =>
    range(1, chapter > CHAPTERS ? epilogue.tasks.length : STEPS_OF_A_CHAPTER).map((step) => ({
      id: mainTaskId(chapter, step),
      mowMonster: Math.min(Math.ceil(chapter / CHAPTERS_OF_A_WORLD), faces.length),
    })),
  ),
);
