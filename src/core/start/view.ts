import { game } from '@/engine/game';
import type { Rect, Size } from '@/engine/math';
import { env } from './env';

/** The minimum top inset on devices with a notch or status bar. */
const LEAST_TOP_INSET = 40;

/** The whole view, which backgrounds fill. */
export const viewsize = (): Size => game.visibleSize;

/** The area in which layers are laid out: 720 wide, as high as the device allows. */
export const uisize = (): Size => game.visibleSize;

/** The view within the visible area, y upwards from its lower edge. */
export function uirect(): Rect {
  const visible = game.visibleSize;
  const { width, height } = viewsize();
  return { x: (visible.width - width) / 2, y: (visible.height - height) / 2, width, height };
}

/** The height at the top of the view that a notch or status bar covers. */
export function uiTopFixedHeight(): number {
  if (env.FIX_TOP_BANNER_DEBUG_VALUE) return env.FIX_TOP_BANNER_DEBUG_VALUE;
  const view = uirect();
  const safe = game.safeArea;
  const menuButton = env.MENU_BUTTON ? env.MENU_BUTTON_OFFSET : 0;
  const inset = view.y + view.height - (safe.y + safe.height) - menuButton;
  return inset > 1 ? Math.max(inset, LEAST_TOP_INSET) : inset;
}

export const uiTopFixed = (): boolean => uiTopFixedHeight() > 1;
