import { convertNum, EXlsName, gd, getNumById, getTxt, gui, gutil_char, gxls, sprintf_g } from '@/game';
import { fill, type Node, part } from '@/ui';
import { formatColor } from '@/core/text/richText';
import { BagEvent } from '@/items/bag/bagData';
import { getItemSpriteFrameById } from '@/items/cells/itemLooks';
import { gotoItemSource, showItemDetail } from '@/items/cells/showItemDetail';
import { UserEvent } from '@/player/userEvents';
import { userMgr } from '@/player/userMgr';
import { uiLink } from '@/shell/links/uiLink';
import { cardMgr } from '../cardMgr';
import { CardDetailPage } from '../detail/cardDetailPage';
import { WeaponSlotView } from '../detail/weaponSlot';
import { CardUtilsDetails } from '../redPoints/cardUtilsDetails';
import { SkillRowView } from '../skills/skillRow';
import { cardLevelCap, levelCostIn, type LevelStep, nextLevelStep } from './levelRules';
import { PfSMDetailInfo } from './pfSMDetailInfo';

const RESONANCE_LINK = 2010;
/** Seconds: a longer press is a hold, which repeats at this pace. Its levels are sent once it rests. */
const HOLD_AFTER = 0.3;
const HOLD_PACE = 0.02;
const SEND_AFTER = 0.3;
const QUICK_TAPS_MS = 2000;

/** The attributes page. Levels are predicted, so that a held button climbs while the requests trail behind. */
export class PfSMCardDeTailAttr extends CardDetailPage {
  btnUp!: Node;
  spends!: Node;

  /** The level that the player has asked for and the server has not confirmed; 0 when there is none. */
  private _wantedLv = 0;
  private _sentLv = 0;
  private _request: ReturnType<typeof cardMgr.lvUp> | undefined;
  private _isHolding = false;
  /** Time of the last tap; -1 once the hint about holding was shown. */
  private _btnUpTs = 0;

  override onInit(): void {
    this.on([BagEvent.BAG_CHANGE, UserEvent.USERINFO_CHANGE], this.refreshBtnUp);
    this.btnUp.on('touch-start', () => {
      this._isHolding = false;
      this.btnUp.scale = 1.05;
      this.schedule(this.onHold, HOLD_PACE, Infinity, HOLD_AFTER);
    });
    this.btnUp.on('touch-cancel', () => this.release());
    this.btnUp.on('touch-end', () => {
      this.release();
      if (!this._isHolding) this.onTapUp();
    });
  }

  override onDisable(): void {
    this.release();
    this.sendRest();
  }

  protected override onCardChange(): void {
    this.sendRest();
  }

  protected override draw(): void {
    part(this, 'pfSMDetailInfo', PfSMDetailInfo).show(this.card);
    part(this, 'skillParent', SkillRowView).show(this.card);
    part(this, 'weaponSlot', WeaponSlotView).show({ card: this.card, isEditable: true });
    this.refreshBtnUp();
  }

  private get cardLv(): number {
    return Math.max(this.card.lv, this._wantedLv);
  }

  /** Returns the amount of an item that is left once the predicted levels are paid. */
  private held(item: number): number {
    return Math.max(0, getNumById(item) - levelCostIn(item, this.card.lv, this.cardLv));
  }

  private get step(): LevelStep {
    return nextLevelStep(this.cardLv, userMgr.cardLimitLv, (item) => this.held(item));
  }

  private refreshBtnUp(): void {
    if (!this.card) return;
    const { card, step } = this;
    const isOwnLevel = !card.isResonance && !card.resonateCard;
    const isLimilv = isOwnLevel && this.cardLv >= userMgr.cardLimitLv;
    const isLimiMaxlv = isOwnLevel && this.cardLv >= cardLevelCap(userMgr.limitLv);
    const nextRealm = gxls.getter.getByIdAndName(EXlsName.ACTOR_LEVEL, userMgr.bigLv + 1)?.txtLevel;
    fill(this, {
      nSpendParent: isOwnLevel && !isLimilv,
      eTip: isLimilv &&
        !isLimiMaxlv && { show: true, text: sprintf_g('sameless_113', getTxt(EXlsName.TXT_LEVEL, nextRealm)) },
      nMaxTip: isLimiMaxlv,
      tips: { show: card.isResonance, tid: 'PFSMCARDDETAILATTR_12' },
      btnUp: {
        show: !isLimiMaxlv && !card.resonateCard,
        text: this.caption(step, isLimilv),
        dot: CardUtilsDetails.checkBtnUpRed(card),
      },
    });
    this.spends.children.forEach((slot, index) => {
      slot.active = index < step.spendList.length;
      if (!slot.active) return;
      const [id, num] = step.spendList[index];
      fill(slot, {
        '.': () => showItemDetail(id),
        sIcon: { frame: getItemSpriteFrameById(id) },
        short: this.held(id) < num,
        tNumber: `${formatColor(num, this.held(id))}/${convertNum(num)}`,
      });
    });
  }

