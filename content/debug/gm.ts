import { EXlsName } from '@/config/xlsName';
import { EGmCommand } from '@/debug/gm/gmCommands';
import { t, table } from '../table';

export default table(EXlsName.GM, [
  {
    id: EGmCommand.GIVE,
    name: t('发放物品', 'Give goods'),
    res: 2,
    _des: t('获得货币或道具。', 'Receive a currency or an item.'),
    _val1Tip: t('物品编号', 'Item id'),
    _val2Tip: t('数量', 'Amount'),
  },
  {
    id: EGmCommand.SET_LEVEL,
    name: t('设置等级', 'Set level'),
    res: 1,
    _des: t('设置角色等级。', 'Set the level of the character.'),
    _val1Tip: t('等级', 'Level'),
  },
  {
    id: EGmCommand.PASS_HOURS,
    name: t('快进时间', 'Pass time'),
    res: 1,
    _des: t('将服务器时间向后拨，不可撤销。', 'Move the server clock forward. This cannot be undone.'),
    _val1Tip: t('小时数', 'Hours'),
  },
  {
    id: EGmCommand.GO_TO_TIME,
    name: t('前往时刻', 'Go to time'),
    res: 2,
    _des: t('快进到指定的开服天数或时刻。', 'Move the clock forward to a server day, a time of day, or both.'),
    _val1Tip: t('开服天数', 'Server day'),
    _val2Tip: t('时刻，如 20:00', 'Time, such as 20:00'),
  },
  {
    id: EGmCommand.GO_TO_PHASE,
    name: t('前往阶段', 'Go to phase'),
    res: 2,
    _des: t('快进到活动阶段的下一次开始。', 'Move the clock forward to the next start of a phase of an event.'),
    _val1Tip: t('活动名', 'Event'),
    _val2Tip: t('阶段名', 'Phase'),
  },
  {
    id: EGmCommand.LEAVE_SECT,
    name: t('离开界盟', 'Leave the sect'),
    res: 0,
    _des: t('离开界盟，并可立即加入别的界盟。', 'Leave the sect, and be free to join another at once.'),
  },
]);
