import { EBtnShow, EMgr, gmgr, gd, gnet, gui, isShowActiv } from '@/game';
import {
  type ETilePanel,
  fill,
  grayNodeState,
  type Node,
  type ScrollView,
  type Skeleton,
  Sprite,
  UIBase,
  UIType,
} from '@/ui';
import type { FrameAddress } from '@/engine/assets/frameSource';
import { EMakeLink, EMakeType, MakeEvent } from '@/items/crafting/makeTypes';
import { ZongMenProto } from '@/sect/sectEvents';
import { PointEvent } from '../points/pointMgr';
import { CommonEvent } from '../common/commonEvents';
import { uiLink } from '../links/uiLink';
import { redPointMgr } from '../redPoints/redPointMgr';
import { TimeTriggerEvent } from '../time/timeTriggerMgr';

/** How far the scene is scrolled at first, in parts of its width. */
const START = -0.13;
const SCROLL_TIME = 0.4;
const PATIENCE = 0.2;
/** The red dot's offset, above the roof. */
const DOT = [52, 60] as const;
/** These layers play their own sound when they open. */
const SILENT: readonly string[] = ['lyDFRecruit', 'lyQZGMain'];

/** The home: a valley of buildings, each of which leads to a system. */
export class LyDFMain extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  /** Buildings that stand by themselves, and the panel that holds the others. */
  btns: Node[] = [];
  panelBtns!: ETilePanel;
  SV: ScrollView | null = null;
  /** The parallax background layers. */
  SK0: Node | null = null;
  SK1: Node | null = null;
  SK2: Node | null = null;
  SK3: Skeleton | null = null;
  /** The frames of the alchemy sign: idle or working for its background; idle, working or done for its icon. */
  makeStateBgSpfs: FrameAddress[] = [];
  makeStateSpfs: FrameAddress[] = [];

  private _btnLockList: Node[] = [];
  private sending = false;

  override onInit(): void {
    this.on([TimeTriggerEvent.H_24, PointEvent.CHANGE], this._refreshBtns);
    this.on([MakeEvent.STARTMAKE, MakeEvent.RECEIVEMAKE, MakeEvent.STOPMAKE], this.refreshMakeState);
    this.on(CommonEvent.dfMainScrollto, (x) => {
      if (x >= 0) this.SV!.scrollToRight(SCROLL_TIME);
      else this.SV!.scrollToLeft(SCROLL_TIME);
    });
    this.regist();
  }

  private regist(): void {
    // Iterate over a copy, because the panel moves the children that it takes in.
    for (const building of this.panelBtns.node.children.slice()) this.bind(this.panelBtns.add(building).node);
    for (const building of this.btns) this.bind(building);
  }

  private bind(building: Node): void {
    const { name } = building;
    building.active = uiLink.isOffered(name);
    redPointMgr.setRedPointNode(`lyDFMain_${name}`, building, DOT);
    const warning = building.childByName('ZMWarWarning');
    if (warning) redPointMgr.setCustomRedPointNode('lyDFMain_lyZMMain_lyZMWarMain_warning', warning, building);
    const open = name === 'lyZMMain' ? () => this._onlyZMMainClick() : () => void uiLink.open(name);
    if (SILENT.includes(name)) gui.onclick0(building, open, true);
    else gui.onclick(building, open, true);
    this.setLocked(building, !uiLink.check(name));
  }

  private setLocked(building: Node, isLocked: boolean): void {
    fill(building, { lock: isLocked });
    grayNodeState(building.childByName('picture'), isLocked);
    if (isLocked) this._btnLockList.push(building);
  }

  override init(): void {
    const view = this.SV!;
    const layers = [
      { node: this.SK0!, share: 1 / 4 },
      { node: this.SK1!, share: 1 / 8 },
      { node: this.SK2!, share: 1 / 4 },
    ].map((layer) => ({ ...layer, from: layer.node.x }));
    const follow = () => {
      const { x } = view.content!;
      for (const { node, share, from } of layers) node.x = from + x * share;
    };
    view.node.on('scrolling', follow, this);
    view.content!.x = START * view.content!.width;
    follow();
    view.enabled = isShowActiv(EBtnShow.LYDFMAINKEEPPOS);
    this.SK3?.play('chuxian|xunhuan');
    this.refreshMakeState();
  }

  _refreshBtns(): void {
    const opened = this._btnLockList.filter(({ name }) => uiLink.check(name));
    this._btnLockList = this._btnLockList.filter((building) => !opened.includes(building));
    for (const building of opened) this.setLocked(building, false);
    if (opened.length) this.refreshMakeState();
  }

  /** Shows whether the furnace is idle, working or done. */
  refreshMakeState(): void {
    const building = this.panelBtns.node.childByName('lyMakeMain');
    if (!building) return;
    this.unschedule(this.checkFurnace);
    const isOpen = uiLink.check(EMakeLink.ALCHEMY);
    const { curTuZhiId, endTs = 0 } = gmgr.get(EMgr.MAKE)?.getMakeData(EMakeType.LIAN_DAN) ?? {};
    const isDone = gd.sysTs >= endTs;
    const show = (part: string, frames: readonly FrameAddress[], index: number) => {
      const node = building.childByName(part)!;
      node.active = isOpen;
      node.getComponent(Sprite)!.frame = frames[index] ?? null;
    };
    show('stateBg', this.makeStateBgSpfs, curTuZhiId ? 1 : 0);
    show('stateSp', this.makeStateSpfs, curTuZhiId ? (isDone ? 2 : 1) : 0);
    if (curTuZhiId && !isDone) this.schedule(this.checkFurnace, 1);
  }

  private checkFurnace(): void {
    const { endTs = 0 } = gmgr.get(EMgr.MAKE)?.getMakeData(EMakeType.LIAN_DAN) ?? {};
    if (gd.sysTs >= endTs) this.refreshMakeState();
  }

  /** Opens the sect search for a player without a sect. The sect's data may have to be fetched first. */
  _onlyZMMainClick(): void {
    if (this.sending || !uiLink.check('lyZMMain', true)) return;
    const sect = gmgr.get(EMgr.ZONG_MEN);
    if (!sect || sect.hasInit) {
      uiLink.open(sect?.id === 0 ? 'lyZMSearch' : 'lyZMMain');
      return;
    }
    this.sending = true;
    this.scheduleOnce(() => (this.sending = false), PATIENCE);
    gnet.query(ZongMenProto.GET_INFO, {});
  }
}
