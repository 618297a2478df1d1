import { gui, gxls } from '@/game';
import { ActivityEvent } from '@/activities/activityEvents';
import { type ActivityChange, EActivityStatus, EActivityType } from '@/activities/activityTypes';
import { FightEvent } from '@/battle/sim/kinds/fightProto';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { EFormationType, FormationEvent } from '@/cards/formation/formationTypes';
import { uisize } from '@/core/start/view';
import { distance } from '@/engine/math';
import { PfPlayerModel } from '@/player/head';
import { UserEvent } from '@/player/userEvents';
import { userMgr } from '@/player/userMgr';
import { EUserDataType } from '@/player/userRecord';
import { guideTwins } from '@/shell/guide/guideTwins';
import { GuideEvent } from '@/shell/guide/guideTypes';
import type { MapPosition } from '@/shell/links/places';
import { renWuMgr } from '@/social/tasks/renWuMgr';
import { RenWuEvent } from '@/social/tasks/taskEvents';
import { type Node, part, Skeleton, UIBase, UIType } from '@/ui';
import { AlertStackEvent } from '@/ui/frame/stacks/alertStack';
import { LayerStackEvent } from '@/ui/frame/stacks/layerStack';
import type { WMapConfig } from '../map/ground/mapConfig';
import { WWorld } from '../map/walking/wWorld';
import { isSameBoss, NpcStack } from '../things/npcStack';
import { wanJieMgr } from '../wanJieMgr';
import { WanJieEvent, WorldEvent } from '../worldEvents';
import { worldHooks } from '../worldHooks';
import { areaRow, parseCell, placeOf } from '../worldRules';
import type { WorldPlace } from '../worldTypes';
import type { WorldHud } from './hud/worldHud';
import type { MapTouch } from './mapTouch';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyWJMain: void;
  }
}

const RETRY_SECONDS = 0.1;
const TRANSFER_SECONDS = 0.5;
/** With an open transfer array, the figure is teleported to places that are more cells away than this. */
const WALKING_RANGE = 10;