  private caption({ uplv, isBreak }: LevelStep, isLimilv: boolean): string {
    if (this.card.isResonance) {
      const link = gxls.getter.getByIdAndName(EXlsName.LINK_TABLE, RESONANCE_LINK);
      return sprintf_g('CARD_GO_TO', gutil_char('sameless_46'), getTxt(EXlsName.TXT_DESC, link?.txtDesc));
    }
    if (isLimilv) return gutil_char('sameless_114');
    if (isBreak) return gutil_char('PFSMCARDDETAILATTR_1');
    return uplv > 1 ? sprintf_g('PFSMCARDDETAILATTR_11', uplv) : gutil_char('sameless_53');
  }

  /** Whether the step can be taken. If not, the player is told why. */
  private mayTake({ spendList }: LevelStep): boolean {
    const short = spendList.find(([id, num]) => this.held(id) < num);
    if (!spendList.length) gui.tidTip('sameless_11');
    else if (this.cardLv >= userMgr.cardLimitLv)
      gui.confirm(gutil_char('PFSMCARDDETAILATTR_9'), () => uiLink.goto('lyDZXLMain'));
    else if (short) gotoItemSource({ id: short[0] });
    else return true;
    return false;
  }

  private onTapUp(): void {
    if (this.card.isResonance) return void uiLink.goto(RESONANCE_LINK);
    const { step } = this;
    if (!this.mayTake(step)) return;
    if (step.isBreak) return this.confirmBreakthrough();
    this.doLvUp(step.uplv, 0);
    if (this._btnUpTs < 0) return;
    const isQuick = gd.sysTs - this._btnUpTs < QUICK_TAPS_MS;
    this._btnUpTs = isQuick ? -1 : gd.sysTs;
    if (isQuick) gui.tidTip('PFSMCARDDETAILATTR_10');
  }

  private onHold(): void {
    this._isHolding = true;
    const { step } = this;
    if (this.card.isResonance || step.isBreak || !this.mayTake(step)) this.release();
    else this.doLvUp(step.uplv, SEND_AFTER);
  }

  private release(): void {
    this.unschedule(this.onHold);
    this.btnUp.scale = 1;
  }

  private confirmBreakthrough(): void {
    const { id, star } = this.card;
    const lv = this.cardLv;
    gui.openLayer('lySMCardTuPo', {
      oldCard: { id, star, lv },
      newCard: { id, star, lv: lv + 1 },
      cb: () => {
        gui.closeLayer('lySMCardTuPo');
        if (this.isValid && this.cardLv === lv) this.doLvUp(1, 0);
      },
    });
  }

  private doLvUp(levels: number, delay: number): void {
    this._wantedLv = this.cardLv + levels;
    this.unschedule(this._sendLvUp);
    if (delay) this.scheduleOnce(this._sendLvUp, delay);
    else this._sendLvUp();
    this.refreshBtnUp();
  }

  /** One request is open at a time; its reply sends what was added meanwhile, and a failure takes the prediction back. */
  private _sendLvUp(): void {
    if (this.isWaiting) return;
    if (this._wantedLv <= this.card.lv) return this.dropPrediction();
    this._request = cardMgr.lvUp({ uniqueId: this.card.uniqueId, num: this._wantedLv });
    this._sentLv = this._wantedLv;
    this.waitFor(this._request, this._sendLvUp, () => this.dropPrediction());
  }

  private dropPrediction(): void {
    this._wantedLv = this._sentLv = 0;
    this.refreshBtnUp();
  }

  /** Sends the levels that are still waiting when the player leaves the card or the page. */
  private sendRest(): void {
    this.unschedule(this._sendLvUp);
    if (this._wantedLv > this._sentLv) {
      const body = { uniqueId: this.card.uniqueId, num: this._wantedLv };
      const send = () => void cardMgr.lvUp(body);
      // A route takes no second request while one is open.
      if (this.isWaiting) this._request?.onEnd(send);
      else send();
    }
    this._wantedLv = this._sentLv = 0;
  }
}
