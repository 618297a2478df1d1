/*
 * Lets the player claim a reward for each term that is met, and the boss himself once all of them
 * are claimed. A term's state is worked out from the point counters and the claimed ids each time
 * the terms are drawn, and nothing of it is kept here. Requests go out from `press` and `join`,
 * one at a time through `waitFor`, and the events bound in `init` redraw the terms.
 */
import {
  convertNum,
  EMgr,
  EXlsName,
  getItemIconByID,
  getTxt,
  gmgr,
  gnet,
  goodsOf,
  gui,
  rowsOf,
  sprintf_g,
} from '@/game';
import { fill, type Node, part, showRows, UIBase } from '@/ui';
import { FigureView } from '@/cards/kit';
import { ECardSpineUrl } from '@/core/constants/assetNames';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { showItemDetail } from '@/items/cells/showItemDetail';
import { uiLink } from '@/shell/links/uiLink';
import { PointEvent, pointMgr } from '@/shell/points/pointMgr';
import { ActivityEvent, NormalActivityEvent } from '../activityEvents';
import { NormalActivityProto } from '../activityProto';
import { activityNormal } from '../normal/activityNormal';
import type { SyxsClaimRow } from '../tables/activityRows';
import { BOSS_CARD } from './bossEventRules';
import { showTimeLeft } from './bossEventViews';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyActivitySYXSClaim: void;
  }
}

const { UNFINISHED, FINISHED, RECEIVED } = EReceiveStatus;
const isMet = ({ point, para }: SyxsClaimRow) => pointMgr.check(point, para);

function statusOf(term: SyxsClaimRow): EReceiveStatus {
  // The counter is asked first, so a claimed id counts only for a term that is met.
  if (!isMet(term)) return UNFINISHED;
  return activityNormal.getSYXSData().claimReceivedIds.includes(term.id) ? RECEIVED : FINISHED;
}

/** The terms on which the boss joins the player. */
export class LyActivitySYXSClaim extends UIBase {
  override init(): void {
    // These two can bring another end time, so they restart the countdown as well. The events
    // below only redraw the terms.
    this.on([ActivityEvent.GET_ACTIVITY, NormalActivityEvent.DATA], this.refresh);
    const { CHANGE, GET_SYXS_CLAIMSHENMO, GET_SYXS_CLAIMSHENMOTASK } = NormalActivityEvent;
    this.on([CHANGE, GET_SYXS_CLAIMSHENMO, GET_SYXS_CLAIMSHENMOTASK, PointEvent.CHANGE], this.showTerms);
    part(this, 'figure', FigureView).show(BOSS_CARD, { folder: ECardSpineUrl.BIG });
    fill(this, {
      btnGetReward: () => this.join(),
      btnDetail: () =>
        gui.openLayer('lySMCardZhuanJi', { idx: 0, data: { cardID: BOSS_CARD, items: [{ id: BOSS_CARD }] } }),
    });
    this.refresh();
  }

  private refresh(): void {
    // The dialog closes itself when the time runs out.
    showTimeLeft(this, 'LYACTIVITYSJLBCHALLENGE_4', '', () => gui.closeLayer(this));
    this.showTerms();
  }

  private showTerms(): void {
    const terms = rowsOf(EXlsName.SYXS_CLAIM);
    showRows(part(this, 'panel'), terms, (cell, term) => this.drawTerm(cell, term));
    const { isClaim } = activityNormal.getSYXSData();
    // The progress counts the terms that are met, but the button needs them claimed too. With all
    // met and one unclaimed, the progress is full while the button stays grey.
    fill(this, {
      progress: sprintf_g('LYACTIVITYSYXSCLAIM_1', terms.filter(isMet).length, terms.length),
      btnGetReward: { tid: isClaim ? 'SYXS_JOINED' : 'SYXS_JOIN', grey: !this.canJoin, dot: this.canJoin },
    });
  }

  /**
   * Joining happens once: after it `isClaim` is set, and the button turns grey with another text.
   */
  private get canJoin(): boolean {
    const { isClaim, claimReceivedIds } = activityNormal.getSYXSData();
    return !isClaim && rowsOf(EXlsName.SYXS_CLAIM).every((term) => isMet(term) && claimReceivedIds.includes(term.id));
  }

  private drawTerm(cell: Node, term: SyxsClaimRow): void {
    const status = statusOf(term);
    // Shows the first reward alone. A term without goods falls back to item 0 and number 0, which
    // leaves the number blank.
    const [[item, num] = [0, 0]] = goodsOf(term.reward);
    const action = term.link ? 'LYACTIVITYSYXSCLAIM_0' : 'sameless_110';
    fill(cell, {
      '.': { frame: status === UNFINISHED ? 'ui:row' : 'ui:row-on' },
      title: getTxt(EXlsName.TXT_DESC, term.txtDesc, 'name'),
      text: pointMgr.getPointTxtByType(term.point, term.para),
      boxBg: { show: status === FINISHED },
      icon: { frame: getItemIconByID(item), click: () => showItemDetail(item) },
      num: num ? convertNum(num) : '',
      received: status === RECEIVED,
      btnType: {
        show: status !== RECEIVED,
        tid: status === FINISHED ? 'sameless_2' : action,
        grey: status === UNFINISHED && !term.link,
        dot: status === FINISHED,
        // The handler keeps the status of this drawing, so it acts on what the button showed. Each
        // redraw binds a fresh one.
        click: () => this.press(term, status),
      },
    });
  }

  /**
   * An open term leads to its link, and a met one sends the claim. An open term without a link
   * does nothing, which is why its button is grey.
   */
  private press({ id, link }: SyxsClaimRow, status: EReceiveStatus): void {
    if (status === UNFINISHED && link) uiLink.goto(link);
    if (status === FINISHED && !this.isWaiting)
      this.waitFor(gnet.request(NormalActivityProto.GET_SYXS_CLAIMSHENMOTASK, { id }));
  }

  private join(): void {
    // Grey doesn't keep the handler from running, so the condition is tested here again before
    // anything is sent.
    if (!this.canJoin || this.isWaiting) return;
    // Looked up before the request: once the boss has joined, he would be found in any case and
    // never count as a first card.
    const firstCards = gmgr.get(EMgr.CARD)?.getCardById(BOSS_CARD) ? [] : [BOSS_CARD];
    this.waitFor(gnet.request(NormalActivityProto.GET_SYXS_CLAIMSHENMO, {}), () =>
      gui.openLayer('lyDFRecruitLiHui', { cardList: [BOSS_CARD], firstCards }),
    );
  }
}
