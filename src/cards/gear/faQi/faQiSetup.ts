/*
 * Importing this module plugs magic tools into the shared tables of the card and item screens: the
 * red dot rule, the condition for the tools page, and the item details of the tool bag type. It
 * exports nothing, so it works only through its side effects, and its import of newTools likewise
 * starts the listener for new tools.
 */
import { ETileListView, part } from '@/ui';
import { EBagType } from '@/core/constants/bagTypes';
import { detailKinds } from '@/items/detail/detailTables';
import { setInfoLittleCard } from '../../cells';
import { pageRules } from '../../detail/detailPages';
import { gearRules } from '../../redPoints/cardUtilsDetails';
import { teamCards } from '../../redPoints/hubDots';
import type { SMCard } from '../../store/smCard';
import { faQiSlotsOf, getFaQiIDById } from './faQiRules';
import { canUnlockFaQi, toolLook } from './tools';
import './newTools';

/** The cards of the main formation that hold a tool. */
const getCardIdsByFaQiId = (id: number): SMCard[] =>
  teamCards().filter(({ faQi }) => faQi.some((tool) => tool?.id && getFaQiIDById(tool.id) === id));

gearRules.canUnlockFaQi = canUnlockFaQi;
// A card whose quality has no slots doesn't get the page.
pageRules.pfSMCardDeTailFaQi = (card) => faQiSlotsOf(card).length > 0;

detailKinds[EBagType.FA_QI] = {
  description: (detail) => detail.addText(`${detail.plainText}\n${toolLook({ id: detail.id }).desc}`),
  footer(detail) {
    const cards = getCardIdsByFaQiId(detail.id);
    // Without a holder in the formation, the details get no section at all instead of an empty
    // list.
    if (!cards.length) return;
    detail.addSection('pfItemDetailFaQiNeedSMList', (section) =>
      part(section, 'svList', ETileListView<SMCard>).setRows(cards, (cell, card) => setInfoLittleCard(cell, card)),
    );
  },
};
