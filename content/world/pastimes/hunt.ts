import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { EStatusCode } from '@/core/constants/statusCode';
import { EWorldEventBaseType } from '@/world/worldTypes';
import { idsOf } from '../../ids';
import { range } from '../../numbers';
import { parameters } from '../../parameters';
import { cores, greenCaskets, jade, lanterns, stones } from '../../social/tasks/goods';
import { addTo, t, table } from '../../table';
import { ENERGY } from '../compass/cells';
import { chanceSpots, worlds } from '../maps/sites';
import { event, position, wanderer } from '../story/placing';

const id = (offset: number) => idsOf('worldEvents')(61000 + offset);
const AREAS = range(1, 4);
const CACHE = id(0);
/** The player levels from which the finds grow. */
const TIERS = [1, 30, 60];

const finds: [number: number, name: string, weight: number, goods: (tier: number) => Goods][] = [
  [0, t('旧钱罐', 'Old coin jar'), 30, (tier) => stones(1500 * tier)],
  [1, t('妖兽巢穴', 'Abandoned lair'), 30, (tier) => cores(60 * tier)],
  [2, t('青玉匣', 'Green casket'), 20, (tier) => greenCaskets(tier)],
  [3, t('玉脉', 'Vein of jade'), 15, (tier) => jade(5 + 5 * tier)],
  [4, t('沉灯', 'Buried lantern'), 5, () => lanterns(1)],
];

const desc = t('土是新翻过的。', 'The soil here has been turned.');
const findId = (tier: number, number: number) => id(100 * (tier + 1) + number);
const positionId = (worldId: number, area: number) => id(10 * worldId + area);

export default [
  ...wanderer(CACHE, t('藏宝处', 'Buried treasure'), 'treasure-map', desc),
  ...TIERS.flatMap((level, tier) => [
    table(EXlsName.WORLD_HUNT, [
      {
        id: level,
        num: 3,
        events: finds.map(([number, , weight]): [number, number] => [findId(tier, number), weight]),
      },
    ]),
    ...finds.flatMap(([number, name, , goods]) =>
      event({ id: findId(tier, number), npc: CACHE, type: EWorldEventBaseType.HUNT, quality: 4, name, desc }, [
        { label: t('挖掘', 'Digging'), goods: [goods(tier + 1)] },
      ]),
    ),
  ]),
];

export const places = worlds.flatMap((world) => [
  ...AREAS.map((area) => position(positionId(world.id, area), chanceSpots(world.id, area).hunt, CACHE)),
  addTo(EXlsName.MAP_AREA, [{ id: world.id, huntPos: AREAS.map((area) => positionId(world.id, area)) }]),
]);

export const settings = [
  parameters({ huntSpend: [[ENERGY, 30]] }),
  table(EXlsName.RC, [
    {
      id: EStatusCode.HUNT_UNFINISHED,
      type: 0,
      txt: t('先把已知的宝藏挖出来吧', 'Dig up the treasures that you know of first'),
    },
  ]),
];

export const pages = table(EXlsName.TXT_DESC, [
  {
    id: 9003,
    name: t('寻宝', 'Treasure hunt'),
    desc: t(
      '我这只寻宝鼠鼻子灵得很。陪它跑一趟，它便告诉你哪里埋着东西。',
      'My ferret has a nose for buried things. Take it for a run, and it will show you where to dig.',
    ),
    rule: t(
      '它嗅到了%s处宝藏，就在这个世界里。一日之内去挖出来吧。',
      'It has sniffed out %s treasure{s} in this world. Dig them up within a day.',
    ),
  },
]);
