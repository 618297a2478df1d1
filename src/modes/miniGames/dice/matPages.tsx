import { Figure } from '@/cards/kit';
import { Enter, full, ink, Panel, type PrefabChildren, size, Text } from '@/ui/kit';

/** Somebody who speaks, above a page's list. */
export const MATPage = ({ name, says, children }: { name: string; says: string; children: PrefabChildren }) => (
  <node name={name} {...full}>
    <Figure name="host" top={196} x={-236} scale={0.26} />
    <Panel ground="rowPaper" name="speech" top={32} x={90} width={440} height={110}>
      <Enter delay={0.1} />
      <Text tid={says} size={size.body} color={ink.dark} width={400} height={92} />
    </Panel>
    {children}
  </node>
);
