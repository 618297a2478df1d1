import { convertNum, EMgr, gd, gmgr, gui, gutil_char, sprintf_g } from '@/game';
import {
  type ETapButtonGroup,
  type ETileListView,
  fill,
  type Layers,
  part,
  stopTweens,
  type TileNode,
  tween,
  UIBase,
  UIType,
} from '@/ui';
import { input } from '@/engine/input/input';
import { fightMgr } from '@/battle/flow/fightMgr';
import { EFightTypeExt } from '@/battle/sim/kinds/fightTypes';
import { Align } from '@/engine/widgets/align';
import { uiLink } from '@/shell/links/uiLink';
import { smCardPublicAsset } from '../../art/smCardPublicAsset';
import { SMCardEvent } from '../../cardEvents';
import { cardMgr } from '../../cardMgr';
import { CampBtnTypes, CAMPTYPE, EFormationAssistType } from '../../cardTypes';
import { setInfoLittleCard } from '../../cells';
import { askToBuyCapacity } from '../../hub/buyCapacity';
import type { CampTabsView } from '../../kit';
import type { SMCard } from '../../store/smCard';
import { campTag } from '../campTag';
import { formationInContentList, formationShowName, formationTypeLinkID } from '../formationKinds';
import { formationMgr } from '../formationMgr';
import { formationModeOf } from '../formationModes';
import type { FormationOptions } from '../formationOptions';
import { EFORMATIONSHOWTYPE, type EFormationType, FormationEvent } from '../formationTypes';
import type { BoardView } from './board';
import { FormationDraft } from './formationDraft';

const CHANGE_Y = -95;
/** The upper edge of the cards in their panel, also below the law of a place. */
export const SHELF_TOP = 14;
const LAW_HEIGHT = 84;

