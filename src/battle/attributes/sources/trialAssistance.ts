import type { AttributeMap } from '@/config/accessors/attributeAccessor';
import type { RowOf } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { BaseIncrease } from '../source';

type AssistanceRow = RowOf<typeof EXlsName.FIGHT_ASSISTANCE>;

/** A god-card trial's bonus for every card, with an extra one for two featured cards. */
export class TrialAssistance extends BaseIncrease {
  override get attrValue(): AttributeMap {
    return this.xlsMethod.addAttrsByXlsGoods(this.level?.allCardAttr);
  }

  /** The extra attributes of the featured cards, by card id. */
  get cardIdAttrValue(): Record<number, AttributeMap> {
    const record: Record<number, AttributeMap> = {};
    this.addAppointCardIdAttr(this.level?.appointCardAttr1, record);
    this.addAppointCardIdAttr(this.level?.appointCardAttr2, record);
    return record;
  }

  addAppointCardIdAttr(cell: AssistanceRow['appointCardAttr1'], record: Record<number, AttributeMap>): void {
    if (!cell) return;
    const [[card], ...attributes] = cell;
    record[card] = this.xlsMethod.addAttrsByXlsGoods(attributes, record[card]);
  }

  private get level(): AssistanceRow | undefined {
    const { activityId, lv } = this.options;
    return this.xlsMethod
      .getTempByIdAndName(EXlsName.TEMP_FIGHT_ASSISTANCE, activityId)
      ?.find(({ level }) => level === lv);
  }
}
