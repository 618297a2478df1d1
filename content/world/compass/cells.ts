import type { Goods } from '@/config/tables';
import { ECompassEffect } from '@/world/compass/compassTypes';
import { idsOf } from '../../ids';
import {
  breathPills,
  cores,
  greenCaskets,
  herbs,
  iron,
  jade,
  lanterns,
  rootPills,
  sand,
  sandalCaskets,
  starSouls,
  stones,
  thresholdStones,
} from '../../social/tasks/goods';
import { t } from '../../table';

/** The compass has the ids from 50000 to 59999 of the world events' block. */
export const compassId = (offset: number): number => idsOf('worldEvents')(50000 + offset);

export const ENERGY = 213;
export const VIRTUE = 219;
export const INCENSE = compassId(1);

export interface Cell {
  name: string;
  /** The trigram's lines from the inside outwards; 1 is a whole line. */
  lines: [number, number, number];
  color: string;
  icon: string;
  /** The goods of an ordinary turn besides virtue, by world number. */
  goods: (world: number) => Goods;
  event: { name: string; desc: string; answer: string; icon: string; goods: (world: number) => Goods[] };
  /** The luck buff that the event grants. */
  luck: [name: string, effect: ECompassEffect, value: number, turns: number];
}

const { YIELD, EVENT_CHANCE, DOUBLE_CHANCE, FREE_CHANCE } = ECompassEffect;

/** Anticlockwise from the top. */
// prettier-ignore
export const cells: Cell[] = [
  {
    name: t('天', 'Heaven'), lines: [1, 1, 1], color: '#c99a3c', icon: 'gems', goods: (world) => jade(1 + world),
    event: {
      name: t('坠星', 'Fallen star'), icon: 'falling-star', answer: t('送它回天', 'Toss it back'), goods: (world) => [jade(10 * world), starSouls(1)],
      desc: t('一颗小星掉进了草丛，正不好意思地把自己调暗。', 'A small star has dropped into the grass, and is dimming itself out of embarrassment.'),
    },
    luck: [t('吉星高照', 'Lucky star'), DOUBLE_CHANCE, 20, 10],
  },
  {
    name: t('泽', 'Lake'), lines: [1, 1, 0], color: '#3f9fa3', icon: 'two-coins', goods: (world) => stones(400 * world),
    event: {
      name: t('金蟾吐钱', 'Golden toad'), icon: 'frog', answer: t('替它拍背', 'Pat its back'), goods: (world) => [stones(4000 * world)],
      desc: t('三足金蟾吞了太多铜钱，噎得说不出话。', 'A three-legged toad has swallowed too many coins and cannot get a word out.'),
    },
    luck: [t('财源广进', 'Deep pockets'), YIELD, 20, 10],
  },
  {
    name: t('火', 'Fire'), lines: [1, 0, 1], color: '#c8503c', icon: 'pill', goods: () => rootPills(1),
    event: {
      name: t('无主丹炉', 'Forgotten cauldron'), icon: 'cauldron', answer: t('揭开炉盖', 'Lift the lid'), goods: (world) => [breathPills(world), rootPills(2)],
      desc: t('炉上贴着字条：去去就回。落款是三百年前。', 'A note on the lid says “Back in a moment”. It is three hundred years old.'),
    },
    luck: [t('炉火纯青', 'Steady flame'), FREE_CHANCE, 20, 10],
  },
  {
    name: t('雷', 'Thunder'), lines: [1, 0, 0], color: '#8a5cc8', icon: 'crystal-shine', goods: (world) => cores(20 * world),
    event: {
      name: t('雷公遗鼓', 'Thunder drum'), icon: 'drum', answer: t('轻轻一敲', 'Tap it gently'), goods: (world) => [cores(150 * world), thresholdStones(world)],
      desc: t('雷公把鼓落在了这里，难怪今天光打闪不响。', 'The thunder god has left his drum here, which explains today’s silent lightning.'),
    },
    luck: [t('如雷贯耳', 'Rolling fame'), ECompassEffect.VIRTUE, 5, 10],
  },
  {
    name: t('地', 'Earth'), lines: [0, 0, 0], color: '#a8743f', icon: 'stone-block', goods: (world) => thresholdStones(Math.ceil(world / 2)),
    event: {
      name: t('土地请茶', 'Tea with the earth god'), icon: 'teapot-leaves', answer: t('坐下细听', 'Sit and listen'), goods: (world) => [sandalCaskets(1), stones(1000 * world)],
      desc: t('土地公攒了一肚子闲话，只差一个听的人。', 'The local earth god has saved up a century of gossip and lacks only a listener.'),
    },
    luck: [t('厚德载物', 'Good ground'), ECompassEffect.VIRTUE, 10, 5],
  },
  {
    name: t('山', 'Mountain'), lines: [0, 0, 1], color: '#6f8496', icon: 'metal-bar', goods: (world) => iron(1 + world),
    event: {
      name: t('烂柯残局', 'Unfinished game'), icon: 'stone-pile', answer: t('落下一子', 'Place a stone'), goods: (world) => [greenCaskets(world), iron(5)],
      desc: t('两位仙人为一步棋想了六十年，都盼着有人替他们走。', 'Two immortals have pondered one move for sixty years. Both hope that you will make it.'),
    },
    luck: [t('稳如泰山', 'Firm footing'), FREE_CHANCE, 40, 5],
  },
  {
    name: t('水', 'Water'), lines: [0, 1, 0], color: '#3f72c4', icon: 'sands-of-time', goods: () => sand(1),
    event: {
      name: t('涸辙锦鲤', 'Stranded carp'), icon: 'circling-fish', answer: t('捧它入水', 'Carry it to water'), goods: (world) => [lanterns(1), sand(2 * world)],
      desc: t('它本想跃龙门，方向却弄反了。', 'It meant to leap the Dragon Gate, but jumped the wrong way.'),
    },
    luck: [t('如鱼得水', 'Carp’s thanks'), YIELD, 50, 5],
  },
  {
    name: t('风', 'Wind'), lines: [0, 1, 1], color: '#4f9f62', icon: 'three-leaves', goods: (world) => herbs(1 + world),
    event: {
      name: t('迷路纸鹤', 'Lost paper crane'), icon: 'paper-crane', answer: t('为它指路', 'Show it the way'), goods: (world) => [[INCENSE, 1], herbs(4 * world)],
      desc: t('雨水洇掉了地址，它已绕树飞了三天。', 'Rain has washed off the address, and it has been circling this tree for three days.'),
    },
    luck: [t('一帆风顺', 'Fair wind'), EVENT_CHANCE, 10, 10],
  },
];

/** The description of each effect, with a placeholder for its value. */
export const effectTexts: Record<ECompassEffect, string> = {
  [YIELD]: t('所得物品增加%s%%', '%s%% more goods'),
  [ECompassEffect.VIRTUE]: t('每转功德增加%s', '%s more virtue a turn'),
  [EVENT_CHANCE]: t('奇遇几率增加%s%%', '+%s%% chance of an encounter'),
  [DOUBLE_CHANCE]: t('%s%%几率所得翻倍', '%s%% chance of double goods'),
  [FREE_CHANCE]: t('%s%%几率不耗精力', '%s%% chance of a free turn'),
};
