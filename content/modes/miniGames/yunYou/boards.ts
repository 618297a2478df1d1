import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { EMiniGameType } from '@/modes/miniGames/board/boardRows';
import { CORE, JADE, LAMP, LANTERN, SAND, STAR_SOUL, STONES, THRESHOLD } from '../../../recharge/goods';
import { rewards } from '../../../recharge/sale';
import { table } from '../../../table';
import { COIN, id, SHOES } from './define';

/** What may lie on a stone. The amounts grow by half on the way to the top. */
const kinds: Record<string, Goods> = {
  c: [COIN, 20],
  C: [COIN, 60],
  s: [STONES, 15_000],
  k: [CORE, 400],
  t: [THRESHOLD, 3],
  i: [SAND, 1],
  j: [JADE, 8],
  h: [SHOES, 1],
  l: [LANTERN, 1],
  g: [STAR_SOUL, 3],
  /** A card flip, for each of whose boxes there are coins. */
  f: [COIN, 12],
};

/**
 * The stones of each board, from its bottom to its top. Something rare lies among every six, next to something poor, so
 * that the order of the steps matters. A board takes three pairs of shoes. It must give back far fewer, or a walk hardly
 * ever ends.
 */
const boards: { stones: string; chest: Goods[] }[] = [
  { stones: 'cskt jcif schk ctls kfcj tics gckh sfct lcjk fscC', chest: [[COIN, 200], [SHOES, 1], [LANTERN, 2]] },
  { stones: 'sctk fcji chsl kcft csgk jcit fhcs klct cfsj ikcC', chest: [[COIN, 200], [SHOES, 1], [STAR_SOUL, 2]] },
  { stones: 'cisj kcfh tcls fkci sjct hcgf cksi ltcj kfcs tchC', chest: [[COIN, 200], [SHOES, 1], [LAMP, 1]] },
]; // prettier-ignore

const chestId = (board: number) => id(100 + board);

export default [
  rewards(boards.map(({ chest }, board) => ({ id: chestId(board), goods: chest }))),
  table(
    EXlsName.YUN_YOU_REWARD_NEW,
    boards.flatMap(({ stones }, board) =>
      [...stones.replaceAll(' ', '')].map((kind, index, all) => {
        const [item, num] = kinds[kind]!;
        return {
          id: 100 * (board + 1) + index + 1,
          rounds: board + 1,
          hole: index + 1,
          reward: [[item, Math.floor(num * (1 + index / 80))]] satisfies Goods[],
          ...(kind === 'f' && { event: EMiniGameType.FAN_PAI }),
          ...(index === all.length - 1 && { passReward: chestId(board) }),
        };
      }),
    ),
    { reward: EXlsName.GLOBAL_ITEM, passReward: EXlsName.GLOBAL_REWARD },
  ),
];
