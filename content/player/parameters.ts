import { parameters } from '../parameters';

export default parameters({
  /** Seconds between two gains of cultivation. */
  xiuWeiInterval: 10,
  /** The least quality of pills that a red dot points to. */
  xiuWeiDanColor: 3,
  /** The bonus for players below the world's average level, as [levels behind, parts of 10000]. */
  medianLvAdd: [[0, 0], [5, 1000], [10, 2500], [20, 5000], [30, 10000]],
  nameChangeSpend: [[1202, 1]],
  sexChange: [[202, 200]],
  /** [channel, level from which it can be written to] */
  chatLvLimit: [[1, 3], [2, 1], [3, 3], [4, 10]],
  chatCd: 10,
}); // prettier-ignore
