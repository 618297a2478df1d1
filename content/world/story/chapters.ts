import { EWorldBuildingType } from '@/battle/sim/kinds/fightTypes';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { EResourceId } from '@/core/constants/goods';
import { EGlobalTaskFinishMode } from '@/social/tasks/taskTypes';
import { EWorldEventBaseType, EWorldNpcType, EWorldNpcUnlockType } from '@/world/worldTypes';
import { equipmentOf } from '../../cards/gear/equipment';
import { MEDITATION } from '../../growth/cultivation/links';
import { pointId } from '../../shell/points';
import {
  cores,
  greenCaskets,
  jade,
  lamps,
  lanterns,
  rootPills,
  stones,
  thresholdStones,
} from '../../social/tasks/goods';
import { mainTaskId, type StoryChapter } from '../../social/tasks/mainLine';
import { phrase, t, table, type TableSource } from '../../table';
import { GRACE } from '../buildings/finds';
import { figure, giant, token } from '../maps/models';
import { site, spots, worlds } from '../maps/sites';
import { foeTeam } from './foes';
import { building, event, figureOfCard, npc, position, visitor, worldRowId } from './placing';
import type { Chapter, Foe } from './tale';

const { POINT, EVENT, FIGHT, MAINLINE } = EGlobalTaskFinishMode;
const HALL_MODELS = ['village', 'shrine', 'temple', 'gate'];
const CLUE_STEP = 2;
const BOSS_STEP = 5;
/** The first battle pays the cultivation for the breakthrough that the story guide shows next. */
const FIRST_LEVEL: Goods = [EResourceId.XIU_WEI, 200];

export const hallId = (worldId: number, area: number): number => worldRowId(worldId, area, 5);

/** The chapter of an area, counted from 1 across all worlds. */
export const chapterNumber = (worldId: number, area: number): number => 4 * (worldId - 1) + area;

/** The main task whose claim opens an area; 0 for the very first one. */
export function taskBefore(worldId: number, area: number): number {
  const chapter = chapterNumber(worldId, area) - 1;
  return chapter && mainTaskId(chapter, BOSS_STEP);
}

/** From the second on, each chapter gives a set of equipment in two halves, and every other chapter a better one. */
const outfit = (chapter: number, slots: number[]): Goods[] =>
  chapter === 1 ? [] : slots.map((slot) => [equipmentOf(slot, Math.floor(chapter / 2) - 1), 1]);

/** `goal` is what the task asks for. */
export const taskText = (name: string, desc: string, goal: string) => ({ name, desc, source: goal, source2: goal });

/** The cells of a task whose NPC is the enemy. */
export const battleTask = (id: number, [name, card, line]: Foe) => ({
  mode: FIGHT,
  para: id,
  npcId: id,
  npcPos: id,
  cardModel: figureOfCard(card),
  text: taskText(name, line, phrase(t('击败%s', 'Defeat: %s'), name)),
});

type Meeting = Pick<Chapter, 'level' | 'guide'> & { title: string };

/** The cells of a task that asks for a level and a visit to an area's guide. */
export function meetingTask(worldId: number, area: number, { title, level, guide: [name, look, line] }: Meeting) {
  const id = worldRowId(worldId, area, 0);
  const goal =
    level > 1 ? t(`修为达到${level}级，拜访%s`, `Reach level ${level} and visit: %s`) : t('拜访%s', 'Visit: %s');
  return {
    npcId: id,
    npcPos: id,
    cardModel: look,
    mode: POINT,
    point: pointId('actorLevel'),
    para: level,
    linkId: MEDITATION,
    text: taskText(title, line, phrase(goal, name)),
  };
}

/** An area's five main tasks, and the rows of everything that they send the player to. */
export function chapterOf(worldId: number, area: number, chapter: Chapter): StoryChapter & { rows: TableSource[] } {
  const { level, bossLevel = level, guide, clue, foe, hall, boss } = chapter;
  const number = chapterNumber(worldId, area);
  const areaName = worlds[worldId - 1]!.areas[area - 1]!.name;
  const [first, second, third, fourth] = spots(worldId, area);
  const [guideId, clueId, otherClueId, foeId, bossId] = [0, 1, 2, 3, 4].map((slot) => worldRowId(worldId, area, slot));
  const lampId = hallId(worldId, area);
  const atGuide = { npcId: guideId, npcPos: guideId, cardModel: guide[1] };

  const tasks: StoryChapter['tasks'] = [
    { ...meetingTask(worldId, area, { title: areaName, level, guide }), goods: [stones(2000 * number), rootPills(2)] },
    {
      ...atGuide,
      mode: EVENT,
      para: 2,
      goods: [cores(100 * number), greenCaskets(1), ...outfit(number, [1, 2])],
      text: taskText(clue[0], clue[2], phrase(t('寻得%s', 'Find: %s'), clue[0])),
    },
    {
      ...battleTask(foeId, foe),
      goods: [stones(3000 * number), cores(150 * number), ...(number === 1 ? [FIRST_LEVEL] : [])],
    },
    {
      mode: MAINLINE,
      point: [pointId('npcId'), lampId],
      para: 1,
      skills: GRACE,
      npcId: lampId,
      npcPos: lampId,
      cardModel: guide[1],
      goods: [jade(30), thresholdStones(3 * number), ...outfit(number, [3, 4])],
      text: taskText(hall[0], hall[1], phrase(t('点亮%s的灯', 'Light the lamp: %s'), hall[0])),
    },
    { ...battleTask(bossId, boss), goods: [jade(50), lanterns(3), cores(200 * number)] },
  ];

  const clueEvent = (id: number) =>
    event(
      { id, npc: clueId, type: EWorldEventBaseType.RANDOM, quality: 4, position: id, task: mainTaskId(number, CLUE_STEP), name: clue[0], desc: clue[2] },
      [{ label: t('拾取', 'Gathering'), goods: [stones(300 * number)] }],
    ); // prettier-ignore

  const rows = [
    ...visitor(guideId, guide[0], figure(guide[1]), guide[2], first),
    ...npc({ id: clueId, type: EWorldNpcType.EVENT, model: token(clue[1]), name: clue[0], desc: clue[2] }, second),
    position(otherClueId, third, clueId),
    ...clueEvent(clueId),
    ...clueEvent(otherClueId),

    ...visitor(foeId, foe[0], figure(figureOfCard(foe[1])), foe[2], third),
    ...foeTeam(foeId, foe, { worldId, level }),
    ...visitor(bossId, boss[0], giant(figureOfCard(boss[1])), boss[2], area === 4 ? site(worldId, 'lair') : fourth),
    ...foeTeam(bossId, boss, { worldId, level: bossLevel, isBoss: true }),

    ...building(
      { id: lampId, type: EWorldNpcType.MAINLINE, model: HALL_MODELS[area - 1], unlockType: EWorldNpcUnlockType.EVENT, para: lampId, name: hall[0], desc: hall[1] },
      site(worldId, `hall${area}`),
    ), // prettier-ignore
    ...event({ id: lampId, type: EWorldEventBaseType.RANDOM, name: hall[0], desc: hall[1] }, [
      { label: t('点灯', 'Lighting'), npcUnlock: lampId },
    ]),
    table(
      EXlsName.WORLD_BUILDING,
      [{ id: lampId, mapId: worldId, type: EWorldBuildingType.MAINLINE, txtBuilding: lampId, unlockReward: [area === 4 ? lamps(2) : lanterns(2)] }],
      { unlockReward: EXlsName.GLOBAL_ITEM },
    ), // prettier-ignore
  ];
  return { name: areaName, tasks, rows };
}
