import { gnet, gui } from '@/game';
import { fill, type Node, part, UIBase, UIType } from '@/ui';
import { input } from '@/engine/input/input';
import { BagEvent } from '@/items/bag/bagData';
import { showItemDetail } from '@/items/cells/showItemDetail';
import { CostButtonView } from '@/items/kit';
import { PfShengJi } from '@/ui/controls/effects/pfShengJi';
import { SMCardEvent } from '../../../cardEvents';
import { SMCARD_PROTO } from '../../../cardProto';
import type { NeiDanEntry } from '../../gearTypes';
import { GearSlotView, storedAs } from '../../kit';
import { compoundCost, compoundResult, neiDanParam } from '../neiDanRules';
import { type BagPill, completeChoice, stillCandidates } from '../ownPills';
import { setNeiDanItemInfo } from '../pillTexts';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyNeiDanCompose: void;
  }
}

/** Compounds three pills of one kind into one of the next star. */
export class LyNeiDanCompose extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  places!: Node;
  private _chosen: BagPill[] = [];

  override init(): void {
    this.on(SMCardEvent.NEIDAN_COMPOSE_SELECT, (list) => this.show(list.map(storedAs<NeiDanEntry>)));
    this.on(BagEvent.BAG_CHANGE, () => this.show(stillCandidates(this._chosen)));
    this.show([]);
  }

  private show(chosen: BagPill[]): void {
    this._chosen = chosen;
    const result = compoundResult(chosen);
    const isComplete = chosen.length >= neiDanParam('compound');
    const onTap = () => gui.openLayer('lyNeiDanComposeSelect', { list: chosen });
    this.places.children.forEach((place, index) =>
      part(place, '.', GearSlotView).show({
        piece: chosen[index],
        corner: chosen[index]?.lv ? `+${chosen[index].lv}` : '',
        onTap,
      }),
    );
    fill(this, {
      result: !!result,
      'emblem/figure': !result,
      costButton: isComplete,
      btnAdd: { show: !isComplete, click: () => this.autoAdd(chosen) },
    });
    if (result) setNeiDanItemInfo(part(this, 'result'), result, () => showItemDetail(result.id));
    if (isComplete)
      part(this, 'costButton', CostButtonView).show({
        costs: compoundCost(chosen[0]),
        onPay: () => this.compound(chosen),
      });
  }

  private autoAdd(chosen: BagPill[]): void {
    const more = completeChoice(chosen);
    if (!more) return gui.tidTip('LYNEIDAN_36');
    // The button that spends them has taken this one's place.
    input.cover();
    this.show([...chosen, ...more]);
  }

  private compound(chosen: BagPill[]): void {
    if (this.isWaiting) return;
    this.waitFor(gnet.request(SMCARD_PROTO.NEIDAN_COMPOUND, { _ids: chosen.flatMap(({ _id }) => _id ?? []) }), () => {
      part(this, 'flash', PfShengJi).show();
      this.show([]);
    });
  }
}
