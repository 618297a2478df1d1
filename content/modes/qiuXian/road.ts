import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { EQiuXianEventType as Type, LAST_FLOOR, type RoadEventRow } from '@/modes/qiuXian/qiuXianTypes';
import { range } from '../../numbers';
import { parameters } from '../../parameters';
import { pointId } from '../../shell/points';
import { table } from '../../table';
import { cores, deepLamps, jade, lanterns, rewards, starSouls, stones, thresholdStones } from '../trials/define';
import { id, tokens, WICK } from './define';
import { lordsOf, PACKS } from './enemies';

const [ENTRANCE, EXIT, END] = [1, 2, 3] as const;
const [HIRE, REVIVE, RECOVER, SHOP] = [4, 5, 6, 7] as const;

/** Its place in the last digit: fights by their stars, then the lord and the chest. */
const LORD = 4;
const BOX = 5;
const on = (floor: number, kind: number) => 10 * floor + kind;

/** Wounds stay for the whole run, so each team is far below a match. The relics gained make up for the later floors. */
const RATES = [5300, 6600, 7900, 7700];
const FLOOR_RATES = [1, 1.13, 1.28];

const prizeOf = (floor: number, star: number): Goods[] => [
  tokens(4 * star + 2 * floor),
  stones(4000 * floor * star),
  cores(100 * floor * star),
];
const lordPrizes = [[starSouls(3)], [lanterns(2)], [deepLamps(1)]];
const boxPrizes = [
  [thresholdStones(20), jade(10)],
  [starSouls(3), jade(15)],
  [lanterns(2), jade(20)],
];

const floors = range(1, LAST_FLOOR).flatMap((floor) => {
  const fight = (kind: number): RoadEventRow & { goods: Goods[] } => {
    const isLord = kind === LORD;
    const eventStar = Math.min(kind, 3);
    return {
      id: on(floor, kind),
      eventType: Type.FIGHT,
      eventStar,
      psy: 10 * eventStar,
      teams: isLord ? lordsOf(floor) : PACKS,
      rate: Math.round(RATES[kind - 1]! * FLOOR_RATES[floor - 1]!),
      goods: [...prizeOf(floor, eventStar), ...(isLord ? lordPrizes[floor - 1]! : [])],
    };
  };
  return [
    ...range(1, LORD).map(fight),
    { id: on(floor, BOX), eventType: Type.BOX, goods: [...boxPrizes[floor - 1]!, tokens(5 * floor)] },
  ];
});

const events: (RoadEventRow & { goods?: Goods[] })[] = [
  { id: ENTRANCE, eventType: Type.ENTRANCE },
  { id: EXIT, eventType: Type.EXIT },
  { id: END, eventType: Type.EXIT, goods: [tokens(60), jade(60), lanterns(2)] },
  { id: HIRE, eventType: Type.HIRE },
  { id: REVIVE, eventType: Type.REVIVE },
  { id: RECOVER, eventType: Type.RECOVER },
  { id: SHOP, eventType: Type.SHOP },
  ...floors,
];
const eventRewardOf = (event: number) => id(1000 + event);

/** How many events a row offers, those that are always among them, and those from which the rest is drawn. */
type Step = [eventNum: number, fixed: number[], drawn?: [event: number, weight: number][]];

/** A row leads to the neighbouring places of the next, so their numbers never differ by more than one. */
const steps: Record<number, Step[]> = {
  1: [
    [2, [on(1, 1)], [[HIRE, 3], [on(1, 2), 1]]],
    [3, [on(1, 1), on(1, 2)], [[on(1, BOX), 2], [SHOP, 1]]],
    [2, [on(1, 2)], [[RECOVER, 2], [on(1, BOX), 1], [on(1, 3), 1]]],
    [1, [on(1, LORD)]],
  ],
  2: [
    [2, [on(2, 1)], [[SHOP, 2], [on(2, 2), 2], [HIRE, 1]]],
    [3, [on(2, 2)], [[RECOVER, 2], [on(2, BOX), 2], [on(2, 1), 2], [HIRE, 1]]],
    [2, [on(2, 2)], [[REVIVE, 2], [on(2, 3), 1], [on(2, BOX), 1]]],
    [3, [on(2, 1), on(2, 3)], [[SHOP, 1], [HIRE, 1], [on(2, BOX), 1]]],
    [2, [on(2, 2)], [[RECOVER, 2], [REVIVE, 1]]],
    [1, [on(2, LORD)]],
  ],
  3: [
    [2, [on(3, 1)], [[HIRE, 2], [SHOP, 2], [on(3, 2), 1]]],
    [3, [on(3, 1), on(3, 2)], [[on(3, BOX), 2], [RECOVER, 1]]],
    [2, [on(3, 2)], [[REVIVE, 1], [RECOVER, 1], [on(3, 3), 1]]],
    [3, [on(3, 3)], [[HIRE, 1], [SHOP, 2], [on(3, BOX), 2], [on(3, 1), 2]]],
    [2, [on(3, 2)], [[RECOVER, 2], [REVIVE, 2]]],
    [3, [on(3, 2), on(3, 3)], [[on(3, BOX), 1], [SHOP, 1]]],
    [2, [on(3, 3)], [[RECOVER, 1], [REVIVE, 1]]],
    [1, [on(3, LORD)]],
  ],
}; // prettier-ignore

const rows = Object.entries(steps).flatMap(([key, middle]) => {
  const floor = Number(key);
  const all: Step[] = [[1, [ENTRANCE]], ...middle, [1, [floor === LAST_FLOOR ? END : EXIT]]];
  return all.map(([eventNum, fixed, drawn], row) => ({ id: 100 * floor + row, floor, eventNum, fixed, drawn }));
});

const prizes: { id: number; boxStar: number; goods: Goods[] }[] = [
  { id: 1, boxStar: 5, goods: [lanterns(1), stones(20_000)] },
  { id: 2, boxStar: 10, goods: [starSouls(5), [WICK, 1], tokens(20)] },
  { id: 3, boxStar: 16, goods: [jade(40), tokens(30)] },
  { id: 4, boxStar: 22, goods: [deepLamps(1), tokens(40)] },
  { id: 5, boxStar: 28, goods: [deepLamps(1), jade(60), tokens(60)] },
];
const boxes = prizes.map((box) => ({ ...box, reward: id(1999 + box.id) }));

export default [
  table(EXlsName.RELIC, rows),
  table(
    EXlsName.RELIC_EVENT,
    events.map(({ goods, ...row }) => ({ ...row, ...(goods && { eventReward: eventRewardOf(row.id) }) })),
    { eventReward: EXlsName.GLOBAL_REWARD, teams: EXlsName.MONSTER_TEAM },
  ),
  table(
    EXlsName.RELIC_BOX,
    boxes.map(({ goods: _goods, ...row }) => row),
    { reward: EXlsName.GLOBAL_REWARD },
  ),
  rewards([
    ...events.flatMap(({ id: event, goods }): [number, Goods[]][] => (goods ? [[eventRewardOf(event), goods]] : [])),
    ...boxes.map(({ reward, goods }): [number, Goods[]] => [reward, goods]),
  ]),
  parameters({
    qiuXianOpen: [pointId('relicFloor'), LAST_FLOOR],
    qiuXianCoefficient: [1.5, 1.15],
    qiuXianFuHuo: [WICK, 1],
  }),
];
