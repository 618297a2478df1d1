import { gui, gutil_char } from '@/game';
import { fill, type Layers, part, type ScrollView, showRows, UIBase, UIType } from '@/ui';
import { PfHeadInfo } from '@/player/head';
import { userMgr } from '@/player/userMgr';
import { buildingEventMgr } from '../buildingEventMgr';
import { isJumpTarget } from '../buildingRules';
import { EVENT_ICONS } from '../runParts';
import type { PfBuildingEventMap } from './pfBuildingEventMap';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyBuildingEventMap: { id: number };
  }
}

/** The whole graph of a run with its legend. A tap on a passed event goes back there. */
export class LyBuildingEventMap extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  map!: PfBuildingEventMap;
  scroll!: ScrollView;

  override init({ id }: Layers['lyBuildingEventMap']): void {
    const { map, scroll } = this;
    map.init({ buildId: id, itemW: 72, itemH: 72, lineWith: 20, onTap: (eventId) => this.goBack(id, eventId) });
    const content = part(this, 'content');
    content.width = Math.max(map.node.width, scroll.node.width);
    content.height = Math.max(map.node.height, scroll.node.height);
    const { x = 0, y = 0 } = map.posToId(buildingEventMgr.getBuildingData(id)?.curEventId) ?? {};
    scroll.scrollTo({ x: scroll.maxOffset.x / 2 + x, y: scroll.maxOffset.y / 2 - y });

    part(this, 'you').setPosition(x, y);
    part(this, 'pfHeadInfo', PfHeadInfo).init({
      icon: userMgr.getUserDataByKey('icon'),
      headIconFrame: userMgr.getUserDataByKey('headIconFrame'),
    });

    const labels = gutil_char<string[]>('LYBUILDINGEVENTMAP_4');
    showRows(part(this, 'legend'), EVENT_ICONS, (cell, [frame], index) =>
      fill(cell, { icon: { frame }, label: labels[index]! }),
    );
  }

  private goBack(buildingId: number, eventId: number): void {
    const run = buildingEventMgr.getBuildingData(buildingId);
    const event = run?.events.find(({ id }) => id === eventId);
    if (this.isWaiting || !event || !isJumpTarget(event) || eventId === run?.curEventId) return;
    if (!buildingEventMgr.getPassIds(buildingId).includes(eventId)) return gui.tidTip('BUILDING_MAP_NOTE');
    this.waitFor(buildingEventMgr.jumpEvent(buildingId, eventId), () => gui.closeLayer(this));
  }
}
