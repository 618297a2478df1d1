import cell from './pfMoneyItem.prefab';
import { PfMoneyList } from './pfMoneyList';

/** Beside a title there is room for one column. */
export default (
  <node name="pfMoneyList" anchorY={1}>
    <PfMoneyList pfMoneyItem={cell} singleMax={1} />
  </node>
);
