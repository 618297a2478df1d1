/**
 * The pages and slots of the card details are registered here. Each kind of gear adds its entries from its own folder.
 */
import { hasPrefab } from '@/engine/assets/prefabs';
import { smPotentialMinStar } from '../cardValues';
import { ECardTab } from '../redPoints/cardUtilsDetails';
import type { SMCard } from '../store/smCard';

type CardRule = (card: SMCard) => boolean;

/** The tabs in their order. A tab appears once a prefab of its name exists; its component extends `CardDetailPage`. */
export const DETAIL_PAGES = [
  { layerName: 'pfSMCardDeTailAttr', icon: 'ui:icon-upgrade', red: ECardTab.ATTR },
  { layerName: 'pfSMCardDeTailEquipment', icon: 'ui:icon-breastplate', red: ECardTab.EQUIPMENT },
  { layerName: 'pfSMCardDeTailUpStar', icon: 'ui:icon-stars-stack', red: ECardTab.UP_STAR },
  { layerName: 'pfSMCardDeTailFaQi', icon: 'ui:icon-ringing-bell', red: ECardTab.FA_QI },
  { layerName: 'pfSMCardDetailXiRang', icon: 'ui:icon-ground-sprout', red: ECardTab.XI_RANG },
  { layerName: 'pfSMCardDeTailPotential', icon: 'ui:icon-third-eye', red: ECardTab.POTENTIAL },
  { layerName: 'pfSmCardDetailNeiDan', icon: 'ui:icon-concentration-orb', red: ECardTab.NEI_DAN },
] as const;

type PageName = (typeof DETAIL_PAGES)[number]['layerName'];

/** These rules decide which cards have a page. A page without a rule shows for every card. */
export const pageRules: Partial<Record<PageName, CardRule>> = {
  pfSMCardDeTailPotential: ({ star }) => star >= (smPotentialMinStar() || Infinity),
};

/** A trial card has only the first page. */
export const hasPage = (card: SMCard, page: PageName): boolean =>
  page === DETAIL_PAGES[0].layerName || (!card.resonateCard && hasPrefab(page) && (pageRules[page]?.(card) ?? true));

export interface DetailShortcut {
  /** The layer that it opens, with `{ idx: 0, data: { cardUid, carduids } }`. */
  layer: string;
  icon: string;
  tid: string;
  isShown?: CardRule;
  isRed?: CardRule;
}

/** The buttons of the fold-out panel on the attributes page, from right to left. */
export const detailShortcuts: DetailShortcut[] = [];
