import { EXlsName, gxls } from '@/game';
import '../../jmAccessor';

const GUIDE = 260;

export interface GuideEntry {
  name: string;
  text: string;
  frame: string;
}

/** The texts that explain the war, and its illustrated guide. Both are lists, unlike those of other rows. */
export function warGuide(): { overview: readonly string[]; entries: GuideEntry[] } {
  const row = gxls.getter.getByIdAndName(EXlsName.TXT_DESC, GUIDE) as unknown as
    | { source?: [paragraphs: string[]]; source3?: [entries: [name: string, text: string][]] }
    | undefined;
  const [pictures = []] = gxls.getter.getJmConfig().ruleIcon ?? [];
  return {
    overview: row?.source?.[0] ?? [],
    entries: (row?.source3?.[0] ?? []).map(([name, text], index) => ({ name, text, frame: pictures[index] ?? '' })),
  };
}
