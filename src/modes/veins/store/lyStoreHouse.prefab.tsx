import {
  Bar,
  Enter,
  ETapButtonGroup,
  Float,
  Glow,
  ink,
  ItemCell,
  Motes,
  Note,
  Panel,
  ref,
  size,
  Sprite,
  TabRow,
  Text,
  TextButton,
  Title,
} from '@/ui/kit';
import { LyStoreHouse } from './lyStoreHouse';

/** The hollow tree, which fills with jade as trees are won. */
export default (
  <node name="lyStoreHouse">
    <LyStoreHouse content={ref('content')} tabs={ref('tabs', ETapButtonGroup)} />
    <node name="content" width={600} height={800}>
      <Enter from="pop" />
      <TabRow top={0} />
      <Panel ground="dialog" top={84} width={590} height={400}>
        <Glow color="#8ff0c8" width={420} />
        <node name="art" y={10} width={340} height={330}>
          <Sprite />
          <Float reach={3} />
        </node>
        <Motes color="#8ff0c8" reach={170} />
        <node name="badge" left={14} top={10} width={130} height={50}>
          <Sprite frame="ui:ribbon" />
          <Text name="discount" size={size.small} bold color={ink.onRed} y={3} width={110} height={32} />
        </node>
        <ItemCell name="jade" right={16} bottom={16} width={96} />
      </Panel>
      <Bar name="progress" look="jade" text="" top={502} width={540} />
      <node name="open" top={544} width={560} height={76}>
        <Note name="tip" color={ink.dark} width={560} height={70} />
      </node>
      <node name="done" top={544} width={560} height={76} active={false}>
        <Title tid="DONGTIAN_55" size={size.large} color={ink.darkTitle} width={520} height={50} />
      </node>
      <TextButton name="btnFree" tid="DONGTIAN_STORE_0" bottom={16} width={280} height={80} />
      <TextButton name="btnBuy" bottom={16} width={280} height={80} />
    </node>
  </node>
); // prettier-ignore
