import { EMgr, gmgr, eventDispatcher, EXlsName, gui, gutil_char, gxls, isShowActiv } from '@/game';
import { fightHangUpTags } from '@/battle/sim/kinds/fightProto';
import { isMainTab } from '@/core/constants/layers';
import { isWhite } from '@/core/start/featureSwitches';
import { getPointStr } from '@/config/lookups/pointText';
import type { OnOpened } from '@/ui/frame/base/layers';
import { hasPrefab } from '@/engine/assets/prefabs';
import { pointMgr } from '../points/pointMgr';
import { tapServices } from '@/ui/controls/tabs/tapServices';
import { isOpenDayEnough } from '../time/serverOpening';
import { linkGuards } from './linkGuards';
import { linkIdOf } from './linkNames';
import type { LayerRow, LinkRow } from './linkRows';
import { openDayOf } from './openDays';
import { type MapPosition, nearestLink, placeOfLink } from './places';

/** A link id, as a number or a string, or the name of a layer or of its tab, such as "lyRWMain:1". */
export type LinkTarget = number | string;

declare module '@/core/events/gameEvents' {
  interface GameEvents {
    /** Asks the main screen to show a tab, by default the current one. */
    'scMain-bottomBtn': { layerName?: string; param?: unknown };
    /** Asks the player's figure to walk to a position. */
    'world-world-guide': MapPosition;
  }
}

/** The guide layers stay open during navigation. */
const KEPT_LAYERS: readonly string[] = ['lyGuide', 'lyGuideLow', 'lyDilog'];
/** This layer opens for a building's button, which may have to be unlocked first. */
const BUILDING_BOSS = 'lyFLJTMain';

const isLayerName = (target: LinkTarget): target is string => typeof target === 'string' && target.startsWith('ly');

const linkRow = (id: number | undefined): LinkRow | undefined => gxls.getter?.getByIdAndName(EXlsName.LINK_TABLE, id);
const layerRow = (name: string): LayerRow | undefined => gxls.getter?.getByIdAndName(EXlsName.GLOBAL_LAYER, name);

/** A tab stands for its link. */
const withoutTab = (target: LinkTarget): LinkTarget =>
  typeof target === 'string' && target.includes(':') ? (linkIdOf(target, layerRow) ?? target) : target;

/** The remaining steps of a navigation. */
interface Jump {
  links: number[];
  done?: OnOpened;
  param: unknown;
}

/**
 * Checks which screens the player has unlocked, and navigates to them.
 *
 *     uiLink.isOffered('lyZMMain')        // for a door that shows while it is locked
 *     uiLink.check('lyRWMain:1')          // for a door that shows once it is open
 *     uiLink.open('lyBag')                // tells the player why not, if it is closed
 *     uiLink.goto('lyZSD', undefined, data)  // leaves what is open, and goes by the screens that lead there
 */
class UILink {
  private _data: Jump | null = null;
  private _guide: { linkId: number; pos: MapPosition } | null = null;
  private _hold: { layerName: string } | null = null;

  // --- What is open

  /** Whether the screen is part of the game at all, open or locked: it is built, and the server hasn't switched it off. */
  isOffered(target: LinkTarget): boolean {
    const layer = isLayerName(target) ? target : (linkRow(Number(target))?.key ?? '');
    return hasPrefab(layer) && isShowActiv(layer);
  }

  /** Whether a link is unlocked; `showTips` shows the reason if not. A link to an unbuilt layer is always locked. */
  checkLink(id: number, showTips = false): boolean {
    const row = linkRow(id);
    if (row?.key && !isBuilt(row.key, showTips)) return false;
    if (!isWhite()) {
      if (!isShowActiv(row?.key ?? '')) return false;
      if (!this.checkLinkForOpenDay(id, showTips)) return false;
      if (!this.checkLinkForPoint(id)) {
        if (showTips) gui.showTips(getPointStr(row!.point!, row!.para ?? 0) + gutil_char('sameless_93'));
        return false;
      }
    }
    return true;
  }

