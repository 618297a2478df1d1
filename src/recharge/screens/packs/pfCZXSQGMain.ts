import { convertSecondToTime2, gutil_char, sprintf_g } from '@/game';
import { ActivityHeaderView, type ETapButtonGroup, type ETileListView, part, TapPage, type TileNode } from '@/ui';
import { GiftRowView } from '@/items/kit';
import { chongZhiMgr } from '../../chongZhiMgr';
import { ChongZhiEvent } from '../../rechargeProto';
import type { CZItem } from '../../rechargeStore';
import { EShopItemType } from '../../rechargeTypes';
import { giftOf } from './packRow';

const TYPES = [EShopItemType.FLASH_DAILY, EShopItemType.FLASH_WEEKLY, EShopItemType.FLASH_MONTHLY];

function wholeHours(seconds: number): string {
  const hour = gutil_char('HOUR');
  return convertSecondToTime2(seconds).split(hour)[0] + hour;
}

/** The flash sale: three lists of limited packs, each with the time until its limits renew. */
export class PfCZXSQGMain extends TapPage {
  tabs!: ETapButtonGroup;
  list!: ETileListView<CZItem>;

  private _type = TYPES[0]!;

  override init(): void {
    this.on(ChongZhiEvent.REFRESH_RECORDINFO, () => this.refresh(true));
    this.tabs.setTabs(gutil_char<string[]>('PFCZXSQGMAIN_TABS'), (index) => {
      this._type = TYPES[index]!;
      this.refresh(false);
    });
  }

  private refresh(keepPos: boolean): void {
    const items = chongZhiMgr.getCZItemOnType(this._type);
    this.list.setRows(items, this.drawRow, { keepPos });
    const refreshTs = chongZhiMgr.getCZRefrshTs(items[0]?.id);
    part(this, 'header', ActivityHeaderView).show({
      text: gutil_char('PFCZXSQGMAIN_1'),
      endTs: refreshTs < 0 ? undefined : refreshTs,
      template: `${gutil_char('LYCZMAIN_18')}%s`,
      format: wholeHours,
      ended: '',
    });
  }

  private drawRow(cell: TileNode, item: CZItem): void {
    const period = gutil_char<string[]>('sameless_171')[item.limitType] ?? '';
    part(cell, '.', GiftRowView).show({
      ...giftOf(item),
      title: item.decs,
      limitText: period + sprintf_g('LYCZMAIN_20', item.curNum, item.limitNum),
      tag: item.cost ? sprintf_g('PFDAILYDEAL_2', `${item.cost}%`) : '',
    });
  }
}
