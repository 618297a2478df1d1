import {
  CloseButton,
  Emblem,
  Enter,
  Panel,
  type PrefabChildren,
  type PrefabElement,
  SignButton,
  size,
  Sprite,
  Title,
} from '@/ui/kit';
import { BestGood } from './bestGood';

interface OfferSheetProps {
  /** The key of the title; the screen can also fill "headline". */
  tid?: string;
  /** The emblem's picture. Without one it is a `BestGood`, which the screen fills. */
  art?: string;
  /** The colour of its light. */
  color?: string;
  /** Shown over the emblem, such as a card's figure. */
  hero?: PrefabElement;
  children: PrefabChildren;
}

/** The look of an offer that pops up: an emblem and a title over a dark sheet, which holds the children. */
export const OfferSheet = ({ tid, art, color, hero, children }: OfferSheetProps) => (
  <>
    <node name="showcase" y={330}>
      <Enter from="pop" />
      {art ? <Emblem art={art} color={color} width={360} /> : <BestGood color={color} />}
      {hero}
    </node>
    <node y={96} width={620} height={100} opacity={215}>
      <Sprite frame="ui:ink-stroke" />
    </node>
    <Title name="headline" tid={tid} y={96} size={size.title} width={600} height={76} />
    <Panel name="sheet" ground="dialog" y={-260} width={672} height={480}>
      <Enter />
      {children}
    </Panel>
    <SignButton name="btnClose" sign="close" x={300} y={520}>
      <CloseButton />
    </SignButton>
  </>
);
