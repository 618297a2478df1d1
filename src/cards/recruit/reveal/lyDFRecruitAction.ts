import { gd, gui, showRewardsByLY } from '@/game';
import { tellGuide } from '@/shell/guide/tellGuide';
import { type Layers, UIBase, UIType } from '@/ui';
import { IS_GUIDING } from '@/shell/guide/guideTypes';
import type { RecruitResult } from '../../cardEvents';
import { cardMgr } from '../../cardMgr';
import { askToDraw, type DrawRequest, freeNote, shownCost } from '../askToDraw';
import { type CardEntry, isReleased, resolveCard } from './drawnCard';
import type { Prize, ResultGridView } from './resultGrid';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** Without the pool's `id` it doesn't offer to draw again. */
    lyDFRecruitAction: Partial<Omit<RecruitResult, 'newCards'>> & { newCards: readonly CardEntry[] };
  }
}

/** The cards of a draw. Drawing again leaves it open, and it then shows the next result. */
export class LyDFRecruitAction extends UIBase {
  protected override _uiType = UIType.NORMAL;
  grid!: ResultGridView;

  override init(result: Layers['lyDFRecruitAction']): void {
    this.reset(result);
  }

  override reset({
    newCards,
    firstCards = [],
    reward = [],
    id = 0,
    num = 10,
    curIdx,
  }: Layers['lyDFRecruitAction']): void {
    const prizes = newCards.flatMap((entry): Prize[] => {
      const card = resolveCard(entry);
      const released = isReleased(entry);
      return card ? [{ card, isReleased: released, isFirst: !released && firstCards.includes(card.id) }] : [];
    });
    this.grid.reveal(prizes);
    // An energy pool has no cost in items, and no way to draw again from here.
    const cost = shownCost(id, num);
    const free = freeNote(id, num);
    this.grid.spend.show(free ? [] : cost);
    this.grid.setActions({
      onConfirm: () => gui.closeLayer(this),
      again: cost.length ? { num, free, onDraw: () => this.drawAgain({ id, num, curIdx }) } : undefined,
    });
    tellGuide('lyDFRecruitAction');
    if (reward.length && !gd.val(IS_GUIDING)) showRewardsByLY(reward);
  }

  private drawAgain(request: DrawRequest): void {
    if (!this.isWaiting) askToDraw(request, (body) => this.waitFor(cardMgr.recurit(body)));
  }

  override onRemove(): void {
    cardMgr.checkRecruit();
  }
}
