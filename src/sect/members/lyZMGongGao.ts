import { gnet, gui, gutil_char, gxls, sprintf_g } from '@/game';
import { createDialog, type EditBox, fill, type Node, UIBase } from '@/ui';
import { sensitiveWordsCheck } from '@/config/lookups/sensitiveWords';
import { EFormationType } from '@/cards/formation/formationTypes';
import { getXiuLianAdd } from '@/battle/attributes/perks';
import type { PfPlayerModelBig } from '@/player/head';
import { userMgr } from '@/player/userMgr';
import { EWordType } from '@/sdk/messages/sdkMsg';
import { allowText } from '@/sdk/sdk';
import { ZongMenEvent, ZongMenProto } from '../sectEvents';
import { isZMHasPermission } from '../sectHelpers';
import { zongMenMgr } from '../zongMenMgr';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyZMGongGao: void;
  }
}

/** The sect's notice, which officers write, beside the member who has built most. */
export class LyZMGongGao extends UIBase {
  content!: Node;
  notice!: EditBox;
  figure!: PfPlayerModelBig;

  private _shownUid = '';
  private _shownNotice = '';

  private get mayWrite(): boolean {
    return isZMHasPermission(zongMenMgr.selfZhiWeiId, 'announce');
  }

  override init(): void {
    createDialog({ content: this.content, host: this, tid: 'LYZMGONGGAO_0' });
    this.on(ZongMenEvent.UPDATE, ({ body }) => {
      if (body.announcement !== undefined) gui.tidTip('sameless_74');
    });
    this.on([ZongMenEvent.UPDATE_DETAIL, ZongMenEvent.GET_INFO], this.refresh);
    const { notice } = this;
    notice.node.on('editing-began', () => fill(this, { hint: false }), this);
    notice.node.on('editing-ended', () => fill(this, { hint: !notice.text }), this);
    fill(this, { btnOk: () => this.publish() });
    this.refresh();
    // The first builder and the rank change without a push.
    const ask = () => void gnet.query(ZongMenProto.GET_INFO, {});
    this.on(ZongMenEvent.MEMBER_CHANGE, ask);
    ask();
  }

  private refresh(): void {
    const { id, lv, announcement = '', mengZhuName = '', gxShow } = zongMenMgr.getData();
    if (!id) return;
    const { mayWrite } = this;
    const { userInfo, buildValue = 0, jmBuildValue = 0, jmRank = 0 } = gxShow ?? {};
    // A change in the sect must not replace what the player is writing.
    if (this.notice.text === this._shownNotice) this.notice.text = announcement;
    this._shownNotice = announcement;
    this.notice.editable = mayWrite;
    fill(this, {
      hint: { show: !this.notice.text, text: gutil_char<string[]>('LYZMGONGGAO_5')[mayWrite ? 0 : 1] },
      btnOk: mayWrite,
      built: sprintf_g('LYZMGONGGAO_9', jmBuildValue),
      rank: sprintf_g('LYZMGONGGAO_10', jmRank),
      bonus: sprintf_g('LYZMGONGGAO_12', `${(getXiuLianAdd(gxls.getter, { jm: { lv } }) / 100).toFixed(2)}%`),
      best: sprintf_g('LYZMGONGGAO_13', userInfo?.name || mengZhuName),
      ownBuilt: sprintf_g('LYZMGONGGAO_14', buildValue),
      btnPlayer: () => userInfo?.uid && userMgr.requestOtherUser(userInfo.uid, EFormationType.DEFAULT, true),
    });
    this.showFigure(userInfo);
    zongMenMgr.setLocalData([
      { key: 'zmId', val: id },
      { key: 'gongGaoStr', val: announcement },
    ]);
  }

  /** Each change of the sect redraws the dialog, but the figure only loads anew for somebody else. */
  private showFigure(player: Parameters<PfPlayerModelBig['init']>[0] & { uid?: string } = {}): void {
    if (!player.uid || player.uid === this._shownUid) return;
    this._shownUid = player.uid;
    this.figure.init(player);
  }

  private publish(): void {
    const { id, announcement = '' } = zongMenMgr.getData();
    if (!id || !this.mayWrite || this.isWaiting) return;
    const text = this.notice.text.trim();
    if (!text) return gui.tidTip('LYZMGONGGAO_8');
    if (text === announcement) return gui.tidTip('sameless_74');
    if (!sensitiveWordsCheck(text)) return;
    allowText(EWordType.UNION, text, () => this.waitFor(gnet.request(ZongMenProto.UPDATE, { announcement: text })));
  }
}
