/*
 * Builds the page in two areas: the furnace with the artifact above it, and a panel with the day's
 * reward and the button. The controller reaches the nodes by name, so renaming fire, tName,
 * btnSign or timeL here breaks its refresh.
 */
import { Effect, Picture } from '@/cards/recruit/reveal/revealPieces';
import { GoodsRow, GoodsRowView } from '@/items/kit';
import {
  Countdown,
  CountdownView,
  Enter,
  Float,
  full,
  Glow,
  Note,
  Panel,
  ref,
  Sprite,
  TextButton,
  Title,
} from '@/ui/kit';
import { PfActivityArtifactSign } from './pfActivityArtifactSign';

/**
 * The button and the countdown both sit at the bottom of the panel and would overlap. That works
 * because the controller shows just one of them: the button before signing, the countdown
 * afterwards.
 */
export default (
  <node name="pfActivityArtifactSign" {...full}>
    <PfActivityArtifactSign
      goods={ref('goods', GoodsRowView)}
      timeL={ref('timeL', CountdownView)}
      picture={ref('picture', Sprite)}
    />
    <node top={50} bottom={284} left={0} right={0}>
      <Enter from="pop" />
      <node name="fire" y={-110}>
        <Glow color="#ff9a4a" width={760} y={60} />
        <Effect path="spine/fx/flames.ember" scale={1.5} opacity={190} />
      </node>
      <node name="picture" y={110} width={280} height={280}>
        <Sprite />
        <Float reach={10} />
      </node>
      <Picture name="furnace" frame="sprite/wishes/furnace" y={-206} width={560} height={330} />
      <Picture name="nameGround" frame="ui:shadow" y={-292} width={620} height={120} />
      <Title name="tName" y={-290} width={420} height={56} />
    </node>
    <Panel bottom={12} width={672} height={260}>
      <Enter delay={0.15} />
      <Note tid="FORGE_SIGNED" top={18} width={620} height={34} />
      <GoodsRow y={26} align="center" />
      <TextButton name="btnSign" tid="FORGE_TEND" bottom={12} width={260} />
      <Countdown name="timeL" bottom={28} />
    </Panel>
  </node>
);
