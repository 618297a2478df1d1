import { t, texts } from '../table';

export default texts({
  NET_RECONNECT_FAILED: t('网络连接失败，请重试。', 'Connection failed. Please try again.'),
  NET_DISCONNECT: t('与服务器断开连接。。。', 'The server has closed the connection.'),
  NET_UNSTABLE: t('网络不稳定，请稍后重试。', 'The network is unstable. Please try again later.'),
  NET_UNSTABLE_TO_CHECK: t(
    '网络不稳定，请检查您的网络状态。',
    'The network is unstable. Please check your connection.',
  ),
  NET_NONE_SERVER: t('找不到服务器，请稍后重试。', 'No server found. Please try again later.'),
  NET_INVALID_PARAM: t('参数错误', 'That is not possible'),

  LOGIN_SDK_FAILED: t('账号或密码不正确。', 'Wrong account or password.'),
  LOGIN_INVALID_PARAM: t('账号异常，请联系客服处理。', 'There is a problem with this account. Please contact support.'),
  REGISTRABLE: t('当前区服已爆满', 'This server is full'),
});
