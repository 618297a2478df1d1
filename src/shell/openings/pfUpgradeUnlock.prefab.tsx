/*
 * A column with a single line, which `PfUpgradeUnlock` fills first and copies for further lines,
 * so it must stay the first child.
 */
import { Layout, ref, Rich } from '@/ui/kit';
import { PfUpgradeUnlock } from './pfUpgradeUnlock';

export default (
  <node name="pfUpgradeUnlock" width={560} height={40}>
    <PfUpgradeUnlock desC={ref('desC')} />
    <node name="desC" width={560} height={40} anchorY={1} y={20}>
      <Layout type="column" spacingY={10} />
      <node name="line" width={560} height={40}>
        <Rich name="txt" />
      </node>
    </node>
  </node>
);