/** The screen on which the player arranges the teams of every mode. */
export class LyFormationMain extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  tabs!: ETapButtonGroup;
  board!: BoardView;
  camps!: CampTabsView;
  grid!: ETileListView<SMCard>;

  private _options: FormationOptions = {};
  private _draft!: FormationDraft;
  private _items: SMCard[] = [];
  private lastPower = 0;
  /** The kinds whose mode has subscribed to this screen. */
  private readonly _openedKinds = new Set<EFormationType>();
  /** The kinds whose save this screen waits for. Other screens save formations, too. */
  private readonly _savingKinds = new Set<EFormationType>();

  override onInit(): void {
    this.on(FormationEvent.SET, (type) => {
      if (this._savingKinds.delete(type)) this.onSaved();
      else this.refresh();
    });
    this.on([SMCardEvent.COMM_DELCARD, SMCardEvent.COMM_CARD_DIRTY, SMCardEvent.DFRECRUIT_EXTENDCARDNUM], () => {
      this._draft.dropMissing();
      this.refresh();
    });
    this.board.onTap = (position) => this.afterEdit(this._draft.remove(position));
    this.board.onSwap = (one, other) => {
      this._draft.swap(one, other);
      this.refresh();
    };
    fill(this, {
      btnClose: () => this.isShowSaveTips(),
      btnNumber: askToBuyCapacity,
      btnQuickSet: () => this.formationQuickSet(),
      btnSave: () => this.onSaveClick(),
      tag1: () => gui.openLayer('lyFormationEffect', this._draft.effectIds),
    });
  }

  override init(options: Layers['lyFormationMain']): void {
    this._options = typeof options === 'number' ? { formationType: options } : (options ?? {});
    const { type = EFightTypeExt.NONE, formationType, toFightParm } = this._options;
    this.camps.show(() => this.refresh(false));
    this.openTab(formationType ?? fightMgr.getFormationType(type, toFightParm));
    this._initFormation();
    const { type: kind, mode } = this._draft;
    if (!this._openedKinds.has(kind)) mode.onOpen?.(this);
    this._openedKinds.add(kind);
  }

  override reset(options: Layers['lyFormationMain']): void {
    this.init(options);
  }

  /** The tabs are the teams of a kind that has several, and otherwise the kinds. */
  private _initFormation(): void {
    const { showType, defaultTab } = this._options;
    const { teamNum, type } = this._draft;
    const hasTabs = teamNum > 1 || showType === EFORMATIONSHOWTYPE.PEIZHIQI;
    fill(this, { tabs: hasTabs, kindName: { show: !hasTabs, text: formationShowName(type) } });
    if (teamNum > 1) {
      const labels = Array.from({ length: teamNum }, (_, team) => sprintf_g('LYFORMATION_16', team + 1));
      this.tabs.setTabs(labels, (team) => this.switchTab(team), defaultTab);
    } else if (hasTabs) {
      const kinds = formationInContentList().filter(({ id }) => {
        const link = formationTypeLinkID(id);
        return !link || uiLink.isOffered(link);
      });
      const labels = kinds.map(({ id, txt }) => txt ?? formationShowName(id));
      const first = defaultTab ?? kinds.findIndex(({ id }) => id === type);
      this.tabs.setTabs(labels, (index) => this.onKindTab(kinds[index].id), first);
    }
  }

  private onKindTab(type: EFormationType): boolean {
    if (type === this._draft.type) return true;
    const refusal = formationModeOf(type).holdStr?.();
    if (refusal) gui.showTips(refusal);
    else this.openTab(type);
    return !refusal;
  }

  private openTab(formationType: EFormationType): void {
    const { type = EFightTypeExt.NONE, param, toFightParm } = this._options;
    // The towers number their unrestricted kinds from the saints' camp upwards.
    const camp = param?._$camp && param._$camp < CAMPTYPE.SHENG ? param._$camp : CAMPTYPE.NONE;
    this._draft = new FormationDraft(formationType, { ...fightMgr.getFormationExt(type), camp, group: param?._$group });
    if (camp) this.camps.select(CampBtnTypes.indexOf(camp));
    for (const each of CampBtnTypes) fill(this.camps, { [CAMPTYPE[each]]: { disabled: !!camp && each !== camp } });
    const caption = toFightParm ? 'LYFORMATION_2' : type === EFightTypeExt.NONE ? 'LYFORMATION_6' : 'LYFORMATION_1';
    const { saveTid, law } = this._draft.mode;
    fill(this, { btnSave: { tid: saveTid ?? caption }, law: law?.() ?? '' });
    const shelf = part(this, 'grid', Align);
    shelf.top = law ? LAW_HEIGHT : SHELF_TOP;
    shelf.apply();
    this.switchTab(0);
  }

  private switchTab(team: number): void {
    this._draft.teamIndex = team;
    this.lastPower = 0;
    this.refresh(false);
  }

  private afterEdit(refusal: string | undefined): void {
    if (refusal) gui.showTips(refusal);
    else this.refresh();
  }

  private refresh(keepPos = true): void {
    const { team, blocked, power, effectIds, mode } = this._draft;
    this.board.show(team, blocked);
    this._items = this._draft.getAllCard(this.camps.camp);
    this.grid.setRows(this._items, this.onItemSetter, { keepPos, effect: !keepPos });
    if (this.lastPower && power !== this.lastPower) this.updatePowerChande(power);
    this.lastPower = power;
    fill(this, {
      lbPower: convertNum(power),
      artifacts: !mode.isLent,
      tag1: { frame: campTag(effectIds), grey: !effectIds.length },
      'myTitle/effect': effectIds.length > 0,
      tNumber: `<color=#65c363>${cardMgr.getCardCount()}</color>/${cardMgr.getCardMaxNum()}`,
    });
  }

  private updatePowerChande(power: number): void {
    const gain = power - this.lastPower;
    const panel = part(this, 'powerChange');
    const change = `<color=${gain > 0 ? '#65c363>+' : '#ff7c6a>-'}${convertNum(Math.abs(gain))}</color>`;
    fill(panel, { '.': true, cur: convertNum(power), change });
    stopTweens(panel);
    panel.y = CHANGE_Y;
    tween(panel)
      .to(0.5, { y: CHANGE_Y + 10 })
      .delay(0.3)
      .call(() => (panel.active = false))
      .start();
  }

  private onItemSetter(cell: TileNode, card: SMCard): void {
    const draft = this._draft;
    const team = draft.teamOf(card);
    const isElsewhere = team >= 0 && team !== draft.teamIndex;
    const health = draft.healthOf(card);
    setInfoLittleCard(cell, card);
    fill(cell, {
      sCamp: { frame: smCardPublicAsset.getCareerTagIcon(card.career) },
      iconSelect: team === draft.teamIndex && health > 0,
      SelectBg: isElsewhere,
      SelectL: isElsewhere ? sprintf_g('LYFORMATION_16', team + 1) : '',
      mask: team >= 0 || draft.hasCopyOf(card) || !health,
      zhaoXianTag: card.source !== EFormationAssistType.SELF,
      pgBar: { show: !!draft.limits.hmp, progress: health },
      zW: !health,
      '.': () => {
        // A double click doesn't take its card out again.
        input.cover();
        if (!draft.isFallen(card)) this.afterEdit(draft.toggle(card));
      },
    });
  }

  private formationQuickSet(): void {
    const refusal = this._draft.quickSet(this._items);
    this.afterEdit(refusal);
    if (!refusal && !this._draft.mode.isLent) gmgr.get(EMgr.SHEN_QI).quickWear();
  }

  /** False if the draft is invalid or couldn't be sent. */
  private save(): boolean {
    const { type, entries } = this._draft;
    const refusal = this._draft.check();
    if (refusal) {
      gui.showTips(refusal);
      return false;
    }
    const { cb, toFightParm } = this._options;
    // On the way to a battle, an untouched team that follows the main one goes on following it.
    const isPassing = !!(cb || toFightParm) && formationMgr.isEqual(formationMgr.get(type), entries);
    const isNew = formationMgr.isNotEqualNew(type, entries);
    if (isNew && !isPassing && !formationMgr.set(type, entries)) return false;
    // An unchanged formation counts as confirmed, unless the same save is still on its way.
    if (formationMgr.isSaving(type)) this._savingKinds.add(type);
    else this.onSaved(!isNew);
    return true;
  }

  private onSaveClick(): void {
    const { type, toFightParm } = this._options;
    const { mode, entries } = this._draft;
    if (fightMgr.isPreparing || !this.save()) return;
    if (type && toFightParm) fightMgr.fight(type, mode.toFightParm?.(toFightParm, entries) ?? toFightParm);
    else gd.user.set('LYZHENRONG', this.lastPower >= this._draft.getMaxCe(this._items));
  }

  private onSaved(isStored = true): void {
    const { cb } = this._options;
    if (isStored) gui.tidTip('LYFORMATION_7');
    // Cards of the main formation gain the player's bonuses, so the power may have changed.
    this.refresh();
    if (!cb) return;
    gui.closeLayer(this);
    cb();
  }

  private isShowSaveTips(): void {
    const { mode, type, entries, isEdited } = this._draft;
    const revert = () => {
      this._draft.revert();
      this.refresh();
    };
    if (mode.initialCards || !formationMgr.get(type).length || !isEdited) gui.closeLayer(this);
    else if (!entries.length) revert();
    else
      gui.alert({
        content: gutil_char('PFSMMAINFORMATION_0'),
        ok: { text: gutil_char('OK'), cb: () => void this.save() },
        cancel: { text: gutil_char('CANCLE'), cb: revert },
      });
  }
}
