import { EXlsName, gui, gxls } from '@/game';
import type { CardSpend } from '@/config/rows/cards';
import { FrameAnimation } from '@/engine/draw/frameAnimation';
import { getItemSpriteFrameById } from '@/items/cells/itemLooks';
import { nodelink } from '@/ui/frame/helpers/nodes';
import { smCardPublicAsset } from '../art/smCardPublicAsset';
import { ECardQuality, SMLITTLECARDTYPE, SMUPSTARSPENDCAP } from '../cardTypes';
import { type CardLike, cardRowOf, starQuality } from '../cardValues';
import { smCheckCardInWork } from '../formation/formationMgr';
import type { EFormationType } from '../formation/formationTypes';
import { getAllPowerFulCard, turnTheCamp } from '../spend/spendRules';
import { AURA_FROM, type CardCell, fillPresent, GREAT_AURA_FROM, isResonating, levelOf, showAura } from './cellParts';
import { smUpdateUIForStar } from './starRow';

export interface LittleCardOptions {
  /** The formation that the badge refers to; by default every listed one. */
  formationType?: EFormationType;
  showType?: SMLITTLECARDTYPE;
}

/** The pictures of a card at a star. */
export function getCardShowInfo({ id, star, subCamp }: Pick<CardLike, 'id' | 'star' | 'subCamp'>, prefix = 'bg_') {
  const row = cardRowOf(id);
  return {
    campSpriteFrame: smCardPublicAsset.getCampIcon(subCamp || row?.cardCamp),
    cardSpriteFrame: row ? `littleCards:${row.cardHead}` : null,
    bgSpriteFrame: `littleCards:${prefix}${starQuality(star)}`,
  };
}

/** Fills a `LittleCard`. Without a star the card has the one it starts with; without a level it shows none. */
export function setInfoLittleCard(cell: CardCell, card: CardLike, options: LittleCardOptions = {}): void {
  const id = card.cardId ?? card.id;
  const row = cardRowOf(id);
  const star = card.star ?? row?.initialStar ?? 0;
  const { campSpriteFrame, cardSpriteFrame, bgSpriteFrame } = getCardShowInfo({ id, star, subCamp: card.subCamp });
  fillPresent(cell, {
    sBg: { frame: bgSpriteFrame },
    sHero: { show: true, frame: cardSpriteFrame },
    sCamp: { show: !!row, frame: campSpriteFrame },
    tSpend: levelOf(card),
    starParentNode: true,
  });
  smUpdateUIForStar({ star, starParent: nodelink('starParentNode', cell) });
  showShine(cell, row?.quality ?? 0);
  showBadge(cell, card, options);
  showAura(cell, star >= AURA_FROM && (star >= GREAT_AURA_FROM ? 'animation1' : 'animation2'));
}

function showShine(cell: CardCell, quality: number): void {
  const shine = nodelink('sTag', cell, FrameAnimation);
  if (!shine) return;
  shine.node.active = quality >= ECardQuality.SHEN;
  if (shine.node.active) shine.play(quality === ECardQuality.SHEN ? 'cardLightShen' : 'cardLightSheng');
  else shine.stop();
}

function showBadge(cell: CardCell, card: CardLike, { formationType, showType }: LittleCardOptions): void {
  const badge = nodelink('sWork', cell);
  if (!badge) return;
  const isShown = !!showType && card.uniqueId !== undefined;
  const isPlaced = isShown && smCheckCardInWork(String(card.uniqueId), formationType);
  fillPresent(cell, {
    sWork: { show: isPlaced || (isShown && isResonating(card)), frame: `littleCards:${isPlaced ? 'lb94a' : 'lb92a'}` },
  });
  if (showType === SMLITTLECARDTYPE.NOTSELECT)
    gui.onclick(badge, () => gui.tidTip(isPlaced ? 'sameless_34' : 'sameless_77'), false);
  else gui.offclick(badge);
}

/** Fills a `LittleCard` with a universal card item. */
export function setInfoPowerFulCard(cell: CardCell, { cardId, id, lv }: CardLike): void {
  const item = getAllPowerFulCard(cardId ?? id ?? 0);
  setInfoLittleCard(cell, { star: item.star, lv });
  fillPresent(cell, {
    sHero: { frame: getItemSpriteFrameById(item.id) },
    sBg: { frame: `items:q_${gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, item.id)?.quality ?? 1}` },
  });
}

/** Shows or hides the card in a cell; a cell without one is an empty frame. */
export function littleCardNodeShow(cell: CardCell, show: boolean): void {
  fillPresent(cell, { sHero: show, sCamp: show, tSpend: show, starParentNode: show });
  if (!show) fillPresent(cell, { sBg: { frame: 'items:q_1' }, sTag: false, sWork: false, effect: false });
}

/** Fills a `SpendSlot`: what one spend of the card `id` asks for, and how much of it is picked. */
export function zsdCardSpendUpdate(
  cell: CardCell,
  { id, spend: [rule, count, star] }: { id: number; spend: CardSpend },
  selected: readonly string[] = [],
): void {
  const wanted = turnTheCamp({ id }, rule)?.id;
  const row = cardRowOf(id);
  setInfoLittleCard(cell, { id: wanted, star });
  if (!row) {
    console.error(`can't find config for cardID:${id}`);
    return;
  }
  fillPresent(cell, {
    sCamp: { show: rule !== SMUPSTARSPENDCAP.ANY, frame: smCardPublicAsset.getCampIcon(row.cardCamp) },
    mask: !selected.length,
    tSpend: `${selected.length}/${count}`,
    sAnyType: wanted === undefined,
  });
}
