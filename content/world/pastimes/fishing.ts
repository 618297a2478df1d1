import { parameters } from '../../parameters';
import { stones } from '../../social/tasks/goods';
import { ENERGY } from '../compass/cells';

/** The log's lines are those of the ponds in buildings. A line's `catch` multiplies the reward by up to five. */
export default parameters({ fishSpend: [[ENERGY, 20]], fishReward: [stones(600)] });
