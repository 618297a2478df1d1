import {
  convertSecondToTime,
  EMgr,
  EXlsName,
  gd,
  gmgr,
  gnet,
  gui,
  gutil_char,
  gxls,
  isShowActiv,
  sprintf_g,
} from '@/game';
import { uisize } from '@/core/start/view';
import { Timer } from '@/core/time/timer';
import { onDragOrTap } from '@/engine/input/dragOrTap';
import { clamp, type Point } from '@/engine/math';
import { uiLink } from '@/shell/links/uiLink';
import type { PfMoneyItem } from '@/shell/money/pfMoneyItem';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { ETaskType } from '@/social/tasks/taskTypes';
import { fill, type Label, type Node, type RichText, part, tween, UIBase, UIType } from '@/ui';
import { globalLayerInfo } from '@/ui/frame/dialogs/layerInfo';
import type { IsoMapConfig, IsoNamedModel } from '@/world/iso';
import { SectDot } from '../../sectDots';
import { ZongMenEvent } from '../../sectEvents';
import { WarThingManager } from '../things/warThingManager';
import { ZMWarEvent, ZMWarProto } from '../warProto';
import { destroyNumOf, ZMWarGetNextDestroyTime, ZMWarIDTranKey } from '../warRules';
import { EFormationOperat, EJmWarBuildingStatus } from '../warTypes';
import { zMWarMgr } from '../zMWarMgr';
import type { WarEdge } from './warEdge';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyZMWarMap: void;
  }
}

const ENTRANCE = 'lyZMWarMain';
const PANEL_SHOWN = 'LYZMWARMAP_BTNSHRINKPANLE';
/** Set once the player has lifted fog, and so knows how. */
const KNOWS_FOG = 'LYZMWARMAP_KNOWS_FOG';
const SHOP_LINK = 5014;
const SLIDE = 0.5;

