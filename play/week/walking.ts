/** Getting about the world by the mini map and the radar. */
import { pixelOf } from '@/world/map/worldConstants';
import { wanJieMgr } from '@/world/wanJieMgr';
import type { WorldPlace } from '@/world/worldTypes';
import { screen } from '../screens';
import { until, wait } from '../time';
import { tapAt, type View } from '../view';
import { scrollTo } from './hands';
import { LONG_FRAME, topLayer } from './overlays';
import { follow, showTab } from './ways';

const isUnderWay = () => {
  const world = wanJieMgr.worldMap;
  return !world || !!world.target || world.getThings().some(({ holding }) => holding);
};

/** Waits until the figure has reached its goal and done what it holds still for, or until a layer opens. */
export async function arrive(): Promise<void> {
  // A change of worlds has a pause between the jump and the walk.
  for (const pause of [0.6, 1.2]) {
    if (topLayer()) break;
    await wait(pause);
    for (let seconds = 0; isUnderWay() && !topLayer(); seconds++) {
      if (seconds > 90) throw new Error('The walk does not end');
      await wait(1, LONG_FRAME);
    }
  }
  // A panel's buttons fade in.
  await wait();
}

async function openMap(worldId: number): Promise<View> {
  await showTab('lyWJMain');
  await until(() => wanJieMgr.worldMap);
  if (worldId === wanJieMgr.worldId) return follow(screen.part('hud lyWJMiniMap'), 'lyWJMiniMap');
  const radar = await follow(screen.part('hud lyWJLeiDa'), 'lyWJLeiDa');
  await radar.tap('tab', worldId - 1);
  return follow(radar.part('btnGo'), 'lyWJMiniMap');
}

/** Marks a place on the map and goes there, which activates whatever stands on it. */
export async function travelTo(place: WorldPlace): Promise<void> {
  const map = await openMap(place.worldId);
  const spot = () => map.part('picture').node.toWorld(pixelOf(place));
  await scrollTo(map.part('scroll').node, spot);
  await tapAt(spot());
  if (!map.has('actor btnGo')) return;
  await map.tap('actor btnGo');
  await arrive();
}
