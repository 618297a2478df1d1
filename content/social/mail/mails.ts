import { EXlsName } from '@/config/xlsName';
import { ELogId } from '@/core/constants/logIds';
import { parameters } from '../../parameters';
import { t, table } from '../../table';

export const lifetime = parameters({ mailTime: 30 });

export default table(EXlsName.TXT_LOG, [
  {
    id: ELogId.MAIL_WELCOME,
    title: t('初入仙途', 'Welcome to the path'),
    _desc: t('%s道友，仙途漫漫，些许薄礼，聊作盘缠。', 'The path is long, %s. Take this small gift for the road.'),
  },
]);
