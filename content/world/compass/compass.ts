/*
 * Generates the configuration rows that make the compass playable. `compassOf` writes one set for
 * each world: the map row, the positions of encounters, and for each cell a grid row, an event and
 * their rewards. Luck buffs and handbook entries are written once per cell and shared by all
 * worlds, and the events point to them by id. Rows find each other only through computed ids, so
 * the offsets in the id helpers must not overlap.
 */
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { EStatusCode } from '@/core/constants/statusCode';
import { sprintf } from '@/core/text/sprintf';
import { EWorldEventBaseType } from '@/world/worldTypes';
import { range } from '../../numbers';
import { parameters } from '../../parameters';
import { jade } from '../../social/tasks/goods';
import { addTo, languagesOf, t, table } from '../../table';
import { chanceSpots, worlds } from '../maps/sites';
import { event, position, wanderer } from '../story/placing';
import { cells, compassId, effectTexts, ENERGY, INCENSE, VIRTUE } from './cells';

const AREAS = range(1, 4);
/**
 * The figure behind all the encounters: positions and events refer to this id, and `omen` below
 * defines it.
 */
const OMEN = compassId(2);
/**
 * The weight is given to each cell's event separately, not split among the cells.
 */
const EVENT_PERCENT = 6;
/** How many turns one spin can count for. */
const MOST_FOLDS = 10;

/** The ids of a cell's luck buff and handbook entry. */
const luckId = (index: number) => compassId(10 + index);
/**
 * Luck takes offsets from 10 and the handbook from 20, so more than ten cells would make the two
 * ranges collide in the shared text table.
 */
const entryId = (index: number) => compassId(20 + index);

function compassOf(world: number) {
  // Cells count from 0 and areas from 1. In world 2 the fourth cell has grid offset 2003 and event
  // offset 2013, while the first area has 2021.
  const gridId = (index: number) => compassId(1000 * world + index);
  const eventId = (index: number) => compassId(1000 * world + 10 + index);
  const positionId = (area: number) => compassId(1000 * world + 20 + area);
  return [
    table(EXlsName.MAP_COMPASS, [
      {
        id: world,
        compassCost: [[ENERGY, 5]],
        rewards: cells.map((_, index) => [gridId(index), 1]),
        luckyRewards: cells.map((_, index) => [eventId(index), EVENT_PERCENT]),
        positions: AREAS.map(positionId),
      },
    ]),
    ...AREAS.map((area) => position(positionId(area), chanceSpots(world, area).compass, OMEN)),
    ...cells.flatMap(({ goods, event: { name, desc, answer, goods: prize } }, index) => {
      // One id serves the event, its grid row and its reward row, which is how the three are
      // matched.
      const [grid, id] = [gridId(index), eventId(index)];
      const virtue: Goods = [VIRTUE, 10 * world];
      const row = { id, npc: OMEN, type: EWorldEventBaseType.INTERACT, quality: 5, para: id, name, desc };
      // A cell has two grid rows with the same `compassArea`, one for ordinary goods and one for
      // its encounter, so either result lands the needle on the same cell.
      return [
        table(EXlsName.COMPASS_GRID, [
          { id: grid, compassArea: index + 1, num: grid },
          { id, compassArea: index + 1, num: [[id, 0]] },
        ]),
        table(
          EXlsName.GLOBAL_REWARD,
          [
            { id: grid, reward: [goods(world), virtue] },
            { id, reward: prize(world) },
          ],
          { reward: EXlsName.GLOBAL_ITEM },
        ),
        ...event({ ...row, buff: luckId(index), collect: entryId(index) }, [{ label: answer, goods: prize(world) }]),
      ];
    }),
  ];
}

export default worlds.flatMap(({ id }) => compassOf(id));

export const omen = wanderer(
  OMEN,
  t('奇遇', 'Encounter'),
  'compass',
  t('罗盘指的就是这里。', 'This is where the needle pointed.'),
);

export const luck = cells.flatMap(({ event: { icon }, luck: [name, type, num, para] }, index) => {
  const id = luckId(index);
  // The number is put into each language separately, and then the two texts are joined again.
  const [chinese, english] = languagesOf(effectTexts[type])!;
  // A `para` below 10 gets quality 5 and anything from 10 upwards gets 4.
  return [
    table(EXlsName.GLOBAL_BUFF, [{ id, type, num, para, quality: para < 10 ? 5 : 4, txtDesc: id, icon }]),
    table(EXlsName.TXT_DESC, [{ id, name, desc: t(sprintf(chinese, num), sprintf(english, num)) }]),
  ];
});

export const handbook = cells.flatMap(({ event: { name, desc, icon } }, index) => {
  // The id has no world in it, so meeting the same encounter in another world leads to the same
  // entry.
  const id = entryId(index);
  return [
    table(EXlsName.EVENT_COLLECT, [{ id, txtDesc: id, icon, quality: 4, reward: [jade(20)] }]),
    table(EXlsName.TXT_DESC, [{ id, name, desc }]),
  ];
});

/**
 * `MOST_FOLDS` caps both the parameter and the rate per realm, which keeps them in agreement:
 * realm 7 has id 70 and rate 7, while realm 12 has id 120 and rate 10.
 */
export const settings = [
  parameters({
    compassWishCost: [[INCENSE, 1]],
    compassWishFree: 3,
    compassWishLimit: 10,
    compassFoldMax: MOST_FOLDS,
    compassItemMax: 20,
    jingLiRecover: 10,
    jingLiMax: 150,
  }),
  table(EXlsName.CRONS, [{ id: 'recoverJingLi', gap: 60 }]),
  table(EXlsName.WORLD_BASE, [{ id: 'compassBaoDi', content: 20 }]),
  addTo(
    EXlsName.BIG_LEVEL,
    range(1, 15).map((realm) => ({ id: 10 * realm, compassRate: Math.min(realm, MOST_FOLDS) })),
  ),
  table(EXlsName.RC, [
    {
      id: EStatusCode.COMPASS_BAG_FULL,
      type: 0,
      txt: t('乾坤袋已满，请先领取', 'The pouch is full. Claim its goods first.'),
    },
  ]),
];
