import { CloseButton, Emblem, Enter, Panel, type PrefabChildren, SignButton, Sprite, Title } from '@/ui/kit';

interface OfferPanelProps {
  tid: string;
  art: string;
  color: string;
  height: number;
  children: PrefabChildren;
}

/** The frame of an offer: a dark panel below an emblem and a ribbon with the title. */
export const OfferPanel = ({ tid, art, color, height, children }: OfferPanelProps) => (
  <Panel ground="dialog" y={-100} width={672} height={height}>
    <Emblem art={art} color={color} ring="petals" top={-240} width={250}>
      <Enter from="pop" />
    </Emblem>
    <node name="ribbon" top={-36} width={460} height={84}>
      <Sprite frame="ui:ribbon" />
      <Title tid={tid} y={4} color="#fff1d4" width={340} height={60} />
    </node>
    <SignButton name="btnClose" sign="close" top={6} right={6}>
      <CloseButton />
    </SignButton>
    {children}
  </Panel>
);
