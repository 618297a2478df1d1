import { EXlsName } from '@/config/xlsName';
import { EStatusCode } from '@/core/constants/statusCode';
import { t, table, texts } from '../../../table';

export const statusCodes = table(EXlsName.RC, [
  { id: EStatusCode.WAR_NO_CITY, type: 0, txt: t('贵盟未入本轮战局', 'Your sect takes no part in this round') },
  {
    id: EStatusCode.WAR_CITY_FALLEN,
    type: 0,
    txt: t('此城已破，另寻敌手吧', 'This city has just fallen. Choose another'),
  },
]);

export default texts({
  LYWMZB_55: t('%s月%s日 %s', '%s/%s %s'),
  LYWMZB_67: t('%s月%s日%s时%s分', '%s/%s, %s h %s min'),
  LYWMZB_80: t('本届万盟争霸已落幕', 'This war of the alliances is over'),
});
