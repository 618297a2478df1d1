/*
 * Fills the player's header from one PlayerCard, either passed to setValue or gathered from the
 * player managers by ownCard. setValue keeps the card and its options, then show looks up the
 * level's row and writes the labels, bar, portrait and combat power. The class subscribes to
 * nothing itself, so a changed value appears when setValue is called again.
 */
import { EMgr, gmgr, EXlsName, getTxt, gxls, sprintf_g } from '@/game';
import { Label, type Node, part, PfCe, UIBase } from '@/ui';
import { PLAIN_FRAME } from '@/config/lookups/icons';
import { ceMgr } from '@/player/ceMgr';
import type { PfHeadInfo } from '@/player/head/pfHeadInfo';
import { userMgr } from '@/player/userMgr';
import { redPointMgr } from '../redPoints/redPointMgr';

/** The player data that the header shows. */
export interface PlayerCard {
  name: string;
  lv: number;
  /** Cultivation gathered for the next level. */
  xiuWei: number;
  icon: number;
  headIconFrame: number;
  ce: number;
  vipLv: number;
  uid: string;
}

const BAR_WIDTH = 94;

/** The player's header on the main screen: portrait, name, realm and combat power. */
export class PfUserMsgTitle extends UIBase {
  /** The bar of cultivation, and its filled part. */
  expBg!: Node;
  userExpN!: Node;
  pfHeadInfo!: PfHeadInfo;
  userNameL!: Label;
  userLvL!: Label;
  vipLv!: Label;

  private _data: PlayerCard | null = null;
  private _showRed = false;
  private _needCeTween = true;

  get headNode(): Node | null {
    return this.pfHeadInfo.node;
  }

  /** Shows the given player, by default the current one. */
  override setValue({
    data,
    showRed,
    needCeTween,
  }: { data?: PlayerCard; showRed?: boolean; needCeTween?: boolean } = {}): void {
    this._data = data ?? ownCard();
    // The red dot is registered once for this header; a later showRed of false does not take it
    // away.
    if (showRed && !this._showRed) {
      this._showRed = true;
      redPointMgr.setRedPointNode('pfMainUIRoot', part(this, 'head'), [38, 30]);
    }
    this._needCeTween = needCeTween ?? this._needCeTween;
    this.show(this._data);
  }

  private show({ name, lv, xiuWei, icon, headIconFrame, ce, vipLv }: PlayerCard): void {
    const row = gxls.getter.getByIdAndName(EXlsName.ACTOR_LEVEL, lv);
    // A level without a row or a cost counts as costing 1. With a cost of 200 and 50 gathered,
    // progress is 0.25; a surplus is cut to 1.
    const cost = row?.levelSpend?.[0]?.[1] ?? 1;
    const progress = Math.max(0, Math.min(1, xiuWei / cost));
    this.userNameL.text = name;
    this.userLvL.text = getTxt(EXlsName.TXT_LEVEL, row?.txtLevel);
    // The 2 leaves one unit free at each end: in a track 150 wide, a progress of 0.25 gives a fill
    // of 37.
    this.userExpN.width = progress * ((this.expBg.width || BAR_WIDTH) - 2);
    this.vipLv.text = sprintf_g('PFVIPMAIN_9', vipLv);
    this.pfHeadInfo.init({ icon, headIconFrame });
    part(this, 'pfCe', PfCe).setValue({ ce, needTween: this._needCeTween });
  }
}

const ownCard = (): PlayerCard => ({
  name: userMgr.name,
  lv: userMgr.lv,
  xiuWei: userMgr.xiuWei,
  icon: userMgr.getUserDataByKey('icon') ?? 0,
  headIconFrame: userMgr.getUserDataByKey('headIconFrame')?.id || PLAIN_FRAME,
  ce: ceMgr.fightNum,
  vipLv: gmgr.get(EMgr.CHONG_ZHI)?.vipLv ?? 0,
  uid: userMgr.uid,
});
