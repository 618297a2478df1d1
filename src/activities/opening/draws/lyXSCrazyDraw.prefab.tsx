import { Figure } from '@/cards/kit';
import {
  Backdrop,
  BigCard,
  CheckBox,
  Enter,
  Float,
  full,
  Glow,
  Layout,
  Motes,
  Panel,
  Rich,
  SignButton,
  size,
  Sprite,
  Text,
  TextButton,
  TITLE_BAR,
  TitleBar,
} from '@/ui/kit';
import { Caption } from '../caption';
import { LyXSCrazyDraw } from './lyXSCrazyDraw';

const SHELF = 600;

/** Four spirit cards float before their guardian. Each hides ten cards of its camp. */
export default (
  <node name="lyXSCrazyDraw" {...full}>
    <LyXSCrazyDraw />
    <Backdrop scene="spirits" />
    <Motes color="#d8c8ff" top={300} reach={340} />
    <node top={TITLE_BAR} bottom={SHELF} width={720} safe>
      <Glow x={-150} width={520} color="#c8a8ff" />
      <node x={-150} y={-246}>
        <Enter from="pop" />
        <Figure name="art" scale={0.66} />
      </node>
      <Caption name="lbRound" tid="LYXSSHILIANCHOU_TEXT" from="right" x={176} y={90} />
    </node>
    <Panel bottom={16} width={704} height={SHELF} safe>
      <Enter />
      <Rich name="lbTask" top={14} size={size.body} width={500} height={60} />
      <TextButton small name="btnGo" tid="LYXSSHILIANCHOU_GO" top={16} right={14} width={110} />
      <node name="tiles" y={10}>
        {['di', 'shui', 'huo', 'feng'].map((camp, index) => (
          <node name="tile" x={172 * index - 258} width={164} height={330}>
            <node name="back" y={36} width={160} height={224}>
              <Float reach={4} seconds={3 + index * 0.4} />
              <Sprite frame="ui:card-frame-3" />
              <Glow width={210} color="#b898ff" />
              <node width={96} height={96}>
                <Sprite frame={`ui:camp-${camp}`} />
              </node>
            </node>
            <node name="face" y={36} width={160} height={224}>
              <BigCard scale={0.8} />
              <SignButton name="btnAll" sign="help" top={-14} right={-14} />
            </node>
            <TextButton small name="btn" text="" bottom={0} width={156} />
          </node>
        ))}
      </node>
      <node name="btnJumpAnim" bottom={14} height={56}>
        <Layout spacingX={10} />
        <CheckBox mark="tick" width={32} />
        <Text tid="KIT_SKIP_ANIMATION" size={size.small} />
      </node>
    </Panel>
    <TitleBar />
  </node>
);
