/*
 * Shows a draw's prizes as banners that turn from back to face, with buttons to leave and to draw
 * again. A layer places ResultGrid in its tree and drives ResultGridView: reveal fills and turns
 * the banners, and setActions gives the buttons their work. The buttons obey the running flag,
 * which reveal sets and release clears a second later. Banners serve again for the next result, so
 * turnOver puts back what the last prize may have left before it starts a new turn.
 */
import { convertNum, EXlsName, getItemIconByID, getTxt, gutil_char, gxls, type Goods, sprintf } from '@/game';
import { fill, type Node, part, showRows, Skeleton, stopTweens, tween, UIBase } from '@/ui';
import { CostLine, CostLineView } from '@/items/kit';
import { EEffectAudioSource, EffectPipe } from '@/ui/controls/effects/eEffectAudioSource';
import {
  Backdrop,
  BlockInput,
  CloseButton,
  full,
  Glow,
  ink,
  Mask,
  Motes,
  ref,
  Rich,
  size,
  Sprite,
  Text,
  TextButton,
  Title,
} from '@/ui/kit';
import { smCardPublicAsset } from '../../art/smCardPublicAsset';
import { cardNameOf, cardRowOf, starQuality } from '../../cardValues';
import { smUpdateUIForStar } from '../../cells';
import { RARE_STAR } from '../drawRules';
import { cardOfItem } from '../wish/wishRules';
import { type DrawnCard, hueOf, qualityOf } from './drawnCard';
import { Effect, Picture } from './revealPieces';

export type Prize = { card: DrawnCard; isFirst?: boolean; isReleased?: boolean } | { item: Goods };

/** A card if the item gives one. */
export function prizeOf(item: Goods): Prize {
  // A Goods tuple starts with the item's id; an item that stands for no card stays an item.
  const card = cardOfItem(item[0]);
  return card ? { card } : { item };
}

interface ResultActions {
  onConfirm: () => void;
  /** Without it there is no button to draw again. */
  again?: { num: number; onDraw: () => void; /** Shown in place of the cost, such as "Free: 1". */ free?: string };
}

const [WIDTH, HEIGHT] = [125, 400];
const COLUMNS = 5;
/** Seconds between two banners, for half a turn, and until the buttons work. */
const [STAGGER, HALF_TURN, BLOCKED] = [0.06, 0.3, 1];

/** Two rows of five, every second banner moved towards the middle. */
function placeOf(index: number, count: number): [x: number, y: number] {
  if (count === 1) return [0, 0];
  // Five columns are an odd number, so a banner and the one below it get opposite shifts: index 0
  // stands at (-270, 318), index 5 at (-270, -180) and index 1 at (-135, 268).
  const shift = index % 2 ? 50 : 0;
  return [(index % COLUMNS) * (WIDTH + 10) - 270, index < COLUMNS ? 318 - shift : -230 + shift];
}

export class ResultGridView extends UIBase {
  cardsPanel!: Node;
  pfItem!: Node;
  spend!: CostLineView;
  showCardAudio!: EEffectAudioSource;
  /** True while the banners turn; the buttons do nothing then. */
  running = false;

  /** Turns the prizes over one after another. The banners are reused for the next result. */
  reveal(prizes: readonly Prize[]): void {
    const { cardsPanel } = this;
    this.running = true;
    this.showCardAudio.play();
    showRows(
      cardsPanel,
      prizes,
      (banner, prize, index) => {
        // Place and scale are set on each reveal, since a reused banner may come from a result of
        // another size.
        banner.setPosition(...placeOf(index, prizes.length));
        banner.scale = prizes.length === 1 ? 1.6 : 1;
        turnOver(banner, prize, index * STAGGER);
      },
      this.pfItem,
    );
    const flash = part(this, 'flash');
    flash.opacity = 200;
    tween(flash).to(0.35, { opacity: 0 }, { easing: 'quadOut' }).start();
    // A release left from an earlier reveal would unlock the buttons too soon. Of ten banners the
    // last starts at 0.54 s and shows its face at 0.84 s, before the release at 1 s.
    this.unschedule(this.release);
    this.scheduleOnce(this.release, BLOCKED);
  }

  setActions({ onConfirm, again }: ResultActions): void {
    // running is read at the click, not here, so setActions may come right after reveal. Without
    // an action the click does nothing.
    const unlessRunning = (action?: () => void) => () => void (this.running || action?.());
    const text = sprintf(gutil_char('LYDFRECRUITACTION_0'), again?.num ?? 1);
    fill(this, {
      btnNormalOne: unlessRunning(onConfirm),
      btnNormalTen: { show: !!again, text, click: unlessRunning(again?.onDraw) },
      spend: !!again,
      free: again?.free ?? '',
    });
    // The confirm button moves left to make room for the draw button, and stands in the middle
    // when alone.
    part(this, 'btnNormalOne').x = again ? -160 : 0;
  }

  private release(): void {
    this.running = false;
  }
}

/**
 * Narrows the body to nothing, swaps the back for the face while there is no width to see, and
 * widens it again. The prize is filled in beforehand, while the face is hidden.
 */
