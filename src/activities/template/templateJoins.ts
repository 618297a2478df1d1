import type { ETemplateActivity } from '@/core/constants/activities';
import type { SequenceLayerPriority } from '@/shell/popUps/popUp';
import type { RedPointName } from '@/shell/redPoints/redPointTreePlan';
import type { TemplateParts } from './templateTypes';

/** What one activity adds to the manager of all template activities. */
export interface TemplateJoin {
  type: ETemplateActivity;
  /** Red dots that are counted again when one of these members of the record arrives. */
  dots?: readonly [members: readonly (keyof TemplateParts)[], ...dots: RedPointName[]][];
  /** Keeps its record after the end, when the server no longer sends it, so that its last results can be seen. */
  isKept?: boolean;
  /** Closed when the turn ends. */
  layers?: readonly string[];
  /** Offered once after a login during the turn, if it is due then. */
  popUp?: { layerName: string; priority: SequenceLayerPriority; isDue(): boolean };
  /** Called with each pushed change before it is merged into the record, and with the same change afterwards. */
  beforeChange?(change: TemplateParts): void;
  onChange?(change: TemplateParts): void;
  /** Called when a record of the activity has arrived that was not there before. */
  onArrival?(): void;
}

export const templateJoins: TemplateJoin[] = [];

/** Call it in a file that `tempActivityMgr.ts` or the activity's own manager imports. */
export const joinTemplate = (join: TemplateJoin): void => void templateJoins.push(join);
