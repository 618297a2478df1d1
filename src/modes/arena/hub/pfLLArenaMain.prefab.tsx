import {
  full,
  Glow,
  Layout,
  Mask,
  outlined,
  ref,
  ScrollFade,
  ScrollView,
  size,
  Skeleton,
  Sprite,
  Text,
  Title,
} from '@/ui/kit';
import { GAP, LOWEST, PfLLArenaMain } from './pfLLArenaMain';

const WINDOW = { width: 680, height: LOWEST };

/** Each place is seen through a window onto its own scene. */
export default (
  <node name="pfLLArenaMain" {...full}>
    <PfLLArenaMain view={ref('view')} places={ref('places')} />
    <node name="view" top={0} bottom={8} left={0} right={0}>
      <Mask />
      <ScrollView content={ref('./places')} />
      <ScrollFade />
      <node name="places" anchorY={1} top={0} width={720}>
        <Layout type="column" spacingY={GAP} paddingTop={6} paddingBottom={8} />
        <node name="place" {...WINDOW}>
          <node name="pane" {...full}>
            <Mask />
            <node name="scene" width={720} height={1440}>
              <Sprite />
            </node>
            <node name="duellists" x={96} y={-34}>
              <Glow y={50} width={420} height={220} color="#ffe0a0" />
              <node x={-72} scale={0.2}>
                <Skeleton path="spine/liHui/nanzhu" />
              </node>
              <node x={72} scaleX={-0.2} scaleY={0.2}>
                <Skeleton path="spine/liHui/nvzhu" />
              </node>
            </node>
            <node name="trophy" x={96} y={24} width={130} height={130}>
              <Glow width={330} color="#ffeab8" />
              <node {...full}>
                <Sprite frame="ui:icon-laurels-trophy" />
              </node>
            </node>
          </node>
          <node {...full}>
            <Sprite frame="arena:window" />
          </node>
          <Title
            name="mode"
            x={-312}
            bottom={44}
            align="left"
            size={size.title}
            width={520}
            height={64}
            {...outlined}
          />
          <Text name="lb" x={-312} bottom={15} align="left" size={size.small} width={600} height={34} {...outlined} />
          <node name="lock" x={286} bottom={30} width={56} height={56}>
            <Sprite frame="ui:sign-lock" />
          </node>
          <node name="corner" x={312} top={8} width={40} height={40} />
        </node>
      </node>
    </node>
  </node>
);
