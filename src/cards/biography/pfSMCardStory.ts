/*
 * Draws the story page for the model card that the base class builds. Star requirements and
 * rewards come from the card's configuration, while claim statuses come from the player's own
 * record. After a claim the page redraws itself through `onTap`.
 */
import { EXlsName, getTxt, gui, gutil_char, sprintf_g } from '@/game';
import { ClaimButtonView, fill, type Node, part } from '@/ui';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { setItemInfo } from '@/items/cells/setItemInfo';
import { cardMgr } from '../cardMgr';
import { biographyStars, cardRowOf } from '../cardValues';
import type { SMCard } from '../store/smCard';
import { BiographyPage } from './biographyPage';

/** Gives each Chinese sentence a line of its own. */
const asVerse = (story: string) => story.replaceAll(/。(?![”」]|$)/g, '。\n');

/** The story page: the card's text, and the rewards of its chapters. */
export class PfSMCardStory extends BiographyPage {
  chapters!: Node;

  protected override draw(card: SMCard): void {
    const { id } = card;
    const row = cardRowOf(id);
    const stars = biographyStars(id);
    // A card that was never owned has no record, so its chapters all fall back to UNFINISHED
    // below.
    const statuses = cardMgr.getZhuanJiCardByID(id)?.receiveStatus ?? [];
    fill(this, {
      story: asVerse(getTxt(EXlsName.TXT_CARD, row?.txtCard, 'desc')) || gutil_char('LYSMCARDZJ_0'),
      btnRead: () => gui.openLayer('lySMCardZJ', { cID: id }),
    });
    this.chapters.children.forEach((chapter, index) => {
      // With two entries in `stars`, chapters 0 and 1 are shown and the third is hidden.
      chapter.active = index < stars.length;
      if (!chapter.active) return;
      const [item, num] = row?.cardReward?.[index] ?? [];
      const needed = stars[index];
      setItemInfo({ item: part(chapter, 'pfItem'), id: item, num });
      // The comparison uses the model's stars, not those of the player's card. If the model has 3,
      // a chapter needing 3 asks only for ownership and one needing 5 names the stars.
      fill(chapter, {
        need: needed > card.star ? sprintf_g('CARD_CHAPTER_STAR', needed) : gutil_char('CARD_CHAPTER_OWN'),
      });
      part(chapter, 'claim', ClaimButtonView).show({
        status: statuses[index] ?? EReceiveStatus.UNFINISHED,
        onClaim: () => this.isWaiting || this.waitFor(cardMgr.getCardBiographyRewardReq(), () => this.onTap()),
      });
    });
  }
}
