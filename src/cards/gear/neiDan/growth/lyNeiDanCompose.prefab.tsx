import { Backdrop, Emblem, Enter, full, ItemCell, Note, Panel, ref, size, TextButton, TitleBar } from '@/ui/kit';
import { CostButton } from '@/items/kit';
import { GearSlot } from '../../kit';
import { Flash } from '../../kit/flash';
import { LyNeiDanCompose } from './lyNeiDanCompose';

const PLACES = [[0, 250], [-226, -150], [226, -150]]; // prettier-ignore

export default (
  <node name="lyNeiDanCompose" {...full}>
    <LyNeiDanCompose places={ref('places')} />
    <Backdrop scene="innerPill" />
    <TitleBar />
    <node name="stage" y={120}>
      <Emblem art="innerPill" color="#ffb0c8" width={330} />
      <ItemCell name="result" scale={1.4} />
      <node name="places">
        <Enter from="pop" />
        {PLACES.map(([x, y]) => (
          <GearSlot x={x} y={y} scale={1.15} hint="ui:icon-concentration-orb" />
        ))}
      </node>
      <Flash />
    </node>
    <Panel bottom={60} width={672} height={290} safe>
      <Enter />
      <Note tid="NEI_DAN_COMPOUND_HINT" y={76} width={600} height={76} size={size.body} />
      <TextButton name="btnAdd" tid="GEAR_AUTO_ADD" y={-76} width={260} />
      <CostButton tid="NEI_DAN_COMPOUND" y={-50} />
    </Panel>
  </node>
);
