import { t, texts } from '../table';

/** The UI frame's own texts. */
export default texts({
  TIP: t('提示', 'Notice'),
  OK: t('确定', 'OK'),
  CANCLE: t('取消', 'Cancel'),
  BACK_AGAIN: t('再按一次返回键离开游戏', 'Press Back again to leave the game'),
  AUTOCHOOSE: t('秒后选择', 's left to choose'),
  SENSITIVE_WORDS: t('内容含有敏感词,请重新输入!', 'This contains a forbidden word. Please change it.'),
  UNKNOW_ERROR_CODE: t('未知错误%s', 'Unknown error %s'),
  NOT_ENOUGH: t('%s不足', 'Not enough: %s'),
  /** The title of a help page that has none. */
  sameless_49: t('玩法说明', 'How it works'),
  sameless_138: t('加载中', 'Loading'),
  LYALERT_0: t('点击空白处关闭', 'Tap outside to close'),
  PFTIPSPANEL_0: t('战力', 'Power'),
  LYALERT_1: t('今日不再提示', "Don't ask again today"),
});
