import { EXlsName } from '@/config/xlsName';
import { t, table } from '../table';

const list = (...names: [chinese: string, english: string][]) => names.map(([chinese, english]) => t(chinese, english));

/** Drawn together: a family name and a given one. A name has at most six characters. */
export default table(EXlsName.RANDOM_NAME, [
  {
    id: 'xing',
    value: list(
      ['云', 'Yun'], ['沈', 'Shen'], ['叶', 'Ye'], ['顾', 'Gu'], ['陆', 'Lu'], ['江', 'Jiang'], ['苏', 'Su'], ['秦', 'Qin'], ['燕', 'Yan'], ['白', 'Bai'],
      ['慕容', 'Mu'], ['上官', 'Guan'], ['南宫', 'Nan'], ['独孤', 'Du'], ['司马', 'Si'], ['诸葛', 'Zhu'], ['东方', 'Dong'], ['令狐', 'Ling'],
    ),
  },
  {
    id: 'nanMing',
    value: list(
      ['无尘', 'Wu'], ['长风', 'Feng'], ['青崖', 'Ya'], ['墨白', 'Bo'], ['听雪', 'Xue'], ['怀瑾', 'Jin'], ['归鸿', 'Hong'], ['扶摇', 'Yao'], ['北辰', 'Chen'], ['知秋', 'Qiu'],
      ['问剑', 'Jian'], ['观澜', 'Lan'], ['渡舟', 'Zhou'], ['逐鹿', 'Lu'], ['惊蛰', 'Zhe'], ['远山', 'San'],
    ),
  },
  {
    id: 'nvMing',
    value: list(
      ['清浅', 'Qian'], ['疏影', 'Ying'], ['采薇', 'Wei'], ['凌波', 'Bo'], ['初晴', 'Qing'], ['霜华', 'Hua'], ['望舒', 'Shu'], ['惜月', 'Yue'], ['晚照', 'Zhao'], ['素心', 'Xin'],
      ['暖玉', 'Yu'], ['栖梧', 'Wu'], ['拾光', 'Guang'], ['如初', 'Ru'], ['云裳', 'Chang'], ['念卿', 'Nian'],
    ),
  },
]); // prettier-ignore
