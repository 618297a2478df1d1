import type { Layers } from '@/ui/frame/base/layers';
import type { AccountKind, EnterOptions } from '../session';

/** How the tour treats one layer or widget. Most need no note. */
export interface TourNote<Parameters = unknown> extends Pick<EnterOptions, 'at' | 'during' | 'home' | 'arrange'> {
  /** Rich unless given. */
  account?: AccountKind;
  /** Further parameters to open it with besides its example, by a name for each. */
  variants?: Record<string, Parameters | (() => Parameters)>;
  /** Opens it in place of `gui.openLayer`, for one that the game shows in another way. */
  open?(): unknown;
  /** Buttons that are not to be tapped, by node name, each with the reason. */
  avoid?: Record<string, string>;
  /** Findings of the tour or of the interruptions that are no faults here, each with the reason. */
  allow?: [finding: RegExp, reason: string][];
}

/** The default export of a file `*.tour.ts` beside the screens. Only tests load it, so it may use the realm. */
export type TourNotes = { [Name in keyof Layers]?: TourNote<Layers[Name]> } & Partial<
  Record<`pf${string}` | `lyCommonUI${string}` | 'scmain', TourNote>
>;

const files = import.meta.glob<TourNotes>('/src/**/*.tour.ts', { eager: true, import: 'default' });
const notes: Record<string, TourNote> = Object.assign({}, ...Object.values(files));

export const noteOn = (name: string): TourNote => notes[name] ?? {};
