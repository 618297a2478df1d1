import { Enter, full, ink, Panel, type PrefabChildren, size, Sprite, Text, Float } from '@/ui/kit';

/** Somebody who speaks, above a page's list. */
export const MATPage = ({
  name,
  who,
  says,
  children,
}: {
  name: string;
  who: string;
  says: string;
  children: PrefabChildren;
}) => (
  <node name={name} {...full}>
    <node name="who" top={20} x={-236} width={170} height={170}>
      <Sprite frame={who} />
      <Float reach={5} />
    </node>
    <Panel ground="rowPaper" name="speech" top={46} x={90} width={440} height={110}>
      <Enter delay={0.1} />
      <Text tid={says} size={size.body} color={ink.dark} width={400} height={92} />
    </Panel>
    {children}
  </node>
);
