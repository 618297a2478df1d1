import { EXlsName } from '@/config/xlsName';
import { t, table } from '../table';

const ranges = [t('昆仑', 'Kunlun'), t('蓬莱', 'Penglai')];

export default table(EXlsName.SERVER_NAME, [
  { id: 1, serverName: t('云起', 'Rising Clouds'), group: 1, groupName: ranges[0], area: 1 },
  { id: 2, serverName: t('松涛', 'Wind in the Pines'), group: 1, groupName: ranges[0], area: 1 },
  { id: 3, serverName: t('鹤鸣', 'Call of Cranes'), group: 1, groupName: ranges[0], area: 1 },
  { id: 4, serverName: t('听潮', 'Hearing the Tide'), group: 2, groupName: ranges[1], area: 1 },
  { id: 5, serverName: t('揽月', 'Reach for the Moon'), group: 2, groupName: ranges[1], area: 1 },
]);
