import type { WorldTaskRow } from '@/social/tasks/taskRows';
import { EGlobalTaskType, ETaskType } from '@/social/tasks/taskTypes';
import { idsOf } from '../../ids';
import { pointId } from '../../shell/points';
import { t, type TableSource } from '../../table';
import { type Inline, taskLine, tasks } from './define';
import { cores, jade, lamps, lanterns, stones, thresholdStones } from './goods';

export interface StoryChapter {
  name: string;
  tasks: Omit<Inline<WorldTaskRow>, 'id' | 'type' | 'chapter'>[];
}

/** Chapters and steps count from 1: the first main task is 1101, and the fifth of chapter 2 is 1205. */
export const mainTaskId = (chapter: number, step: number): number => 1000 + 100 * chapter + step;

/** The biography of the given chapters. Each pays after a third of its main tasks, after two thirds and at its end. */
export const biography = (chapters: readonly { name: string; taskIds: number[] }[]): TableSource[] =>
  tasks(
    chapters.flatMap(({ name, taskIds }, index) => {
      const chapter = index + 1;
      const prizes = [
        [stones(10000 * chapter), cores(150 * chapter)],
        [lanterns(3), thresholdStones(10 * chapter)],
        [lamps(1 + Math.floor(chapter / 2)), jade(100)],
      ];
      return prizes.map((goods, third) => {
        const steps = Math.ceil((taskIds.length * (third + 1)) / prizes.length);
        return {
          id: idsOf('social')(4000 + 10 * chapter + third),
          type: ETaskType.BIOGRAPHY,
          subType: chapter,
          point: pointId('mainTask'),
          para: taskIds[steps - 1]!,
          goods,
          text: { source2: name, desc: t(`完成主线 ${chapter}-${steps}`, `Complete main task ${chapter}-${steps}`) },
        };
      });
    }),
  );

/** The world's main line with its biography. It numbers the tasks and chains them across the chapters. */
export function mainLine(chapters: readonly StoryChapter[]): TableSource[] {
  const numbered = chapters.map(({ tasks: steps }, index) =>
    steps.map((task, step) => ({
      ...task,
      id: mainTaskId(index + 1, step + 1),
      type: EGlobalTaskType.MAIN,
      chapter: index + 1,
    })),
  );
  return [
    ...taskLine(numbered.flat()),
    ...biography(chapters.map(({ name }, index) => ({ name, taskIds: numbered[index]!.map(({ id }) => id) }))),
  ];
}
