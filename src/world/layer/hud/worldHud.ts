import { convertNum, convertSecondToTime, EBtnShow, gui, gutil_char, gxls, isShowActiv } from '@/game';
import { uisize } from '@/core/start/view';
import { Particles } from '@/engine/draw/particles';
import { clamp } from '@/engine/math';
import { needOf, shareOf } from '@/growth/cultivation/cultivationRules';
import { levelNameOf } from '@/player/levelName';
import { UserEvent } from '@/player/userEvents';
import { userMgr } from '@/player/userMgr';
import { EUserDataType } from '@/player/userRecord';
import { uiLink } from '@/shell/links/uiLink';
import { PointEvent } from '@/shell/points/pointMgr';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { renWuMgr } from '@/social/tasks/renWuMgr';
import { RenWuEvent } from '@/social/tasks/taskEvents';
import { fill, type Node, part, stopTweens, tween, UIBase } from '@/ui';
import { shenyouMgr } from '../../godTravel/shenyouMgr';
import type { WWorld } from '../../map/walking/wWorld';
import { pixelOf, WThingTaskType } from '../../map/worldConstants';
import { wanJieMgr } from '../../wanJieMgr';
import { WorldEvent } from '../../worldEvents';
import { placeOf, worldName } from '../../worldRules';
import { updateProgressShow } from './progressShow';
import { arrowAngle, type TaskPanel } from './taskPanel';

const CHESTS = ['ui:icon-chest', 'ui:icon-locked-chest', 'ui:icon-open-treasure-chest'];
/** The off-screen indicator keeps this far from the screen's edges. */
const INDICATOR_MARGIN = { x: 180, y: 340 };
const RED_DOTS = [
  ['btnSYMain', 'lyWJMain_lySYMain', [38, 26]],
  ['btnDZXL', 'lyWJMain_lyDZXLMain', [26, 36]],
  ['btnMissions', 'lyWJMain_lyMissionsMain', [26, 36]],
] as const;

/** The buttons and displays around the map. */
export class WorldHud extends UIBase {
  taskPanel!: TaskPanel;
  dirNode!: Node;
  /** False while a world is loading. */
  isMapReady = () => false;

  private _xiuWei = 0;
  /** The MAP_POS row where an exploration event has just been completed. */
  private _exportTaskPosId = -1;

  override onInit(): void {
    fill(this, {
      btnSYMain: () => uiLink.goto('lySYMain'),
      lyWJLeiDa: () => this.isMapReady() && uiLink.open('lyWJLeiDa'),
      lyWJMiniMap: () => this.isMapReady() && uiLink.open('lyWJMiniMap'),
      btnDZXL: () => uiLink.open('lyDZXLMain'),
      btnMissions: () => uiLink.open('lyMissionsMain'),
      btnExplore: () => gui.openLayer('lyExploreTask', { id: wanJieMgr.worldId }),
      dirNode: () => wanJieMgr.worldMap?.focusActor(true),
    });
    for (const [button, dot, offset] of RED_DOTS) redPointMgr.setRedPointNode(dot, part(this, button), offset);

    this.on([PointEvent.CHANGE, PointEvent.DATA], this.showOpenButtons);
    this.on(UserEvent.USERINFO_CHANGE, (keys) => {
      if (keys.includes(EUserDataType.XIU_WEI) || keys.includes(EUserDataType.LV)) this.refreshDZXL();
    });
    this.on([RenWuEvent.UPDATE_ALL, RenWuEvent.UPDATE_BAOXIANG], this.updateExploresTaskProgress);
    this.on([WorldEvent.NPC_DIRTY, WorldEvent.NPC_REFRESH], this.updateMiniMapProgress);
    this.on(RenWuEvent.EXPORT_FINISH, (positionId) => void (this._exportTaskPosId = positionId));
    this.schedule(this.setSYProGress, 1);
    this._xiuWei = userMgr.xiuWei;
    this.refresh();
  }

  /** Runs when a world has been installed. */
  begin(): void {
    this.refresh();
    this.taskPanel._showTaskInfo();
    this.taskPanel.autoSubmit();
  }

  refresh(): void {
    fill(this, { lbMapName: worldName(wanJieMgr.worldId) });
    this.showOpenButtons();
    this.refreshDZXL();
    this.setSYProGress();
    this.updateExploresTaskProgress();
    this.updateMiniMapProgress();
  }

  step(world: WWorld): void {
    if (this._exportTaskPosId > 0 && !gui.checkLayer('lyShowReward')) this.showExploreTween(world);
    this._updateSceneTag(world);
  }

