import { EBtnShow, EXlsName, gui, gxls, isShowActiv } from '@/game';
import { fill, grayNodeState, type Label, type Node, setNodeRedPoint, UIBase, UIType } from '@/ui';
import { LYDETAIL_TYPE } from '@/cards/levelUp/attrSections';
import { getActorId, getShowSelfRole } from '@/config/lookups/figure';
import { CeEvent } from '@/player/ceMgr';
import { getUserFinalAttr } from '@/player/finalAttributes';
import type { PfPlayerModelBig } from '@/player/head';
import { UserEvent } from '@/player/userEvents';
import { uiLink } from '@/shell/links/uiLink';
import { LinkTableEvent } from '@/shell/openings/openingEvents';
import { PointEvent } from '@/shell/points/pointMgr';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { TimeTriggerEvent } from '@/shell/time/timeTriggerMgr';
import type { PfShengJi } from '@/ui/controls/effects/pfShengJi';
import { XiuLianEvent } from '../additional/additionalTypes';
import { XianShuEvent } from '../spells/spellTypes';
import type { PfXLAttr } from './pfXLAttr';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyXLMain: unknown;
  }
}

/** The buttons are named after the kind of the tab, which is not its index. */
const TABS = [
  { button: 'btn0', layer: EBtnShow.LYSQMAIN },
  { button: 'btn2', layer: EBtnShow.LYXIANSHUMAIN },
  { button: 'btn1', layer: EBtnShow.LyLBMAIN },
] as const;

/** The link of the mini-games, whose button appears when it opens. */
const BUTTONS_LINK = 1110;

/** The cultivation tab: the player's figure, attributes and progress, and the ways to artifacts, spells and treasures. */
export class LyXLMain extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  powerNumL!: Label;
  btns!: Node;
  /** Each child is named after the layer that it opens. */
  btnsR!: Node;
  pfXLAttrJS!: PfXLAttr;
  figure!: PfPlayerModelBig;
  pfShengJi!: PfShengJi;

  override init(): void {
    this.on(UserEvent.USERINFO_CHANGE, this.onUserChange);
    // Whatever raises the role, be it a pill, a spell or a treasure, changes the power that the server pushes.
    // The other managers get their part of that push later, so the attributes are read in the next frame.
    this.on(CeEvent.FIGHT_CHANGE, () => this.scheduleOnce(this.refreshPfAttr));
    this.on([TimeTriggerEvent.H_24, PointEvent.CHANGE], this.initTabs);
    this.on(LinkTableEvent.TRIGGER, (links) => {
      if (links.includes(BUTTONS_LINK)) this.initTabs();
    });
    this.on(XianShuEvent.UNLOCK, () => this.pfShengJi.show());
    this.on(XiuLianEvent.TAB_CHANGE, (tab) => this.tabChange(tab?.type ?? 0));
    fill(this, { btnDetail: () => gui.openLayer('lyDetailAttr', { type: LYDETAIL_TYPE.ACTOR }) });
    this.refreshPfAttr();
    this.initTabs();
    this.loadSpine();
  }

  private onUserChange(keys: readonly string[]): void {
    if (keys.includes('lv')) {
      this.pfShengJi.show();
      this.refreshPfAttr();
    }
    if (['clothes', 'gender', 'plat'].some((key) => keys.includes(key))) this.loadSpine();
  }

  private loadSpine(): void {
    const { gender, clothes } = getShowSelfRole();
    const [x, y] = gxls.getter.getByIdAndName(EXlsName.ACTOR_BASE, getActorId(gender, clothes))?.position?.[0] ?? [
      0, 0,
    ];
    this.figure.init();
    this.figure.actorSK.node.setPosition(x, y);
  }

  private refreshPfAttr(): void {
    const attributes = getUserFinalAttr();
    const valueOf = (id: number) => [id, attributes[gxls.getter.getAttrNameById(id) ?? ''] ?? 0];
    this.pfXLAttrJS.refresh(Object.fromEntries([1, 2, 3, 4].map(valueOf)));
    this.powerNumL.text = String(gxls.getter.calcCE(attributes));
  }

  private initTabs(): void {
    TABS.forEach((_tab, index) => this.btnLockState(index));
    for (const button of this.btnsR.children) {
      const { name } = button;
      button.active = uiLink.isOffered(name) && uiLink.check(name);
      if (!button.active) continue;
      redPointMgr.setRedPointNode(`lyXLMain_${name}`, button);
      gui.onclick(button, () => uiLink.open(name), true);
    }
  }

  private btnLockState(index: number): void {
    const { button: name, layer } = TABS[index]!;
    const button = this.btns.childByName(name)!;
    const isOpen = uiLink.check(layer);
    fill(button, { '.': { show: isShowActiv(layer), click: () => this.tabChange(index) }, lock: !isOpen });
    grayNodeState(button.childByName('icon'), !isOpen, false, false);
    if (!isOpen) return void setNodeRedPoint(button, false);
    redPointMgr.setRedPointNode(`lyXLMain_${layer}`, button);
  }

  tabChange(index: number): void {
    const tab = TABS[index];
    if (tab) uiLink.open(tab.layer);
  }
}
