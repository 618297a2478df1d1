import { Heading, Layout, Panel } from '@/ui/kit';
import { EntryList } from '../../kit';

/** A heading over a list of entries. The panel grows with the list. */
export const RulePanel = ({ tid }: { tid: string }) => (
  <Panel ground="dialog" width={560}>
    <Layout type="column" spacingY={16} paddingTop={28} paddingBottom={32} />
    <Heading tid={tid} />
    <EntryList width={500} roomy />
  </Panel>
);
