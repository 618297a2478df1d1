import { EditMaxLen } from '@/core/constants/texts';
import { CostLine, CostLineView } from '@/items/kit';
import { EditBox, ETileListView, Field, Grid, ink, ref, size, Sprite, Text, TextButton } from '@/ui/kit';
import { LyZMCreate } from './lyZMCreate';

const Logo = () => (
  <node name="logoCell" width={104} height={120}>
    <node name="select" width={112} height={126} active={false}>
      <Sprite frame="ui:select-frame" />
    </node>
    <node name="logo" width={92} height={105}>
      <Sprite />
    </node>
    <node name="lock" width={100} height={34} y={-34}>
      <Sprite frame="ui:tip" />
      <Text name="txt" size={size.note} width={94} height={28} />
    </node>
  </node>
);

export default (
  <node name="lyZMCreate">
    <LyZMCreate
      content={ref('content')}
      grid={ref('grid', ETileListView)}
      editName={ref('editName', EditBox)}
      cost={ref('cost', CostLineView)}
    />
    <node name="content" width={640} height={836}>
      <node name="preview" top={4} width={130} height={148}>
        <Sprite />
      </node>
      <Field name="editName" top={164} width={460} height={72} align="center" maxLength={EditMaxLen.SECT_NAME} />
      <Grid
        top={250}
        bottom={170}
        left={20}
        right={20}
        layout={{ auto_arrange: false, column: 5, gap_x: 14, gap_y: 14 }}
      >
        <Logo />
      </Grid>
      <node name="price" bottom={92} width={600} height={66}>
        <Text name="costName" top={0} size={size.small} color={ink.darkFaint} width={560} height={30} />
        <CostLine onPaper top={30} />
      </node>
      <node name="vip" bottom={150} width={600} height={36}>
        <Text name="vipText" size={size.small} width={400} height={32} />
        <TextButton name="btnVip" small tid="LYZMCREATE_7" metal="jade" right={20} />
      </node>
      <TextButton name="btnOk" tid="OK" bottom={8} width={260} />
    </node>
  </node>
);
