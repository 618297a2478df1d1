import { EXlsName } from '@/config/xlsName';
import { t, table } from '../table';

const kunlun = { group: 1, groupName: t('昆仑', 'Kunlun'), area: 1 };
const penglai = { group: 2, groupName: t('蓬莱', 'Penglai'), area: 1 };

/** The game servers that `realm/startup/account.system.ts` offers. */
export default table(EXlsName.SERVER_NAME, [
  { id: 101, serverName: t('云起', 'Rising Clouds'), ...kunlun },
  { id: 102, serverName: t('松涛', 'Wind in the Pines'), ...kunlun },
  { id: 201, serverName: t('揽月', 'Reach the Moon'), ...penglai },
  { id: 202, serverName: t('听潮', 'Hearing the Tide'), ...penglai },
]);
