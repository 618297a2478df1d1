import {
  AttrList,
  Bar,
  ETileListView,
  Grid,
  ink,
  ItemCell,
  Panel,
  ref,
  size,
  Sprite,
  Text,
  TextButton,
  Title,
} from '@/ui/kit';
import { PickItem } from '../../kit';
import { Flash } from '../../kit/flash';
import { MAX_MATERIALS } from '../neiDanRules';
import { LyNeiDanStrength } from './lyNeiDanStrength';

export default (
  <node name="lyNeiDanStrength">
    <LyNeiDanStrength content={ref('content')} grid={ref('grid', ETileListView)} slots={ref('slots')} />
    <node name="content" width={620} height={960}>
      <ItemCell name="pfNDItem" x={-240} y={416} />
      <Title
        name="lbName"
        x={-168}
        y={452}
        align="left"
        width={440}
        height={46}
        size={size.heading}
        shadow="#00000000"
      />
      <Text name="lbLevel1" x={-168} y={410} align="left" color={ink.dark} />
      <Text name="lbLevel2" x={292} y={410} align="right" color={ink.darkGood} />
      <Bar look="gold" text="" x={62} y={374} width={460} />
      <AttrList onPaper y={344} width={592} />
      <Text name="lbTips" y={118} width={592} height={32} size={size.small} color={ink.darkFaint} />
      <node name="slots" y={38}>
        {Array.from({ length: MAX_MATERIALS }, (_, index) => (
          <ItemCell x={120 * (index - 2)}>
            <node name="hint" width={76} height={76} opacity={70}>
              <Sprite frame="ui:icon-concentration-orb" />
            </node>
          </ItemCell>
        ))}
      </node>
      <Panel ground="inset" bottom={92} width={612} height={358}>
        <Grid top={10} bottom={10} left={4} right={4} gap={6} empty="LYNEIDAN_74">
          <node width={112} height={112}>
            <PickItem />
          </node>
        </Grid>
      </Panel>
      <TextButton name="btnAdd" tid="GEAR_AUTO_ADD" metal="jade" bottom={10} width={280} />
      <TextButton name="btnQH" tid="NEI_DAN_STRENGTHEN" bottom={10} width={280} />
      <Flash x={-240} y={416} scale={0.8} />
    </node>
  </node>
);