function turnOver(banner: Node, prize: Prize, delay: number): void {
  const card = 'card' in prize ? prize.card : undefined;
  const body = part(banner, 'body');
  const showFace = () => {
    fill(banner, { back: false, face: true });
    // Items and cards below RARE_STAR stop here and get no glow.
    if (!card || card.star < RARE_STAR) return;
    fill(banner, { acrdBgAction: true });
    part(banner, 'acrdBgAction', Skeleton).play(qualityOf(card) > 4 ? 'hongse' : 'huangse', true);
  };
  const glint = () => {
    fill(banner, { cardAction: true });
    part(banner, 'cardAction', Skeleton).play(card ? hueOf(qualityOf(card)) : 'animation');
  };
  fill(banner, { back: true, face: false, acrdBgAction: false, cardAction: false, card: !!card, item: !card });
  if ('card' in prize) fillCard(banner, prize.card);
  else fillItem(banner, prize.item);
  fill(banner, { newTag: 'card' in prize && !!prize.isFirst, extract: 'card' in prize && !!prize.isReleased });
  // A turn still under way would go on to call its own showFace over the new prize, so it is
  // stopped, and the width it left is put back to 1.
  stopTweens(body);
  body.scaleX = 1;
  tween(body)
    .delay(delay)
    .call(glint)
    .to(HALF_TURN, { scaleX: 0 }, { easing: 'cubicIn' })
    .call(showFace)
    .to(0.2, { scaleX: 1 }, { easing: 'backOut' })
    .start();
}

function fillCard(banner: Node, { id, star }: DrawnCard): void {
  const { cardCamp, cardHalf, quality } = cardRowOf(id)!;
  // The banner's frame follows the stars of the drawn card, the tag the quality in its row, so the
  // two may differ.
  fill(banner, {
    sBg: { frame: `recruit:banner-${starQuality(star)}` },
    sHero: { frame: `recruitCards:${cardHalf}` },
    sCamp: { frame: smCardPublicAsset.getCampIcon(cardCamp) },
    starTag: { frame: smCardPublicAsset.getTagIcon(quality) },
    tName: cardNameOf(id),
  });
  smUpdateUIForStar({ star, starParent: part(banner, 'stars'), scale: 1.25 });
}

function fillItem(banner: Node, [id, num]: Goods): void {
  // An item without a row still gets a banner, the one for quality 1.
  const row = gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, id);
  fill(banner, {
    sBg: { frame: `recruit:banner-${row?.quality ?? 1}` },
    icon: { frame: getItemIconByID(id) },
    sNum: `×${convertNum(num)}`,
    tName: getTxt(EXlsName.TXT_ITEM, row?.txtItem),
  });
}

/**
 * The template itself stays inactive; showRows gets it as pfItem. Both effects stand outside body,
 * so the turn doesn't squeeze them: acrdBgAction lies behind the body and cardAction in front.
 * Inside face, card and item are alternatives that share sBg and tName.
 */
const Banner = () => (
  <node name="pfItem" width={WIDTH} height={HEIGHT} active={false}>
    <Effect name="acrdBgAction" path="spine/dfRecruit/bannerGlow" />
    <node name="body">
      <Picture name="back" frame="recruit:banner-back" width={WIDTH} height={HEIGHT} />
      <node name="face">
        <Picture name="sBg" width={WIDTH} height={HEIGHT} />
        <node name="card">
          <node y={46} width={WIDTH - 10} height={220}>
            <Mask />
            <Picture name="sHero" width={160} height={192} />
          </node>
          <Picture name="sCamp" x={-30} y={158} width={40} />
          <Picture name="starTag" x={30} y={158} width={34} />
          <node name="stars" y={-146} />
          <node name="newTag" y={HEIGHT / 2 + 6} width={104} height={44}>
            <Sprite frame="ui:ink-stroke-red" />
            <Text tid="RECRUIT_NEW" size={size.small} bold />
          </node>
          <node name="extract" y={HEIGHT / 2 + 6} width={118} height={44}>
            <Sprite frame="ui:ink-stroke" />
            <Text tid="RECRUIT_RELEASED" size={size.small} />
          </node>
        </node>
        <node name="item">
          <Picture name="icon" y={64} width={100} />
          <Text name="sNum" y={-14} width={WIDTH - 14} height={34} bold outline={2} outlineColor={ink.rim} />
        </node>
        <Title name="tName" y={-92} width={WIDTH - 12} height={78} size={26} lineHeight={26} color={ink.text} />
      </node>
    </node>
    <Effect name="cardAction" path="spine/dfRecruit/turnOver" />
  </node>
);

/** A draw's prizes as banners that turn over, with the buttons to leave and to draw again. */
export const ResultGrid = ({ scene, color }: { scene: string; color: string }) => (
  <node name="results" {...full}>
    <ResultGridView
      cardsPanel={ref('./cardsPanel')}
      pfItem={ref('./pfItem')}
      spend={ref('./buttons/spend', CostLineView)}
      showCardAudio={ref('./showCardAudio', EEffectAudioSource)}
    />
    <BlockInput />
    <node name="showCardAudio">
      <EEffectAudioSource clip="audio/recruit/turn" playOnAwake={false} pipeIdx={EffectPipe.THREE} />
    </node>
    <Backdrop scene={scene} />
    <Glow color={color} width={1100} y={50} opacity={110} />
    <Effect path="spine/fx/circle.pale" y={50} scale={1.9} opacity={45} />
    <Motes color={color} reach={400} />
    <Banner />
    <node name="cardsPanel" y={20} />
    <node name="buttons" bottom={48} height={68} safe>
      <TextButton name="btnNormalOne" tid="OK" metal="jade" x={-160} width={260}>
        <CloseButton />
      </TextButton>
      <CostLine name="spend" x={160} y={62} />
      <Rich name="free" x={160} y={62} size={size.note} color={ink.good} width={260} height={36} />
      <TextButton name="btnNormalTen" x={160} width={260} />
    </node>
    <node name="flash" {...full} opacity={0}>
      <Sprite frame="ui:white" color="#fff8e6" />
    </node>
  </node>
);
