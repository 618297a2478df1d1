import { EMgr, gmgr, eventDispatcher, EXlsName, getServerOpenDay, gui, gutil_char, gxls, isShowActiv } from '@/game';
import { fightHangUpTags } from '@/battle/sim/kinds/fightProto';
import { HeadLayers } from '@/core/constants/layers';
import { isWhite } from '@/core/start/featureSwitches';
import { getPointStr } from '@/config/lookups/pointText';
import type { OnOpened } from '@/ui/frame/base/layers';
import { hasPrefab } from '@/engine/assets/prefabs';
import { pointMgr } from '../points/pointMgr';
import { tapServices } from '@/ui/controls/tabs/tapServices';
import { serverOpenTs } from '../time/serverOpening';
import type { LayerRow, LinkRow } from './linkRows';
import { type MapPosition, nearestLink, placeOfLink } from './places';

/** A link's id, also as text, or the name of a layer. */
export type LinkTarget = number | string;

declare module '@/core/events/gameEvents' {
  interface GameEvents {
    /** The main screen is to show one of its tabs; the one that it shows when there is no name. */
    'scMain-bottomBtn': { layerName?: string; param?: unknown };
    /** The player's figure is to walk to a place. */
    'world-world-guide': MapPosition;
  }
}

/** The tutorial stays while it leads the player from screen to screen. */
const KEPT_LAYERS: readonly string[] = ['lyGuide', 'lyGuideLow', 'lyDilog'];
/** Opens for one button of a building, which may have to be unlocked first. */
const BUILDING_BOSS = 'lyFLJTMain';

const isMainTab = (layer: string) => (HeadLayers as readonly string[]).includes(layer);
const isLayerName = (target: LinkTarget): target is string => typeof target === 'string' && target.startsWith('ly');

const linkRow = (id: number | undefined): LinkRow | undefined => gxls.getter?.getByIdAndName(EXlsName.LINK_TABLE, id);
const layerRow = (name: string): LayerRow | undefined => gxls.getter?.getByIdAndName(EXlsName.GLOBAL_LAYER, name);

/** Steps of a jump that are still to come. */
interface Jump {
  links: number[];
  done?: OnOpened;
  param: unknown;
}

/**
 * Which screens are open to the player, and the ways there.
 *
 *     uiLink.isOffered('lyZMMain')        // for a door that shows while it is locked
 *     uiLink.checkLink(2001)              // for a door that shows once it is open
 *     uiLink.open('lyBag')                // tells the player why not, if it is closed
 *     uiLink.goto(2004, undefined, data)  // leaves what is open, and goes by the screens that lead there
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

  /** With `showTips` the player is told why not. A link to a layer that isn't built is closed to everybody. */
  checkLink(id: number, showTips = false): boolean {
    const row = linkRow(id);
    if (row?.key && !isBuilt(row.key, showTips)) return false;
    if (!isWhite()) {
      if (!isShowActiv(row?.key ?? '')) return false;
      if (!this.checkLinkForOpenDay(id)) {
        if (showTips) gui.tidTip('sameless_132', row!.openDay);
        return false;
      }
      if (!this.checkLinkForPoint(id)) {
        if (showTips) gui.showTips(getPointStr(row!.point!, row!.para ?? 0) + gutil_char('sameless_93'));
        return false;
      }
    }
    return true;
  }

  checkLinkForOpenDay(id: number): boolean {
    const { openDay = 0 } = linkRow(id) ?? {};
    return getServerOpenDay(serverOpenTs()) >= openDay;
  }

  checkLinkForPoint(id: number): boolean {
    const { point, para = 0 } = linkRow(id) ?? {};
    return !point || pointMgr.check(point, Number(para));
  }

  /** The links that lead there have to be open as well. */
  checkLink_strict(id: number): boolean {
    return this.way(id).every((link) => this.checkLink(link));
  }

  /** A link, a layer by name, or one of its tabs. Names without a link are open: red dots ask for each piece of theirs. */
  check(target: LinkTarget, showTips = false, tab?: number): boolean {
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

  /** Over what is open. False when it stays closed. */
  open(target: LinkTarget, done?: OnOpened, param?: unknown): boolean | void {
    const layer = isLayerName(target) ? layerRow(target) : undefined;
    if (isLayerName(target) && !layer?.linkId) return this.show(target, param, done);
    const id = layer?.linkId ?? Number(target);
    const row = linkRow(id);
    if (!row?.key) return isMissing(target);
    if (!this.checkLink(layer?.lowestLinkId || id, true)) return false;
    if (this.isFighting(row.key)) return;
    const parameter = parameterOf(row, param);
    if (isMainTab(row.key)) {
      gui.closeLayer('all', KEPT_LAYERS);
      eventDispatcher.dispatchEvent('scMain-bottomBtn', { layerName: row.key, param: parameter });
      done?.();
    } else if (!this.show(row.key, parameter, done)) return false;
  }

  /** By way of all screens that lead there; others are closed. False when one of them is closed to the player. */
  goto(target: LinkTarget, done?: OnOpened, param?: unknown): boolean {
    const id = isLayerName(target) ? layerRow(target)?.linkId : Number(target);
    if (isLayerName(target) && !id) return this.show(target, param, done);
    const links = this.way(Number(id));
    if (!links.length) return isMissing(target);
    const keep = [...KEPT_LAYERS];
    for (const link of links.toReversed()) {
      const key = linkRow(link)?.key;
      if (!key) return isMissing(link);
      if (!this.checkLink(link, true)) return false;
      keep.push(key);
    }
    const fights = gmgr.get(EMgr.FIGHT);
    if (fights?.fighting) fights.close();
    gui.closeLayer('all', keep);
    this.clear();
    this._data = { links, done, param };
    this._link();
    return true;
  }

  /** The way to a link, itself last. */
  private way(id: number): number[] {
    const links: number[] = [];
    for (let next: number | undefined = id; next && next > 0 && !links.includes(next);) {
      links.unshift(next);
      const depend: LinkRow['depend'] | undefined = linkRow(next)?.depend;
      next = Array.isArray(depend) ? nearestLink(depend, (link) => this.checkLink(link)) : depend;
    }
    return links;
  }

  /** The next step of the jump. */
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

  /** Arriving at the place of a jump goes on with it: the answer is true, and nothing else happens there. Without a place the walk was given up. */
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

  /** The main screen shows one of its tabs. */
  next(layerName: string, _isGuiding?: boolean): void {
    if (this._hold?.layerName !== layerName) return;
    this._hold = null;
    this._link();
  }

  /** The main screen could not show the tab: the jump ends there. */
  clear(): void {
    this._data = null;
    this._guide = null;
    this._hold = null;
  }

  /** A battle of that screen that goes on in the background is shown in its place, and ends a jump. */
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

  /** The layer of a building's boss, or the price of the button that leads there. */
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
