import { EBtnShow, gaudio, gd, gui, gutil_char, gxls, isShowActiv, sprintf_g } from '@/game';
import {
  type EditBox,
  type Label,
  type Node,
  part,
  Skeleton,
  stopTweens,
  type Toggle,
  tween,
  UIBase,
  UIType,
} from '@/ui';
import { ELanguageType, languageCode } from '@/core/text/textTables';
import { EGender } from '@/core/constants/gameCodes';
import { LOCALSTORAGE_KEYS } from '@/core/constants/storageKeys';
import { EditMaxLen } from '@/core/constants/texts';
import { sensitiveWordsCheck } from '@/config/lookups/sensitiveWords';
import type { AudioClip } from '@/engine/sound/audioClip';
import { SdkMsg } from '@/sdk/messages/sdkMsg';
import { sdk } from '@/sdk/sdk';
import { LoadState } from '@/sdk/tracking/loadState';
import { OstrelLoadStep } from '@/sdk/tracking/loadStep';
import { trackLoadStep } from '@/sdk/tracking/trackLoadStep';
import { AccountEvent } from '../account/accountEvents';
import { accountMgr } from '../account/accountMgr';
import { Portrait } from './portrait';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyCreateUserForVideo: void;
  }
}
declare module '@/config/tables' {
  interface GlobalParams {
    /** A player with a character of this level on another server may skip the tutorial. */
    skipGuideLv: number;
  }
}

const SKIP_LEVEL = 30;
const AUTO_CREATE = 8;
const AUTO_RETRIES = 5;
const CHOSEN_SCALE = 1.15;
const CAPTION_WAY = 50;
const EFFECT_PIPE = 1;

