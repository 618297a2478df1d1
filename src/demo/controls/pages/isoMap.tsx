/*
 * Builds a demo tab with a map of 20 by 20 slanted tiles that can be dragged, partly under fog.
 * The component lays ground, items and fog column by column, and the map calls it back to create
 * or release the thing behind an item or a piece of fog. These things share one table by key. A
 * drag moves the map within its bounds and refreshes the culling; a tap either lifts fog or is
 * offered to the landmarks.
 */
import { byLanguage } from '@/core/text/byLanguage';
import { gui } from '@/game';
import { clamp } from '@/engine/math';
import type { NodeTouch } from '@/engine/input/touch';
import { Component, Node } from '@/ui';
import { full, Mask, Note, ref, Sprite } from '@/ui/kit';
import {
  IsoAssetType,
  type IsoItemInfo,
  IsoMap,
  type IsoMapListener,
  type IsoMaskInfo,
  IsoMaskTag,
  IThing,
  MaskThing,
} from '@/world/iso';
import { type Samples } from '../sample';

const TILES = 20;
const TILE = { width: 160, height: 80 };
const SCREEN = { width: 720, height: 1300 };
const FRAMES = ['tree0', 'blossom1', 'hill0', 'tree2', 'stone1', 'lantern0'];

/** A tap travels to it. */
class Landmark extends IThing {
  /**
   * Set by the map's owner after construction, so a landmark knows nothing of the map. Without it
   * a tap still shows the key.
   */
  onTap?: (key: string) => void;

  active(): void {
    this.onTap?.(this.key);
    gui.showTips(this.key);
  }
}

/** The least thing manager that drives an isometric map. */
class IsoSample extends Component implements IsoMapListener {
  root!: Node;
  private map!: IsoMap;
  /**
   * Items and fog share this table, so their keys must differ; an equal key would replace the
   * earlier thing without destroying it.
   */
  private readonly things = new Map<string, Landmark | MaskThing>();

  override onLoad(): void {
    // The field is set before anything is laid, because layColumn and the callbacks reach the map
    // through it.
    const map = (this.map = new IsoMap(this.root, this));
    const mask = { raw: 'prefab/node/pfIsoFog', rawtype: IsoAssetType.PREFAB };
    map.setConfig({ tiledSize: TILE, size: { width: TILES, height: TILES }, mask });
    map.setCulling(SCREEN);
    for (let col = 0; col < TILES; col++) this.layColumn(col);
    // Culling is brought up to date once after the twenty columns are in, and later whenever a
    // drag has moved the map.
    map.updateCulling();
    // The listeners sit on the component's own node, which fills the page, and not on the root
    // that holds the tiles.
    this.node.on('touch-move', this.drag, this);
    this.node.on('touch-end', this.tap, this);
  }

  override update(dt: number): void {
    this.map.walk(dt);
  }

  override onDestroy(): void {
    this.map.destroy();
  }

  onNewCustomItem(info: IsoItemInfo, node: Node, key: string): void {
    const thing = new Landmark(info, node, key);
    thing.onTap = (tapped) => this.map.focus(tapped);
    this.things.set(key, thing);
  }

  onNewMaskItem(info: IsoMaskInfo, node: Node, key: string): void {
    this.things.set(key, new MaskThing(info, node, key));
  }

  onReleaseCustomItem(key: string): void {
    // Serves fog as well as items, since both lie in the one table. An unknown key is passed over.
    this.things.get(key)?.destroy();
    this.things.delete(key);
  }

  onReleaseMaskItem(key: string): void {
    this.onReleaseCustomItem(key);
  }

  /** Lays the ground, items and fog of a column. The middle of the map is open. */
  private layColumn(col: number): void {
    // The word for a column starts with the column's number and gathers a tag for each open row.
    // The tags must not overlap the bits that the number uses.
    let fog = BigInt(col);
    for (let row = 0; row < TILES; row++) {
      const ground = new Node('ground');
      ground.addComponent(Sprite, { frame: 'worldMarks:tile', color: (col + row) % 2 ? '#86ad78' : '#77a273' });
      ground.position = this.map.rowColToPosition(col, row);
      // The result runs from -39 to -1, so no ground tile reaches 0.
      ground.priority = col - row - TILES;
      this.root.addChild(ground);
      // The middle of the indices 0 to 19 is 9.5. In column 9 this opens rows 6 to 13, as row 6
      // lies 3.54 away and row 5 lies 4.53; column 5 stays closed.
      if (Math.hypot(col - 9.5, row - 9.5) < 4.2) fog |= IsoMaskTag[row]!;
      // A fixed formula scatters the items, so the map looks the same each time. Column 0, row 1
      // gives 3 and thus "tree2"; column 1, row 0 gives 7, which is past the six frames and leaves
      // the tile bare.
      const id = (col * 7 + row * row * 3) % 17;
      const model = {
        raw: 'sprite/atlas/scenery-meadow',
        rawtype: IsoAssetType.SPRITE_ATLAS,
        ay: 0.15,
        sx: 0.7,
        sy: 0.7,
      };
      if (FRAMES[id]) this.map.addCustom({ ...model, subraw: FRAMES[id], id, col, row });
    }
    this.map.setMask([fog]);
  }

  private drag({ delta }: NodeTouch): void {
    const { x, y, width, height } = this.root;
    // While the map is moving by itself, as on its way to a landmark, a drag is ignored so that
    // the two don't pull against each other.
    if (this.map.moving) return;
    const hasMoved = this.map.setPos(
      clamp(x + delta.x, -width / 2, width / 2),
      clamp(y + delta.y, -height / 2, height / 2),
    );
    if (hasMoved) this.map.updateCulling();
  }

  private tap({ location, finger }: NodeTouch): void {
    // The end of a drag arrives here too. A finger that has reached farther than 10 was dragging,
    // not tapping.
    if (finger.reach > 10) return;
    const { x, y } = this.root.toLocal(location);
    // Adding half the size turns coordinates that run from minus half to plus half into ones that
    // start at 0.
    const tile = this.map.transClickPos({ x: x + this.root.width / 2, y: y + this.root.height / 2 });
    // Fog comes first: a tap on a covered tile lifts it and doesn't reach an item below. Otherwise
    // the landmarks are asked in turn until one accepts the tile. The things are copied to an
    // array first, so changes to the table in the meantime don't disturb the walk.
    if (this.map.isMask(tile.x, tile.y)) this.map.clearMaskByPos(tile.x, tile.y);
    else [...this.things.values()].some((thing) => thing instanceof Landmark && thing.activeTest(tile));
  }
}

export default {
  name: byLanguage('斜角地图', 'Iso map'),
  icon: 'ui:icon-treasure-map',
  page: (
    <node {...full}>
      <IsoSample root={ref('root')} />
      <Mask />
      <node name="root" />
      <Note
        text={byLanguage('拖动地图；点击驱散迷雾或前往景物', 'Drag the map. Tap to lift fog or travel to an item.')}
        top={16}
        outline={2}
        outlineColor="#0a100e"
      />
    </node>
  ),
} satisfies Samples;
