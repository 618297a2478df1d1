import { Panel, type Place, size, Title } from '@/ui/kit';
import { ENTRY_HEIGHT, EntryList } from '../kit';

const MOST_ENTRIES = 5;
const HEIGHT = 76 + MOST_ENTRIES * ENTRY_HEIGHT;

/** A jade's entries ("current") beside those that it would get ("next"), under the heading `tid`. */
export const Comparison = ({ tid, ...place }: Place & { tid: string }) => (
  <Panel ground="dialog" width={632} height={HEIGHT} {...place}>
    <Title tid="GEAR_NOW" x={-152} y={HEIGHT / 2 - 36} size={size.large} />
    <Title tid={tid} x={152} y={HEIGHT / 2 - 36} size={size.large} />
    <EntryList name="current" x={-152} y={HEIGHT / 2 - 62} width={298} />
    <EntryList name="next" x={152} y={HEIGHT / 2 - 62} width={298} />
  </Panel>
);
