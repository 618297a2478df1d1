import { fill, part, UIBase } from '@/ui';
import { ERankType } from '../rankTypes';

/** The frame of the arena's podium, in one of two styles. The arena fills its slots. */
export class PfTop3Rank extends UIBase {
  private isCompact = false;

  override init({ rankType = ERankType.LLDC }: { rankType?: ERankType } = {}): void {
    const isCompact = rankType === ERankType.PYRANK;
    const shift = Number(isCompact) - Number(this.isCompact);
    this.isCompact = isCompact;
    this.node.children.forEach((slot, index) => {
      fill(slot, { node1: !isCompact, node2: isCompact });
      part(slot, 'headNode').y -= shift * (index ? 105 : 90);
      part(slot, 'noRank').y -= shift * 50;
      part(slot, 'rankNode').y += shift * 40;
    });
  }
}
