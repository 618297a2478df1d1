import { Heading, Panel, Rich } from '@/ui/kit';

/** A heading over lines of rich text, the child "lines". */
export const RulePanel = ({ tid }: { tid: string }) => (
  <Panel ground="dialog" width={600} height={420}>
    <Heading tid={tid} top={28} />
    <Rich name="lines" y={-36} width={520} height={290} lineHeight={46} />
  </Panel>
);
