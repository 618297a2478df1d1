import { EXlsName } from '@/config/xlsName';
import { EStatusCode } from '@/core/constants/statusCode';
import { t, table } from '../../table';

export default table(EXlsName.RC, [
  { id: EStatusCode.TASK_EVENT_TRIGGERED, type: 0, txt: t('任务已在进行中', 'This task is already under way') },
  { id: EStatusCode.TASK_NO_REFRESH, type: 0, txt: t('暂无法刷新', 'Nothing can be refreshed now') },
]);
