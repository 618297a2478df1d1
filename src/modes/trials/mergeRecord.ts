import { mixinArrByKey } from '@/core/data/lists';
import { mixins, setValueByKey } from '@/core/data/objects';
import type { FuBenData } from './trialTypes';

/** Merges a push into the kept record. A refresh (`isFull`) replaces what it carries; a partial push adds to it. */
export function mergeRecord(kept: FuBenData, { buZhouShan, dyzs, ...rest }: FuBenData, isFull: boolean): void {
  if (buZhouShan) {
    const mountain = (kept.buZhouShan ??= {});
    const claimed = mountain.receivedIds ?? [];
    setValueByKey(buZhouShan, mountain);
    if (!isFull && buZhouShan.receivedIds) mountain.receivedIds = [...claimed, ...buZhouShan.receivedIds];
  }

  if (dyzs && isFull) setValueByKey(dyzs, (kept.dyzs ??= {}));
  else if (dyzs) {
    const run = (kept.dyzs ??= {});
    const { shopItems = [], events = [], ...others } = dyzs;
    mixins(others, run);
    mixinArrByKey(shopItems, (run.shopItems ??= []), '_id');
    mixinArrByKey(events, (run.events ??= []), '_id');
  }

  if (isFull) setValueByKey(rest, kept);
  else mixins(rest, kept);
}