  private showOpenButtons(): void {
    fill(this, {
      btnSYMain: uiLink.check('lySYMain'),
      btnMissions: uiLink.check('lyMissionsMain'),
      lyWJLeiDa: isShowActiv(EBtnShow.LYWJLEIDA),
    });
  }

  /** Points to the figure from the screen's edge while the camera has left it behind. */
  private _updateSceneTag({ cameraPos, actorPos }: WWorld): void {
    const { width, height } = uisize();
    const x = actorPos.x - cameraPos.x;
    const y = actorPos.y - cameraPos.y;
    this.dirNode.active = Math.abs(x) > width / 2 || Math.abs(y) > height / 2;
    if (!this.dirNode.active) return;
    const halfWidth = width / 2 - INDICATOR_MARGIN.x;
    const halfHeight = height / 2 - INDICATOR_MARGIN.y;
    this.dirNode.setPosition(clamp(x, -halfWidth, halfWidth), clamp(y, -halfHeight, halfHeight));
    this.dirNode.childByName('dir')!.angle = arrowAngle(cameraPos, actorPos);
  }

  private updateExploresTaskProgress(): void {
    const { cur, max } = renWuMgr.getExploreByWorldId(wanJieMgr.worldId);
    updateProgressShow(part(this, 'btnExplore'), cur, max);
    fill(this, { btnExplore: { dot: renWuMgr.getExploreRedPoint(wanJieMgr.worldId) } });
  }

  /**
   * Counts the map's buildings that are unlocked and have nothing new. Many unlock by level, also those behind the fog,
   * which don't count.
   */
  private updateMiniMapProgress(): void {
    const map = wanJieMgr.worldMap;
    const keys = new Set<string>();
    map?.mapParser.forEachMaps(({ custom }) => custom.forEach((key) => keys.add(key)));
    const open = [...keys].filter((key) => {
      const { customId: npcId = 0, rawx = 0, rawy = 0 } = map!.mapParser.getCustomConfig(key) ?? {};
      const flags = wanJieMgr.getNpcTaskInfo(npcId)?.type ?? 0;
      return (
        !map!.isMask({ x: rawx, y: rawy }) &&
        wanJieMgr.isNpcUnlock(npcId) &&
        !(flags & (WThingTaskType.EVENT | WThingTaskType.FIRST_VIEW))
      );
    });
    updateProgressShow(part(this, 'lyWJMiniMap'), open.length, keys.size);
  }

  private setSYProGress(): void {
    const { accruedSeconds: seconds, duration: most } = shenyouMgr;
    const isFull = seconds === most;
    const isHalf = seconds >= (gxls.getter.getWorldConfig().showHalf ?? 0);
    fill(part(this, 'btnSYMain'), {
      txt: convertSecondToTime(Math.floor(seconds)),
      ProgressBar: { progress: most ? seconds / most : 0 },
      icon: { frame: CHESTS[isFull ? 2 : Number(isHalf)] },
      anim: isFull,
    });
  }

  private refreshDZXL(): void {
    const { lv, xiuWei } = userMgr;
    fill(part(this, 'btnDZXL'), { txt: levelNameOf(lv), bar: { progress: shareOf(xiuWei, needOf(lv)) } });
    if (xiuWei > this._xiuWei && this.node.activeInHierarchy) this.showXiuWeiFloat(xiuWei - this._xiuWei);
    this._xiuWei = xiuWei;
  }

  private showXiuWeiFloat(gain: number): void {
    const float = part(this, 'float');
    const light = part(this, 'light');
    fill(float, { num: gutil_char('LYDZXLMAIN_8') + convertNum(gain) });
    stopTweens(float);
    stopTweens(light);
    tween(light).to(0.2, { opacity: 255 }).to(0.4, { opacity: 0 }).start();
    tween(float)
      .set({ active: true, y: 0, opacity: 0 })
      .delay(0.6)
      .to(0.5, { y: 85, opacity: 255 })
      .delay(1)
      .set({ active: false })
      .start();
  }

  /** Sparks fly from the place of the find to the exploration button. */
  private showExploreTween({ cameraPos }: WWorld): void {
    const place = placeOf(this._exportTaskPosId);
    this._exportTaskPosId = -1;
    if (!place) return;
    const node = part(this, 'particle');
    const sparks = part(node, '.', Particles);
    const { x, y } = pixelOf(place);
    node.setPosition(x - cameraPos.x, y - cameraPos.y);
    sparks.restart();
    stopTweens(node);
    tween(node)
      .delay(0.5)
      .to(0.5, this.node.toLocal(part(this, 'btnExplore').worldPosition))
      .delay(0.5)
      .call(() => sparks.stop())
      .start();
  }
}
