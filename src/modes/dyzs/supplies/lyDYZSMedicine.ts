import { gnet, gui, gxls, sprintf_g } from '@/game';
import { createDialog, fill, type Layers, type Node, part, UIBase } from '@/ui';
import { input } from '@/engine/input/input';
import type { CardRecord } from '@/battle/sim/terms/battleInput';
import { setItemInfo } from '@/items/cells/setItemInfo';
import { CostButtonView } from '@/items/kit';
import { ELySHOpenParmType } from '@/items/shop/shopTypes';
import { liLianMgr } from '../../trials/liLianMgr';
import { DaYuZhiShuiEvent, DaYuZhiShuiProto } from '../../trials/liLianProto';
import { canBeFought, cureFor, hpRatioOf, MONSTERS, poisonOnSale, usesLeft } from '../dyzsRules';
import { EDyzsUse } from '../dyzsTypes';
import { drawRunCards } from '../team/runCards';
import { EMedicine } from './medicine';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyDYZSMedicine: { type: EMedicine };
  }
}

const run = () => liLianMgr.getDaYuZhiShui() ?? {};
const percentOf = (rate: 'dyzsTreatRate' | 'dyzsPoisonRate') => `${(gxls.getter.getGlobalParamById(rate) ?? 0) / 100}%`;

/** Heals or revives a run card, or poisons the floor's monsters. */
export class LyDYZSMedicine extends UIBase {
  content!: Node;

  private _patientId: number | undefined;

  override init({ type }: Layers['lyDYZSMedicine']): void {
    const isCure = type === EMedicine.CURE;
    const refresh = () => (isCure ? this.showCure() : this.showPoison());
    createDialog({ content: this.content, host: this, tid: isCure ? 'DYZS_CURE' : 'DYZS_POISON' });
    fill(this, { cards: isCure, poison: !isCure, btnBuy: { show: !isCure, click: () => this.buyPoison() } });
    this.on(DaYuZhiShuiEvent.DYZS_REFRESH, refresh);
    refresh();
  }

  private showCure(): void {
    const cards = liLianMgr.getDaYuZhiShuiCards();
    const patient = cards.find(({ id }) => id === this._patientId) ?? cards.find((card) => hpRatioOf(card) < 1);
    drawRunCards(this.content, cards, patient, ({ id }) => {
      this._patientId = id;
      this.showCure();
    });
    fill(this, {
      note: sprintf_g('DYZS_CURE_NOTE', percentOf('dyzsTreatRate')),
      uses: sprintf_g('DYZS_CURE_USES', usesLeft(run(), EDyzsUse.TREAT), usesLeft(run(), EDyzsUse.REVIVE)),
    });
    const costs = gxls.getter.getGlobalParamById('dyzsTreatItem') ?? [];
    part(this, 'costButton', CostButtonView).show({ costs, onPay: () => this.cure(patient) });
  }

  private cure(card: CardRecord | undefined): void {
    if (!card || hpRatioOf(card) >= 1) gui.tidTip('DYZS_UNHURT');
    else if (usesLeft(run(), cureFor(card)) < 1) gui.tidTip('DYZS_NO_USES');
    else if (!this.isWaiting) {
      this.waitFor(gnet.request(DaYuZhiShuiProto.DYZS_USE_TREATITEM, { id: card.id }), () => input.cover());
    }
  }

  private showPoison(): void {
    const costs = gxls.getter.getGlobalParamById('dyzsPoisonItem') ?? [];
    setItemInfo({ item: part(this, 'poison'), id: costs[0]?.[0] ?? 0 });
    fill(this, {
      note: sprintf_g('DYZS_POISON_NOTE', percentOf('dyzsPoisonRate')),
      uses: sprintf_g('DYZS_POISON_USES', usesLeft(run(), EDyzsUse.POISON)),
    });
    part(this, 'costButton', CostButtonView).show({ costs, onPay: () => this.poison() });
  }

  private poison(): void {
    if (!MONSTERS.some((monster) => canBeFought(run().monsterHps ?? [], monster))) gui.tidTip('DYZS_NO_MONSTERS');
    else if (usesLeft(run(), EDyzsUse.POISON) < 1) gui.tidTip('DYZS_NO_USES');
    else if (!this.isWaiting) {
      this.waitFor(gnet.request(DaYuZhiShuiProto.DYZS_USE_POISINITEM, {}), () => gui.closeLayer('lyDYZSMedicine'));
    }
  }

  private buyPoison(): void {
    const maxNum = poisonOnSale(run());
    if (maxNum < 1) return gui.tidTip('DYZS_NO_USES');
    const cb = (num: number) => this.waitFor(gnet.request(DaYuZhiShuiProto.DYZS_BUY_ITEM, { num }));
    gui.openLayer('lyShangHuiSelect', { type: ELySHOpenParmType.DYZS, maxNum, cb });
  }
}
