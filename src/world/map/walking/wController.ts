import type { Point } from '@/engine/math';
import { wanJieMgr } from '../../wanJieMgr';
import { BOARD_SIZE } from '../worldConstants';
import type { WWorld } from './wWorld';

/** Steers a world in place of the player. The world layer attaches none. */
export interface IWController {
  begin(world: WWorld): void;
  walk(dt: number): void;
}

const WANDER_PIXELS = 10 * BOARD_SIZE;

/** Starts a world from the manager's state, and picks targets for an aimless walk. */
export class WTargetController implements IWController {
  private previous?: Point;

  begin(world: WWorld): void {
    world.speed = 3 * BOARD_SIZE;
    if (world.size.width * world.size.height || !wanJieMgr.curPos) return;
    world.setMask(wanJieMgr.areaGrid);
    world.setPos(wanJieMgr.curPos);
  }

  walk(): void {}

  /** The next target: at first in any direction, later within a quarter turn of the way that was walked. */
  wander({ x, y }: Point): Point {
    const { previous } = this;
    this.previous = { x, y };
    const angle = previous
      ? Math.atan2(y - previous.y, x - previous.x) + (Math.random() - 0.5) * Math.PI
      : Math.random() * 2 * Math.PI;
    return { x: x + Math.round(Math.cos(angle) * WANDER_PIXELS), y: y + Math.round(Math.sin(angle) * WANDER_PIXELS) };
  }
}
