import { EAudio, gaudio, gui } from '@/game';
import { createTapGroupLayer, fill, type Layers, type Node, part, setNodeRedPoint, UIBase, UIType } from '@/ui';
import { input } from '@/engine/input/input';
import { BagEvent } from '@/items/bag/bagData';
import { UserEvent } from '@/player/userEvents';
import { uiLink } from '@/shell/links/uiLink';
import { PfShengJi } from '@/ui/controls/effects/pfShengJi';
import type { PfTapGroupLayer } from '@/ui/controls/tabs/pfTapGroupLayer';
import { SMCardEvent } from '../cardEvents';
import { cardMgr } from '../cardMgr';
import { CardUtil } from '../cardUtil';
import { nextBreakLevel } from '../levelUp/levelRules';
import { CardUtilsDetails, ECardTab } from '../redPoints/cardUtilsDetails';
import { listedCards } from '../sortCard';
import type { SMCard } from '../store/smCard';
import { BreakthroughView } from './breakthrough';
import type { CardStageView } from './cardStage';
import { DETAIL_PAGES, hasPage } from './detailPages';
import { askToReset } from './resetCard';
import type { ShortcutPanelView } from './shortcutPanel';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** `items` are the unique ids to browse. A link names no card, and gets the first of the player's list. */
    lySMCardDetail: { idx?: number; card?: SMCard; items?: readonly string[] } | void;
  }
}

