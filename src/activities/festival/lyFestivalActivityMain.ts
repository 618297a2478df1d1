/*
 * Runs the festival's street: it shows the offered lanterns one after another, keeps their state
 * and times current, and opens their pages. init wires the doors once, then refresh redraws them
 * every second and on changes of the activity or its points. draw decides whether a lantern is
 * lit, and open repeats the checks at the tap, since the state may have changed after the last
 * redraw. The tree lantern follows the times of its own activity, the others those of the
 * festival.
 */
import { convertSecondToTime9, EMgr, gd, gmgr, gui, gutil_char, sprintf, sprintf_g } from '@/game';
import { fill, part, UIBase, UIType } from '@/ui';
import { analysisSpecialPoint } from '@/config/lookups/pointText';
import { ETemplateActivity } from '@/core/constants/activities';
import { conditionOf, linkRowOf } from '@/shell/links/linkTexts';
import { uiLink } from '@/shell/links/uiLink';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { PointEvent } from '@/shell/points/pointMgr';
import { TemplateActivityEvent } from '../template/templateEvents';
import { FestivalActivityAlert } from './greetings/festivalActivityAlert';
import { type FestivalActivityLayer, festivalDoors, TREE } from './festivalDoors';
import { festivalInfo } from './festivalRecord';
import { FestivalSub } from './festivalTypes';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** `layer` names the page that opens at once. */
    lyFestivalActivityMain: { layer?: string } | void;
  }
}

const FRAME = 1 / 60;
const PAGE_DELAY = 0.5;

/** The text of a name such as "FESTIVAL_DOORS,2": a key, the index in a list of texts, and what fills the text's places. */
export function nameOf(name: string): string {
  // "FESTIVAL_DOORS,2" gives the key FESTIVAL_DOORS and the fields ["2"]. With a list behind the
  // key, the third text is taken and nothing is left to fill in.
  const [key = '', ...fields] = name.split(',');
  const text = gutil_char<string | string[]>(key);
  // A name that leads to no text is shown as it stands.
  if (!text) return name;
  // A single text needs no index, so the first field already fills a place.
  if (typeof text === 'string') return sprintf(text, ...fields);
  const [index = 0, ...values] = fields;
  return sprintf(text[Number(index)] ?? '', ...values);
}

/**
 * Timestamps are in milliseconds. 1500 ms left count as 2 seconds, and a time that has passed
 * gives 0.
 */
const timeTo = (ts: number) => convertSecondToTime9(Math.max(0, Math.ceil((ts - gd.sysTs) / 1000)), true);

/** The festival's street, whose lanterns lead to its pages. */
export class LyFestivalActivityMain extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;

  /**
   * Chosen once, when the layer is made. A lantern left out here stays hidden, as the prefab
   * starts it inactive.
   */
  private readonly doors = festivalDoors.filter(({ link, frame }) => frame > 0 && uiLink.isOffered(link));

  override init(parameters?: { layer?: string }): void {
    this.on([TemplateActivityEvent.CHANGE_INFO, PointEvent.CHANGE], this.refresh);
    this.schedule(() => this.refresh(), 1);
    for (const door of this.doors) {
      fill(this, { [door.layer]: () => this.open(door), [`${door.layer}/name`]: nameOf(door.layerName) });
      redPointMgr.setRedPointNode(door.redPoint, part(this, `${door.layer}/dot`));
      // A door with frame 30 appears after half a second.
      this.scheduleOnce(() => fill(this, { [door.layer]: true }), door.frame * FRAME);
    }
    fill(this, { letter: () => gui.openLayer(FestivalSub.LETTER) });
    this.refresh();
    // Searched among the offered doors, so a page that is not offered does not open. open then
    // makes the same checks as for a tap.
    const asked = this.doors.find(({ layer }) => layer === parameters?.layer);
    if (asked) this.scheduleOnce(() => this.open(asked), PAGE_DELAY);
  }

  private refresh(): void {
    for (const door of this.doors) this.draw(door);
    fill(this, { letter: FestivalActivityAlert.instance.isShowPopWindow(FestivalSub.LETTER) });
  }

  private draw({ layer, link, art }: FestivalActivityLayer): void {
    const isTree = layer === TREE;
    const isOpen = uiLink.check(link);
    const { activityId, startTs = 0, endTs = 0 } = isTree ? treeInfo() : festivalInfo();
    // Both ends count as inside. For the other lanterns the link alone decides.
    const isInTime = !isTree || (!!activityId && startTs <= gd.sysTs && gd.sysTs <= endTs);
    const isLit = isOpen && isInTime;
    // On the festival's first days only the tree's own turn is missing, of which the player already knows.
    const isAhead = isTree && !!endTs && uiLink.checkLinkForPoint(link);
    fill(part(this, layer), {
      img66b: { frame: `festival:${art}${isLit ? '' : '-off'}` },
      imgLock: !isLit,
      time: { show: isLit && layer !== FestivalSub.PASS, text: sprintf_g('LYFESTIVALACTIVITY_34', timeTo(endTs)) },
      lbLock: { show: !isLit, text: isOpen || isAhead ? whenOpen(startTs, endTs) : whatOpens(link) },
    });
  }

  private open({ layer, link }: FestivalActivityLayer): void {
    if (!uiLink.check(link, true)) return;
    const { startTs = 0, endTs = 0 } = treeInfo();
    // The end is tested first. A tree without an end time falls to the next line and counts as not
    // yet begun.
    if (layer === TREE && endTs && gd.sysTs > endTs) return gui.tidTip('sameless_178');
    if (layer === TREE && (!endTs || gd.sysTs < startTs)) return gui.tidTip('LYFESTIVALACTIVITY_37');
    uiLink.open(link);
  }
}

const treeInfo = () => gmgr.get(EMgr.TEMPLATEACTIVITY).getInfoByType(ETemplateActivity.YFDZ);

/**
 * Without an end time there is nothing to count down to. Otherwise the start is still ahead, or
 * the activity's time is taken as over.
 */
function whenOpen(startTs: number, endTs: number): string {
  if (!endTs) return gutil_char('LYFESTIVALACTIVITY_37');
  return gd.sysTs < startTs ? sprintf_g('LYFESTIVALACTIVITY_38', timeTo(startTs)) : gutil_char('sameless_178');
}

/** "Breath 8 to open" */
function whatOpens(link: number): string {
  // The point is named as long as it blocks the link. Once it is reached, or if the link has none,
  // the condition of the link itself is given.
  const { point, para = 0 } = linkRowOf(link) ?? {};
  if (!point || uiLink.checkLinkForPoint(link)) return conditionOf(link);
  return analysisSpecialPoint(point, para).paraTxts.join(',') + gutil_char('sameless_93');
}