/** The character creation screen, where the player chooses a gender and a name. */
export class LyCreateUserForVideo extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;

  btn!: Node;
  btnRandom!: Node;
  /** The name input. */
  lbContent!: EditBox;
  /** Shows the name of the chosen gender. */
  lb!: Label;
  imgPlayer!: Node;
  quMing!: Skeleton;
  /** The title's text. */
  lb41a!: Node;
  /** The flash when a portrait arrives. */
  chongji!: Skeleton;
  bg!: Skeleton;
  btnToggle!: Toggle;
  lbAutoEnter!: Label;
  nan!: Node;
  nv!: Node;
  bgm1: AudioClip | null = null;

  private gender = EGender.MALE;
  /** Whether the player has typed a name. */
  private edited = false;
  /** The starting picks, see `BORNIDX`. */
  private readonly idxArr = [0, 0, 0];
  private _autoEnterCount = -1;
  private _autoCreator = false;
  private _retryTimes = AUTO_RETRIES;
  private lbBasePos: number | undefined;
  private initPlay = false;
  private portrait!: Portrait;

  override start(): void {
    trackLoadStep(OstrelLoadStep.OPEN_CREATE_LAYER);
    sdk.onMsg(SdkMsg.LOAD_STATE, LoadState.OPEN_CREATE_LAYER);
    this.on(AccountEvent.LOGIN, this.onRegistered);
    this.on(AccountEvent.REGISTER_ERR, this.onRefused);
    this.portrait = new Portrait(this, this.imgPlayer);
    this.prepareForm();
    this.load('audio/reward', 'audio', null, (_error, clip) => {
      this.bgm1 = clip;
      this.playSound();
    });
    this.portrait.show(this.gender, (isThere) => this.introduce(isThere));
    if (sdk.msgTest(SdkMsg.AUTO_ENTER) || isShowActiv('autoCreateUser')) this.startAutoCreate();
  }

  private prepareForm(): void {
    const name = this.lbContent;
    name.maxLength = EditMaxLen.NAME;
    name.editable = isShowActiv(EBtnShow.LYCREATEUSER);
    if (name.editable) name.placeholder = gutil_char('LYCREATEUSER_4');
    name.node.active = false;
    for (const hidden of [this.btn, this.btnRandom, this.nan, this.nv, this.quMing.node, this.lb.node])
      hidden!.active = false;
    this.lbAutoEnter.text = '';
    const level = gxls.getter.getGlobalParamById('skipGuideLv') || SKIP_LEVEL;
    const isOldHand = accountMgr.servers.history.some(({ lv }) => lv >= level);
    this.btnToggle.node.active = isShowActiv(LOCALSTORAGE_KEYS.CREATE_USER_SKIP_GUIDE) && isOldHand;
    this.drawName();
  }

  private playSound(): void {
    if (this.bgm1) gaudio.effect(EFFECT_PIPE, this.bgm1);
  }

  // --- The introduction

  private introduce(isThere: boolean): void {
    if (isThere) this.flash();
    this.bg.play('animation_born');
    this.scheduleOnce(() => {
      this.initPlay = true;
      this.showTitle();
      this.scheduleOnce(() => (this.lbContent.node.active = true), 0.5);
      this.bringFigures();
      this.bg.play('animation_loop', true);
    }, 0.2);
  }

  private flash(): void {
    this.chongji.node.active = true;
    this.chongji.play('animation');
  }

  private showTitle(): void {
    this.quMing.node.active = true;
    this.lb41a.opacity = 0;
    tween(this.lb41a).delay(0.25).to(0.5, { opacity: 255 }).start();
    this.quMing.play('animation_id|animation_id_loop');
  }

  private bringFigures(): void {
    this.btn.active = this.nan.active = this.nv.active = true;
    this.spineOf(this.btn).play('animation_taru|animation_taru_loop');
    const isMale = this.gender === EGender.MALE;
    this.nan.scale = isMale ? CHOSEN_SCALE : 1;
    this.nv.scale = isMale ? 1 : CHOSEN_SCALE;
    this.spineOf(this.nan).play(isMale ? 'animation_zhongborn' : 'animation_weiborn');
    this.spineOf(this.nv).play(isMale ? 'animation_weiborn' : 'animation_zhongborn', false, () => {
      this.showSelection();
      this.enableControls();
    });
  }

  private readonly spineOf = (node: Node): Skeleton => part(node, 'spine', Skeleton);

  private showSelection(): void {
    for (const [node, gender] of [
      [this.nan, EGender.MALE],
      [this.nv, EGender.FEMALE],
    ] as const) {
      const isChosen = gender === this.gender;
      node.scale = isChosen ? CHOSEN_SCALE : 1;
      this.spineOf(node).play(isChosen ? 'animation_zhong' : 'animation_wei', true);
    }
    const caption = this.lb;
    const { node } = caption;
    caption.upright = languageCode() !== ELanguageType.EN;
    // A horizontal word has less room beside the figure than two upright characters.
    caption.size = caption.upright ? 64 : 38;
    caption.text = gutil_char<string[]>('LYCREATEUSER_0')[this.gender === EGender.MALE ? 0 : 1]!;
    stopTweens(node);
    this.lbBasePos ??= node.x;
    node.active = true;
    node.x = this.lbBasePos + CAPTION_WAY;
    node.opacity = 1;
    tween(node).to(0.25, { opacity: 255, x: this.lbBasePos }).start();
  }

  // --- What the player does

  private enableControls(): void {
    this.btnRandom.active = true;
    gui.onclick(this.btn, () => this.create(), true);
    gui.onclick(
      this.btnRandom,
      () => {
        this.stopAutoCreate();
        this.drawName();
      },
      true,
    );
    gui.onclick(this.nan, () => this.chooseGender(EGender.MALE));
    gui.onclick(this.nv, () => this.chooseGender(EGender.FEMALE));
    this.lbContent.node.on('editing-began', () => this.stopAutoCreate());
    this.lbContent.node.on('editing-ended', () => (this.edited = true));
    // On a touch screen, a tap on a figure comes before the box loses the focus.
    this.lbContent.node.on('text-changed', () => {
      this.edited = true;
      this.lbContent.selectsText = false;
    });
    this.lbContent.node.on('text-cut', () => gui.tidTip('LYCREATEUSER_9', EditMaxLen.NAME));
  }

  private chooseGender(gender: EGender): void {
    this.stopAutoCreate();
    if (gender === this.gender || !this.initPlay || this.portrait.isLoading) return;
    this.gender = gender;
    this.portrait.show(gender, (isThere) => {
      if (isThere) this.flash();
      this.showSelection();
    });
    if (!this.edited) this.drawName();
    this.playSound();
  }

  private drawName(): void {
    this.lbContent.text = gxls.getter.getRandomName(this.gender);
    this.lbContent.selectsText = true;
  }

  private create(): void {
    this.stopAutoCreate();
    this.register();
  }

  private register(): void {
    const name = this.lbContent.text.trim();
    if (!name) gui.tidTip('LYCREATEUSER_1');
    else if (sensitiveWordsCheck(name)) accountMgr.register(name, this.gender, this.idxArr);
  }

  // --- A character that makes itself

  private startAutoCreate(): void {
    this._autoCreator = true;
    this._autoEnterCount = AUTO_CREATE;
    this.tick();
    this.schedule(this.tick, 1);
  }

  private tick(): void {
    if (this._autoEnterCount < 0) {
      this.endCountdown();
      this.register();
      return;
    }
    this.lbAutoEnter.text = sprintf_g('LYCREATEUSER_8', this._autoEnterCount--);
  }

  private endCountdown(): void {
    this.lbAutoEnter.text = '';
    this.unschedule(this.tick);
  }

  private stopAutoCreate(): void {
    this._autoCreator = false;
    this.endCountdown();
  }

  private onRegistered(): void {
    gd.user.set('skipAllJuQing', this.btnToggle.isChecked);
    for (const hidden of [
      this.lbContent.node,
      this.btn,
      this.btnRandom,
      this.nan,
      this.nv,
      this.quMing.node,
      this.btnToggle.node,
    ])
      hidden!.active = false;
  }

  private onRefused(): void {
    if (this._autoCreator && this._retryTimes-- > 0) {
      this.drawName();
      this.register();
    }
  }
}
