import {
  Emblem,
  Enter,
  ETileListView,
  full,
  Grid,
  Panel,
  type PrefabChildren,
  ref,
  Rich,
  size,
  Stars,
  TextButton,
} from '@/ui/kit';
import { GearSlot, PickItem } from '../../kit';
import { Flash } from '../../kit/flash';
import { MixPage, type MixSettings } from './mixPage';

interface MixLayoutProps {
  name: string;
  settings: MixSettings;
  /** Where the places stand on the ring, in degrees from the right. */
  angles: number[];
  /** The text key of the main button. */
  action: string;
  children?: PrefabChildren;
}

const RADIUS = 184;

export const MixLayout = ({ name, settings, angles, action, children }: MixLayoutProps) => (
  <node name={name} {...full}>
    <MixPage settings={settings} grid={ref('grid', ETileListView)} places={ref('places')} />
    <node name="stage" top={40} bottom={510} width={720}>
      <Emblem art="magatama" color="#8ff0e0" width={230} />
      <Stars name="preview" y={-104} star={34} />
      <node name="places">
        <Enter from="pop" />
        {angles.map((degrees) => (
          <GearSlot
            x={RADIUS * Math.cos((degrees * Math.PI) / 180)}
            y={RADIUS * Math.sin((degrees * Math.PI) / 180)}
            hint="ui:icon-magatama"
          />
        ))}
      </node>
      <Flash name="success" />
      {children}
    </node>
    <Panel bottom={12} width={688} height={490}>
      <Enter />
      <Rich name="tDesc" top={20} width={640} height={52} size={size.small} />
      <Grid top={76} bottom={108} left={16} right={16} gap={14} empty>
        <node width={112} height={112}>
          <PickItem />
        </node>
      </Grid>
      <TextButton name="btnAdd" tid="GEAR_AUTO_ADD" metal="jade" x={-140} bottom={26} width={240} />
      <TextButton name="btnSure" tid={action} x={140} bottom={26} width={240} />
    </Panel>
  </node>
);
