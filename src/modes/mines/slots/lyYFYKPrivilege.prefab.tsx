import {
  ETileListView,
  Glow,
  ink,
  ItemCell,
  List,
  Mask,
  Motes,
  Panel,
  ref,
  size,
  Sprite,
  Text,
  TextButton,
} from '@/ui/kit';
import { LyYFYKPrivilege } from './lyYFYKPrivilege';

export default (
  <node name="lyYFYKPrivilege">
    <LyYFYKPrivilege content={ref('content')} list={ref('list', ETileListView)} />
    <node name="content" width={600} height={520}>
      <Panel ground="dialog" top={0} width={584} height={210}>
        <node width={572} height={198}>
          <Mask />
          <Glow color="#a8ffe0" width={380} />
          <node width={190} height={166}>
            <Sprite frame="mines:huge" />
          </node>
          <Motes color="#a8ffe0" reach={140} />
        </node>
      </Panel>
      <Text name="effect" top={222} color={ink.dark} size={size.small} width={560} height={68} />
      <List width={400} height={100} top={296} horizontal gap={5}>
        <ItemCell width={95} />
      </List>
      <node name="cover" top={296} width={400} height={100} active={false}>
        <Sprite frame="ui:cell-shade" />
      </node>
      <Text name="days" bottom={90} size={size.small} color={ink.darkFaint} width={400} height={32} />
      <TextButton name="btnBuy" tid="LYYFYKPRIVILEGE_2" bottom={8} width={260} height={76} />
    </node>
  </node>
);
