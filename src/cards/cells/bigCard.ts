import { gutil_char } from '@/game';
import { CompCountDown, Sprite } from '@/ui';
import { nodelink } from '@/ui/frame/helpers/nodes';
import { smCardPublicAsset as art } from '../art/smCardPublicAsset';
import { type CardLike, cardNameOf, cardRowOf, starQuality } from '../cardValues';
import { smCheckCardInWork } from '../formation/formationMgr';
import { EFormationType } from '../formation/formationTypes';
import { cardStorage } from '../store/cardStorage';
import { AURA_FROM, type CardCell, fillPresent, GREAT_AURA_FROM, levelOf, showAura } from './cellParts';
import { starTier } from './starRow';

/** Fills a `BigCard`. Without a star the card has the one it starts with; without a level it shows none. */
export function setInfoBigCard(cell: CardCell, card: CardLike): void {
  const row = cardRowOf(card.cardId ?? card.id);
  const star = card.star ?? row?.initialStar ?? 0;
  const { uniqueId } = card;
  fillPresent(cell, {
    sBg: { frame: art.getCardBgIcon(starQuality(star)) },
    sFrame: { frame: art.getCardKuang(starQuality(star)) },
    sHero: { frame: row ? `halfCards:${row.cardHalf}` : null },
    sCamp: { frame: art.getCampIcon2(card.subCamp || row?.cardCamp) },
    sCareer: { frame: art.getCareerTagIcon(row?.career, 1) },
    sTag: { frame: art.getTagIcon(row?.quality) },
    sInWork: uniqueId !== undefined && smCheckCardInWork(String(uniqueId), EFormationType.DEFAULT),
    nInWork: false,
    tName: cardNameOf(row?.id),
    lCareerName: gutil_char<string[]>('sameless_153')[row?.career ?? 0] ?? '',
    tLv: levelOf(card),
  });
  showStarSlots(cell, star, row?.maxStar ?? 0);
  showTrialTime(cell, card);
  showAura(cell, star >= AURA_FROM && (star >= GREAT_AURA_FROM ? 'animation2' : 'animation1'));
}

/** The lit stars, then the unlit ones that the card can still reach. */
function showStarSlots(cell: CardCell, star: number, maxStar: number): void {
  const { tier, lit } = starTier(star);
  nodelink('starParentNode', cell)?.children.forEach((slot, index) => {
    slot.active = maxStar >= tier * (index + 1);
    slot.getComponent(Sprite)!.frame = art.getStarIcon(index < lit ? tier : 0);
    fillPresent(cell, { [`hightStar${index}`]: star >= AURA_FROM && index < lit });
  });
}

function showTrialTime(cell: CardCell, { validResonateCard = false, expiredTs = 0, uniqueId }: CardLike): void {
  const show = (isShown: boolean) => fillPresent(cell, { lbCD: isShown, lbCDBg: isShown });
  const timer = nodelink('lbCD', cell, CompCountDown);
  show(validResonateCard);
  if (!validResonateCard) timer?.deInit();
  else
    timer?.init(expiredTs, () => {
      show(false);
      cardStorage.delTryoutCard(String(uniqueId));
    });
}
