/*
 * Offers quick rewards one at a time. `btnShow` takes the next offer from shenyouMgr, stores it
 * and draws it on the button, and a tap requests the kind that was stored. Replies and changes of
 * privileges or activities redraw the whole sheet, while the tick each second redraws only the
 * button and its texts. The privilege panel comes and goes with its offer, and the sheet's height
 * follows.
 */
import {
  EBtnShow,
  EXlsName,
  getTxt,
  gnet,
  goodsOf,
  gui,
  gutil_char,
  isItemsEnough,
  isShowActiv,
  linkTextOf,
} from '@/game';
import { ActivityEvent } from '@/activities/activityEvents';
import { GoodsRowView } from '@/items/kit';
import { chongZhiMgr } from '@/recharge/chongZhiMgr';
import { buyPrivilege, privilegePriceText } from '@/recharge/privilegePurchase';
import { ChongZhiEvent } from '@/recharge/rechargeProto';
import type { PrivilegeRow } from '@/recharge/rechargeRows';
import { RechargeLink } from '@/recharge/rechargeTypes';
import { goodsPriceText } from '@/recharge/rechargeUtils';
import { uiLink } from '@/shell/links/uiLink';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { createDialog, fill, type Node, part, UIBase } from '@/ui';
import { countText } from '../../resources/poolTexts';
import { WanJieEvent } from '../../worldEvents';
import { WanJieProto } from '../../worldProto';
import { EShenYouSpendType } from '../../worldTypes';
import type { QuickOffer } from '../godTravelRules';
import { TravelLink } from '../godTravelTypes';
import { QUICK_DOT, shenyouMgr } from '../shenyouMgr';
import { fullTravelPoints, isOnSale, travelPrivileges } from './travelQueries';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lySYQuick: void;
  }
}

/** The sheet's height without the privilege panel, and what the panel adds. */
const HEIGHT = 650;
/**
 * 650 + 180 gives the 830 that the prefab sets for the content.
 */
const PRIVILEGE_HEIGHT = 180;

function offeredPrivilege(): PrivilegeRow | undefined {
  const [first] = travelPrivileges();
  // No offer is made while the feature is switched off or once the privilege's status is set.
  const isOffered = first && isShowActiv(EBtnShow.SHENYUANTEQUAN) && !chongZhiMgr.getPriviledgeStatus(first.id);
  return isOffered ? first : undefined;
}

/** The quick reward: free at first, then for a price, with the privilege that adds more of both. */
export class LySYQuick extends UIBase {
  content!: Node;

  private sheet!: Node;
  /** The offer that the button shows. A tap never buys anything else. */
  private offer: QuickOffer | undefined;

  override init(): void {
    // Has to come before `refresh`, which resizes this node.
    this.sheet = createDialog({ content: this.content, host: this }).node;
    this.on(
      [WanJieEvent.SPEEDUP_REWARD, ChongZhiEvent.REFRESH_PRIVILEGE, ActivityEvent.CHANGE_ROTATEINFO],
      this.refresh,
    );
    // The counters also change at midnight.
    this.schedule(this.btnShow, 1);
    // Only the ids are passed on, because the preview tells which goods may come and not how many.
    part(this, 'sv', GoodsRowView).show((shenyouMgr.getCurXlx().rewardPreview ?? []).map(([id]) => ({ id })));
    fill(this, {
      tipDesc: linkTextOf(TravelLink.QUICK, 'source2'),
      extTip: linkTextOf(TravelLink.QUICK, 'source3'),
      btnLink: () => uiLink.goto(RechargeLink.PRIVILEGE),
      btnOk: () => this.askForQuick(),
    });
    redPointMgr.setRedPointNode(QUICK_DOT, part(this, 'btnOk'));
    this.refresh();
  }

  private refresh(): void {
    this._showPrivilege();
    this.btnShow();
  }

  private btnShow(): void {
    const { type, left, price } = (this.offer = shenyouMgr.quickOffer);
    const action = gutil_char(left ? 'LYSYQUICK_0' : 'LYSYQUICK_5');
    fill(this, {
      spendNum: countText(type === EShenYouSpendType.FREE ? 'LYSYQUICK_3' : 'LYSYQUICK_2', left),
      extTip: type === EShenYouSpendType.EXTRA && left > 0,
      label: `<b>${price[0] ? `${goodsPriceText(price[0])}  ` : ''}${action}</b>`,
      btnOk: { grey: !left },
    });
  }

  private _showPrivilege(): void {
    const privilege = offeredPrivilege();
    const height = HEIGHT + (privilege ? PRIVILEGE_HEIGHT : 0);
    // Adds the difference, so whatever the sheet has beyond its content is kept. The line has to
    // run before the content gets its new height: without a privilege the first call adds 650 -
    // 830 = -180, and a repeated call adds 0.
    this.sheet.height += height - this.content.height;
    this.content.height = height;
    fill(this, { buTimesNode: !!privilege });
    if (!privilege) return;
    const { showItem, reward, txtDesc } = privilege;
    part(this, 'rewardNode', GoodsRowView).show([...(showItem ? [{ id: showItem }] : []), ...goodsOf(reward)]);
    fill(this, {
      privilegeDesc: getTxt(EXlsName.TXT_DESC, txtDesc, 'desc'),
      price: `<b>${privilegePriceText(privilege)}</b>`,
      btnGoTo: { show: isOnSale(privilege), click: () => buyPrivilege(this, privilege) },
    });
  }

  private askForQuick(): void {
    if (!this.offer?.left) return gui.tidTip('LYSYQUICK_5');
    const { type, price } = this.offer;
    // Checked before the question below, so nobody is asked about a reward that they cannot pay
    // for.
    if (this.isWaiting || !isItemsEnough(price, true)) return;
    // `type` was read at the tap. If the tick replaces the offer while the question is open, the
    // request still names the kind that the player chose.
    const cb = () => this.waitFor(gnet.request(WanJieProto.SPEEDUP_REWARD, { type }));
    if (!fullTravelPoints()) return cb();
    // Asked only when the travel points are full. Cancelling sends no request, and it opens the
    // missions unless `beside` is set.
    gui.alert({
      content: gutil_char('LYSYQUICK_7'),
      noTipKey: 'LYSYQUICK',
      enableClose: true,
      ok: { cb },
      cancel: { text: gutil_char('LYSYQUICK_8'), cb: (beside) => void (beside || uiLink.open('lyMissionsMain')) },
    });
  }
}
