import { EMgr, EXlsName, getTxt, gmgr, gui, gxls, sprintf_g } from '@/game';
import { fill, part, UIBase, UIType } from '@/ui';
import { cardNameOf, cardRowOf } from '@/cards/cardValues';
import { FigureView } from '@/cards/kit';
import { ESpecialRewardType } from '@/core/constants/goods';
import { setItemInfo } from '@/items/cells/setItemInfo';
import { showItemDetail } from '@/items/cells/showItemDetail';
import { ITEM_DETAIL_TYPE } from '@/items/itemTypes';
import { ActivityEvent, NormalActivityEvent } from '../../activityEvents';
import { activityNormal } from '../../normal/activityNormal';
import { goodsOfDay, LOGIN_DAYS, type SevenLoginRow } from './sevenLoginRules';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyXSSevenLogin: void;
  }
}

const { CARD, SHEN_QI, LING_BAO } = ESpecialRewardType;

/** The rewards of the first seven login days. Each day lights a lantern, and the last one brings a card. */
export class LyXSSevenLogin extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;

  override init(): void {
    for (let day = 1; day <= LOGIN_DAYS; day++) this.setDay(day);
    if (!gmgr.get(EMgr.ACTIVITY).hasInit) this.on(ActivityEvent.BEREADY, this._refreshUI);
    this.on([NormalActivityEvent.GET_INFO, NormalActivityEvent.DATA, NormalActivityEvent.CHANGE], this._refreshUI);
    this._showInfo();
    this._refreshUI();
  }

  private setDay(day: number): void {
    const row = gxls.getter.getByIdAndName(EXlsName.SEVEN_LOGIN, day);
    if (!row) return;
    const [id, num] = goodsOfDay(row);
    setItemInfo({ item: part(this, `day${day}/item`), id, num, cb: () => showPrize(row) });
    fill(this, { [`day${day}/title`]: sprintf_g('SEVEN_LOGIN_DAY', day), [`day${day}/btn`]: () => this.claim(row) });
  }

  private claim(row: SevenLoginRow): void {
    const cards = gmgr.get(EMgr.CARD);
    if (row.type === CARD && cards.getCardMaxNum() - cards.getCardCount() < 1) return gui.openLayer('lyBagSource');
    if (!this.isWaiting) this.waitFor(activityNormal.receiveSevenLogin(row.id));
  }

  /** The card of the seventh day. */
  private _showInfo(): void {
    const [item = 0] = gxls.getter.getByIdAndName(EXlsName.SEVEN_LOGIN, LOGIN_DAYS)?.reward ?? [];
    const card = gxls.getter.getEffectPara(item);
    part(this, 'art', FigureView).show(card);
    fill(this, {
      lbName: card ? cardNameOf(card) : '',
      lbDesc: getTxt(EXlsName.TXT_CARD, cardRowOf(card)?.txtCard, 'career2'),
    });
  }

  private _refreshUI(): void {
    for (let day = 1; day <= LOGIN_DAYS; day++) this._refreshDayNodeStatus(day);
  }

  private _refreshDayNodeStatus(day: number): void {
    const { day: reached, receivedIds } = activityNormal.sevenLogin();
    const isClaimed = receivedIds.includes(day);
    const isDue = !isClaimed && day <= reached;
    const node = part(this, `day${day}`);
    part(node, 'item').opacity = isClaimed ? 127 : 255;
    fill(node, {
      light: isDue,
      default: { frame: `sprite/opening/lantern-${day <= reached ? 'on' : 'off'}` },
      btn: isDue,
      red: isDue,
      tag1: isClaimed,
    });
  }
}

function showPrize(row: SevenLoginRow): void {
  const [id] = row.reward;
  const [item] = goodsOfDay(row);
  if (row.type === CARD) {
    const card = gxls.getter.getEffectPara(id);
    if (!card) return;
    const firstCards = gmgr.get(EMgr.CARD).getCardById(card) ? [card] : [];
    gui.openLayer('lyDFRecruitLiHui', { firstCards, cardList: [card] });
  } else if (row.type === SHEN_QI)
    gui.openLayer('lyItemDetail2', {
      id: item,
      detailType: ITEM_DETAIL_TYPE.SHENQI,
      ext: { sqInfo: { id, lv: 0, star: 1 } },
    });
  else if (row.type === LING_BAO)
    gui.openLayer('lyItemDetail2', {
      id: item,
      detailType: ITEM_DETAIL_TYPE.LINGBAO,
      ext: { lbInfo: { id, lv: 0, star: 0 } },
    });
  else showItemDetail(item);
}
