/*
 * Lays out the event dialog: an animation behind a masked, scrolling area of icons, a button that
 * leads to the events, and an automatic closing switch below the panel.
 */
import {
  CheckBox,
  CloseButton,
  Enter,
  Mask,
  Note,
  Panel,
  ref,
  ScrollFade,
  ScrollView,
  SignButton,
  size,
  Skeleton,
  Sprite,
  Text,
  TextButton,
  Title,
} from '@/ui/kit';
import { LyLPEvent } from './lyLPEvent';

/**
 * `content` hangs from its top edge (`anchorY` 1) at y 150, the top of the 300 high view, so extra
 * rows extend it downwards. `ceil` is an inactive pattern that `LyLPEvent` copies for each event.
 * `autoClose` stands outside the panel and is shown only during automatic spinning.
 */
export default (
  <node name="lyLPEvent">
    <LyLPEvent content={ref('content')} ceil={ref('ceil')} skt={ref('skt', Skeleton)} />
    <Panel ground="dialog" width={620} height={640}>
      <Enter from="pop" />
      <node name="skt" y={54}>
        <Skeleton path="spine/compass/omen" />
      </node>
      <Title tid="LP_EVENTS" size={size.title} y={262} />
      <SignButton name="btnClose" sign="close" top={14} right={14}>
        <CloseButton />
      </SignButton>
      <node name="view" y={44} width={540} height={300}>
        <Mask />
        <ScrollView content={ref('./content')} />
        <ScrollFade />
        <node name="content" y={150} width={540} height={300} anchorY={1} />
      </node>
      <node name="ceil" width={118} height={118} active={false}>
        <Sprite />
      </node>
      <Text tid="LP_EVENTS_HINT" y={-150} width={540} height={40} />
      <TextButton name="btn" tid="LP_GO" y={-236} width={280} />
    </Panel>
    <node name="autoClose" y={-366}>
      <CheckBox name="btnCheck" x={-210} mark="tag" width={44} />
      <Text tid="LP_AUTO_CLOSE" align="left" x={-176} />
      <Note name="lbTip" align="right" x={240} />
    </node>
  </node>
);
