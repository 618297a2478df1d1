import { EMgr, eventDispatcher, gmgr, gui } from '@/game';
import { isAlive, type Node, ScrollView, UIBase, UIType } from '@/ui';
import { EFightTypeExt } from '@/battle/sim/kinds/fightTypes';
import { isMainTab } from '@/core/constants/layers';
import { commonMgr } from '@/shell/common/commonMgr';

/** Whether the layer is open, or is the current main tab with nothing above it but the guide. */
export function isShown(layer: string | undefined): boolean {
  if (!layer || !isMainTab(layer)) return !layer || gui.checkLayer(layer);
  return commonMgr.scMainLayerName === layer && gui.getLayerCount() <= 1 && !gui.getLoadingCount();
}

/** The summoning circle and the presentation of rare cards explain themselves, so the guide lets touches through. */
export const needsOwnTaps = (): boolean => gui.checkLayer('lyDFRecruitContinu') || gui.checkLayer('lyDFRecruitLiHui');

/**
 * Whether a battle is loading or open, or its result is. Once the dream with which the story begins is open, it doesn't
 * count: skipping it ends it.
 */
export function isBattleOpen(): boolean {
  const fights = gmgr.get(EMgr.FIGHT);
  if (fights?.isLoading) return true;
  return !!fights?.hasFightLayer && fights.current?.fightType !== EFightTypeExt.FIRST_FIGHT;
}

/** Whether a battle, a draw or a walk is going on. Each ends by itself, with the screen that a guide may be waiting for. */
export function isUnderWay(): boolean {
  const { fighting, isPreparing } = gmgr.get(EMgr.FIGHT) ?? {};
  if (fighting || isPreparing) return !gui.checkLayer('lyFightFailure');
  if (needsOwnTaps()) return true;
  const world = gmgr.get(EMgr.WAN_JIE)?.worldMap;
  return !!world?.activeInHierarchy && (!!world.target || world.getThings().some(({ holding }) => holding));
}

/** Whether a layer is open that the player can leave. */
export const hasClosable = (panel: Node | null): boolean =>
  !!panel?.children.some(
    (child) => isAlive(child) && !((child.getComponent(UIBase)?.uiType ?? UIType.INDEPEND) & UIType.INDEPEND),
  );

/** The width that the main screen's buttons cover at each side of the home tab. */
const BUTTON_COLUMN = 100;
const SCROLL_TIME = 0.4;

const scrollViewOf = (node: Node | null): ScrollView | null =>
  node && (node.getComponent(ScrollView) ?? scrollViewOf(node.parent));

/** Scrolls a target into view on the home and trials screens, which are wider than the window. */
export function bringIntoView(node: Node, layer: Node, path: string): void {
  const isHome = path.includes('lyDFMain');
  if (!isHome && !path.includes('lyLLMain')) return;
  const { x, width } = node.worldBounds();
  const left = layer.toLocal({ x, y: 0 }).x;
  const reach = layer.width / 2 - (isHome ? BUTTON_COLUMN : 0);
  if (left >= -reach && left + width <= reach) return;

  // The event scrolls to an end, which would carry a building in the middle of the valley off the other side.
  const view = isHome ? scrollViewOf(node) : null;
  const centred = view ? view.offset.x + left + width / 2 : 0;
  if (view && centred > 0 && centred < view.maxOffset.x) view.scrollTo({ x: centred }, SCROLL_TIME);
  else eventDispatcher.dispatchEvent(isHome ? 'dfMain-scrollto' : 'llMain-scrollto', Math.floor(left));
}
