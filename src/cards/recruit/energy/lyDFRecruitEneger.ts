import { colorStr, gui, sprintf_g } from '@/game';
import { fill, part, Skeleton, UIBase } from '@/ui';
import { formatColor } from '@/core/text/richText';
import { type RecruitResult, SMCardEvent } from '../../cardEvents';
import { cardMgr } from '../../cardMgr';
import { hasRoomFor } from '../askToDraw';
import { energyLevel, FIRST_ENERGY_POOL, poolOf } from '../drawRules';
import { presentCards } from '../reveal/recruitShow';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyDFRecruitEneger: void;
  }
}

const price = () => poolOf(FIRST_ENERGY_POOL)?.spendPower ?? 0;

/** The flask: spends the energy on the pool of all camps, and shows the card without a summoning. */
export class LyDFRecruitEneger extends UIBase {
  override init(): void {
    const power = cardMgr.PowerNum;
    this.on(SMCardEvent.DFRECRUIT_EXTRACT, this.showResult);
    fill(this, {
      tTip: sprintf_g('LYDFRECRUITENEGER_1', price()),
      tNumber: formatColor(price(), power, 3) + colorStr(`/${price()}`, '#ffda78'),
      btnGo: () => this.draw(),
    });
    part(this, 'spineQiu', Skeleton).play(`tupoqiu${energyLevel(power, price(), 6)}`, true);
    part(this, 'spineCircle', Skeleton).play('chuxian|xunhuan');
  }

  private draw(): void {
    if (this.isWaiting) return;
    if (cardMgr.PowerNum < price()) gui.tidTip('LYDFRECRUITENEGER_2');
    else if (hasRoomFor(1)) this.waitFor(cardMgr.recurit({ id: FIRST_ENERGY_POOL, num: 1 }));
  }

  private showResult({ newCards, firstCards }: RecruitResult): void {
    presentCards(newCards, firstCards, () => gui.openLayer('lyDFRecruitAction', { newCards, firstCards }));
    gui.closeLayer(this);
  }
}
