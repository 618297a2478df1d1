import { DESIGN_SIZE, game } from '@/engine/game';
import type { Rect, Size } from '@/engine/math';
import { env } from './env';

/** The least that is kept clear where a notch or a status bar covers the top. */
const LEAST_TOP_INSET = 40;
let topInset: number | undefined;

/** The whole view, which backgrounds fill. */
export const viewsize = (): Size => game.visibleSize;

/** Where layers are laid out: in the middle of the view, no wider than they are drawn for. */
export const uisize = (): Size => ({ width: Math.min(viewsize().width, DESIGN_SIZE.width), height: viewsize().height });

/** The view within the visible area, y upwards from its lower edge. */
export const uirect = (): Rect => ({ x: 0, y: 0, ...viewsize() });

/** How much of the view's top the device covers. Measured once. */
export function uiTopFixedHeight(): number {
  if (env.FIX_TOP_BANNER_DEBUG_VALUE) return env.FIX_TOP_BANNER_DEBUG_VALUE;
  topInset ??= measureTopInset();
  return topInset > 1 ? Math.max(topInset, LEAST_TOP_INSET) : topInset;
}

export const uiTopFixed = (): boolean => uiTopFixedHeight() > 1;

/** The browser tells the safe area to style sheets only, so an element is measured that is as high as its inset. */
function measureTopInset(): number {
  if (typeof document === 'undefined') return 0;
  const probe = document.createElement('div');
  probe.style.cssText = 'position:fixed;top:0;height:env(safe-area-inset-top);visibility:hidden';
  document.body.append(probe);
  const pixels = probe.getBoundingClientRect().height;
  probe.remove();
  return (pixels / window.innerHeight) * viewsize().height;
}
