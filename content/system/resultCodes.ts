import { EXlsName } from '@/config/xlsName';
import { EStatusCode } from '@/core/constants/statusCode';
import { t, table } from '../table';

const alert = 1;
/** The display type of codes that the client handles silently. */
const quiet = 2;

/** The messages shown when the server refuses a request. */
export default table(EXlsName.RC, [
  {
    id: EStatusCode.VERSION_UPDATE,
    type: alert,
    txt: t('游戏已更新，请重新登录。', 'The game has been updated. Please log in again.'),
  },
  { id: EStatusCode.USER_NOT_EXIST, type: quiet, txt: t('角色不存在', 'There is no such character') },
  { id: EStatusCode.USER_EXIST, type: quiet, txt: t('角色已存在', 'The character exists already') },
  {
    id: EStatusCode.ZONE_IS_FULL,
    type: alert,
    txt: t('当前区服已爆满，请选择其他区服。', 'This server is full. Please choose another.'),
  },
  {
    id: EStatusCode.NONE_SERVER,
    type: 0,
    txt: t('找不到服务器，请稍后重试。', 'No server found. Please try again later.'),
  },
  {
    id: EStatusCode.NAME_TAKEN,
    type: 0,
    txt: t('此名已有人使用，请另取一名', 'Somebody has this name already. Please choose another'),
  },
  {
    id: EStatusCode.NAME_NOT_ALLOWED,
    type: 0,
    txt: t('此名不可使用，请另取一名', 'This name is not allowed. Please choose another'),
  },
  {
    id: EStatusCode.LOGGED_IN_ELSEWHERE,
    type: alert,
    txt: t('您的账号已在别处登录。', 'Your account was logged in elsewhere.'),
  },
  {
    id: EStatusCode.SERVER_ERROR,
    type: 0,
    txt: t('天机紊乱，请稍后再试', 'The heavens are unsettled. Please try again later'),
  },
  { id: EStatusCode.INVALID_PARAM, type: 0, txt: t('参数错误', 'That is not possible') },
  { id: EStatusCode.ROUTE_NOT_FOUND, type: 0, txt: t('此处尚未开启', 'This place is not open yet') },
  { id: EStatusCode.DATA_CHANGE, type: 0, txt: t('情况已变，请重试', 'Things have changed. Please try again') },
  { id: EStatusCode.NOT_ENOUGH_ITEM, type: 0, txt: t('所需物品不足', 'You do not have enough for this') },
  { id: EStatusCode.NOT_OPEN, type: 0, txt: t('尚未开启', 'Not open yet') },
  { id: EStatusCode.NO_TIMES_LEFT, type: 0, txt: t('次数已用尽', 'No attempts left') },
  { id: EStatusCode.ALREADY_RECEIVED, type: 0, txt: t('奖励已领取', 'You have received this reward') },
  { id: EStatusCode.CONDITION_NOT_MET, type: 0, txt: t('条件尚未达成', 'The conditions are not met yet') },
  { id: EStatusCode.ALREADY_LIKED, type: 0, txt: t('今日已为这位道友点赞', 'You have liked this player today') },
  {
    id: EStatusCode.REQUEST_TOO_OLD,
    type: 0,
    txt: t('断线已久，请确认此事是否已办成', 'The connection was lost for a while. Please check whether this was done'),
  },
  {
    id: EStatusCode.NOT_SAVED,
    type: 0,
    txt: t(
      '无法存档，请检查服务器磁盘后重启游戏',
      'Nothing can be saved. Check the disk, then restart the game server',
    ),
  },
  { id: EStatusCode.EVENT_NOT_EXIST, type: 0, txt: t('事件已消失', 'The event is gone') },
  { id: EStatusCode.WORLD_BUILDING_EVENT_ERROR, type: 0, txt: t('此处已无事可做', 'There is nothing left to do here') },
  {
    id: EStatusCode.POS_ERROR,
    type: 0,
    txt: t('位置有误，已重新同步', 'You had moved on. The board is up to date again'),
  },
  {
    id: EStatusCode.WAR_JM_IN_INVINCIBLE,
    type: 0,
    txt: t('对方界盟正受结界庇护', 'That sect is under a protective ward'),
  },
  { id: EStatusCode.BATTLE_NOT_INT, type: 0, txt: t('此时无法斗法', 'No duel is possible now') },
  { id: EStatusCode.BATTLE_MATCHED, type: 0, txt: t('已匹配到对手', 'An opponent has been found already') },
  {
    id: EStatusCode.BATTLE_RESULT_WRONG,
    type: 0,
    txt: t('战果有误，无法领取奖励', 'The battle did not end that way, so there is no reward'),
  },
  { id: EStatusCode.FORMATION_EMPTY, type: 0, txt: t('阵中尚无神魔', 'No card stands in your formation') },
]);