  checkLinkForOpenDay(id: number, showTips = false): boolean {
    const day = openDayOf(linkRow(id));
    if (day < Infinity) return isOpenDayEnough(day, showTips);
    if (showTips) gui.tidTip('LYJZFYMAIN_23');
    return false;
  }

  checkLinkForPoint(id: number): boolean {
    const { point, para = 0 } = linkRow(id) ?? {};
    return !point || pointMgr.check(point, Number(para));
  }

  /** Like `checkLink`, but its parent links must be unlocked too. */
  checkLink_strict(id: number): boolean {
    return this.way(id).every((link) => this.checkLink(link));
  }

  /**
   * Checks a link, a layer or one of its tabs. A name without a link counts as open, because red dots check each
   * segment of their name.
   */
  check(name: LinkTarget, showTips = false, tab?: number): boolean {
    const target = withoutTab(name);
    if (typeof target === 'number') return this.checkLink(target, showTips);
    const row = layerRow(target);
    const link = tab === undefined ? row?.lowestLinkId || row?.linkId : row?.linkIds?.[tab];
    return link ? this.checkLink(link, showTips) : !showTips || !isLayerName(target) || isBuilt(target, true);
  }

  /** Whether any of the layer's tabs is open, and the link's own condition is met. */
  checkLyWithLinkIds(layer: string, link?: number): boolean {
    if (link && !this.checkLinkForPoint(link)) return false;
    const tabs = layerRow(layer)?.linkIds?.filter(Boolean) ?? [];
    return !tabs.length || tabs.some((tab) => this.checkLink(tab));
  }

  // --- Going there

  /** Opens the target above the current screens. Returns false if it is locked. */
  open(name: LinkTarget, done?: OnOpened, param?: unknown): boolean | void {
    const target = withoutTab(name);
    const layer = isLayerName(target) ? layerRow(target) : undefined;
    if (isLayerName(target) && !layer?.linkId) return this.show(target, param, done);
    const id = layer?.linkId ?? Number(target);
    const row = linkRow(id);
    if (!row?.key) return isMissing(target);
    if (!this.checkLink(layer?.lowestLinkId || id, true) || linkGuards[id]?.() === false) return false;
    if (this.isFighting(row.key)) return;
    const parameter = parameterOf(row, param);
    if (isMainTab(row.key)) {
      this.closeAll();
      eventDispatcher.dispatchEvent('scMain-bottomBtn', { layerName: row.key, param: parameter });
      done?.();
    } else if (!this.show(row.key, parameter, done)) return false;
  }

  /**
   * Navigates to the target through its parent screens and closes all others. Returns false if any of them is locked.
   */
  goto(name: LinkTarget, done?: OnOpened, param?: unknown): boolean {
    const target = withoutTab(name);
    const id = isLayerName(target) ? layerRow(target)?.linkId : Number(target);
    if (isLayerName(target) && !id) return this.show(target, param, done);
    const links = this.way(Number(id));
    if (!links.length) return isMissing(target);
    const keep = [...KEPT_LAYERS];
    for (const link of links.toReversed()) {
      const key = linkRow(link)?.key;
      if (!key) return isMissing(link);
      if (!this.checkLink(link, true) || linkGuards[link]?.() === false) return false;
      keep.push(key);
    }
    this.closeAll(keep);
    this.clear();
    this._data = { links, done, param };
    this._link();
    return true;
  }

  /** Closes all other layers and the battle that is shown. */
  private closeAll(keep = KEPT_LAYERS): void {
    const fights = gmgr.get(EMgr.FIGHT);
    if (fights?.fighting) fights.close();
    gui.closeLayer('all', keep);
  }

  /** The chain of links that leads to a link, ending with the link itself. */
  private way(id: number): number[] {
    const links: number[] = [];
    for (let next: number | undefined = id; next && next > 0 && !links.includes(next);) {
      links.unshift(next);
      const depend: LinkRow['depend'] | undefined = linkRow(next)?.depend;
      next = Array.isArray(depend) ? nearestLink(depend, (link) => this.checkLink(link)) : depend;
    }
    return links;
  }

