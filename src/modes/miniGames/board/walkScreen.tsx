import { CostButton } from '@/items/kit';
import {
  Backdrop,
  CheckButton,
  Enter,
  full,
  ink,
  Panel,
  type PrefabChildren,
  size,
  Sprite,
  Text,
  TITLE_BAR,
  TitleBar,
} from '@/ui/kit';
import { STEP_SLOTS } from './boardRows';
import { WalkBoard } from './walkBoard';

const FOOT = 236;

const StepSlot = ({ index }: { index: number }) => (
  <node name={`btnStep${index + 1}`} x={-280 + 104 * index} y={22} width={96} height={112}>
    <Sprite frame="ui:paper-inset" />
    <node name="foot">
      <node y={14} width={58} height={58}>
        <Sprite frame="ui:icon-footprint" />
      </node>
    </node>
    <Text name="num" y={-34} size={size.large} bold color={ink.gold} outline={2} outlineColor={ink.rim} />
  </node>
);

interface WalkScreenProps {
  name: string;
  scene: string;
  /** The height of what stands between the title and the board. */
  head: number;
  children: PrefabChildren;
}

/** The screen of a `WalkLayer`. Its children are the layer and whatever else stands around the board. */
export const WalkScreen = ({ name, scene, head, children }: WalkScreenProps) => (
  <node name={name} {...full}>
    <Backdrop scene={scene} />
    <WalkBoard top={TITLE_BAR + head} bottom={FOOT} safe />
    <Panel name="foot" ground="dialog" bottom={0} width={720} height={FOOT} safe>
      <Enter />
      {Array.from({ length: STEP_SLOTS }, (_, index) => (
        <StepSlot index={index} />
      ))}
      <CostButton name="appraise" tid="WALK_APPRAISE" x={236} y={26} width={220} />
      <CheckButton name="btnSkip" tid="WALK_SKIP" x={-222} y={-76} width={220} />
    </Panel>
    {children}
    <TitleBar />
  </node>
);
