import {
  gd,
  getNumById,
  gui,
  gutil_char,
  gxls,
  hasEnoughSpends,
  isShowActiv,
  priceArgsOf,
  showRewardsByLY,
  sprintf_g,
} from '@/game';
import { fill, part, showRows, tween, UIBase, UIType } from '@/ui';
import { EGender } from '@/core/constants/gameCodes';
import { assign } from '@/core/data/objects';
import { MINUTE_MS } from '@/core/time/days';
import { formatColor } from '@/core/text/richText';
import type { RewardItem } from '@/net/proto/messages';
import { PfHeadInfo } from '@/player/head';
import { userMgr } from '@/player/userMgr';
import { chongZhiMgr } from '@/recharge/chongZhiMgr';
import { ChongZhiEvent } from '@/recharge/rechargeProto';
import { sequenceLayerMgr, SequenceLayerPriority } from '@/shell/popUps/sequenceLayerMgr';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { dtMgr } from '../dongTianMgr';
import { VeinDot } from '../veinRedPoints';
import { storeTier } from '../veinRules';
import { DongTianEvent as Events, ETreeStatus, SLOTS } from '../veinTypes';
import { PfDTItem } from './pfDTItem';
import { drawTeam } from './squirrelTeam';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyDTMainFD: void;
  }
}

/** The trees grow in a wave over the slope. */
const HEIGHTS = [120, 88, 58, 88, 120, 88];
const slotX = (slot: number) => 108 * slot - 270;
/** How far the owner's squirrels stand below a tree's place, and the robbers' above it. */
const [BELOW, ABOVE] = [343, 200];
const GOOD_TREE = 4;

const { SELF, PLUNDER } = ETreeStatus;

