import { convertSecondToTime, gd, getItemIconByID, gui, gutil_char, sprintf_g } from '@/game';
import { createDialog, fill, type Node, part, UIBase } from '@/ui';
import { ink } from '@/ui/kit';
import { getItemNameByID } from '@/items/cells/itemLooks';
import { setItemInfo } from '@/items/cells/setItemInfo';
import type { MountainPullInfo, MountainTree, Profile } from '@/net/proto/messages';
import { userMgr } from '@/player/userMgr';
import { dtMgr } from '../dongTianMgr';
import { drawTeam } from '../mountain/squirrelTeam';
import type { TreeRow } from '../veinRows';
import { mostAtTree, treeRow } from '../veinRules';
import { DongTianEvent as Events, ETreeStatus } from '../veinTypes';

interface TreeParameters {
  /** The kind of tree. */
  id: number;
  idx: number;
  /** Whose mountain it stands on. */
  status: ETreeStatus;
  /** Whether the robbers are ahead. */
  isWin: boolean;
}

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyDTResources: TreeParameters;
  }
}

const { SELF } = ETreeStatus;

/** A tree, and the squirrels that the player sends to it. Every answer closes it. */
export class LyDTResources extends UIBase {
  content!: Node;

  private data!: TreeParameters;
  private row!: TreeRow;
  private tree: MountainTree = {};
  /** How many of the player's squirrels pull here, how many shall, and how many can. */
  private before = 0;
  private wanted = 1;
  private most = 1;
  /** The player can't send squirrels here now. */
  private isClosed = false;

  override onInit(): void {
    this.on([Events.PULL, Events.GETINFO, Events.OTHER], () => gui.closeLayer(this));
  }

  override init(data: TreeParameters): void {
    this.data = data;
    const { id, idx, status, isWin } = data;
    const info = treeRow(id);
    if (!info) return gui.closeLayer(this);
    this.row = info;
    createDialog({ content: this.content, host: this, tid: 'DONGTIAN_48' });
    this.tree = dtMgr.getTreeFromIdx(status, idx) ?? {};
    this.before = dtMgr.getSquirrelCount(idx, status);
    this.wanted = this.before || 1;
    this.most = mostAtTree(info, dtMgr.squirrelNum);
    const [[item, num] = [0, 0]] = info.resources;
    fill(this, {
      crown: { frame: `veins:tree-${info.level}` },
      fruit: { frame: getItemIconByID(item) },
      itemName: getItemNameByID(item),
      level: `lv.${info.level}`,
      tired: `+${info.tired}`,
      btnDetails: () => gui.openLayer('lyDTDetails', { status }),
      btnLess: () => this.choose(-1),
      btnMore: () => this.choose(1),
      btnSend: () => this.send(),
      btnAdd: () => (this.wanted > this.before ? this.send() : gui.tidTip('DONGTIAN_54')),
      btnBack: () => this.askToRecall(),
    });
    setItemInfo({ item: part(this, 'pfItem'), id: item, num });
    this.showSides(isWin);
    this.showTimes();
    this.schedule(this.showTimes, 1);
    // The manager asks how the pull has ended once the dialog is closed.
    const { endAt = Infinity } = dtMgr.getMountainPull(idx, status) ?? {};
    this.followTime(
      () => gd.sysTs > endAt,
      () => gui.closeLayer(this),
    );
  }

  /** Shows both sides, and what the player can do. */
  private showSides(isWin: boolean): void {
    const { idx, status } = this.data;
    const { self, selfUserInfo, target, targetUserInfo } = dtMgr.getMountainPull(idx, status) ?? {};
    this.showSide('owner', self, selfUserInfo, 'DONGTIAN_29');
    this.showSide('robber', target, targetUserInfo, this.tree.expireTs ? 'DONGTIAN_33' : 'DONGTIAN_29');
    const arrow = part(this, 'arrow');
    arrow.active = !!self || !!target;
    arrow.scaleX = isWin ? -1 : 1;

    const isIn = this.before > 0;
    const refusal = this.refusalOf(isIn);
    this.isClosed = !!refusal;
    fill(this, {
      control: !refusal,
      tip: { show: !!refusal, text: refusal && gutil_char(refusal) },
      btnSend: !isIn,
      btnBack: isIn,
      btnAdd: { show: isIn, text: gutil_char(status === SELF ? 'DONGTIAN_25' : 'DONGTIAN_13') },
    });
  }

  private refusalOf(isIn: boolean): string {
    const { idx, status } = this.data;
    if (status !== SELF && dtMgr.isTorobOther(idx)) return 'DONGTIAN_24';
    return isIn || dtMgr.squirrelUnusedNum ? '' : 'DONGTIAN_26';
  }

  private showSide(name: string, side: MountainPullInfo | undefined, info: Profile | undefined, nobody: string): void {
    const node = part(this, name);
    fill(node, { team: !!side, nobody: !side, note: gutil_char(nobody) });
    if (side) drawTeam(part(node, 'team'), info ?? {}, side, name === 'robber');
  }

  private choose(step: number): void {
    const wanted = this.wanted + step;
    if (step < 0 && wanted <= this.before) return;
    if (wanted > this.most) return gui.tidTip('DONGTIAN_53');
    if (wanted - this.before > dtMgr.squirrelUnusedNum) return gui.tidTip('DONGTIAN_6');
    this.wanted = wanted;
    this.showTimes();
  }

  /** Shows how the pull ends with as many squirrels as are chosen, or as it is, and when the tree walks on. */
  private showTimes(): void {
    const { idx, status } = this.data;
    const pull = this.isClosed
      ? dtMgr.getMountainPull(idx, status)
      : dtMgr.getTimeMountainPull({ idx, count: this.wanted }, this.tree, status);
    const seconds = dtMgr.getLastTime(pull?.endAt ?? 0);
    const isLost = !this.isClosed && pull?.selfWin !== (status === SELF);
    const left = this.before ? 0 : dtMgr.getLastTime(this.tree.expireTs ?? 0);
    fill(this, {
      chosen: `${this.wanted}/${this.most}`,
      time: {
        show: !!pull,
        text: sprintf_g(isLost ? 'DONGTIAN_34' : 'DONGTIAN_7', convertSecondToTime(seconds)),
        color: isLost ? ink.darkBad : ink.dark,
      },
      expiry: left ? sprintf_g('DONGTIAN_38', convertSecondToTime(left)) : '',
    });
  }

  private get ownerUid(): string {
    return this.data.status === SELF ? userMgr.uid : (dtMgr.otherUserInfo?.uid ?? '');
  }

  private send(): void {
    if (this.isWaiting) return;
    const { idx, status } = this.data;
    if (status !== SELF && this.tree.expireTs) return gui.tidTip('DONGTIAN_49');
    if (dtMgr.tiredLeft < this.row.tired) return gui.tidTip('DONGTIAN_27');
    this.ask(dtMgr.pullReq({ idx: [idx], count: [this.wanted], targetUid: [this.ownerUid] }));
  }

  /** After a refusal the tree is no longer as the dialog shows it. The fresh data close it. */
  private ask(request: ReturnType<typeof dtMgr.pullReq> | ReturnType<typeof dtMgr.callbackReq>): void {
    this.waitFor(request, undefined, () => dtMgr.askAgain());
  }

  private askToRecall(): void {
    const recall = () => {
      if (!this.isWaiting) this.ask(dtMgr.callbackReq({ idx: this.data.idx, targetUid: this.ownerUid }));
    };
    if (this.data.status !== SELF || !this.tree.expireTs) return recall();
    gui.confirm(gutil_char('DONGTIAN_36'), recall);
  }
}