/** The world tab. It loads the maps, feeds the scene with things and leads the player to places. */
export class LyWJMain extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  panel_map!: Node;
  actor!: Node;
  touchNode!: MapTouch;
  hud!: WorldHud;

  private _world: WWorld | undefined;
  private readonly _npcStack = new NpcStack();
  /** True from the request for a map file until its world is shown. */
  private _isChanging = false;
  /** A request that waits for the next frame. */
  private guideData: MapPosition | undefined;
  /** Where to walk on to after a teleport. */
  private _guideVec2: WorldPlace | undefined;

  /** The scene while it is shown and not being replaced. */
  private get world(): WWorld | undefined {
    return this._isChanging ? undefined : this._world;
  }

  override onInit(): void {
    this.listenToThings();
    this.listenToGuides();
    this.on(LayerStackEvent.UI_OPEN, ({ name }) => name === 'lyGuide' && this._world?.stop());
    this.on(LayerStackEvent.UI_CLOSE, ({ name }) => name === 'lyBuildingEventMain' && this.hud.taskPanel.autoSubmit());
    this.on([AlertStackEvent.ALERT_OPEN, FightEvent.FIGHT_BEGIN], () => this._world?.stop());
    this.on(FightEvent.FIGHT_CLOSE, ({ type, body }) => type === EFightType.TASK && renWuMgr.openMainTask(body.id!));

    const figure = part(this.actor, 'pfPlayerModel', PfPlayerModel);
    figure.init();
    this.on(UserEvent.RENAME, () => figure.setValue({ name: userMgr.name }));
    this.on(UserEvent.USERINFO_CHANGE, (keys) => {
      if (keys.includes(EUserDataType.CLOTHES) || keys.includes(EUserDataType.GENDER)) figure.init();
    });

    this.touchNode.getWorld = () => this.world;
    this.hud.isMapReady = () => !!this.world;
    // A guide's finger points at the task, but the person who waits stands on the map.
    guideTwins.set('btnWJContent', (point) => {
      const { world } = this;
      return !!world && this.hud.taskPanel.leadsTo(this.touchNode.toMap(point, world));
    });
    wanJieMgr.setWorldMap(undefined);
    if (wanJieMgr.ready) this._loadWorld();
  }

  private listenToThings(): void {
    const { event, task, test } = this._npcStack;
    this.on([WanJieEvent.WORLD_DATA, WanJieEvent.GET_WORLD_EVENTS], () => {
      if (this._world?.worldId !== wanJieMgr.worldId) return this._loadWorld();
      this._world.setMask(wanJieMgr.areaGrid);
      event.clear();
      event.push(wanJieMgr.eventList);
      this._world.refreshThing(-1);
    });
    this.on(WanJieEvent.EVENTS_NEW, ({ events }) => event.push(events));
    this.on(RenWuEvent.NEW_GLOBAL_TASK, ({ taskIds }) => task.push(taskIds));
    this.on(WanJieEvent.TEST, (ids) => test.push(ids));
    this.on(WanJieEvent.WORLD_MASK, (masks) => masks.forEach(({ mapId, value }) => this._world?.mask(mapId, value)));
    this.on(WorldEvent.NPC_REFRESH, ({ ids }) => ids.forEach((id) => this._world?.refreshThing(id)));
    this.on(WorldEvent.NPC_DIRTY, (things) =>
      things.forEach(({ npcId, pos }) => this._world?.refreshThing(npcId, pos)),
    );
    this.on(FormationEvent.SET, (type) => {
      if (type !== EFormationType.DEFAULT) return;
      const ids = gxls.getter.xlxItem2Array(areaRow(this._world?.worldId)?.specialRefresh);
      for (const id of ids) this._world?.refreshThing(id);
    });
    this.on([ActivityEvent.CHANGE, ActivityEvent.GET_ACTIVITY_INFO], this._bossChange);
    this.on(ActivityEvent.BEREADY, this._initJZFY);
  }

  private listenToGuides(): void {
    this.on(WanJieEvent.WORLD_GUIDE, (target) => void (this.guideData = { ...target }));
    this.on(GuideEvent.guidePos, (positionId) => void (this.guideData = placeOf(positionId)));
    this.on(WanJieEvent.SET_WORLD_POS, this._loadWorldPos);
  }

  override onEnable(): void {
    if (this._world) this._world.activeInHierarchy = true;
  }

  override onDisable(): void {
    if (this._world) this._world.activeInHierarchy = false;
  }

  override onRemove(): void {
    guideTwins.delete('btnWJContent');
    if (wanJieMgr.worldMap === this._world) wanJieMgr.setWorldMap(undefined);
    this._world?.destroy();
  }

  /** Called each time that the tab shows. */
  onTop(): void {
    this.hud.refresh();
  }

  override update(): void {
    const { world } = this;
    if (!world) return;
    const expired = wanJieMgr.collectEvents();
    if (expired.length) this._npcStack.event.remove(expired, world);
    this._npcStack.step(world);
    this.followGuides(world);
    world.check();
    this.hud.step(world);
  }

  /** The main screen calls it after every frame, also while another tab shows. */
  walk(dt: number): void {
    const { world } = this;
    if (!world) return;
    world.walk(dt);
    const cell = world.actorRawPos;
    if (cell) wanJieMgr.walkedTo(cell);
    this.hud.taskPanel.dirctionWalk(world, dt);
  }

  // --- Loading

  /** Loads the world that the manager says the player is in. */
  private _loadWorld(): void {
    const { worldId } = wanJieMgr;
    const config = areaRow(worldId)?.config;
    if (this._isChanging || !config) return;
    this._isChanging = true;
    this.load(`json/${config}`, 'json', null, (_error, map) => {
      if (!map)
        return this.scheduleOnce(() => {
          this._isChanging = false;
          this._loadWorld();
        }, RETRY_SECONDS);
      if (!this._world) return this._mapBegin(map.json as WMapConfig, worldId);
      const effect = part(this.actor, 'effect', Skeleton);
      effect.node.active = true;
      effect.play('shangsheng', false, () => (effect.node.active = false));
      this.scheduleOnce(() => this._mapBegin(map.json as WMapConfig, worldId), TRANSFER_SECONDS);
    });
  }

  private _mapBegin(map: WMapConfig, worldId: number): void {
    this._isChanging = false;
    // The player may have been moved on while the file was loading.
    if (worldId !== wanJieMgr.worldId) return this._loadWorld();
    this._world?.clear(false);
    const world = (this._world ??= this.createWorld());
    world.load(map, worldId);
    world.setMask(wanJieMgr.areaGrid);
    world.setPos(wanJieMgr.curPos!, mainCellOf(worldId));

    const stack = this._npcStack;
    stack.clear();
    wanJieMgr.collectEvents();
    stack.event.push(wanJieMgr.eventList);
    stack.task.push(renWuMgr.getWorldTaskList(0).map(({ id }) => id));
    stack.test.push(wanJieMgr.getTestNpc());
    this._initJZFY();
    this.hud.begin();
  }

  private createWorld(): WWorld {
    const world = new WWorld(uisize(), this.panel_map, this.actor);
    world.astarOpen = true;
    world.activeInHierarchy = this.node.activeInHierarchy;
    world.thingAsset({
      npcInfo_normal: part(this, 'npcInfo_normal'),
      npcInfo_effect: part(this, 'npcInfo_effect'),
      npcInfo_card: part(this, 'npcInfo_card'),
    });
    wanJieMgr.setWorldMap(world);
    return world;
  }

  private _loadWorldPos(): void {
    const { worldId, curPos } = wanJieMgr;
    if (this._world?.worldId === worldId) this._world.setPos(curPos!, mainCellOf(worldId));
    else this._loadWorld();
  }

  // --- Leading the player

  /** Runs after the queues, so that the thing at the destination is known. */
  private followGuides(world: WWorld): void {
    const { guideData, _guideVec2: onward } = this;
    this.guideData = this._guideVec2 = undefined;
    if (guideData) this._guidePos(world, { ...guideData, worldId: guideData.worldId ?? world.worldId });
    else if (onward?.worldId === world.worldId) walkTo(world, onward);
  }

  private _guidePos(world: WWorld, target: WorldPlace): void {
    const { worldId } = target;
    const isHere = worldId === world.worldId;
    if ((isHere && world.isMask(target)) || worldId > wanJieMgr.worldIdMax) {
      gui.tidTip('LYWJMAIN_7');
      return world.stop();
    }
    const isArrayOpen = wanJieMgr.isNpcUnlock(areaRow(worldId)?.zhenFa ?? 0);
    const from = world.actorRawPos;
    const isFar = !from || distance(from, target) > WALKING_RANGE;
    if (isHere && !(isArrayOpen && isFar)) return walkTo(world, target);
    const landing = isArrayOpen ? target : mainCellOf(worldId);
    if (landing && wanJieMgr.setPos({ ...landing, worldId })) this._guideVec2 = target;
  }

  // --- Bosses

  private _initJZFY(): void {
    this._npcStack.boss.push(worldHooks.bosses?.list() ?? []);
  }

  private _bossChange(changes: readonly ActivityChange[]): void {
    if (!this._world) return;
    const bossesOf = (wanted: EActivityStatus) =>
      changes
        .filter(({ id, type, status }) => type === EActivityType.JZFY && id !== -1 && status === wanted)
        .flatMap(({ id }) => worldHooks.bosses?.list(id) ?? []);
    const arriving = bossesOf(EActivityStatus.ACTIVE);
    const leaving = bossesOf(EActivityStatus.END).filter((boss) => !arriving.some((other) => isSameBoss(boss, other)));
    this._npcStack.boss.push(arriving);
    this._npcStack.boss.remove(leaving, this._world);
  }
}

const mainCellOf = (worldId: number) => parseCell(areaRow(worldId)?.mainPos);

function walkTo(world: WWorld, { x, y }: WorldPlace): void {
  world.focus = true;
  world.guidePos({ x, y });
}
