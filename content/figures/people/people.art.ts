import { atlas } from '../../art/source';
import type { Drawing } from '../../art/source';
import { lady } from './lady';
import { props } from './props';
import { seated } from './seated';
import { warrior } from './warrior';

const named = (owner: string, parts: Record<string, Drawing>) => Object.fromEntries(Object.entries(parts).map(([name, drawing]) => [`${owner}-${name}`, drawing]));

export default atlas('people', { ...named('warrior', warrior), ...named('lady', lady), ...named('seated', seated), ...named('prop', props) }, 1.2);
