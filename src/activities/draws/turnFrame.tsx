import { TAP_BAR } from '@/ui/controls/tabs/frame';
import { ChosenBackdrop, Countdown, full, ink, type PrefabChildren, size, Sprite, Title, TITLE_BAR } from '@/ui/kit';

/** The height of the strip with the turn's name and the time that is left. The pages begin below it. */
export const TURN_STRIP = 56;

interface TurnFrameProps {
  /** Names the label of the turn. */
  name: string;
  /** Things that stand behind the pages. */
  children?: PrefabChildren;
}

/** What a layer of tabs needs whose picture, name and end depend on the running turn. */
export const TurnFrame = ({ name, children }: TurnFrameProps) => (
  <node {...full}>
    <ChosenBackdrop />
    {children}
    <node name="content" top={TITLE_BAR} bottom={TAP_BAR} left={0} right={0} safe />
    <node name="strip" top={TITLE_BAR + 6} left={0} right={0} height={TURN_STRIP - 6} safe>
      <Sprite frame="ui:white" color="#0c1512" alpha={120} />
      <Title name={name} align="left" size={size.heading} color={ink.gold} left={24} width={400} height={48} />
      <Countdown name="timeL" right={24} />
    </node>
  </node>
);
