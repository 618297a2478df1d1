import { t, texts } from '../../../table';

export default texts({
  LYWMZB_55: t('%s月%s日 %s', '%s/%s %s'),
  LYWMZB_67: t('%s月%s日%s时%s分', '%s/%s, %s h %s min'),
  LYWMZB_80: t('本届万盟争霸已落幕', 'This war of the alliances is over'),
});
