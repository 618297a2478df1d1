import { EXlsName } from '@/config/xlsName';
import { ELogId } from '@/core/constants/logIds';
import { EStatusCode } from '@/core/constants/statusCode';
import { PRICE_ICON } from '../../priceIcon';
import { t, table, texts } from '../../table';

export default texts({
  LYQXMAIN_0: t('星宿宝箱', 'Star chests'),
  LYQXMAIN_6: t('%s后重启', 'New run in %s'),
  LYQXMAIN_8: t('%s/%s', '%s/%s'),
  LYQXMAIN_9: [
    t('妖阵', 'Fight'),
    t('招贤', 'For hire'),
    t('还魂', 'Revival'),
    t('疗伤', 'Healer'),
    t('坊市', 'Market'),
    t('入口', 'Entrance'),
    t('宝箱', 'Chest'),
    t('出口', 'Exit'),
  ],
  LYQXMAIN_10: t('第%s层 · %s', 'Floor %s · %s'),
  LYQXMAIN_11: t('离开坊市后便不能再回来。是否离开？', 'You cannot come back to this market. Leave it?'),
  LYQXMAIN_13: t('烛光还照不到那里', 'Your candle does not reach that far yet'),
  LYQXMAIN_14: t('走近些才能招募', 'Come closer to hire somebody'),
  LYQXMAIN_15: t('仙门', 'Gate of heaven'),
  LYQXMAIN_21: t('集齐%s颗星', 'Gather %s star{s}'),
  LYQXMAIN_22: t('走到这里即可开启', 'It opens when you get here'),
  LYQXMAIN_25: t('险途：妖力更盛，奖励更丰', 'The hard way: stronger enemies, greater rewards'),
  LYBUFFSELECT_1: t('烛火稍旺，照见三件旧物。只能带走一件。', 'The candle flares and shows three old things. Take one.'),

  LYQXDIFFICULTY_0: t('坦途', 'Easy way'),
  LYQXDIFFICULTY_1: t('险途', 'Hard way'),
  LYQXDIFFICULTY_2: t('奖励 %s', 'Rewards %s'),
  LYQXDIFFICULTY_3: t('妖力 %s', 'Enemies %s'),
  LYQXDIFFICULTY_5: [t('走坦途？', 'Take the easy way?'), t('走险途？', 'Take the hard way?')],
  LYQXDIFFICULTY_6: t('抵达过第三层，方可走险途', 'The hard way opens once you have reached the third floor'),

  LYQXFANGSHI_2: t('折', '/10'),
  LYQXFANGSHI_4: `${PRICE_ICON}%s`,
  LYQXFANGSHI_6: t('走到坊市前才能进去', 'You are not at this market yet'),
  LYZHAOXIAN_1: t('歇脚的神魔愿意同行，直到这一程结束。', 'One of them will walk with you until this run ends.'),
  LYZHAOXIAN_2: t('%s · %s', '%s · %s'),
  LYQXFUHUO_2: t('阵亡的神魔将带着六成生命归来。', 'The fallen return with 60% of their health.'),
  LYQXZHIYU_2: t('还活着的神魔各恢复六成生命。', 'Everybody who still stands regains 60% of their health.'),
  LYQXJUESE_0: t('伤势会一直带到这一程结束，每夜恢复一半。', 'Wounds last for the whole run. A night heals half of them.'),
  LYQXFUSHENG_1: t('点一根灯芯，阵亡的神魔带着六成生命归来。', 'Light a wick, and the fallen return with 60% of their health.'),
  LYQXFUSHENG_2: t('神魔们都安然无恙', 'All of your cards are well'),
  LYQXSHENGYIWU_0: t('还没有找到遗物', 'You have found no relics yet'),

  QX_ON_FLOOR: t('第%s层', 'Floor %s'),
  QX_PARTY: t('同行', 'Party'),
  QX_WICK: t('续命', 'Revive'),
  QX_RELICS: t('遗物', 'Relics'),
  QX_HIRED: t('招募', 'Hired'),
  QX_REVIVE: t('还魂', 'Revive'),
  QX_HEAL: t('疗伤', 'Heal'),
  QX_MARKET: t('坊市', 'Market'),
  QX_MARKET_TIP: t('进了坊市，这一行的别处便去不得了。', 'Once you enter, the other places of this row are closed to you.'),
  QX_ENTER: t('进去看看', 'Enter'),
  QX_ENTER_FIRST: t('先进坊市', 'Enter the market first'),
  QX_LEAVE: t('离开', 'Leave'),
  QX_FULL_PRICE: t('原价', 'Full'),
  QX_HIRE: t('歇脚人', 'Fellow travellers'),
  QX_TAKE_ALONG: t('同行', 'Take along'),
  QX_REVIVAL: t('还魂坛', 'Altar of return'),
  QX_HEALER: t('采药人', 'Herbalist'),
  QX_CHOOSE_WAY: t('选一条路', 'Choose your way'),
  QX_RUN_NOTE: t('烛火两日，一程三层。', 'Your candle burns for two days, and the road has three floors.'),
  QX_SET_OUT: t('出发', 'Set out'),
  QX_REWARDS: t('奖励', 'Rewards'),
  QX_ENEMIES: t('妖力', 'Enemies'),
  QX_ROAD_ENDS: t('路的尽头', 'The end of the road'),
  QX_PASSED: t('你走完了这一程，集得%s颗星。', 'You have walked the whole road, and gathered %s star{s}.'),
}); // prettier-ignore

export const codes = table(EXlsName.RC, [
  {
    id: EStatusCode.HARD_ROAD_CLOSED,
    type: 0,
    txt: t('抵达过第三层，方可走险途', 'The hard way opens once you have reached the third floor'),
  },
  { id: EStatusCode.NOBODY_FELL, type: 0, txt: t('没有神魔阵亡', 'None of your cards has fallen') },
]);

export const mail = table(EXlsName.TXT_LOG, [
  {
    id: ELogId.MAIL_ROAD_CHESTS,
    title: t('求仙路星宿宝箱', 'Star chests of the road'),
    _desc: t('上一程集得的星已够开箱，所得随信附上。', 'The stars of your last run had opened these chests.'),
  },
]);
