/*
 * Fills the profile layer of another player from the data it is opened with. `init` sets up what
 * doesn't depend on the player, then hands over to `reset`, which draws the rest and stores the
 * uid and the formation type. The friend buttons, the card taps and the bout read those two fields
 * later, so `reset` must set them before it draws. A friendship event redraws the friend buttons
 * and nothing else.
 */
import { convertNum, EBtnShow, EMgr, gmgr, gui, gutil_char, isShowActiv } from '@/game';
import { createDialog, fill, type Layers, type Node, part, UIBase } from '@/ui';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { setInfoLittleCard } from '@/cards/cells';
import { EFormationType } from '@/cards/formation/formationTypes';
import { uiLink } from '@/shell/links/uiLink';
import { FRIEND_CHANGES } from '@/social/friends/friendEvents';
import { PfChengHaoItem, PfHeadInfo, PfPlayerModelBig } from '../head';
import { levelNameOf } from '../levelName';
import type { OtherPlayer, PlacedCard } from '../otherPlayer';
import { userMgr } from '../userMgr';
import { drawArtifact } from './artifactSlot';
import { friendButtons } from './friendButtons';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** `type` is the formation that the cards belong to. Open it with `userMgr.requestOtherUser`. */
    lyOtherUserInfoNew: OtherPlayer & { type?: number };
  }
}

/** Another player's profile, with their formation and what can be done with them. */
export class LyOtherUserInfoNew extends UIBase {
  content!: Node;
  panelCards!: Node;
  sqParents!: Node;
  showBtns!: Node;

  private _uid = '';
  private _type: number = EFormationType.DEFAULT;

  override init(player: Layers['lyOtherUserInfoNew']): void {
    createDialog({ host: this, content: this.content, tid: 'LYOTHERUSERINFONEW_2' });
    this.showBtns.children.forEach((button, index) => {
      button.active = isShowActiv(`${EBtnShow.LYOTHERUSERINFO}_BTN_${index}`);
    });
    fill(this, { btnVisit: () => gui.tidTip('sameless_105'), btnSpar: () => this.spar() });
    // Where the link isn't offered, the whole row around lbZM goes, and the server's row moves to
    // x 0 of its parent to take up the middle.
    if (!uiLink.isOffered('lyZMMain')) {
      part(this, 'lbZM').parent!.active = false;
      part(this, 'lbServer').parent!.x = 0;
    }
    this.on(FRIEND_CHANGES, this.showFriendship);
    this.reset(player);
  }

  override reset({ userInfo = {}, cardItems = [], ce = 0, type }: Layers['lyOtherUserInfoNew']): void {
    // Any field may be absent. Without a uid, `isOther` is false, so `showBtns` and the report
    // button stay hidden just as they do for the player's own uid.
    const { uid = '', name = '', lv, sid = '', jmName, title, shenQi = [] } = userInfo;
    const isOther = !!uid && uid !== userMgr.uid;
    this._uid = uid;
    // With `||`, a type of 0 falls back to the default formation too, not only a missing one.
    this._type = type || EFormationType.DEFAULT;
    fill(this, {
      lbName: name,
      lbLV: levelNameOf(lv),
      lbPower: convertNum(ce),
      lbServer: sid,
      lbZM: jmName || gutil_char('NULL'),
      showBtns: isOther,
      btnReport: { show: isOther, click: () => gui.openLayer('lyUserReport', { uid }) },
    });
    part(this, 'pfHeadInfo', PfHeadInfo).init(userInfo);
    part(this, 'pfPlayerModelBig', PfPlayerModelBig).init(userInfo);
    part(this, 'pfChengHaoItem', PfChengHaoItem).reset(title);
    // The slots drive the loop, not the cards: a slot past the end of `cardItems` gets undefined
    // and is drawn as empty.
    this.panelCards.children.forEach((slot, index) => this.drawCard(slot, cardItems[index], index));
    this.sqParents.children.forEach((slot, index) => drawArtifact(slot, shenQi[index]));
    this.showFriendship();
  }

  private showFriendship(): void {
    fill(this, friendButtons(this._uid));
  }

  private drawCard(slot: Node, card: PlacedCard | undefined, index: number): void {
    fill(slot, { empty: !card, pfCard: !!card });
    if (!card) return;
    // A card without a position takes its place in the list, counted from 1: index 2 asks for
    // position 3.
    const { id, lv, star, position = index + 1 } = card;
    setInfoLittleCard(part(slot, 'pfCard'), { id, lv, star });
    fill(slot, { '.': () => userMgr.getCardDetailInfo(this._uid, this._type, position) });
  }

  private spar(): void {
    const type = EFightType.QIE_CUO;
    // The opponent's uid travels as a JSON string in `ext`.
    gmgr.get(EMgr.FIGHT).fight(type, { type, ext: JSON.stringify({ uid: this._uid }) });
  }
}
