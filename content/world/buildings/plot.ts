// The format in which a building's story is written, and the rows that follow from it.
import type { CAMPTYPE, ECareerType } from '@/cards/cardTypes';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { FULLY_EXPLORED } from '@/world/buildings/buildingRules';
import type { BuildingEventRow } from '@/world/buildings/buildingTypes';
import { EWorldBuildingEventType as Type } from '@/world/worldTypes';
import { idsOf } from '../../ids';
import { phrase, t, table, type TableSource } from '../../table';
import { foeTeam } from '../story/foes';

/** The buildings use the world events' ids from 70000 on. */
export const id = (number: number): number => idsOf('worldEvents')(70000 + number);

/** The type and parameters of an event. */
export interface Happening extends Pick<BuildingEventRow, 'needType' | 'needPara' | 'guidePre' | 'guideRear'> {
  /** The line below the choice's label. */
  tip?: string;
  foe?: [name: string, card: number];
}

/**
 * An event with its number within the building, and the label of the choice that leads to it. It leads to the scenes that
 * it names, or else to the next one.
 */
export type Scene = [number: number, what: Happening, choice: string, narration: string, ...next: string[]];

export interface Plot {
  title: string;
  /** Told at the start, where it offers the scenes of `first`, or else the first scene. */
  opening: string;
  first?: string[];
  scenes: Record<string, Scene>;
  /** Follows the last scene; other scenes name it as "boss". Its defeat ends the run. */
  boss: [number: number, name: string, card: number];
  ending: string;
}

/** The stories of one world's buildings. */
export interface WorldPlots {
  halls: [Plot, Plot, Plot, Plot];
  tower: Plot;
  cave: Plot;
}

const kind = (needType: Type, tip?: string, needPara?: Happening['needPara']): Happening => ({
  needType,
  tip,
  needPara,
});

export const talk = kind(Type.NORMAL);
export const box = kind(Type.BOX, t('宝箱', 'Treasure'));
export const toil = kind(Type.PROGRESS, t('需要片刻', 'Takes a moment'));
export const back = kind(Type.RETURN, t('原路返回', 'Leads back'));
export const cleanse = kind(Type.DROP_DEBUFF, t('解除一个诅咒', 'Lifts a curse'));
export const quiz = kind(Type.QUESTION, t('奇遇：问答', 'Riddles'));
export const fishing = kind(Type.FISH, t('奇遇：垂钓', 'Fishing'));
export const cardFlip = kind(Type.FAN_PAI, t('奇遇：翻牌', 'A game of cards'));
export const fight = (name: string, card: number): Happening => ({ needType: Type.FIGHT, foe: [name, card] });
export const heal = (percent: number) => kind(Type.HP, t('恢复生命', 'Heals'), 100 * percent);
export const hurt = (percent: number) => kind(Type.HP, t('损失生命', 'Hurts'), -100 * percent);
export const blessing = (effect: number) => kind(Type.BUFF, t('获得祝福', 'A blessing'), effect);
export const curse = (effect: number) => kind(Type.DEBUFF, t('有些不祥', 'Looks ominous'), effect);
export const without = (effect: number) => kind(Type.BUFF_LIMIT, t('不可身负诅咒', 'Not if cursed'), effect);
export const key = (item: number) => kind(Type.KEY, t('有所发现', 'A find'), [[item, 1]]);
export const door = (item: number) => kind(Type.DOOR, t('用钥匙开', 'Opens with a key'), [[item, 1]]);
export const find = (item: number) => kind(Type.TEMP_ITEM, t('有所发现', 'A find'), [[item, 1]]);
export const offer = (item: number) => kind(Type.SUBMIT_ITEM, t('需要供品', 'Needs a gift'), [[item, 1]]);
export const withCamp = (camp: CAMPTYPE, tip: string) => kind(Type.CAMP_LIMIT, tip, [[camp, 1]]);
export const withCareer = (career: ECareerType, tip: string) => kind(Type.CAREER_LIMIT, tip, [[career, 1]]);