  /** Runs the next step of the navigation. */
  private _link(): void {
    const link = this._data?.links.shift();
    const row = linkRow(link);
    if (!link || !row) return this.finish();
    if (!row.guidePos) return this.enter(row);
    const pos = placeOfLink(row);
    if (!pos) return void isMissing(`the place of link ${link}`);
    this._guide = { linkId: link, pos };
    eventDispatcher.dispatchEvent('world-world-guide', pos);
  }

  private enter(row: LinkRow): void {
    const jump = this._data;
    const param = parameterOf(row, jump?.param);
    if (this.isFighting(row.key)) return;
    if (isMainTab(row.key)) {
      this._hold = { layerName: row.key };
      eventDispatcher.dispatchEvent('scMain-bottomBtn', { layerName: row.key, param });
      return;
    }
    // Another jump may have begun by the time the layer is open.
    const isOpening = this.show(row.key, param, () => this._data === jump && this._link());
    if (!isOpening) this.clear();
  }

  private finish(): void {
    const done = this._data?.done;
    this.clear();
    done?.();
  }

  /**
   * Called when the player's figure arrives at a position. If a navigation was waiting for it, continues that and
   * returns true. Without a position, the walk was cancelled.
   */
  checkPos(pos?: MapPosition): boolean {
    if (!this._guide) return false;
    if (!pos) {
      this.clear();
      return false;
    }
    const { linkId, pos: goal } = this._guide;
    if (pos.x !== goal.x || pos.y !== goal.y || (pos.worldId ?? goal.worldId) !== goal.worldId) return false;
    this._guide = null;
    this.enter(linkRow(linkId)!);
    return true;
  }

  /** Called when the main screen has shown a tab. */
  next(layerName: string, _isGuiding?: boolean): void {
    if (this._hold?.layerName !== layerName) return;
    this._hold = null;
    this._link();
  }

  /** Cancels the navigation, because the main screen couldn't show the tab. */
  clear(): void {
    this._data = null;
    this._guide = null;
    this._hold = null;
  }

  /** If the screen has a battle running in the background, shows that battle instead and ends the navigation. */
  private isFighting(key: string): boolean {
    const battles = fightHangUpTags[key];
    if (!battles || !gmgr.get(EMgr.FIGHT_DATA)?.checkHangUpFight(battles)) return false;
    if (this._data) this.finish();
    return true;
  }

  private show(layer: string, param: unknown, done?: OnOpened): boolean {
    if (!isBuilt(layer, true)) return false;
    if (layer === BUILDING_BOSS) this.go_lyFLJTMain(layer, param as { btnId: number }, done);
    else gui.openLayer(layer, param, done);
    return true;
  }

  /** Opens a building's boss layer, or offers to unlock the button that leads there. */
  go_lyFLJTMain(layer: string, param: { btnId: number }, done?: OnOpened): void {
    const row = gxls.getter.getByIdAndName(EXlsName.BUILD_JUMP, param?.btnId);
    if (!row) return;
    const { id, buildId, para } = row;
    if (!Array.isArray(para) || gmgr.get(EMgr.WAN_JIE)?.getNpcInfo(buildId)?.unlockBtns?.includes(id)) {
      gui.openLayer(layer, param, done);
    } else {
      gui.openLayer('lyBuildingSpendTips', {
        buildLockSpend: para,
        cb: () => gmgr.get(EMgr.BUILDING_EVENT)?.unLockNpcBtn(buildId, id),
      });
    }
  }
}

function isBuilt(layer: string, showTips: boolean): boolean {
  if (hasPrefab(layer)) return true;
  if (showTips) gui.tidTip('sameless_105');
  return false;
}

/** A missing row is a fault in the tables, so it is reported to developers. */
function isMissing(what: LinkTarget): false {
  console.warn(`there is no way to ${what}`);
  return false;
}

const parameterOf = ({ param }: LinkRow, given: unknown): unknown =>
  param === '?' ? given : param ? JSON.parse(param) : undefined;

export const uiLink = new UILink();

tapServices.uiLink = uiLink;
