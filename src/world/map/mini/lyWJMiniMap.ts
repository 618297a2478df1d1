/*
 * Shows one world as a draggable picture with its buildings and bosses, and lets the player mark a
 * cell to set off for. init fills the header and requests the config; once that arrives, _loadMap
 * fills the parser, from which the blocked cells, the scale and the drawing all follow. Positions
 * stay in world pixels until onPicture converts them, and the picture node converts a touch back.
 * Touches and boss markers both pass through _goRawPos to mark, whose cell the go button later
 * hands to worldGuide.
 */
import { EMgr, gmgr, gui, gutil_char, gxls } from '@/game';
import { uisize } from '@/core/start/view';
import type { NodeTouch } from '@/engine/input/touch';
import { clamp, type Point } from '@/engine/math';
import { copyNode, CountdownView, fill, type Node, part, PfBtn, TileNode, UIBase, UIType } from '@/ui';
import { ShortcutsView } from '../../layer/hud/shortcuts';
import { worldGuide } from '../../layer/worldGuide';
import { thingParser } from '../../things/thingParser';
import { wanJieMgr } from '../../wanJieMgr';
import { worldHooks } from '../../worldHooks';
import type { AreaRow } from '../../worldRows';
import { areaRow, isSameCell, parseCell, placeOf, worldName } from '../../worldRules';
import { LOAD_RULES } from '../countedAssets';
import { CellMatrix } from '../ground/cellMatrix';
import { itemInfo } from '../ground/itemInfo';
import type { WCustomModel, WCustomPlacement, WMapConfig } from '../ground/mapConfig';
import { WMapParser } from '../ground/wMapParser';
import { depthAt, modelNode } from '../modelNode';
import { statusListOf, WThingNode } from '../views/wThingNode';
import { cellOf, HALF_BOARD_SIZE, pixelOf, WThingNodeType } from '../worldConstants';
import { drawOverview, type LoadModel } from './overview';

declare module '@/ui/frame/base/layers' {
  // Opening the layer without data is allowed; init then takes the current world.
  interface Layers {
    lyWJMiniMap: { worldId: number } | void;
  }
}

export const PICTURE_SIZE = 2048;
/** The go button stands this far beside the marker, on the left when the marker is this near the right edge. */
const GO_OFFSET = 88;
const GO_ROOM = 133;