/** How many times its building's prize a kind of event pays. */
const PRIZES: Partial<Record<Type, number>> = {
  [Type.BOSS]: 4, [Type.BOX]: 3, [Type.FIGHT]: 2, [Type.PROGRESS]: 1, [Type.SUBMIT_ITEM]: 2,
  [Type.CAMP_LIMIT]: 2, [Type.CAREER_LIMIT]: 2, [Type.BUFF_LIMIT]: 2, [Type.QUESTION]: 1, [Type.FISH]: 1, [Type.FAN_PAI]: 1,
}; // prettier-ignore

/** The kinds that count as exploration. None of them depends on the player's cards. */
const EXPLORED = [Type.BOSS, Type.BOX, Type.FIGHT, Type.PROGRESS, Type.KEY, Type.QUESTION, Type.FISH, Type.FAN_PAI];
const SCENES_A_LAYER = 3;

interface Setting {
  worldId: number;
  /** The level of the boss. Other monsters are a little weaker. */
  level: number;
  prize: Goods[];
  /** A building that is entered anew every day has no exploration. */
  isExplored: boolean;
  /** An extra reward for defeating the boss. */
  trophy?: Goods;
}

/** The events of a plot with their texts, monsters and rewards. Their ids are the start's and their numbers. */
export function eventsOf(startId: number, plot: Plot, setting: Setting): TableSource[] {
  const {
    title,
    opening,
    first = [],
    boss: [bossNumber, ...boss],
    ending,
  } = plot;
  const { worldId, level, prize, isExplored, trophy } = setting;
  const story: Record<string, Scene> = {
    start: [0, talk, title, opening, ...first],
    ...plot.scenes,
    boss: [bossNumber, { needType: Type.BOSS, foe: boss }, boss[0], ending],
  };
  const names = Object.keys(story);
  const idOf = (name: string) => {
    if (!story[name]) throw new Error(`The story of event ${startId} has no scene "${name}"`);
    return startId + story[name][0];
  };
  const counted = names.filter((name) => isExplored && EXPLORED.includes(story[name]![1].needType));
  const share = Math.floor(FULLY_EXPLORED / counted.length);

  return Object.entries(story).flatMap(
    ([name, [, { needType, needPara, tip, foe, ...guides }, button, desc, ...next]], index) => {
      const eventId = idOf(name);
      const isBoss = name === 'boss';
      const times = PRIZES[needType];
      const row: BuildingEventRow = {
        id: eventId,
        layer: 1 + Math.floor(index / SCENES_A_LAYER),
        needType,
        txtBuildEvent: eventId,
        next: next.length || isBoss ? next.map(idOf) : [idOf(names[index + 1]!)],
        ...((foe || needPara) && { needPara: foe ? eventId : needPara }),
        ...(counted.includes(name) && { explore: isBoss ? FULLY_EXPLORED - share * (counted.length - 1) : share }),
        ...(times && { reward: eventId }),
        ...(isBoss && { specialTask: 1 }),
        ...guides,
      };
      const text = {
        id: eventId,
        button,
        desc,
        ...(tip && { tip }),
        ...(needType === Type.PROGRESS && { readBar: phrase(t('%s……', '%s…'), button) }),
        ...(isBoss && {
          specialTitle: title,
          specialTask: phrase(t('深入其中，击败%s', 'Go deeper and defeat: %s'), button),
        }),
      };
      const reward = [
        ...prize.map(([item, num]): Goods => [item, num * (times ?? 0)]),
        ...(isBoss && trophy ? [trophy] : []),
      ];
      const strength = { worldId, level: isBoss ? level : Math.ceil(level * 0.8), isBoss };
      return [
        table(EXlsName.BUILDING_EVENT, [row], { reward: EXlsName.GLOBAL_REWARD, next: EXlsName.BUILDING_EVENT }),
        table(EXlsName.TXT_BUILD_EVENT, [text]),
        ...(times ? [table(EXlsName.GLOBAL_REWARD, [{ id: eventId, reward }])] : []),
        ...(foe ? foeTeam(eventId, [...foe, ''], strength) : []),
      ];
    },
  );
}
