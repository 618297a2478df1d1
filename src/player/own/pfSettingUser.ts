/*
 * Shows the player's own data and opens the layers where it can be changed. `init` binds the
 * buttons, subscribes to the events and draws everything once. The drawing is split into the
 * figure, the user's facts, the counts and the cards, so that each event redraws only the part it
 * touches. No values are stored here: each redraw reads them again from the managers.
 */
import { convertNum, EBtnShow, EMgr, EXlsName, gd, gmgr, gui, gutil_char, gxls, isShowActiv, sprintf_g } from '@/game';
import { fill, type Node, part, TapPage } from '@/ui';
import { cardMgr } from '@/cards/cardMgr';
import { SMLITTLECARDTYPE } from '@/cards/cardTypes';
import { cardNameOf } from '@/cards/cardValues';
import { setInfoLittleCard } from '@/cards/cells';
import { formationMgr } from '@/cards/formation/formationMgr';
import { EFormationType, FormationEvent } from '@/cards/formation/formationTypes';
import { DEFAULT_CLOTHES } from '@/config/lookups/figure';
import { EGender } from '@/core/constants/gameCodes';
import { additionalMgr } from '@/growth/additional/additionalMgr';
import { AdditionalEvent } from '@/growth/additional/additionalTypes';
import { ChongZhiEvent } from '@/recharge/rechargeProto';
import { SdkMsg } from '@/sdk/messages/sdkMsg';
import { uiLink } from '@/shell/links/uiLink';
import { sdk } from '@/sdk/sdk';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { EAgreementPage } from '@/startup/notices/agreementPages';
import { CeEvent, ceMgr } from '../ceMgr';
import { PfHeadInfo, type PfPlayerModelBig } from '../head';
import { levelNameOf } from '../levelName';
import { UserEvent } from '../userEvents';
import { userMgr } from '../userMgr';
import { collectedPercent } from './collectedPercent';

/** The player's own profile, and the way to every setting. */
export class PfSettingUser extends TapPage {
  sPlayer!: PfPlayerModelBig;
  panelCards!: Node;

  override init(): void {
    this.bindButtons();
    this.on(UserEvent.USERINFO_CHANGE, (keys) => {
      // The figure fades in whenever it is drawn, so it is left alone unless the gender changed.
      // Without this check a rename would replay the fade.
      if (keys.includes('gender')) this.onTap();
      this.showUser();
    });
    // Both the fighting power and the VIP level are drawn by `showUser`.
    this.on([CeEvent.FIGHT_CHANGE, ChongZhiEvent.REFRESH_VIP], this.showUser);
    this.on(AdditionalEvent.UNLOCK_CLOTHES, this.showCounts);
    this.on(FormationEvent.SET, this.showCards);
    this.onTap();
    this.showUser();
    this.showCounts();
    this.showCards();
  }

  override onTap(): void {
    this.sPlayer.init();
    this.sPlayer.fadeIn();
  }

  private bindButtons(): void {
    // Gives `fill` both the visibility and the click, so a button that is switched off is hidden.
    const door = (key: EBtnShow, click: () => void) => ({ show: isShowActiv(key), click });
    fill(this, {
      btnCopy: () => sdk.onMsg(SdkMsg.CLIP_BOARD, userMgr.uid),
      btnDuiHuan: door(EBtnShow.LYSETTINGUSER_DUI_HUAN, () => gui.openLayer('lySettingDuiHuan')),
      btnFanKui: door(EBtnShow.LYSETTINGUSER_FAN_KUI, () => gui.openLayer('lySettingFanKui')),
      btnKeFu: door(EBtnShow.KEFU, () => sdk.onMsg(SdkMsg.KEFU)),
      btnSys: () => gui.openLayer('lySettingSys'),
      btnAgreement: () => gui.openLayer('lyAgreement', EAgreementPage.Privacy),
      btnTips: () => gui.openLayer('lyAnnouncement', gd.local.get('announce', [])),
      btnIcon: () => gui.openLayer('lySettingHeadMsg'),
      btnGender: () => gui.openLayer('lySettingChangeGender'),
    });
    // Only where this switch is on does the rename button get its click.
    if (isShowActiv(EBtnShow.LYSETTINGUSER)) fill(this, { btnName: () => gui.openLayer('lySettingUserName') });
    // The red point uses the same key as this page's tab in `lySettingUser`, so the mark leads
    // from the tab to the head icon.
    redPointMgr.setRedPointNode('pfMainUIRoot_pfSettingUser', part(this, 'btnIcon'));
  }

  private showUser(): void {
    part(this, 'btnIcon', PfHeadInfo).init(userMgr.getUserData());
    // The button names the current gender, not the one it would change to. Anything other than
    // male, SECRET included, takes entry 2 of the texts.
    fill(this, {
      lbName: userMgr.name,
      lbLV: levelNameOf(userMgr.lv),
      lbPower: convertNum(ceMgr.fightNum),
      lbID: userMgr.uid,
      lbServer: gmgr.get(EMgr.ACCOUNT).servId,
      lbZM: gmgr.get(EMgr.ZONG_MEN)?.name || gutil_char('NULL'),
      btnGender: gutil_char<string[]>('LYSETTINGCHANGEGENDER_2')[userMgr.gender === EGender.MALE ? 1 : 2]!,
      vipLv: sprintf_g('PFVIPMAIN_6', gmgr.get(EMgr.CHONG_ZHI).vipLv),
    });
    part(this, 'lbZM').parent!.active = uiLink.isOffered('lyZMMain');
  }

  private showCounts(): void {
    // The number of rows in the card table is the total for the handbook; if the table is absent
    // it is 0, which `collectedPercent` turns into 0 percent.
    const allCards = Object.keys(gxls.getter.getConfigByName(EXlsName.CARD_BASE) ?? {}).length;
    // The default clothes don't count as a skin. The percentage is rounded down, so 249 cards of
    // 250 give 99%.
    fill(this, {
      lbSMNum: cardMgr.getCardCount(),
      lbSkinNum: additionalMgr.getUnlockClothes().filter(({ id }) => id !== DEFAULT_CLOTHES).length,
      lbTuJianNum: `${collectedPercent(cardMgr.tuJianCount, allCards)}%`,
    });
  }

  private showCards(): void {
    const formationType = EFormationType.DEFAULT;
    const entries = formationMgr.get(formationType);
    // The slots drive the loop, so those beyond the last entry are cleared as well.
    this.panelCards.children.forEach((slot, index) => {
      const uuid = entries[index]?.uniqueId ?? '';
      // The card found decides how the slot looks, not the entry: an entry whose card can't be
      // found is drawn as empty.
      const card = cardMgr.getCardByUuid(uuid);
      // Filled only if there is a card, since the node is hidden otherwise. The tap below is set
      // in both cases, so a slot that loses its card on a redraw leads to the formation instead of
      // the old card.
      if (card) setInfoLittleCard(part(slot, 'pfLittleCard'), card, { showType: SMLITTLECARDTYPE.ONLYSHOW });
      fill(slot, {
        empty: !card,
        pfLittleCard: !!card,
        name: card ? cardNameOf(card.id) : '',
        '.': () =>
          card
            ? gui.openLayer('lyShenMoInfo', { data: { id: card.id }, uuid })
            : gui.openLayer('lyFormationMain', { formationType }),
      });
    });
  }
}
