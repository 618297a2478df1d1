import { Figure } from '@/cards/kit';
import { Enter, full, ink, Panel, type PrefabChildren, type PrefabElement, size, Sprite, Text } from '@/ui/kit';

/** Room for a list on the slab. */
export const ON_SLAB = { top: 20, bottom: 34, width: 668 };

interface MATPageProps {
  name: string;
  /** The text key of what the host says. */
  says: string;
  list: PrefabElement;
  /** The page's component. */
  children: PrefabChildren;
}

/** Somebody who speaks, behind a large stone that holds the page's list. */
export const MATPage = ({ name, says, list, children }: MATPageProps) => (
  <node name={name} {...full}>
    {children}
    <Figure name="host" top={204} x={-236} scale={0.26} />
    <Panel ground="rowPaper" name="speech" top={32} x={90} width={440} height={110}>
      <Enter delay={0.1} />
      <Text tid={says} size={size.body} color={ink.dark} width={400} height={92} />
    </Panel>
    <node name="slab" top={196} bottom={4} width={708}>
      <Enter />
      <Sprite frame="dice:slab" />
      {list}
    </node>
  </node>
);
