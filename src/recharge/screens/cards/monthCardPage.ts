import { getConfigByFilter } from '@/config/lookups/tableRows';
import { EXlsName, gnet, thisHour } from '@/game';
import { type Node, part, TapPage } from '@/ui';
import { ChongZhiEvent, ChongZhiProto } from '../../rechargeProto';
import type { MonthCardRow } from '../../rechargeRows';

/**
 * Base class of the pages for bought and earned month cards. It has two slots, by the rows' `type`, and the daily
 * claim.
 */
export abstract class MonthCardPage extends TapPage {
  /** The node names of the slots for the types 1 and 2. */
  protected abstract readonly slots: readonly [string, string];

  protected abstract isListed(row: MonthCardRow): boolean;
  protected abstract drawCard(slot: Node, row: MonthCardRow): void;

  override init(): void {
    this.on(ChongZhiEvent.CHANGE, this.refresh);
    this.followTime(thisHour, this.refresh);
    this.refresh();
  }

  protected refresh(): void {
    const rows = getConfigByFilter(EXlsName.MONTH_CARD, (row) => this.isListed(row));
    this.slots.forEach((name, index) => {
      const row = rows.find(({ type }) => type === index + 1);
      const slot = part(this, name);
      slot.active = !!row;
      if (row) this.drawCard(slot, row);
    });
  }

  protected claim(id: number): void {
    if (!this.isWaiting) this.waitFor(gnet.request(ChongZhiProto.GET_MONTHCARD_REWARD, { id }));
  }
}
