import { CloseButton, Enter, Panel, type PrefabChildren, SignButton, size, Sprite, Title } from '@/ui/kit';
import { StandsOfLight } from '../bets/stands';

/** What the pop-ups of the tournament share: the lamps of its stands over a dark sheet with a title. */
export const PopUpSheet = ({ tid, height, children }: { tid: string; height: number; children: PrefabChildren }) => (
  <>
    <StandsOfLight y={height / 2 + 100} />
    <Panel name="sheet" ground="dialog" width={680} height={height}>
      <Enter />
      <node top={-46} width={600} height={92}>
        <Sprite frame="ui:ribbon" />
        <Title name="headline" tid={tid} y={4} size={size.heading} width={460} height={56} color="#fff1d4" />
      </node>
      {children}
      <SignButton name="btnClose" sign="close" right={8} top={38}>
        <CloseButton />
      </SignButton>
    </Panel>
  </>
);
