import { EXlsName } from '@/config/xlsName';
import { EStatusCode } from '@/core/constants/statusCode';
import { trialLooks } from '../growth/cultivation/trials';
import { t, table } from '../table';

export default table(EXlsName.WORLD_BASE, [
  { id: 'worldMoveSpeed', content: 5 },
  { id: 'minsToDay', content: 60 },
  { id: 'convenientUseTime', content: 10 },
  { id: 'convenientUseItems', content: [[1301, 1302, ...trialLooks]] },
]);

export const statusCodes = table(EXlsName.RC, [
  { id: EStatusCode.RES_NOT_EXIST, type: 0, txt: t('此事已了，无迹可寻', 'There is nothing here any more') },
]);