/** One card at large, with a page for everything that can be done to it. */
export class LySMCardDetail extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  content!: Node;
  stage!: CardStageView;
  shortcuts!: ShortcutPanelView;

  private _card!: SMCard;
  private _carduids: string[] = [];
  private _pfJs: PfTapGroupLayer | undefined;
  private _tab = 0;
  private _breakLv = 0;
  private _levelUpEffectIdx = 1;

  override init(param: Layers['lySMCardDetail']): void {
    if (!this.browse(param)) return this.scheduleOnce(() => gui.closeLayer(this));
    this._pfJs = createTapGroupLayer({
      host: this,
      content: this.content,
      tapInfos: DETAIL_PAGES.map(({ layerName, icon }) => ({
        layerName,
        btnSpf: [icon],
        active: hasPage(this._card, layerName),
      })),
      params: { idx: param?.idx, data: { cardUid: this._card.uniqueId } },
      btnType: 2,
      title: false,
    });
    this.subscribe();
    this.stage.onStep((direction) => this.showCard(this._carduids[this.index + direction]));
    fill(this, {
      btnLock: () => this.toggleLock(),
      btnReset: () => !this._card.resonateCard && askToReset(this._card),
      btnPiFu: () => gui.tidTip('LYSMCARDDETAIL_15'),
      btnZJ: () => {
        const { id } = this._card;
        void uiLink.open('lySMCardZhuanJi', undefined, { idx: 1, data: { cardID: id, items: [{ id }] } });
      },
    });
    this.updateUI();
  }

  override reset(param: Layers['lySMCardDetail']): void {
    if (param?.card) this.browse(param);
    this._pfJs?.openPanle(param?.idx ?? this._tab);
  }

  override onRemove(): void {
    if (cardMgr.detailCard === this._card?.uniqueId) cardMgr.detailCard = '';
  }

  onTapChange(index: number): void {
    this._tab = index;
    this.shortcuts.show(this._card, this._carduids, index === 0);
  }

  private get index(): number {
    return this._carduids.indexOf(this._card.uniqueId);
  }

  private browse(param: Layers['lySMCardDetail']): boolean {
    this._carduids = [...(param?.card ? (param.items ?? []) : listedCards(0))];
    return this.showCard(param?.card?.uniqueId ?? this._carduids[0]);
  }

  private subscribe(): void {
    // Gear, resonance and the choice of a camp all arrive as changes of the card.
    this.on([SMCardEvent.COMM_CARD_DIRTY, BagEvent.BAG_CHANGE, UserEvent.USERINFO_CHANGE], this.updateUI);
    this.on(SMCardEvent.COMM_DELCARD, this._validDel);
    this.on(SMCardEvent.DFRECRUIT_LVUP, this.onLevelUp);
    this.on(SMCardEvent.DFRECRUIT_STARUP, () => this.play('spineActionB'));
    this.on(SMCardEvent.GOUYU_LVUPSLOT, () => this.play('pfShengJi'));
    this.on(SMCardEvent.CARD_LOCKCARD, () => gui.tidTip('LYSMCARDDETAIL_6'));
    this.on(SMCardEvent.CARD_UNLOCKCARD, () => gui.tidTip('LYSMCARDDETAIL_7'));
    this.on(SMCardEvent.CARD_RESETCARD, () => (this._breakLv = nextBreakLevel(this._card.lv)));
  }

  private showCard(uniqueId: string | undefined): boolean {
    const card = cardMgr.getCardByUuid(uniqueId ?? '');
    if (!card) return false;
    this._card = card;
    this._breakLv = nextBreakLevel(card.lv);
    cardMgr.detailCard = card.uniqueId;
    this.emit(SMCardEvent.DETAIL_TO_ATTR, card.uniqueId);
    this.updateUI();
    return true;
  }

  private updateUI(): void {
    const { _card: card, _pfJs: tabs } = this;
    if (!tabs) return;
    this.stage.show(card, CardUtil.inWorkCardCE(card));
    this.stage.showNextBtn(this.index, this._carduids.length);
    fill(this, {
      btnLock: { tid: card.isLock ? 'CARD_LOCKED' : 'CARD_LOCK' },
      'btnLock/icon': { frame: card.isLock ? 'ui:icon-padlock' : 'ui:icon-padlock-open' },
    });
    DETAIL_PAGES.forEach(({ layerName, red }, index) => {
      const isShown = hasPage(card, layerName);
      if (isShown !== tabs.tapInfos[index].active) tabs.setTapActive(index, isShown);
      const isOpen = isShown && !card.resonateCard && uiLink.check(this.node.name, false, index);
      setNodeRedPoint(tabs.panelTaps[index], isOpen && CardUtilsDetails.checkRed(card, red, red === ECardTab.UP_STAR));
    });
    this.onTapChange(this._tab);
  }

  /** Drops the cards that are gone from the list, and moves on if the shown one is among them. */
  private _validDel(): void {
    const index = Math.max(0, this.index);
    this._carduids = this._carduids.filter((uniqueId) => cardMgr.getCardByUuid(uniqueId));
    if (cardMgr.getCardByUuid(this._card.uniqueId)) this.updateUI();
    else if (!this.showCard(this._carduids[index] ?? this._carduids.at(-1))) gui.closeLayer(this);
  }

  private toggleLock(): void {
    const { uniqueId, isLock, resonateCard } = this._card;
    if (resonateCard || this.isWaiting) return;
    // A double click doesn't take its lock off again.
    const onDone = () => input.cover();
    if (isLock) this.waitFor(cardMgr.cardCardUnlock({ uniqueId }), onDone);
    else this.waitFor(cardMgr.cardCardLock({ uniqueId }), onDone);
  }

  private onLevelUp(): void {
    const isBreakthrough = this._breakLv > 0 && this._card.lv > this._breakLv;
    this._breakLv = nextBreakLevel(this._card.lv);
    if (isBreakthrough) return part(this, 'spineActionA', BreakthroughView).show(this._card);
    this.play('pfShengJi');
    // Two channels take turns, so that quick level-ups don't cut each other off.
    gaudio.effect(this._levelUpEffectIdx, EAudio.LEVEL_UP);
    this._levelUpEffectIdx = 3 - this._levelUpEffectIdx;
  }

  private play(effect: string): void {
    part(this, effect, PfShengJi).show();
  }
}
