import { EXlsName, gaudio, getTxt, gui } from '@/game';
import { fill, part, PfCe, stopTweens, tween, UIBase } from '@/ui';
import {
  BlockInput,
  full,
  Glow,
  IconButton,
  ink,
  Motes,
  outlined,
  type PrefabChildren,
  ref,
  SignButton,
  size,
  Sprite,
  Text,
  Title,
} from '@/ui/kit';
import { resourceUrl } from '@/core/constants/assetNames';
import { TAP_BAR } from '@/ui/controls/tabs/frame';
import { sliderLR } from '@/ui/frame/helpers/swipe';
import { smCardPublicAsset } from '../art/smCardPublicAsset';
import { chooseCamp } from '../camp/chooseCamp';
import { CAMPTYPE, ECardQuality } from '../cardTypes';
import { cardNameOf, cardRowOf } from '../cardValues';
import { smUpdateUIForStar } from '../cells';
import { Figure, FigureView } from '../kit';
import { ESkillDetailType } from '../skills/skillTypes';
import type { SMCard } from '../store/smCard';
import { PAGE_HEIGHT } from './pagePanel';

const VOICE_CHANNEL = 1;
const CROSS_FADE = 0.2;

export class CardStageView extends UIBase {
  bgSprite!: Sprite;
  bgSpriteBack!: Sprite;

  private _card: SMCard | undefined;
  private _lastCamp = CAMPTYPE.NONE;

  /** Wires the arrows and the swipe. */
  onStep(step: (direction: 1 | -1) => void): void {
    const [back, forth] = [() => step(-1), () => step(1)];
    fill(this, { btnL: back, btnR: forth });
    sliderLR(part(this, 'swipe'), back, forth);
  }

  showNextBtn(index: number, count: number): void {
    fill(this, { btnL: index > 0, btnR: index >= 0 && index < count - 1 });
  }

  /** The power rolls up if the card is the one shown before; another card brings its figure and voice. */
  show(card: SMCard, power: number): void {
    const row = cardRowOf(card.id);
    if (!row) return;
    const isSame = card === this._card;
    this._card = card;
    fill(this, {
      tName: cardNameOf(card.id),
      tTitle: getTxt(EXlsName.TXT_CARD, row.txtCard, 'cardTitle'),
      sCamp: { frame: smCardPublicAsset.getCampIcon2(card.subCamp || card.camp), click: () => chooseCamp(card) },
      btnCampEffect: {
        show: card.camp === CAMPTYPE.SHENG || row.quality === ECardQuality.SHEN,
        click: () => gui.openLayer('lySkillDetail', { type: ESkillDetailType.CAMP_BUFF }),
      },
      'btnCampEffect/icon': { frame: smCardPublicAsset.getTagIcon(row.quality) },
    });
    smUpdateUIForStar({ star: card.star, starParent: part(this, 'starParent'), scale: 1.7 });
    part(this, 'tPower', PfCe).setValue({ ce: power, needTween: isSame });
    if (isSame) return;
    this.swichBg(card.camp);
    part(this, 'figure', FigureView).show(card.id);
    if (row.cv2 && this.node.activeInHierarchy) this.speak(card, row.cv2);
  }

  private swichBg(camp: CAMPTYPE): void {
    if (camp === this._lastCamp) return;
    const { bgSprite, bgSpriteBack } = this;
    const fades = this._lastCamp > CAMPTYPE.YIN;
    this._lastCamp = camp;
    stopTweens(bgSprite.node);
    bgSpriteBack.frame = fades ? bgSprite.frame : null;
    bgSprite.frame = `sprite/landscape/camp${camp}`;
    bgSprite.node.opacity = fades ? 0 : 255;
    tween(bgSprite.node)
      .to(CROSS_FADE, { opacity: 255 }, { easing: 'smooth' })
      .call(() => (bgSpriteBack.frame = null))
      .start();
  }

  private speak(card: SMCard, voice: string): void {
    gaudio.stopEffect(VOICE_CHANNEL);
    smCardPublicAsset.getCardCV(
      resourceUrl.cv + voice,
      (clip) => clip && this._card === card && gaudio.effect(VOICE_CHANNEL, clip),
      this,
    );
  }
}

/** A card's figure before the landscape of its camp, with name, stars, power and arrows. Children go above the pages' panel. */
export const CardStage = ({ children }: { children?: PrefabChildren }) => (
  <node name="stage" {...full}>
    <CardStageView bgSprite={ref('./bgSprite', Sprite)} bgSpriteBack={ref('./bgSpriteBack', Sprite)} />
    <BlockInput />
    {['bgSpriteBack', 'bgSprite'].map((name) => (
      <node name={name} width={900} height={1800}>
        <Sprite />
      </node>
    ))}
    <node name="scene" top={0} bottom={TAP_BAR + PAGE_HEIGHT} width={720} safe>
      <Glow y={-60} width={620} opacity={150} />
      <node name="swipe" y={-64} width={420} height={460}>
        <Figure y={-225} scale={0.7} />
      </node>
      <Motes y={-60} />
      <Title name="tName" top={18} width={330} height={72} size={size.title} />
      <Text name="tTitle" top={92} width={440} height={32} size={size.small} {...outlined} />
      <node name="starParent" top={132} height={36} />
      <SignButton name="btnL" sign="left" x={-218} y={-64} />
      <SignButton name="btnR" sign="right" x={218} y={-64} />
      <node name="power" bottom={8} width={300} height={52}>
        <Sprite frame="ui:title-plate" />
        <node x={-74} width={38} height={38}>
          <Sprite frame="ui:sign-battle" />
        </node>
        <Text name="tPower" x={-46} align="left" size={size.heading} color={ink.gold} bold {...outlined}>
          <PfCe />
        </Text>
      </node>
      <node name="sCamp" left={26} top={156} width={76} height={76}>
        <Sprite />
      </node>
      <IconButton name="btnCampEffect" icon="ui:icon-aura" tid="CARD_AURA" left={26} top={380} />
      {children}
    </node>
  </node>
);
