import {
  Backdrop,
  Emblem,
  Enter,
  full,
  IconButton,
  ink,
  Layout,
  Panel,
  size,
  Sprite,
  Text,
  Title,
  TITLE_BAR,
  TitleBar,
} from '@/ui/kit';
import { CostButton } from '@/items/kit';
import { LySTMain } from './lySTMain';
import { ShenTongCell, ShenTongLevel, ShenTongTitle } from './shenTongCells';

export default (
  <node name="lySTMain" {...full}>
    <LySTMain />
    <Backdrop scene="spells" />
    <node top={TITLE_BAR} bottom={710} left={0} right={0} safe>
      <Emblem color="#aab6ff" y={88} width={240}>
        <node name="picture" width={170} height={170}>
          <Sprite />
        </node>
      </Emblem>
      <IconButton name="btnSmelt" icon="ui:icon-fire-bowl" tid="PFSTRONGLIAN_0" top={24} right={36} />
      <node y={-70} width={480} height={60}>
        <Sprite frame="ui:title-plate" />
        <Title name="powerName" />
      </node>
      <node y={-131} width={640} height={46}>
        <Sprite frame="ui:tip" alpha={225} />
        <Text name="desc" size={size.small} width={608} height={36} />
      </node>
      <node name="levels" y={-196}>
        <Layout spacingX={10} />
        <ShenTongLevel />
      </node>
    </node>
    <Panel bottom={24} width={672} height={680} safe>
      <Enter />
      {[0, 1].flatMap((section) => [
        <ShenTongTitle name={`title${section}`} y={298 - 232 * section} />,
        <node name={`powers${section}`} y={186 - 232 * section}>
          <Layout spacingX={4} />
          <ShenTongCell />
        </node>,
      ])}
      <Text name="gain" y={-164} color={ink.good} width={620} height={36} />
      <CostButton bottom={26} />
    </Panel>
    <TitleBar tid="LYSTMAIN_0" />
  </node>
);
