import { EXlsName } from '@/config/xlsName';
import { ELogId } from '@/core/constants/logIds';
import { t, table, texts } from '../../table';

export default texts({
  LYZMJISI_0: t('祭坛', 'Altar'),
  LYZMJISI_1: t('献祭', 'Sacrifice'),
  LYZMJISI_2: t('是否献上<img src=%s width=34 height=34 align=center/>%s？', 'Sacrifice <img src=%s width=34 height=34 align=center/>%s?'),
  LYZMJISI_4: t('青烟直上，诸天有感', 'The smoke rises straight to heaven'),
  LYZMJISI_5: t('今日香炉尚冷', 'The censer is still cold'),
}); // prettier-ignore

export const log = table(EXlsName.TXT_LOG, [
  { id: ELogId.SECT_SACRIFICE, _desc: t('%s献上%s%s', '%s sacrificed %s %s') },
  { id: ELogId.SECT_INCENSE, _desc: t('%s焚香一炷', '%s burnt a stick of incense') },
]);
