import { EXlsName } from '@/config/xlsName';
import type { MainTab } from '@/core/constants/layers';
import { mainTaskId } from '../social/tasks/mainLine';
import { t, table } from '../table';
import type { Target } from './guidePaths';
import { azhao, guide, type Line, say, tap } from './guides';
import { pointId } from './points';

/** How a system is announced when its link opens. It also gets a reward in "lyFuncNotice". */
export interface Opening {
  /**
   * The first ones have numbers of their own; a new one goes by its link. Players' records and the order of the guides
   * depend on it, so never change it or use one again.
   */
  id?: number;
  icon: string;
  name: string;
  desc: string;
  /**
   * After the banner, the guide points at the system's button on a main tab and says what it is good for. Where that
   * button may be hidden, as for a timed event or a page of a card, it has `null` and only tells the way.
   */
  door: [tab: MainTab, button: Target | null, advice: string, more?: Partial<Line>];
  /** A first line for players who still lack something, which leads them to it. Give it and the door's line a condition. */
  before?: Line;
}

const textOf = (link: number) => 600000 + link;
const guideOf = (link: number) => 100000 + 10 * link;

/** The first line opens the tab. A later one must not, since that would close the screen to which the first has led. */
function linesTo([tab, button, advice, more]: Opening['door'], before?: Line): Line[] {
  const line = button ? tap(button, advice, more) : say(advice, more);
  return before ? [{ ...before, atLinkIds: tab }, line] : [{ ...line, atLinkIds: tab }];
}

/** The banner of a link, and the guide that follows it. */
export const opening = (link: number, { id = link, icon, name, desc, door, before }: Opening) => [
  table(EXlsName.FUNCTION_OPEN, [{ id, linkId: link, txtDesc: textOf(link), icon }], { txtDesc: EXlsName.TXT_DESC }),
  table(EXlsName.TXT_DESC, [{ id: textOf(link), name, desc }]),
  ...guide(EXlsName.GLOBAL_GUIDE, guideOf(link), azhao, [linesTo(door, before)]),
  // Guides that are triggered together play in the order of these ids, which is that of their banners.
  table(EXlsName.TRIGGER_NODE, [{ id: id + 1, type: 2, linkId: link, guide: guideOf(link) }]),
];

/** Buildings have no link. The first one opens with the main task that lights its lamp. */
const BUILDINGS_GUIDE = 100000;

export default [
  ...guide(EXlsName.GLOBAL_GUIDE, BUILDINGS_GUIDE, azhao, [
    [say(t('灯亮了！点过灯的地方都能进去，里头有故事，也有宝贝。', 'It burns! You can enter any place you have lit. Each has a story, and things to find.'))],
  ]), // prettier-ignore
  table(
    EXlsName.TRIGGER_NODE,
    [{ id: 1, type: 1, point: pointId('mainTask'), para: mainTaskId(1, 4), guide: BUILDINGS_GUIDE }],
    { linkId: EXlsName.LINK_TABLE, point: EXlsName.GLOBAL_POINT, guide: EXlsName.GLOBAL_GUIDE },
  ),
];
