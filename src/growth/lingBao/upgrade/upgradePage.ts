import { gutil_char, gxls, sprintf_g } from '@/game';
import { AttrListView, fill, part, TapPage } from '@/ui';
import { BagEvent } from '@/items/bag/bagData';
import { UserEvent } from '@/player/userEvents';
import { AccountEvent } from '@/startup/account/accountEvents';
import type { AttrLine } from '@/ui/kit/rows/attrRow';
import { ShowcaseView } from '../../treasures/showcase';
import type { Treasure } from '../../treasures/treasureRules';
import { lingBaoMgr } from '../lingBaoMgr';
import { treasureRow } from '../lingBaoRules';
import { bonusName, bonusValue, passiveText } from '../lingBaoTexts';

/** Returns the bonus lines for one step of the passive skill, now and after an upgrade. */
export function passiveLines(now: Treasure, next: Treasure | undefined): AttrLine[] {
  const before = gxls.getter.getLingBaoPointInfo(now);
  const after = next && gxls.getter.getLingBaoPointInfo(next);
  const lines: AttrLine[] = Object.entries(before.pointIncAttr ?? {}).map(([key, value]) => ({
    name: sprintf_g('PFLBUPLV_1', bonusName(key)),
    value: bonusValue(key, value),
    next: after && bonusValue(key, after.pointIncAttr?.[key] ?? 0),
  }));
  const most = before.maxPointValue ?? 1;
  return most > 1 ? [...lines, { name: gutil_char('PFLBUPLV_0'), value: most, next: after?.maxPointValue }] : lines;
}

/** Base class of the pages that raise a treasure's level and star. */
export abstract class UpgradePage extends TapPage<{ id: number }> {
  protected id = 0;

  override init(data: { id: number }): void {
    this.on([BagEvent.BAG_CHANGE, UserEvent.USERINFO_CHANGE, AccountEvent.LOGIN], this.refresh);
    this.onTap(data);
  }

  override onTap(data?: { id: number }): void {
    this.id = data?.id ?? this.id;
    this.refresh();
  }

  protected refresh(): void {
    const treasure = lingBaoMgr.getOneData(this.id);
    if (!treasure) return;
    part(this, 'showcase', ShowcaseView).show(treasureRow(this.id)!, treasure, gxls.getter.getLingBaoCe([treasure]));
    fill(this, { skill: passiveText(treasure) });
    part(this, 'attrs', AttrListView).show(this.changes(treasure));
    this.showCosts(treasure);
  }

  protected abstract changes(treasure: Treasure): AttrLine[];
  protected abstract showCosts(treasure: Treasure): void;
}
