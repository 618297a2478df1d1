import { gui, gutil_char, gxls } from '@/game';
import { fill, part } from '@/ui';
import { showItemDetail } from '@/items/cells/showItemDetail';
import { CostButtonView } from '@/items/kit';
import { cardMgr } from '../../cardMgr';
import type { Worn } from '../equipment/slotRules';
import { asBagItem, EGearWord, EntryListView, GearSlotView, gearWord, UNKNOWN_ENTRY } from '../kit';
import { isSkill, jadeRowOf, MAX_QUENCH, withRaisedSkill } from './fuBaoRules';
import { JadeDialog, type WornJade } from './jadeDialog';
import { jadeEntry, quenchMark } from './jadeLooks';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyFuBaoQuench: WornJade;
  }
}

/** Turns a jade into the next of its chain. */
export class LyFuBaoQuench extends JadeDialog {
  protected override readonly tid = 'LYFUBAOQUENCH_2';

  protected override draw(jade: Worn): void {
    const { id, _id, attrSkills = [], quenchingNum = 0 } = jade;
    if (quenchingNum >= MAX_QUENCH) return gui.closeLayer(this);
    const next = withRaisedSkill(attrSkills, quenchingNum).map(jadeEntry);
    const randAttrTip = { ...UNKNOWN_ENTRY, text: gutil_char('GEAR_RANDOM_ATTR') };
    if (!quenchingNum) next.splice(attrSkills.filter((entry) => !isSkill(entry)).length, 0, randAttrTip);
    part(this, 'current', EntryListView).show(attrSkills.map(jadeEntry));
    part(this, 'next', EntryListView).show(next);
    this.showJade('before', jade);
    this.showJade('after', { id: id + 1, quenchingNum: quenchingNum + 1 });
    fill(this, {
      tip: gutil_char('LYFUBAOQUENCH_4') + gutil_char<string[]>('LYFUBAOQUENCHYULAN_0')[quenchingNum + 1],
      btnPreview: () => gui.openLayer('lyFubaoQuenchYuLan', { jadeId: id - quenchingNum }),
    });
    part(this, 'costButton', CostButtonView).show({
      costs: gxls.getter.addXlsGoods(jadeRowOf(id)?.quenchingSpend ?? []),
      text: gearWord(EGearWord.QUENCH),
      onPay: () => this.isWaiting || this.waitFor(cardMgr.quenchingJade({ _id, uniqueId: this.place.cardUid })),
    });
  }

  private showJade(name: string, piece: Worn): void {
    part(this, name, GearSlotView).show({
      piece,
      corner: quenchMark(piece),
      onTap: () => showItemDetail(asBagItem(piece)),
    });
  }
}