/** The battlefield of the sect war. */
export class LyZMWarMap extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  content!: Node;
  edge!: WarEdge;
  foundMsg!: RichText;
  beFound!: RichText;
  survivalJMNum!: RichText;
  topPerTime!: RichText;
  bottomPerTime!: RichText;
  bottomPerTip!: Node;
  round!: Label;
  btnSort!: Node;
  sortNode!: Node;
  btnShrinkPanle!: Node;
  titleL!: Label;
  btnHelp!: Node;
  moneylist: PfMoneyItem[] = [];
  config!: IsoMapConfig;
  model: IsoNamedModel[] = [];

  private realdy = false;
  /** The edges of the land, in the content's space. */
  private readonly _bounding = { x: -2670, y: -2115, width: 5510, height: 3904 };
  private shrinkPanleState = true;
  private leftPoX = 0;
  private leftPoXOver = 0;
  private shrinkTweenDone = true;
  private destroyNum = 0;
  private destroyTs = 0;
  private _map!: WarThingManager;

  override init(): void {
    this.placePanel();
    this.showTitle();
    gui.onclick(this.btnSort, () => this.togglePanel(), true);
    this._map = new WarThingManager(this.content);
    zMWarMgr.isomap = this._map;
    this._map.handler.clamp = (position) => this.clamped(position);
    this._map.setConfig(this.config, this.model);
    this.on(ZMWarEvent.MAP_READY, this.onReady);
    this.on(ZMWarEvent.MAPUPDATE, this.onUpdate);
    this.on(ZMWarEvent.NEWROUND, this.showRound);
    this.on(ZongMenEvent.JM_LOCAL_LEAVE, () => zMWarMgr.closeAllLy());
    this.on(ZMWarEvent.UNLOCKAREA, () => {
      gd.user.set(KNOWS_FOG, true);
      fill(this, { hint: false });
    });
    this.followTime(() => zMWarMgr.openInterVal.startTs, this.askForMap);
    this.askForMap();
  }

  /** Between two weeks there is no map. */
  private askForMap(): void {
    this.waitFor(
      gnet.query(ZMWarProto.GETINFO, {}),
      () => {},
      () => gui.closeLayer(this),
    );
  }

  override onRemove(): void {
    // The next map may be open before this one is gone.
    if (zMWarMgr.isomap === this._map) zMWarMgr.clear();
  }

  override update(dt: number): void {
    if (this.realdy) this._map.walk(dt);
  }

  private showTitle(): void {
    const link = gxls.getter.getByIdAndName(EXlsName.LINK_TABLE, globalLayerInfo(ENTRANCE, 'linkIds'));
    const text = gxls.getter.getByIdAndName(EXlsName.TXT_DESC, link?.txtDesc);
    if (!text) return;
    this.titleL.text = text.name ?? '';
    fill(this.btnHelp, { '.': { show: !!text.rule, click: () => gui.openLayer('lyJMInfoShowLayer') } });
  }

  // --- The war's data

  private onReady(): void {
    const isFirst = !this.realdy;
    fill(this, { hint: !gd.user.get(KNOWS_FOG, false) });
    this.realdy = true;
    // The fog must not sweep over land that it should hide.
    this._map.handler.freshNum = Infinity;
    this._map.walk(1);
    this._map.handler.freshNum = 15;
    if (isFirst && zMWarMgr.selfKey) this._map.handler.focus(zMWarMgr.selfKey);
    this.showRound();
    this.onUpdate();
    this.showMoney();
    if (!isFirst) return;
    this.wireButtons();
    onDragOrTap(
      this.node,
      (delta) => this.drag(delta),
      (location) => this.tap(location),
    );
    gmgr.get(EMgr.ZONG_MEN).checkWarRoundSettle(false);
  }

  private onUpdate(): void {
    const { curBoxNum, maxBoxNum, curJmBoxNum, maxJmBoxNum, curTowerNum, maxTowerNum } = zMWarMgr;
    const { curBuildingNum, maxBuildingNum, beFoundNum, survivalJMNum } = zMWarMgr;
    this.foundMsg.text = [
      sprintf_g('LYZMWARBUID_14', curBoxNum, maxBoxNum),
      sprintf_g('LYZMWARBUID_15', curJmBoxNum, maxJmBoxNum),
      sprintf_g('LYZMWARBUID_16', curTowerNum, maxTowerNum),
      sprintf_g('LYZMWARBUID_17', curBuildingNum, maxBuildingNum),
    ].join('\n');
    this.beFound.text = sprintf_g('LYZMWARBUID_18', beFoundNum);
    this.survivalJMNum.text = sprintf_g('LYZMWARBUID_19', survivalJMNum);
    this.edge.show(
      zMWarMgr.ringsWith(EJmWarBuildingStatus.DESTROY),
      zMWarMgr.ringsWith(EJmWarBuildingStatus.PREVIEW) > 0,
    );
    this.showWarning();
  }

  private showMoney(): void {
    const row = gxls.getter.getByIdAndName(EXlsName.ITEM_MONITOR, globalLayerInfo(ENTRANCE, 'itemMonitor'));
    const ids = gxls.getter.xlxItem2Array<number>(row?.items);
    this.moneylist.forEach((cell, index) => {
      const id = ids[index];
      cell.node.active = !!id;
      if (id) cell.setId(id, zMWarMgr.getDataByItemKey(ZMWarIDTranKey(id)) ?? 0);
    });
  }

  // --- The next night

  private readonly clock = Timer.sec().then(() => this.tick());

  private showRound(): void {
    const { round, maxBuildingNum } = zMWarMgr;
    this.round.text = String(round);
    this.destroyNum = destroyNumOf(round, maxBuildingNum);
    this.destroyTs = ZMWarGetNextDestroyTime(round);
    this.clock.stop();
    this.clock.start(true);
  }

  private tick(): void {
    if (!this.isValid) return this.clock.stop();
    if (gd.sysTs >= this.destroyTs) this.destroyTs = ZMWarGetNextDestroyTime(zMWarMgr.round);
    const left = convertSecondToTime(Math.ceil((this.destroyTs - gd.sysTs) / 1000));
    const text = this.destroyTs ? sprintf_g('LYZMWARBUID_20', left, this.destroyNum) : gutil_char('LYZMWARMAP_OVER');
    this.topPerTime.text = text;
    if (this.bottomPerTip.active) this.bottomPerTime.text = text;
  }

  /** Tells at the foot of the screen that the sect is out tonight unless it moves. */
  private showWarning(): void {
    const base = zMWarMgr.getBuidInfo(zMWarMgr.selfKey);
    const isDoomed = base ? base.status === EJmWarBuildingStatus.PREVIEW : !zMWarMgr.isSettle;
    part(this, 'hint').y = isDoomed ? 222 : 122;
    fill(this, { 'ui/bottom/perTip/tip': gutil_char(base ? 'LYZMWARBUID_21' : 'LYZMWARMAP_HOMELESS') });
    const tip = this.bottomPerTip;
    if (isDoomed === tip.active) return;
    tip.active = isDoomed;
    if (!isDoomed) return;
    this.tick();
    tip.opacity = 1;
    tip.setPosition(0, 60);
    tween(tip).to(1.5, { opacity: 255, y: 130 }, { easing: 'smooth' }).start();
  }

  // --- Dragging and tapping

  private drag({ x, y }: Point): void {
    if (!this._map.handler.moving) this._map.setPos(this.content.x + x, this.content.y + y);
  }

  private tap(location: Point): void {
    const { x, y } = this.content.toLocal(location);
    this._map.hitTest({ x: x + this.content.width / 2, y: y + this.content.height / 2 });
  }

  private clamped({ x, y }: Point): Point {
    const { x: left, y: bottom, width, height } = this._bounding;
    const { width: screenWidth, height: screenHeight } = uisize();
    return {
      x: clamp(x, -(left + width) + screenWidth / 2, -left - screenWidth / 2),
      y: clamp(y, -(bottom + height) + screenHeight / 2, -bottom - screenHeight / 2),
    };
  }

  // --- The panel with what the sect has found

  private placePanel(): void {
    const { width, anchorX } = this.btnShrinkPanle;
    this.leftPoX = -uisize().width / 2 + width * anchorX;
    this.leftPoXOver = -uisize().width / 2 - width * anchorX;
    this.shrinkPanleState = gd.user.get(PANEL_SHOWN, true);
    this.scheduleOnce(() => {
      this.btnShrinkPanle.x = this.shrinkPanleState ? this.leftPoX : this.leftPoXOver;
      this.sortNode.angle = this.shrinkPanleState ? 0 : 180;
    });
  }

  private togglePanel(): void {
    if (!this.shrinkTweenDone) return;
    this.shrinkTweenDone = false;
    const isShown = !this.shrinkPanleState;
    tween(this.sortNode)
      .to(0.1, { angle: isShown ? 0 : 180 })
      .start();
    tween(this.btnShrinkPanle)
      .to(SLIDE, { x: isShown ? this.leftPoX : this.leftPoXOver }, { easing: 'smooth' })
      .call(() => {
        this.shrinkPanleState = isShown;
        gd.user.set(PANEL_SHOWN, isShown);
        this.shrinkTweenDone = true;
      })
      .start();
  }

  // --- Buttons

  /** Each button is named after what it opens. */
  private wireButtons(): void {
    for (const button of ['ui/bottom/btns', 'ui/topUI/btns'].flatMap((bar) => part(this, bar).children)) {
      const { name } = button;
      fill(button, { '.': { show: isShowActiv(name), click: () => this.openByName(name) } });
      if (name === 'lyZMWarTask') redPointMgr.setRedPointNode(SectDot.WAR_TASKS, button, [30, 30]);
    }
  }

  private openByName(name: string): void {
    if (name === 'lyZMWarBuidFormations') {
      gui.openLayer(name, { type: EFormationOperat.SET, title: gutil_char('LYSMMAIN_3') });
    } else if (name === 'lyShangHuiMain') uiLink.open(SHOP_LINK);
    else if (
      name === 'lyZMWarTask' &&
      zMWarMgr.isEmptyMasks &&
      !gmgr.get(EMgr.REN_WU).getRWItemsNum(ETaskType.JMZZ_OPEN_WORLD)
    )
      gui.tidTip('LYZMWARTASK_2');
    else uiLink.open(name);
  }
}
