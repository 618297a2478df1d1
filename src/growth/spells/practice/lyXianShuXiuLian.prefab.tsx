import { CostLine, CostLineView } from '@/items/kit';
import {
  Backdrop,
  Enter,
  Float,
  full,
  IconButton,
  ink,
  Motes,
  Note,
  Panel,
  ref,
  Rich,
  SignButton,
  size,
  Sprite,
  Text,
  TextButton,
  Title,
  TITLE_BAR,
  TitleBar,
} from '@/ui/kit';
import { Constellation, ConstellationView } from './constellation';
import { LyXianShuXiuLian } from './lyXianShuXiuLian';

export default (
  <node name="lyXianShuXiuLian" {...full}>
    <LyXianShuXiuLian box={ref('box', ConstellationView)} cost={ref('cost', CostLineView)} />
    <Backdrop scene="spells" />
    <node name="sky" top={TITLE_BAR} bottom={350} left={0} right={0} safe>
      <Enter from="pop" />
      <node width={1000} height={1000} y={-40} opacity={220}>
        <Sprite frame="ui:glow" color="#0a0c24" />
      </node>
      <node name="picture" width={520} height={520} y={-30} opacity={36}>
        <Sprite />
        <Float />
      </node>
      <Motes color="#b9c4ff" />
      <Title name="spellName" top={14} width={440} height={52} />
      <Text name="tier" top={66} width={300} height={34} color={ink.faint} />
      <Constellation y={-40} />
      <SignButton name="btnLeft" sign="left" left={12} y={-40} />
      <SignButton name="btnRight" sign="right" right={12} y={-40} />
      <IconButton name="btnTalent" icon="ui:icon-open-book" tid="LYXSDETAILS_1" right={36} top={24} />
    </node>
    <Panel bottom={24} width={672} height={320} safe>
      <Enter delay={0.15} />
      <Note name="progress" y={126} />
      <Rich name="desc" y={84} width={620} height={40} />
      <CostLine y={30} />
      <TextButton name="btnUp" y={-40} width={300} />
      <Title name="perfect" tid="LYXSXIULIAN_11" y={-14} size={size.title} />
      <Text name="bottom" y={-116} size={size.small} color={ink.gold} width={620} height={34} />
    </Panel>
    <TitleBar tid="LYXSXIULIAN_12" />
  </node>
);
