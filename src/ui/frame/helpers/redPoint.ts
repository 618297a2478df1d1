import { isAlive } from '@/engine/component';
import { Node } from '@/engine/node';
import { Label } from '@/engine/text/label';
import { BUILDER } from '@/core/constants/assetNames';
import { gui } from '../gui';
import { baseOf, isTile, type Target } from '../press/tile';
import { nodelink } from './nodes';
import { ui2d } from './ui2d';

export const RedPointStyle = {
  small: { width: 24, height: 24 },
  big: { width: 32, height: 32 },
} as const;
export type RedPointStyle = (typeof RedPointStyle)[keyof typeof RedPointStyle];

/** The dot's default position, as a fraction of the way from the centre to the top right corner. */
const CORNER = 0.8;
const MOST = 99;

/** Shows or hides a red dot on a target. A number shows a badge with that count. */
export function setNodeRedPoint(
  target: Target,
  state: boolean | number | undefined,
  x?: number,
  y?: number,
  style: RedPointStyle = RedPointStyle.small,
): void {
  const key = typeof state === 'number' ? BUILDER.PFNUMREDPOINT : BUILDER.PFREDPOINT;
  const dot = nodelink(key, target) ?? addDot(target, key, x, y, style);
  if (!dot) return;
  dot.active = typeof state === 'number' ? state > 0 : !!state;
  if (typeof state === 'number') dot.childByName('num')!.getComponent(Label)!.text = Math.min(state, MOST);
}

function addDot(
  target: Target,
  key: string,
  x: number | undefined,
  y: number | undefined,
  style: RedPointStyle,
): Node | null {
  const base = baseOf(target);
  const dot = isAlive(base) ? gui.build(key) : null;
  if (!dot || !base) return null;
  dot.name = key;
  dot.setPosition(x ?? (CORNER * base.width) / 2, y ?? (CORNER * base.height) / 2);
  if (key === BUILDER.PFREDPOINT) ui2d.size(dot, style);
  if (isTile(target)) target.add(dot);
  else target.addChild(dot);
  return dot;
}
