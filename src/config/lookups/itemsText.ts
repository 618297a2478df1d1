import { gxls } from '../gxls';
import { EXlsName } from '../xlsName';
import { qualityColorHex } from '@/core/constants/quality';
import { getTxt } from './tableRows';
import { colorStr } from '@/core/text/richText';
import { convertNum } from '@/core/text/shortNumber';

/** Rich text for a list of goods such as "3001_2&201_500": each item's name in the colour of its quality, and how many. */
export function getItemsStr(goods: string): string {
  return goods
    .split('&')
    .filter(Boolean)
    .map((entry) => {
      const [id, num = '1'] = entry.split('_');
      const item = gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, id);
      const name = getTxt(EXlsName.TXT_ITEM, item?.txtItem) || id!;
      return `${colorStr(name, qualityColorHex[item?.quality ?? 0] ?? qualityColorHex[0])} ×${convertNum(Number(num))}`;
    })
    .join(' ');
}
