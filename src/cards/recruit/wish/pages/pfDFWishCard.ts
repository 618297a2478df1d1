/*
 * Runs the wish page: it shows the chosen card, offers the draws and plays their animation. The
 * state lives in wcDataMgr, and the page redraws from it on events, with showWish for the card and
 * its prizes and refresh for prices, free draws and counters. A draw goes from the panel through
 * checkDraw to drawReq; the draw event then leads to playDraw, which calls revealDraw at once or
 * after the animation. The other buttons open layers for picking a card, packs, odds and details.
 */
import { colorStr, convertSecondToTime, gaudio, getItemIconByID, gui, gutil_char, sprintf_g } from '@/game';
import { type CountdownView, fill, type Node, part, Skeleton, TapPage } from '@/ui';
import { resourceUrl } from '@/core/constants/assetNames';
import { showItemDetail } from '@/items/cells/showItemDetail';
import type { DrawPanelView } from '@/items/kit';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { EffectPipe } from '@/ui/controls/effects/eEffectAudioSource';
import { smCardPublicAsset } from '../../../art/smCardPublicAsset';
import { cardNameOf, cardRowOf } from '../../../cardValues';
import type { FigureView } from '../../../kit';
import { onCardsPicked } from '../../../pickers/cardPickerLayer';
import { wcDataMgr } from '../wcDataMgr';
import { WCCARDEvent } from '../wishProto';
import { wishRewardsOf } from '../wishRules';

/** The wishing well: the chosen card, the draws and their prices. */
export class PfDFWishCard extends TapPage {
  panel!: DrawPanelView;
  liHui!: FigureView;
  rewardNode!: Node;
  lastFreeTime!: CountdownView;
  activityRemainTime!: CountdownView;
  /** Covers the layer while the draw's animation plays. */
  maskNode!: Node;

  override init(): void {
    const { VIEW_UPDATE_SPENDS, VIEW_REFRESH_XIANYU_TIP, VIEW_REFRESH_LAST_TIP } = WCCARDEvent;
    this.on([VIEW_UPDATE_SPENDS, VIEW_REFRESH_XIANYU_TIP, VIEW_REFRESH_LAST_TIP], this.refresh);
    this.on(WCCARDEvent.VIEW_SHOW_LIHUI, this.showWish);
    this.on(WCCARDEvent.VIEW_DRAW_TIP, this.playDraw);
    // choose opens the picker with this page as its opener, and the pick comes back here.
    onCardsPicked(this, (pick) => wcDataMgr.wishChooseShenMoLogic(pick));
    fill(this, {
      btn_choose: () => this.choose(),
      btn_change: () => this.choose(),
      btn_store: () => gui.openLayer('lyWCshop', 1),
      btn_reward: () => this.showOdds(),
      btn_star: () => this.showDetails(),
    });
    redPointMgr.setRedPointNode('lyDFMain_lyActivityWishCard_xinyuanZh_xinyuanLiBao', part(this, 'btn_store'));
    // The events report later changes, so the first state is drawn by hand.
    this.showWish();
    this.refresh();
  }

  private showWish(): void {
    // Without a chosen card there is no row: the invitation to choose replaces the figure, and the
    // rest of the method is skipped. The event's countdown is set in both cases.
    const card = cardRowOf(wcDataMgr.isChooseCardId);
    this.activityRemainTime.until(wcDataMgr.endTs, { ended: gutil_char('LYACTIVITYXFCB_1') });
    fill(this, { lhsx_node: !!card, btn_choose: !card, btn_change: !!card, btn_star: !!card });
    if (!card) return;
    this.liHui.show(card.id);
    fill(this, { tName: cardNameOf(card.id), cardCapm: { frame: smCardPublicAsset.getCampIcon2(card.cardCamp) } });
    if (card.cv1)
      smCardPublicAsset.getCardCV(
        resourceUrl.cv + card.cv1,
        (clip) => clip && gaudio.effect(EffectPipe.ONE, clip),
        this,
      );

    const rewards = wishRewardsOf(wcDataMgr.xinYuanActivityId);
    // The bubbles appear together or not at all: with five bubbles, four rewards hide them, and of
    // seven the first five are shown.
    this.rewardNode.active = rewards.length >= this.rewardNode.children.length;
    this.rewardNode.children.forEach((slot, index) => {
      const [id] = rewards[index] ?? [];
      if (id) fill(slot, { '.': () => showItemDetail(id), icon: { frame: getItemIconByID(id) } });
    });
  }