/** The map of a whole world. The player moves a marker to a place and sets off for it. */
export class LyWJMiniMap extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  content!: Node;
  actor!: Node;
  btnGo!: Node;

  private _worldId = 0;
  /** The factor from world pixels to picture pixels. */
  private _scale = 1;
  /**
   * Must stay above _cells, whose initializer already reads this field.
   */
  private readonly _mapParser = new WMapParser();
  /** The shown world may be another than the avatar's, so its blocked cells are worked out here. */
  private readonly _cells = new CellMatrix(this._mapParser);
  /**
   * The marked place in world cells, not pixels.
   */
  private _marked: Point = { x: 0, y: 0 };

  override init(data?: { worldId: number }): void {
    this._worldId = data?.worldId ?? wanJieMgr.worldId;
    const area = areaRow(this._worldId);
    // The current world map is needed for the avatar's position, and the row for the config name,
    // so nothing is loaded without both.
    if (!wanJieMgr.worldMap || !area) return this.scheduleOnce(() => gui.closeLayer(this));

    const { cur, max } = gmgr.get(EMgr.REN_WU).getExploreByWorldId(area.id);
    const isCanTrans = wanJieMgr.isNpcUnlock(area.zhenFa);
    part(this.btnGo, '.', PfBtn).reset({ type: Number(isCanTrans) });
    const shortcuts = part(this, 'shortcuts', ShortcutsView);
    shortcuts.worldId = area.id;
    shortcuts.onGo = () => this.leave();
    // A max of 0 gives a progress of 0 instead of a division by zero. The actor stays hidden, and
    // the go button inside it too, until mark places it after the load.
    fill(this, {
      'spTitle/title': worldName(area.id),
      spTitle: () => gui.openLayer('lyExploreTask', { id: area.id }),
      ProgressBar: { progress: max && cur / max },
      ProgressNum: `${cur}/${max}`,
      btnGo: { tid: isCanTrans ? 'WJ_MAP_TRANSFER' : 'WJ_MAP_WALK', click: () => this._onBtnGoClick() },
      actor: false,
    });
    this.load(`json/${area.config}`, 'json', null, (_error, asset) => {
      if (asset) return this._loadMap(area, asset.json as WMapConfig);
      gui.showTips(gutil_char('WJ_MAP_FAILED'));
      gui.closeLayer(this);
    });
  }

  private _loadMap(area: AreaRow, config: WMapConfig): void {
    const parser = this._mapParser;
    parser.set(config);
    this._cells.load(config);
    // Sub-map ids start at 1 and the array at 0, so sub-map 3 reads areaGrid[2]. A missing entry
    // counts as 0, with no area open.
    parser.forEachMaps(({ id }) => this._cells.mask(id, wanJieMgr.areaGrid[id - 1] ?? 0));
    // The width alone sets the factor: a world 8192 pixels wide gives 2048 / 8192 = 0.25.
    // onPicture depends on it, so it comes before anything is placed.
    this._scale = PICTURE_SIZE / parser.viewSize.width;

    const picture = part(this, 'picture');
    picture.scale = this._scale;
    // With this origin and scale, a child at world pixel p appears exactly where onPicture(p) puts
    // a node of the content.
    picture.position = this.onPicture({ x: 0, y: 0 });
    drawOverview(picture, parser, wanJieMgr.areaGrid, this.loadModel);

    // Customs that are neither a listed building nor the area's zhenFa are left off the map.
    const shown = [...gxls.getter.xlxItem2Array(area.buildings), area.zhenFa];
    for (const placement of Object.values(config.customs)) {
      const model = parser.getCustomModel(placement.id);
      if (model && shown.includes(placement.customId))
        this.loadModel(model, (asset) => this._newMapNode(asset, placement, model));
    }
    this._loadJZFY();
    this.followTime(() => !!worldHooks.bosses?.list().length && worldHooks.bosses.endTs(), this._loadJZFY);

    // In another world the marker starts at the area's main position, or at cell 0, 0 if that
    // cannot be parsed.
    const start = this.isAvatarWorld ? wanJieMgr.worldMap!.actorPos : pixelOf(parseCell(area.mainPos) ?? this._marked);
    this.mark(start);
    const { width, height } = uisize();
    // The content moves against the marker but never past the picture's edge. On a screen 1080
    // wide the limit is (2048 - 1080) / 2 = 484, so a marker at 700 gives -484. A screen larger
    // than the picture gives 0.
    const centred = (value: number, screen: number) =>
      clamp(-value, Math.min(0, screen - PICTURE_SIZE) / 2, Math.max(0, PICTURE_SIZE - screen) / 2);
    this.content.setPosition(centred(this.actor.x, width), centred(this.actor.y, height));
    this.content.on('touch-end', this.onContentClick, this);
  }

  /**
   * An arrow field keeps `this` when drawOverview calls it. An asset that fails to load is
   * skipped, and the rest still appear.
   */
  private readonly loadModel: LoadModel = ({ raw, rawtype }, done) => {
    const [suffix, kind] = LOAD_RULES[rawtype]!;
    this.load(raw + suffix, kind, null, (_error, asset) => asset && done(asset));
  };

  /** A building is drawn like its thing on the map, with the model scaled down and the labels at full size. */
  private _newMapNode(asset: object, placement: WCustomPlacement, model: WCustomModel): void {
    const scale = this._scale;
    const node = modelNode('model', asset, itemInfo(0, placement, model));
    if (!node) return;
    const view = TileNode.creat(part(this, 'models/npcInfo_normal'));
    part(view, 'view/node').addChild(node);
    part(view, 'view').scale = scale;
    view.position = this.onPicture(placement);
    view.setPriority(depthAt(1, placement.y));
    view.parent = this.content;
    const { x, y, width, height } = model.clickRect;
    // The view itself is not scaled, so the click area must be: at 0.25, a width of 200 becomes
    // 50.
    const area = { x: x * scale, y: y * scale, width: width * scale, height: height * scale };
    const data = thingParser.parseNpcInfo(placement.customId, cellOf(placement), statusListOf(asset, model));
    new WThingNode(view, data, WThingNodeType.NORMAL, area).showTask();
  }

  private _loadJZFY(): void {
    const { bosses } = worldHooks;
    // A position that placeOf cannot resolve yields an empty list and drops out.
    for (const place of bosses?.list().flatMap(({ pos }) => placeOf(pos) ?? []) ?? []) {
      if (place.worldId !== this._worldId) continue;
      const marker = copyNode(part(this, 'models/boss'));
      marker.position = this.onPicture(pixelOf(place));
      marker.priority = 2;
      this.content.addChild(marker);
      gui.onclick(marker, () => this._goRawPos(place), true);
      part(marker, 'txt', CountdownView).until(bosses!.endTs(), { onEnd: () => marker.destroy() });
    }
  }

  private onContentClick({ target, location, finger }: NodeTouch): void {
    // A reach above 10 counts as a drag, and touches that hit a child of the content are not
    // handled here.
    if (target !== this.content || finger.reach > 10) return;
    const position = part(this, 'picture').toLocal(location);
    this._goRawPos(cellOf(position), position);
  }

  /**
   * A touch passes its exact position; a boss passes just its cell and gets that cell's pixel
   * position. On a blocked cell the marker stays where it was.
   */
  private _goRawPos(cell: Point, position = pixelOf(cell)): void {
    if (this._cells.isMask(cell.x, cell.y)) gui.showTips(gutil_char('LYWJMAIN_7'));
    else this.mark(position);
  }

  /** Moves the marker to a position in world pixels. */
  private mark(position: Point): void {
    const { actor, btnGo } = this;
    this._marked = cellOf(position);
    actor.active = true;
    actor.position = this.onPicture(position);
    // The switch to the left side comes at 1024 - 133 = 891.
    btnGo.x = actor.x > PICTURE_SIZE / 2 - GO_ROOM ? -GO_OFFSET : GO_OFFSET;
    // There is nowhere to go when the avatar already stands on the marked cell of its own world.
    btnGo.active = !this.isAvatarWorld || !isSameCell(wanJieMgr.worldMap?.actorRawPos, this._marked);
  }

  private _onBtnGoClick(): void {
    worldGuide({ ...this._marked, worldId: this._worldId });
    this.leave();
  }

  /**
   * Used by the go button and the shortcuts alike, so both also close lyWJLeiDa.
   */
  private leave(): void {
    gui.closeLayer('lyWJLeiDa');
    gui.closeLayer(this);
  }

  private get isAvatarWorld(): boolean {
    return this._worldId === wanJieMgr.worldMap?.worldId;
  }

  /** The middle of a world lies half a cell from its origin, and the picture is centred on that. */
  private onPicture({ x, y }: Point): Point {
    return { x: (x + HALF_BOARD_SIZE) * this._scale, y: (y + HALF_BOARD_SIZE) * this._scale };
  }
}
