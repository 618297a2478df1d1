/*
 * A money cell anchored at its upper right corner, the point by which `PfMoneyList` positions it.
 */
import { MoneyItem } from './moneyItem';

export default <MoneyItem anchorX={1} anchorY={1} />;
