import { EXlsName } from '@/config/xlsName';
import { t, table } from '../table';

const list = (...names: [chinese: string, english: string][]) => names.map(([chinese, english]) => t(chinese, english));

/** Drawn together: a family name and a given one, which have room for six characters, in English as well. */
export default table(EXlsName.RANDOM_NAME, [
  {
    id: 'xing',
    value: list(
      ['云', 'Yun'], ['沈', 'Sen'], ['叶', 'Ye'], ['顾', 'Gu'], ['陆', 'Lu'], ['江', 'Jia'], ['苏', 'Su'], ['秦', 'Qin'], ['燕', 'Yan'], ['白', 'Bai'],
      ['慕容', 'Mu'], ['上官', 'Kan'], ['南宫', 'Nan'], ['独孤', 'Du'], ['司马', 'Si'], ['诸葛', 'Zhu'], ['东方', 'Don'], ['令狐', 'Lin'],
    ),
  },
  {
    id: 'nanMing',
    value: list(
      ['无尘', 'Wu'], ['长风', 'Fen'], ['青崖', 'Ya'], ['墨白', 'Bo'], ['听雪', 'Xue'], ['怀瑾', 'Jin'], ['归鸿', 'Hon'], ['扶摇', 'Yao'], ['北辰', 'Cen'], ['知秋', 'Qiu'],
      ['问剑', 'Jan'], ['观澜', 'Lan'], ['渡舟', 'Zou'], ['逐鹿', 'Lu'], ['惊蛰', 'Zhe'], ['远山', 'San'],
    ),
  },
  {
    id: 'nvMing',
    value: list(
      ['清浅', 'Qan'], ['疏影', 'Yin'], ['采薇', 'Wei'], ['凌波', 'Bo'], ['初晴', 'Qin'], ['霜华', 'Hua'], ['望舒', 'Shu'], ['惜月', 'Yue'], ['晚照', 'Zao'], ['素心', 'Xin'],
      ['暖玉', 'Yu'], ['栖梧', 'Wu'], ['拾光', 'Gan'], ['如初', 'Ru'], ['云裳', 'Can'], ['念卿', 'Nan'],
    ),
  },
]); // prettier-ignore
