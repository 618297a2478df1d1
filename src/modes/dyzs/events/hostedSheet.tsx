import { Figure } from '@/cards/kit';
import { CloseButton, Enter, Glow, Heading, Panel, type PrefabChildren, SignButton } from '@/ui/kit';

/** The sheet of an event, with its host standing behind it. Its heading is "heading", and its button "btnClose". */
export const HostedSheet = ({
  height,
  light = '#8fe0e8',
  children,
}: {
  height: number;
  light?: string;
  children?: PrefabChildren;
}) => (
  <node name="sheet" y={-160} width={672} height={height}>
    <Enter />
    <Glow color={light} y={height / 2 + 150} width={640} />
    <Figure y={height / 2 - 30} scale={0.55} />
    <Panel ground="dialog" width={672} height={height}>
      <Heading top={18} />
      <SignButton name="btnClose" sign="close" top={8} right={8}>
        <CloseButton />
      </SignButton>
      {children}
    </Panel>
  </node>
);
