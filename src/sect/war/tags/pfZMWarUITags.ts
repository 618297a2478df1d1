import { gd } from '@/game';
import { clamp, distance, type Point, type Rect } from '@/engine/math';
import { copyNode, isAlive, type Node, part, Skeleton, UIBase } from '@/ui';
import { ZMWarEvent } from '../warProto';
import { EZMWarTagType } from '../warTypes';
import { zMWarMgr } from '../zMWarMgr';
import { freePlace } from './freePlace';

/** The markers' distance from the screen's edges. */
const INSET = { x: 100, y: 180 };
/** The room that a marker needs around its centre. */
const RADIUS = 34;
/** Of several markers of a type within this distance, one is shown. */
const CROWD = 46;

/** Markers at the screen's edge that point to boxes and attacks outside it, and a red rim while an attack goes on. */
export class PfZMWarUITags extends UIBase {
  warnNode!: Node;
  pfBoxTagItem!: Node;
  pfFightTagItem!: Node;
  mapContent!: Node;
  /** What lies over the map, and would hide a marker. */
  panels: Node[] = [];

  private readonly boxPool: Node[] = [];
  private readonly fightPool: Node[] = [];
  private readonly curItemNodes = new Map<string, Node>();
  private isActivWarn = false;
  /** Where the map lay when the markers were last placed. */
  private placedFor: Point | undefined;

  override onInit(): void {
    for (const node of [this.warnNode, this.pfBoxTagItem, this.pfFightTagItem]) node.active = false;
    this.on(ZMWarEvent.DELTAG, ({ idPos, type }) => this.hide(idPos, type));
    this.schedule(() => this.checkWarning(), 1);
    // Markers come and go, and panels unfold, also while the map rests.
    this.schedule(() => this.placeMarkers(), 0.25);
  }

  private checkWarning(): void {
    const { vailWarn } = zMWarMgr;
    if (vailWarn === this.isActivWarn) return;
    this.isActivWarn = this.warnNode.active = vailWarn;
    for (const child of this.warnNode.children) {
      child.active = vailWarn;
      if (vailWarn) part(child, '.', Skeleton).play('animation_xuewu', true);
    }
  }

  override update(): void {
    const { x, y } = this.mapContent;
    if (x !== this.placedFor?.x || y !== this.placedFor.y) this.placeMarkers();
  }

  private placeMarkers(): void {
    const { x: mapX, y: mapY } = this.mapContent;
    this.placedFor = { x: mapX, y: mapY };
    const placed: Point[] = [];
    const taken = this.takenRooms();
    const edge = { x: this.node.width / 2 - INSET.x, y: this.node.height / 2 - INSET.y };
    for (const { idPos, type, endTs = Infinity, v2Pos } of zMWarMgr.tags) {
      if (!v2Pos) continue;
      if (endTs <= gd.sysTs) {
        this.hide(idPos, type);
        continue;
      }
      // The content is neither scaled nor turned.
      const [x, y] = [v2Pos.x + mapX, v2Pos.y + mapY];
      if (Math.abs(x) <= this.node.width / 2 && Math.abs(y) <= this.node.height / 2) {
        this.hide(idPos, type);
        continue;
      }
      const at = freePlace({ x: clamp(x, -edge.x, edge.x), y: clamp(y, -edge.y, edge.y) }, taken, edge);
      const isCrowded = type === EZMWarTagType.BOX && placed.some((other) => distance(other, at) < CROWD);
      const marker = isCrowded ? this.hide(idPos, type) : this.marker(idPos, type);
      if (!marker) continue;
      if (type === EZMWarTagType.BOX) placed.push(at);
      marker.setPosition(at.x, at.y);
      part(marker, 'arrow').angle = (Math.atan2(y, x) * 180) / Math.PI + 90;
    }
  }

  /** The rooms where a marker's centre would lie under a panel or on a name, in the layer's space. */
  private takenRooms(): Rect[] {
    const { mapContent } = this;
    const panels = this.panels
      .filter(({ activeInHierarchy }) => activeInHierarchy)
      .map((panel) => {
        const { x, y, width, height } = panel.worldBounds();
        return { ...this.node.toLocal({ x, y }), width, height };
      });
    const names = zMWarMgr.isomap?.nameplates() ?? [];
    return [...panels, ...names.map((name) => ({ ...name, x: name.x + mapContent.x, y: name.y + mapContent.y }))].map(
      ({ x, y, width, height }) => ({
        x: x - RADIUS,
        y: y - RADIUS,
        width: width + 2 * RADIUS,
        height: height + 2 * RADIUS,
      }),
    );
  }

  private marker(idPos: string, type: EZMWarTagType): Node | undefined {
    const held = this.curItemNodes.get(idPos);
    if (held) return held;
    const template = type === EZMWarTagType.BOX ? this.pfBoxTagItem : this.pfFightTagItem;
    const node = this.poolOf(type).pop() ?? copyNode(template);
    if (!node.parent) this.node.addChild(node, Math.max(0, this.node.children.length - 1));
    node.active = true;
    this.curItemNodes.set(idPos, node);
    return node;
  }

  private poolOf(type: EZMWarTagType): Node[] {
    return type === EZMWarTagType.BOX ? this.boxPool : this.fightPool;
  }

  private hide(idPos: string, type: EZMWarTagType): undefined {
    const node = this.curItemNodes.get(idPos);
    this.curItemNodes.delete(idPos);
    if (!isAlive(node)) return;
    node.active = false;
    this.poolOf(type).push(node);
  }
}
