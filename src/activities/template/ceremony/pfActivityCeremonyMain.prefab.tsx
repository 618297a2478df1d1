import { DrawPanel, DrawPanelView } from '@/items/kit';
import {
  Countdown,
  CountdownView,
  Enter,
  full,
  Glow,
  IconButton,
  ink,
  Motes,
  type Place,
  ref,
  SignButton,
  size,
  Skeleton,
  Sprite,
  Title,
} from '@/ui/kit';
import { FloatingPrize } from '../../kit/floatingPrize';
import { Dressed } from './dressed';
import { PfActivityCeremonyMain } from './pfActivityCeremonyMain';

const PANEL = 286;

const Prize = ({ index, ...place }: Place & { index: number }) => (
  <FloatingPrize width={92} reach={9} seconds={3.4 + 0.5 * index} {...place} />
);

/** The loom under its lanterns, with a robe in front of the warp and four prizes beside it. */
export default (
  <node name="pfActivityCeremonyMain" {...full}>
    <PfActivityCeremonyMain
      timeL={ref('timeL', CountdownView)}
      panel={ref('draw', DrawPanelView)}
      figure={ref('stage/dressed')}
      shuttle={ref('stage/shuttle')}
      burst={ref('stage/burst', Skeleton)}
      prizes={ref('prizes')}
    />
    <node top={0} left={0} right={0} height={56}>
      <Sprite frame="ui:white" color="#0c1512" alpha={130} />
    </node>
    <Title name="robe" align="left" size={size.heading} color={ink.gold} left={24} top={4} width={420} height={48} />
    <Countdown name="timeL" right={24} top={12} />
    <node name="stage" top={64} bottom={PANEL} left={0} right={0}>
      <Enter from="pop" />
      <Motes reach={300} color="#ffd9e2" />
      <node name="loom" width={620} height={600}>
        <Sprite frame="sprite/ceremony/loom" />
      </node>
      <node name="lanterns" y={222}>
        {Array.from({ length: 8 }, (_, index) => (
          <node name="lantern" x={(index - 3.5) * 64} width={47} height={66}>
            <Sprite />
          </node>
        ))}
      </node>
      <Dressed y={-262} scale={0.56} />
      <node name="burst" y={-20} active={false}>
        <Skeleton path="spine/fx/petals.cinnabar" />
      </node>
      <node name="shuttle" y={-70} active={false}>
        <Glow width={260} color="#ffe2b8" />
        <node width={150} height={36}>
          <Sprite frame="sprite/ceremony/shuttle" />
        </node>
      </node>
    </node>
    <node name="prizes" top={64} bottom={PANEL} left={0} right={0}>
      <Prize index={0} x={-262} y={96} />
      <Prize index={1} x={262} y={96} />
      <Prize index={2} x={-262} y={-40} />
      <Prize index={3} x={262} y={-40} />
    </node>
    <SignButton name="btnLeft" sign="left" left={8} bottom={PANEL + 126} />
    <SignButton name="btnRight" sign="right" right={8} bottom={PANEL + 126} />
    <IconButton name="btnOdds" icon="ui:icon-magnifying-glass" tid="CEREMONY_ODDS" left={14} bottom={PANEL + 16} />
    <IconButton name="btnLog" icon="ui:icon-notebook" tid="CEREMONY_LOG" left={118} bottom={PANEL + 16} />
    <IconButton name="btnPreview" icon="ui:icon-third-eye" tid="CEREMONY_TRY" right={14} bottom={PANEL + 16} />
    <node bottom={14} width={672} height={260}>
      <Enter delay={0.15} />
      <DrawPanel oneTid="CEREMONY_ONE" tenTid="CEREMONY_TEN" skipKey="pfActivityCeremonyMain" />
    </node>
  </node>
);