/** The player's mountain, or one that he visits. */
export class LyDTMainFD extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  private side = SELF;
  /** When the visited mountain changes by itself, or in a minute, since no push tells who else comes to it. */
  private nextTs = 0;

  override onInit(): void {
    this.on(Events.REFRESH_HS_NUM, this.showSquirrels);
    this.on(Events.GETINFO, (news) => {
      this.showRewards(news?.reward ?? []);
      this.draw(SELF);
    });
    this.on(Events.PULL, ({ targetUid }) => this.onPull(targetUid));
    this.on(Events.OTHER, () => this.draw(PLUNDER));
    this.on(Events.HOME, () => this.travel(SELF));
    this.on(Events.GO, () => this.travel(PLUNDER));
    this.on([ChongZhiEvent.STORE_HOUSE_NOTIFY, Events.REFRESH_DING_BTN, Events.REFRESH_STORE_HOUSE_FIRST], () =>
      this.showButtons(),
    );
    fill(this, {
      btnClose: () => (this.side === SELF ? gui.closeLayer(this) : dtMgr.goToMine()),
      btnDetails: () => gui.openLayer('lyDTDetails', { status: this.side }),
      btnsearch: () => gui.openLayer('lyDTSearch'),
      btnlog: () => gui.openLayer('lyDTLog'),
      btnding: () => gui.openLayer('lyStoreHouse'),
      btnRefresh: () => this.askForNewTrees(),
      btnGift: () => gui.openLayer('lyDTGiftCost'),
      trees: false,
      teams: false,
    });
    redPointMgr.setRedPointNode(VeinDot.LOG, part(this, 'btnlog'));
    redPointMgr.setRedPointNode(VeinDot.STOREHOUSE, part(this, 'btnding'));
    redPointMgr.setRedPointNode(VeinDot.FREE, part(this, 'btnGift'));
    dtMgr.status = SELF;
    this.showOwner();
    this.showButtons();
    this.showSquirrels();
    dtMgr.getInfoReq();
    this.schedule(this.lookAgain, 1);
  }

  /** The manager asks for the player's own mountain by itself. News of a visited one would close these dialogs. */
  private lookAgain(): void {
    if (this.side !== PLUNDER || gui.checkLayer('lyDTResources') || gui.checkLayer('lyDTDetails')) return;
    if (!this.nextTs || dtMgr.getLastTime(this.nextTs)) return;
    this.nextTs = 0;
    dtMgr.getOneInfo();
  }

  private onPull(uids: readonly string[]): void {
    const side = uids[0] === userMgr.uid ? SELF : PLUNDER;
    const isShown = side === this.side && (side === SELF || uids[0] === dtMgr.otherUserInfo?.uid);
    if (uids.length < 2 && !isShown) return;
    if (this.side === PLUNDER) dtMgr.getOneInfo();
    dtMgr.getInfoReq();
  }

  /** Pulls end by themselves, maybe while the player is in a battle. */
  private showRewards(received: readonly RewardItem[]): void {
    const all = [...dtMgr.rewards, ...received].map(({ id = 0, num = 0 }) => ({ id, num }));
    const layerName = () => showRewardsByLY(gxls.getter.accGoodsItem(all, 'id', 'num'));
    if (all.length) sequenceLayerMgr.add({ layerName, priority: SequenceLayerPriority.DIALOG, isMultiplePop: true });
  }

  /** Mist hides the change of the scene. */
  private travel(side: ETreeStatus): void {
    this.side = side;
    const mist = part(this, 'mist');
    assign(mist, { active: true, opacity: 255 });
    tween(mist)
      .to(0.7, { opacity: 0 })
      .call(() => (mist.active = false))
      .start();
    this.draw(side);
  }

  // --- Drawing

  private draw(side: ETreeStatus): void {
    this.showSquirrels();
    if (side !== this.side) return;
    fill(this, { home: side === SELF, away: side === PLUNDER, trees: true, teams: true });
    this.showOwner();
    this.showButtons();
    this.drawTrees();
    this.drawTeams();
    this.nextTs = Math.min(dtMgr.getLastTimeByStatus(side) || Infinity, gd.sysTs + MINUTE_MS);
  }

  private showSquirrels(): void {
    fill(this, {
      free: sprintf_g('DONGTIAN_3', dtMgr.squirrelUnusedNum),
      owned: sprintf_g('DONGTIAN_2', dtMgr.squirrelNum),
    });
  }

  private showOwner(): void {
    const { name, gender, ...head } = (this.side === SELF ? userMgr.getUserData() : dtMgr.otherUserInfo) ?? {};
    part(this, 'pfHeadInfo', PfHeadInfo).init(head);
    fill(this, {
      owner: name ? sprintf_g('DONGTIAN_41', name) : '',
      gender: { show: !!name, frame: gender === EGender.FEMALE ? 'ui:icon-female.ember' : 'ui:icon-male.azure' },
    });
  }

  private showButtons(): void {
    const isSelf = this.side === SELF;
    fill(this, {
      btnsearch: isShowActiv('btnsearch'),
      btnlog: isShowActiv('btnlog'),
      btnRefresh: isSelf && isShowActiv('btnRefresh'),
      btnding: isSelf && !!storeTier(chongZhiMgr.rechargeData.mountainRecharge?.id),
      btnGift: isSelf && isShowActiv('lyDTGiftCost'),
    });
  }

  private drawTrees(): void {
    const slots = Array.from({ length: SLOTS }, (_, slot) => dtMgr.getTreeFromIdx(this.side, slot));
    showRows(part(this, 'trees'), slots, (node, tree, slot) => {
      node.active = !!dtMgr.getResources(tree?.id);
      node.setPosition(slotX(slot), HEIGHTS[slot]!);
      if (node.active)
        part(node, '.', PfDTItem).init({ id: tree!.id, idx: slot, time: tree!.refreshTs, status: this.side });
    });
  }

  private drawTeams(): void {
    const teams = dtMgr.getSelfPullInfo(this.side).flatMap(({ idx = 0, self, selfUserInfo, target, targetUserInfo }) => [
      ...(self && selfUserInfo ? [{ idx, side: self, info: selfUserInfo, isRobber: false }] : []),
      ...(target && targetUserInfo ? [{ idx, side: target, info: targetUserInfo, isRobber: true }] : []),
    ]); // prettier-ignore
    showRows(part(this, 'teams'), teams, (node, { idx, side, info, isRobber }) => {
      node.setPosition(slotX(idx), HEIGHTS[idx]! + (isRobber ? ABOVE : -BELOW));
      drawTeam(node, info, side, isRobber);
    });
  }

  // --- New trees

  /** A good tree at which nobody pulls would be lost, so that is asked first. */
  private askForNewTrees(): void {
    const idle = dtMgr.mountainTree.filter(({ idx = 0 }) => !dtMgr.getMountainPull(idx, SELF));
    if (!idle.length) return gui.tidTip('DONGTIAN_52');
    if (!idle.some(({ id }) => (dtMgr.getResources(id)?.level ?? 0) >= GOOD_TREE)) return this.askForPrice();
    gui.confirm(gutil_char('DONGTIAN_51'), () => this.askForPrice(), 'lyDTMain_refresh_level');
  }

  private askForPrice(): void {
    const { handResetSpent: cost = [] } = gxls.getter.getMountainParam();
    const [icon, num] = priceArgsOf(cost);
    const held = getNumById(cost[0]?.[0] ?? 0);
    gui.alert({
      title: gutil_char('DONGTIAN_14'),
      content: sprintf_g('DONGTIAN_50', icon, formatColor(num, held), num),
      enableClose: true,
      noTipKey: 'lyDTMainFD_refresh',
      ok: { text: gutil_char('DONGTIAN_14'), cb: () => hasEnoughSpends(cost) && dtMgr.getInfoReq(true) },
    });
  }
}
