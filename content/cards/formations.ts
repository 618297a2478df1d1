import { EXlsName } from '@/config/xlsName';
import { t, table } from '../table';

interface Formation {
  id: number;
  name: string;
  /** Listed in the strip of formations. */
  inContent?: 1;
  teamNum?: number;
  blockPosition?: number[];
}

const war = (group: number): Formation => ({ id: 12 + group, name: t(`界盟战${group}队`, `Sect war ${group}`) });

const formations: Formation[] = [
  { id: 1, name: t('主阵', 'Main formation'), inContent: 1 },
  { id: 2, name: t('论剑阵', 'Duels'), inContent: 1 },
  { id: 3, name: t('心魔阵', 'Heart demons'), inContent: 1 },
  { id: 4, name: t('展示', 'On display') },
  { id: 5, name: t('通天塔', 'Tower to heaven') },
  { id: 6, name: t('求仙路', 'Road of seekers') },
  { id: 7, name: t('封魔台', 'Demon seal') },
  { id: 8, name: t('洞天', 'Cave heavens') },
  { id: 9, name: t('巫塔', 'Tower of shamans') },
  { id: 10, name: t('不周山', 'Mount Buzhou') },
  { id: 11, name: t('玉矿', 'Jade mines'), teamNum: 2 },
  { id: 12, name: t('大禹治水', 'Taming the flood') },
  ...[1, 2, 3, 4, 5, 6, 7, 8].map(war),
  { id: 21, name: t('神影现世', 'The divine shadow') },
  { id: 22, name: t('邪神', 'The evil god') },
  { id: 23, name: t('神卡篇章', 'Chapters') },
  { id: 24, name: t('神卡试炼', 'Trial cards') },
  { id: 25, name: t('仙道之巅', 'Tournament') },
  { id: 26, name: t('斗场', 'Arena of Xiongli'), teamNum: 3, blockPosition: [1, 3] },
  { id: 27, name: t('斗场二阵', 'Arena: second team') },
  { id: 28, name: t('斗场三阵', 'Arena: third team') },
];

const textOf = (id: number) => 610000 + id;

export default table(
  EXlsName.FORMATION_TYPE,
  formations.map(({ name: _name, ...row }) => ({ ...row, txtDesc: textOf(row.id) })),
  { txtDesc: EXlsName.TXT_DESC },
);

export const names = table(
  EXlsName.TXT_DESC,
  formations.map(({ id, name }) => ({ id: textOf(id), name })),
);
