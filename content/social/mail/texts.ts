import { links, layer, layers } from '../../shell/link';
import { t, texts } from '../../table';

const tab = (color: string, chinese: string, english: string) =>
  t(`<color=${color}>${chinese}</color>`, `<color=${color}>${english}</color>`);

export const link = links([{ id: 2006, key: 'lyMail', name: t('邮件', 'Mail') }]);
export const frame = layers([layer('lyMail', 2006)]);

export default texts({
  LYMAIL_0: t('发件人：', 'From: '),
  LYMAIL_5: t('系统', 'Crane post'),
  LYMAIL_7: t('当前没有邮件可操作', 'No mail to claim or delete'),
  LYMAIL_8: t('领取成功', 'Claimed'),
  LYMAIL_9: t('删除成功', 'Deleted'),
  LYMAIL_10: t('邮件%s天后过期自动删除', 'Mail is deleted after %s day{s}'),
  LYMAIL_11: t('%s后过期', 'Expires in %s'),
  LYMAIL_14: t('<color=%s>%s</color><color=%s>后过期</color>', '<color=%s>%s</color><color=%s> left</color>'),
  LYMAIL_15: tab('#875125', '邮件', 'Mail'),
  LYMAIL_16: tab('#edeee6', '邮件', 'Mail'),
  LYMAIL_17: tab('#875125', '公告', 'Notices'),
  LYMAIL_18: tab('#edeee6', '公告', 'Notices'),
  LYMAIL_19: tab('#875125', '来信', 'Letters'),
  LYMAIL_20: tab('#edeee6', '来信', 'Letters'),
  LYMAIL_21: t('%s来信', 'A letter from %s'),
  LYMAIL_MAIL: t('邮件', 'Mail'),
  LYMAIL_LETTER: t('来信', 'Letter'),
  LYMAIL_READ: t('已读', 'Read'),
  LYMAIL_UNREAD: t('全部未读：', 'Unread in all:'),
  LYMAIL_EMPTY: t('暂无邮件', 'No mail here'),
  LYMAIL_DELETE: t('删除已读', 'Delete read'),
});
