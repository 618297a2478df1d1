import { convertNum, gnet, gui, gutil_char } from '@/game';
import { createDialog, type ETileListView, fill, type Node, part, type TileNode, UIBase } from '@/ui';
import { ELightColor } from '@/core/constants/quality';
import { labelled } from '@/core/text/punctuation';
import { input } from '@/engine/input/input';
import { PfHeadInfo } from '@/player/head';
import { levelBadgeOf } from '@/player/levelName';
import { logoutTs2Str } from '@/player/presence';
import { AccountEvent } from '@/startup/account/accountEvents';
import { ZongMenEvent, ZongMenProto } from '../sectEvents';
import { isZMHasPermission, sectLevelRow } from '../sectHelpers';
import type { SectApplication } from '../sectTypes';
import { zongMenMgr } from '../zongMenMgr';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyZMApplyList: void;
  }
}

const share = (num: number, limit: number) => `<color=#0f7b34>${num}</c>/${limit}`;

/** The players who want to join. Officers accept or reject them, one by one or all at once. */
export class LyZMApplyList extends UIBase {
  content!: Node;
  list!: ETileListView<SectApplication>;

  private _limit = 0;
  private _isFull = false;

  override init(): void {
    createDialog({ content: this.content, host: this, tid: 'LYZMAPPLYLIST_0' });
    this.on([ZongMenEvent.GET_SQ_LIST, ZongMenEvent.HANDLE_SQ], this.showList);
    this.on(ZongMenEvent.UPDATE_DETAIL, () => {
      this.showHeader();
      this.showList();
    });
    this.on([ZongMenEvent.GET_MEMBERS, AccountEvent.LOGIN], this.requestList);
    fill(this, {
      btnRejectAll: () => this.handleAll(false),
      btnAcceptAll: () => this.handleAll(true),
    });
    this.showHeader();
    this.showList();
    this.requestList();
  }

  private requestList(): void {
    gnet.query(ZongMenProto.GET_SQ_LIST, {});
  }

  private showHeader(): void {
    const { id, lv = 1, memberNum = 0 } = zongMenMgr.getData();
    if (!id) return;
    const { applyMax = 0, peopleNum = 0 } = sectLevelRow(lv) ?? {};
    this._limit = applyMax;
    this._isFull = memberNum >= peopleNum;
    fill(this, { members: labelled(gutil_char('LYZMAPPLYLIST_1'), share(memberNum, peopleNum)) });
  }

  /** The newest application comes first. */
  private showList(): void {
    const applications = zongMenMgr.getSQList().toReversed();
    this.list.setRows(applications, this.drawRow, { keepPos: true });
    fill(this, { count: labelled(gutil_char('LYZMAPPLYLIST_4'), share(applications.length, this._limit)) });
  }

  private drawRow(cell: TileNode, { userInfo }: SectApplication): void {
    const { uid = '', name = '', lv = 1, ce = 0, isOnline = false, logoutTs } = userInfo ?? {};
    part(cell, 'pfHeadInfo', PfHeadInfo).init({ icon: 1001, ...userInfo });
    fill(cell, {
      headIcon: { grey: !isOnline },
      name,
      realm: levelBadgeOf(lv),
      ce: convertNum(ce),
      online: {
        text: logoutTs2Str(isOnline, logoutTs),
        color: isOnline ? ELightColor.Green : ELightColor.Grey,
      },
      btnReject: () => this.handle(false, uid),
      btnAccept: () => this.handle(true, uid),
    });
  }

  private handleAll(isAccept: boolean): void {
    if (!this.mayHandle()) return;
    if (!zongMenMgr.getSQList().length) return gui.tidTip('LYZMAPPLYLIST_3');
    this.handle(isAccept);
  }

  private mayHandle(): boolean {
    const mayHandle = isZMHasPermission(zongMenMgr.selfZhiWeiId, 'sq');
    if (!mayHandle) gui.tidTip('LYZMAPPLYLIST_5');
    return mayHandle;
  }

  /** Without a player, it handles all applications. A full sect can still reject them. */
  private handle(isAccept: boolean, uid?: string): void {
    if (this.isWaiting || !this.mayHandle()) return;
    if (isAccept && this._isFull) return gui.tidTip('LYZMAPPLYLIST_6');
    const request = gnet.request(ZongMenProto.HANDLE_SQ, { isAccept, ...(uid && { uid }) });
    // The next row has moved up, and the second click of a double click must not answer that one, too. After a refusal,
    // somebody else may have answered, or the applicant has gone elsewhere.
    this.waitFor(request, () => input.cover(), this.requestList);
  }
}