  private refresh(): void {
    const { freeLeft, isChooseCardId, drawsToGuarantee, freeRefreshTs } = wcDataMgr;
    // Serves both panel callbacks, because checkDraw decides again at the click whether a request
    // goes out. If it refuses, the panel gets undefined instead of the request.
    const draw = (size: number) => (wcDataMgr.checkDraw(size) ? wcDataMgr.drawReq(size) : undefined);
    this.panel.show({
      single: wcDataMgr.getSpend(1).spend,
      ten: wcDataMgr.getSpend(10).spend,
      free: freeLeft ? sprintf_g('LYLLZIYUANFUBTN_0', colorStr(String(freeLeft), '#63e172')) : '',
      onDraw: draw,
      onShort: draw,
    });
    // The countdown to the next free draw shows when none is left, and then just if that draw
    // comes before the event ends.
    fill(this, {
      labelLastTips: sprintf_g('LYWKWISHCARDTITLE8', drawsToGuarantee, cardNameOf(isChooseCardId)),
      labelLastTime: sprintf_g('LYWKWISHCARDTITLE7', wcDataMgr.getXianYuLastLimit()),
      lastFreeTime: !freeLeft && freeRefreshTs < wcDataMgr.endTs,
    });
    this.lastFreeTime.until(freeRefreshTs, {
      template: gutil_char('LYWKWISHCARDTITLE16'),
      format: convertSecondToTime,
      ended: '',
    });
  }

  /** A draw from the open result grid doesn't repeat the animation. */
  private playDraw(): void {
    // Both shortcuts still have to call revealDraw, because the draw's result waits for it.
    if (this.panel.skipsAnimation || gui.getLayer('lyDFWcRecruitAction')) return wcDataMgr.revealDraw();

    // On the layer it also covers the tabs, and goes on playing if this page is hidden.
    const { maskNode } = this;
    // The page holds the mask itself if the layer isn't found.
    maskNode.parent = gui.getLayer('lyActivityWishCard') ?? this.node;
    maskNode.active = true;
    const animation = part(maskNode, 'sp1', Skeleton);
    const finish = () => {
      // Both the skip button and the end of the animation lead here. Whichever comes first hides
      // the mask, and this check then stops the other, so one draw is revealed once.
      if (!maskNode.active) return;
      maskNode.active = false;
      animation.clear();
      wcDataMgr.revealDraw();
    };
    fill(maskNode, { btnSkip: finish });
    animation.play('animation', false, finish);
  }

  private choose(): void {
    gui.openLayer('lyCardSelectSpend3', {
      opener: this,
      hasSelectList: [],
      list: wcDataMgr.getSelecList(),
      conditionNum: 1,
      tTile: gutil_char('LYDFGONGMING_3'),
      ext: { notlv: true },
    });
  }

  private showOdds(): void {
    const odds = wcDataMgr.getRewardPreviewParm();
    // Without odds to show, a short tip takes the place of the layer.
    if (odds) gui.openLayer('lyRewardGeneralShow', odds);
    else gui.tidTip('sameless_137');
  }

  private showDetails(): void {
    const cardID = wcDataMgr.isChooseCardId;
    // The chosen card goes in as a list of one, so idx is 0.
    gui.openLayer('lySMCardZhuanJi', { idx: 0, data: { cardID, items: [{ id: cardID }] } });
  }
}
