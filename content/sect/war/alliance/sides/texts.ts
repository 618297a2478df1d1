import { EXlsName } from '@/config/xlsName';
import { EStatusCode } from '@/core/constants/statusCode';
import { t, table, texts } from '../../../../table';

export const codes = table(EXlsName.RC, [
  { id: EStatusCode.WAR_GUESS_CLOSED, type: 0, txt: t('此时不接受竞猜', 'No guesses are taken now') },
]);

export default texts({
  // Rankings and their rewards
  LYWMZB_8: t('排名奖励', 'Rank rewards'),
  LYWMZB_9: t('个人排名 %s', 'Your rank: %s'),
  LYWMZB_10: t('个人伤害 %s', 'Your damage: %s'),
  LYWMZB_13: t('界盟排名 %s', 'Your sect: %s'),
  LYWMZB_14: t('界盟积分 %s', 'Points: %s'),
  LYWMZB_15: t('第%s名', 'Rank %s'),
  LYWMZB_19: t('备战开始时，战力最高的%s个界盟入城参战', 'When the preparations begin, the %s strongest sects each hold a city'),
  LYWMZB_20: t('诸盟战力', 'Sects by power'),
  LYWMZB_21: t('争霸榜', 'Rankings'),
  LYWMZB_22: t('盟主 %s', 'Leader: %s'),
  LYWMZB_23: t('积分', 'Points'),
  LYWMZB_24: t('伤害', 'Damage'),
  LYWMZB_NO_SECT: t('你尚未加入界盟', 'You belong to no sect'),
  LYWMZB_NO_RANK: t('暂无排名', 'Nobody is ranked yet'),
  LYWMZB_PERSONS: t('个人', 'Fighters'),
  LYWMZB_SECTS: t('界盟', 'Sects'),

  // Schedule and groups
  LYWMZB_32: t('初战', 'First round'),
  LYWMZB_33: t('次战', 'Second round'),
  LYWMZB_34: t('决战', 'Final round'),
  LYWMZB_37: t('第%s组', 'Group %s'),
  LYWMZB_49: t('参战区服（%s）', 'Servers: %s'),
  LYWMZB_50: t('本盟将士（%s）', 'Fighters of your sect: %s'),
  LYWMZB_56: t('%s 至 %s', '%s to %s'),
  LYWMZB_61: t('%s %s服', '%s %s'),
  LYWMZB_62: t('诸盟入城之后方可查看分组', 'The groups are drawn when the sects have moved into their cities'),
  LYWMZB_68: t('赛程', 'Schedule'),
  LYWMZB_DATES: t('日程', 'Dates'),
  LYWMZB_GROUPS: t('分组', 'Groups'),
  LYWMZB_ENTRIES: t('参战名册', 'Who takes part'),
  LYWMZB_NO_CITY: t('名册在诸盟入城后公布', 'The roll is read out when the sects have moved into their cities'),
  LYWMZB_RISE: t('晋级', 'Rises'),
  LYWMZB_PLACE: t('小组名次', 'Place'),
  LYWMZB_SCORES: t('各战小组名次所得积分', 'Points for the places in a group'),
  LYWMZBCITYMAP_15: [t('初战', 'First'), t('次战', 'Second'), t('决战', 'Final')],
  LYWMZBCITYMAP_16: t('第%s组', 'Group %s'),
  LYWMZB_CHOOSE_GROUP: t('选择战场', 'Choose a group'),

  // The quiz
  LYWMZB_39: t('三甲竞猜', 'Who will win?'),
  LYWMZB_42: t('已选三个界盟', 'You have chosen three'),
  LYWMZB_43: t('已封缄', 'Sealed'),
  LYWMZB_44: t('请选出三个界盟', 'Choose three sects'),
  LYWMZB_45: t('竞猜已封缄，不可更改', 'Your guess is sealed'),
  LYWMZB_63: t('本阶段剩余 %s', 'This phase ends in %s'),
  LYWMZB_64: t('领奖剩余 %s', 'Claim within %s'),
  LYWMZB_73: t('本盟未参战，不可竞猜', 'Only members of the sects at war may guess'),
  LYWMZB_77: t('决战已起，竞猜已截止', 'The final round has begun. No more guesses'),
  LYWMZB_GUESS_HINT: t('猜决出的总榜三甲，次序不限', 'Which three sects will lead at the end? Their order is of no account'),
  LYWMZB_GUESSES: t('%s人看好', 'Backed by %s'),
  LYWMZB_GUESS_REWARDS: t('竞猜奖励', 'Rewards'),
  LYWMZB_PODIUM: t('决战三甲', 'The winners'),
  LYWMZB_MY_GUESS: t('你的竞猜', 'Your guess'),
  LYWMZB_NO_GUESS: t('你未曾竞猜', 'You made no guess'),

  // Donations, assistance and gifts
  LYWMZBJMASSIST_0: t('菩提所藏', 'What the tree holds'),
  LYWMZBJMASSIST_3: t('距收兵 %s', 'The war ends in %s'),
  LYWMZBJMASSIST_4: t('已收兵', 'The war is over'),
  LYWMZBJMASSIST_TITLE: t('全盟援战', 'All hands'),
  LYWMZBJMASSIST_HINT: t('同门所为，皆计其中；赏赐人人可领', 'What any member does counts for all, and everybody claims the reward'),
  LYWMZBJMASSIST_MEMBERS: t('捐献名录', 'Donors'),
  LYWMZBJMASSIST_SHOP: t('盟功铺', 'Merit store'),
  LYWMZB_NO_DONOR: t('尚无人捐献', 'Nobody has donated yet'),
  LYWMZB_CITY_LEVEL: t('城池 %s级', 'City level %s'),
  LYWMZB_CITY_BONUS: t('守城者战力 +%s%%', 'Defenders: +%s%% power'),
  LYWMZB_CITY_TOP: t('已至最高级', 'Highest level'),
  LYWMZB_DONATE: [t('捐灵石', 'Give stones'), t('捐军粮', 'Give grain')],
  LYWMZB_DONATE_GAIN: t('城池经验 +%s', 'The city grows by %s'),
  LYWMZB_DONATE_LEFT: t('今日剩余%s次', '%s left today'),
  LYWMZB_DONATE_DONE: t('今日已捐满', 'No more donations today'),
  LYWMZB_CONTRIBUTIONS: t('捐献榜', 'Contributions'),
  LYWMZB_CITY_LEVELS: t('城池等级', 'City levels'),
  LYWMZB_GIFTS: t('争霸礼包', 'Gifts of the war'),
  LYWMZB_GIFT_LINE: t('城门将闭，诸君早备', 'The gates close soon. Stock up'),

  // The defenders
  LYWMZBDEFENDMEMBER_4: t('守御 %s', 'Guard %s'),
  LYWMZB_DEFENDERS: t('守城将士', 'Defenders'),
  LYWMZB_POWER: t('总战力', 'Power'),
  LYWMZB_CITY_HP: t('城防', 'Hit points'),
  LYWMZB_NOT_POSTED: t('未上城', 'Not on the wall'),

  // The jade tree
  LYWMZBYUPUTIMAIN_4: t('花苞所藏', 'In the bud'),
  LYWMZBYUPUTIMAIN_5: t('花心所藏', 'In the heart'),
  LYWMZBYUPUTIMAIN_6: t('花苞奖池', 'What buds hold'),
  LYWMZBYUPUTIMAIN_FLOOR: t('第%s层', 'Floor %s'),
  LYWMZBYUPUTIMAIN_SKIP: t('跳过动画', 'Skip the animation'),
  LYWMZBYUPUTIMAIN_RATES: t('概率', 'Odds'),
  LYWMZBYUPUTIMAIN_HINT: t('九苞之中，一苞藏有花心；寻得花心，即登上层', 'One of the nine buds holds the heart. Find it, and you climb to the next floor'),
}); // prettier-ignore
