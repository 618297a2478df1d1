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
      ['楚', 'Chu'], ['谢', 'Xie'], ['温', 'Wen'], ['洛', 'Luo'], ['裴', 'Pei'], ['唐', 'Tan'], ['柳', 'Liu'], ['季', 'Ji'], ['萧', 'Xao'], ['方', 'Fan'],
      ['欧阳', 'Ou'], ['夏侯', 'Hou'], ['公孙', 'Gon'], ['百里', 'Li'],
    ),
  },
  {
    id: 'nanMing',
    value: list(
      ['无尘', 'Wu'], ['长风', 'Fen'], ['青崖', 'Ya'], ['墨白', 'Bo'], ['听雪', 'Xue'], ['怀瑾', 'Jin'], ['归鸿', 'Hon'], ['扶摇', 'Yao'], ['北辰', 'Cen'], ['知秋', 'Qiu'],
      ['问剑', 'Jan'], ['观澜', 'Lan'], ['渡舟', 'Zou'], ['逐鹿', 'Lu'], ['惊蛰', 'Zhe'], ['远山', 'San'],
      ['凌霄', 'Xao'], ['逸尘', 'Yi'], ['子期', 'Qi'], ['照夜', 'Zao'], ['行之', 'Zhi'], ['修远', 'Xiu'], ['破军', 'Jun'], ['化鲲', 'Kun'], ['守拙', 'Zuo'], ['寒江', 'Han'],
      ['明烛', 'Zhu'], ['清河', 'He'], ['御风', 'Yu'], ['沧海', 'Hai'], ['星河', 'Xin'], ['临川', 'Lin'],
    ),
  },
  {
    id: 'nvMing',
    value: list(
      ['清浅', 'Qan'], ['疏影', 'Yin'], ['采薇', 'Wei'], ['凌波', 'Bo'], ['初晴', 'Qin'], ['霜华', 'Hua'], ['望舒', 'Shu'], ['惜月', 'Yue'], ['晚照', 'Zao'], ['素心', 'Xin'],
      ['暖玉', 'Yu'], ['栖梧', 'Wu'], ['拾光', 'Gan'], ['如初', 'Ru'], ['云裳', 'Can'], ['念卿', 'Nan'],
      ['青鸾', 'Lan'], ['听雨', 'Tin'], ['知微', 'Zhi'], ['含烟', 'Yan'], ['灵犀', 'Xi'], ['流萤', 'Liu'], ['落梅', 'Mei'], ['兰舟', 'Zou'], ['红叶', 'Hon'], ['晓棠', 'Tan'],
      ['半夏', 'Xia'], ['锦书', 'Jin'], ['若水', 'Ruo'], ['飞琼', 'Fei'], ['明珠', 'Zhu'], ['绿绮', 'Qi'],
    ),
  },
]); // prettier-ignore
