import { EXlsName } from '@/config/xlsName';
import { EPointCycleType, type EPointKey, EPointRecordType, EPointShowType } from '@/shell/points/pointKeys';
import type { PointRow } from '@/shell/points/pointRows';
import { t, table, type TableSource } from '../table';

/** A point, and the text of its condition; "%s" stands for the target. */
type Counted = [id: number, key: EPointKey, condition: string];

/** The points that several systems share. */
const shared: Counted[] = [
  [1, 'actorLevel', t('境界达到%s', 'Reach %s')],
  [2, 'cardLevel', t('一位神魔升至%s级', 'Raise a card to level %s')],
  [3, 'worldSpeak', t('在世界频道发言%s次', 'Speak in the world channel %s time{s}')],
  [4, 'linkId', t('前往%s次', 'Go there %s time{s}')],
  [5, 'anyCard', t('召唤%s次', 'Summon %s time{s}')],
  [6, 'normalCard', t('普通召唤%s次', 'Summon with the soul lantern %s time{s}')],
  [7, 'seniorCard', t('高级召唤%s次', 'Summon from the Nine Depths %s time{s}')],
  [8, 'friendCard', t('爱心召唤%s次', 'Summon with friendship %s time{s}')],
  [9, 'fireCard', t('火阵召唤%s次', 'Summon at the fire altar %s time{s}')],
  [10, 'windCard', t('风阵召唤%s次', 'Summon at the wind altar %s time{s}')],
  [11, 'waterCard', t('水阵召唤%s次', 'Summon at the water altar %s time{s}')],
  [12, 'soilCard', t('地阵召唤%s次', 'Summon at the earth altar %s time{s}')],
  [13, 'jfCard', t('积分召唤%s次', 'Summon with points %s time{s}')],
  [14, 'fireJfCard', t('火阵积分召唤%s次', 'Summon with points at the fire altar %s time{s}')],
  [15, 'windJfCard', t('风阵积分召唤%s次', 'Summon with points at the wind altar %s time{s}')],
  [16, 'waterJfCard', t('水阵积分召唤%s次', 'Summon with points at the water altar %s time{s}')],
  [17, 'soilJfCard', t('地阵积分召唤%s次', 'Summon with points at the earth altar %s time{s}')],
  [18, 'payMulti', t('累计充值¥%s', 'Recharge ¥%s')],
  [19, 'ce', t('战力达到%s', 'Reach a power of %s')],
  [20, 'worldMapId', t('踏足%s处地界', 'Set foot in %s region{s}')],
  [21, 'totalTower', t('登塔累计%s层', 'Climb %s tower floors in all')],
  [22, 'guaJiSpeedUp', t('快速神游或收取%s次', 'Make %s quick travel{s} or harvest{s}')],
  [23, 'lianDan', t('炼丹%s次', 'Brew %s batch{es} of pills')],
  [24, 'lianQi', t('炼器%s次', 'Forge %s piece{s} of gear')],
  [25, 'shopBuy', t('在商铺购买%s次', 'Buy %s time{s} in shops')],
  [26, 'resource', t('挑战资源幻境%s次', 'Enter a resource mirage %s time{s}')],
  [27, 'yunYou', t('云游%s次', 'Roam %s time{s}')],
  [28, 'npcId', t('结识%s位仙友', 'Meet %s immortal{s}')],
  [29, 'npcExplore', t('探索%s处洞天', 'Explore %s cave heavens')],
  [30, 'eventId', t('主线推进至%s', 'Follow the main road to %s')],
  [31, 'qzgFeelLv', t('奇珍阁好感达到%s级', 'Reach favour level %s at the Pavilion of Rarities')],
  [32, 'compassNum', t('转动罗盘%s次', 'Turn the compass %s time{s}')],
  [33, 'campTower', t('通天塔通关第%s层', 'Clear floor %s of the Tower to heaven')],
  [34, 'campTowerNum', t('挑战通天塔%s次', 'Challenge the Tower to heaven %s time{s}')],
  [35, 'ytFightNum', t('挑战异域战场%s次', 'Fight on the foreign field %s time{s}')],
  [36, 'xinMo', t('战胜第%s个心魔', 'Overcome heart demon %s')],
  [37, 'shenQiLevel', t('一件神器升至%s级', 'Raise an artifact to level %s')],
  [38, 'danYao', t('服用丹药%s次', 'Take %s pill{s}')],
  [39, 'xiuWeiDan', t('服用修为丹%s次', 'Take %s cultivation pill{s}')],
  [40, 'cardNum', t('拥有%s位神魔', 'Own %s card{s}')],
  [41, 'resonanceSlots', t('开启%s个共鸣位', 'Open %s resonance slot{s}')],
  [42, 'lunJianNum', t('论剑%s次', 'Duel %s time{s}')],
  [43, 'xianYuSpend', t('消耗%s仙玉', 'Spend %s immortal jade')],
  [44, 'mainTask', t('完成主线任务%s', 'Complete main task %s')],
  [45, 'loginDay', t('登录%s天', 'Log in on %s day{s}')],
  [46, 'xianShuNum', t('习得%s门仙术', 'Learn %s spell{s}')],
  [47, 'lingBaoBlue', t('拥有%s件蓝品灵宝', 'Own %s blue treasure{s}')],
  [48, 'lingBaoPurple', t('拥有%s件紫品灵宝', 'Own %s violet treasure{s}')],
  [49, 'lingBaoOrange', t('拥有%s件橙品灵宝', 'Own %s orange treasure{s}')],
  [50, 'lianDanOrange', t('炼成%s枚橙品丹药', 'Brew %s orange pill{s}')],
  [51, 'lianQiOrange', t('炼成%s件橙品装备', 'Forge %s orange piece{s} of gear')],
  [52, 'relic', t('在求仙路上历经%s处', 'Pass %s place{s} on the Road of seekers')],
  [53, 'windTower', t('风塔通关第%s层', 'Clear floor %s of the Wind Tower')],
  [54, 'waterTower', t('水塔通关第%s层', 'Clear floor %s of the Water Tower')],
  [55, 'fireTower', t('火塔通关第%s层', 'Clear floor %s of the Fire Tower')],
  [56, 'soilTower', t('地塔通关第%s层', 'Clear floor %s of the Earth Tower')],
  [57, 'moreCardLv', t('上阵神魔等级均达到%s', 'Bring every card of your formation to level %s')],
  [58, 'moreShenQiLv', t('%s件神器达到指定等级', 'Bring %s artifact{s} to the required level')],
  [59, 'campDraw', t('阵营召唤%s次', 'Summon at camp altars %s time{s}')],
  [60, 'jzTreasure', t('九州寻宝%s次', 'Hunt for treasure in the Nine Provinces %s time{s}')],
  [61, 'anyTreasure', t('寻宝%s次', 'Hunt for treasure %s time{s}')],
  [62, 'shopUnlock', t('解锁%s件商品', 'Unlock %s goods')],
  [63, 'fuLingMax', t('伏灵通关第%s层', 'Clear floor %s of the Spirit Seal')],
  [64, 'npcPass', t('与%s位仙友切磋得胜', 'Win against %s immortal{s}')],
  [65, 'maxStar', t('一位神魔升至%s星', 'Raise a card to %s star{s}')],
  [66, 'normalPray', t('普通祈福%s次', 'Pray %s time{s}')],
  [67, 'seniorPray', t('高级祈福%s次', 'Offer a great prayer %s time{s}')],
  [68, 'pray', t('祈福%s次', 'Pray %s time{s}')],
  [69, 'relicFloor', t('抵达求仙路第%s层', 'Reach floor %s of the Road of seekers')],
  [70, 'syPrivilegeNum', t('享神游特权%s次', 'Use a privilege of god travel %s time{s}')],
  [71, 'dispatchTaskNum', t('完成派遣%s次', 'Complete %s dispatch{es}')],
  [72, 'dispatchTaskPurpleAbove', t('完成紫品以上派遣%s次', 'Complete %s dispatch{es} of violet rank or above')],
  [73, 'dispatchTaskRefresh', t('刷新派遣%s次', 'Renew the dispatches %s time{s}')],
  [74, 'dispatchTaskOrange', t('完成橙品派遣%s次', 'Complete %s orange dispatch{es}')],
  [75, 'dispatchTaskRed', t('完成红品派遣%s次', 'Complete %s red dispatch{es}')],
  [76, 'lunJianWinNum', t('论剑得胜%s次', 'Win %s duel{s}')],
  [77, 'xinMoNum', t('挑战心魔%s次', 'Face a heart demon %s time{s}')],
  [78, 'buZhouShanMax', t('登上不周山第%s层', 'Climb to floor %s of Mount Buzhou')],
  [79, 'dyzsBaseMax', t('通过大禹治水第%s层', 'Clear floor %s of the flood')],
  [80, 'lianYu', t('挑战炼狱%s次', 'Enter purgatory %s time{s}')],
  [81, 'hunQi', t('一件魂器升至%s级', 'Raise a soul weapon to level %s')],
  [82, 'xkrqHurt', t('对虚空来敌造成%s伤害', 'Deal %s damage to the invader from the void')],
  [83, 'tsrqHurt', t('对太岁造成%s伤害', 'Deal %s damage to Taisui')],
  [84, 'gather', t('采集%s次', 'Gather %s time{s}')],
  [85, 'plunder', t('掠夺%s次', 'Plunder %s time{s}')],
  [86, 'separationBuy', t('购买分身礼%s次', 'Buy %s gift{s} of the double')],
  [87, 'lottery', t('抽奖%s次', 'Draw a lot %s time{s}')],
  [88, 'activityValue', t('活跃度达到%s', 'Reach an activity of %s')],
  [89, 'ldhdBattlePass', t('灵动战令达到%s级', 'Reach level %s of the spirit pass')],
  [90, 'jmBargain', t('界盟砍价%s次', 'Bargain for the sect %s time{s}')],
  [91, 'compoundFiveStar', t('合成%s位五星神魔', 'Compose %s five-star card{s}')],
  [92, 'compoundSixStar', t('合成%s位六星神魔', 'Compose %s six-star card{s}')],
  [93, 'compoundNineStar', t('合成%s位九星神魔', 'Compose %s nine-star card{s}')],
  [94, 'compoundTenStar', t('合成%s位十星神魔', 'Compose %s ten-star card{s}')],
  [95, 'compoundElevenStar', t('合成%s位十一星神魔', 'Compose %s eleven-star card{s}')],
  [96, 'compoundTwelveStar', t('合成%s位十二星神魔', 'Compose %s twelve-star card{s}')],
  [97, 'compoundThirteenStar', t('合成%s位十三星神魔', 'Compose %s thirteen-star card{s}')],
  [98, 'compoundFourteenStar', t('合成%s位十四星神魔', 'Compose %s fourteen-star card{s}')],
  [99, 'compoundFifteenStar', t('合成%s位十五星神魔', 'Compose %s fifteen-star card{s}')],
  [100, 'dongTian', t('挑战洞天%s次', 'Fight for a cave heaven %s time{s}')],
  [101, 'jmJiSiPersonal', t('界盟祭祀%s次', 'Make %s sacrifice{s} for the sect')],
  [102, 'jmExcPersonal', t('界盟兑换%s次', 'Exchange %s time{s} in the sect')],
  [103, 'shuLingLv', t('书灵殿达到%s级', 'Bring the Hall of Books to level %s')],
  [104, 'wuLingLv', t('武灵殿达到%s级', 'Bring the Hall of Arms to level %s')],
  [105, 'xuanJiaLv', t('玄甲殿达到%s级', 'Bring the Hall of Armour to level %s')],
  [106, 'xuanJiLv', t('玄机殿达到%s级', 'Bring the Hall of Secrets to level %s')],
  [107, 'magicLv', t('界盟心法达到%s级', 'Reach level %s of the sect’s teaching')],
  [108, 'magicSubLv', t('一门心法达到%s级', 'Bring one teaching to level %s')],
  [109, 'dcFightNum', t('道场挑战%s次', 'Fight on the muster ground %s time{s}')],
  [110, 'jmAssistNum', t('协助同盟%s次', 'Help members of the sect %s time{s}')],
  [111, 'jmJiSiPublic', t('全盟祭祀%s次', 'The sect makes %s sacrifice{s}')],
  [112, 'jmExcPublic', t('全盟兑换%s次', 'The sect exchanges %s time{s}')],
  [113, 'jmActivityPublic', t('全盟活跃达到%s', 'The sect reaches an activity of %s')],
  [114, 'jmLv', t('界盟达到%s级', 'The sect reaches level %s')],
  [115, 'jmzzOpenNum', t('界盟战中驱散%s处迷雾', 'Clear the fog from %s place{s} in the sect war')],
  [116, 'payRecord', t('累计充值¥%s', 'Recharge ¥%s in all')],
  [117, 'payDay', t('充值%s天', 'Recharge on %s day{s}')],
  [118, 'dailyTaskActivity', t('每日活跃达到%s', 'Reach a daily activity of %s')],
  [119, 'weeklyTaskActivity', t('每周活跃达到%s', 'Reach a weekly activity of %s')],
  [120, 'gainFiveStar', t('获得%s位五星神魔', 'Receive %s five-star card{s}')],
  [121, 'shenYouNum', t('神游%s次', 'Travel as a god %s time{s}')],
  [122, 'lxysNum', t('摇动玉树%s次', 'Shake the jade tree %s time{s}')],
  [123, 'resourceNum', t('扫荡资源幻境%s次', 'Sweep a resource mirage %s time{s}')],
  [124, 'qmsyNum', t('全服神游令达到%s枚', 'Reach %s token{s} of god travel on your server')],
  [125, 'yuanDanCount', t('元旦活动参与%s次', 'Join in at New Year %s time{s}')],
  [126, 'xsQualityFirst', t('炼气仙术达到%s级', 'Bring a Breath spell to level %s')],
  [127, 'xsQualitySecond', t('筑基仙术达到%s级', 'Bring a Foundation spell to level %s')],
  [128, 'xsQualityThird', t('金丹仙术达到%s级', 'Bring a Golden Core spell to level %s')],
  [129, 'xsQualityFourth', t('元婴仙术达到%s级', 'Bring a Nascent Soul spell to level %s')],
  [130, 'xsQualityFifth', t('化神仙术达到%s级', 'Bring a Spirit spell to level %s')],
  [131, 'xsQualitySixth', t('炼虚仙术达到%s级', 'Bring a Void spell to level %s')],
  [132, 'xsQualitySeventh', t('合体仙术达到%s级', 'Bring a Union spell to level %s')],
  [133, 'xsQualityEighth', t('大乘仙术达到%s级', 'Bring a Great Vehicle spell to level %s')],
  [134, 'xsQualityNinth', t('渡劫仙术达到%s级', 'Bring a Tribulation spell to level %s')],
  [135, 'xsQualityTenth', t('真仙仙术达到%s级', 'Bring an Immortal spell to level %s')],
  [136, 'xsQualityEleventh', t('玄仙仙术达到%s级', 'Bring a Dark Immortal spell to level %s')],
  [137, 'xsQualityTwelfth', t('金仙仙术达到%s级', 'Bring a Gold Immortal spell to level %s')],
  [138, 'xsQualityThirteenth', t('太乙仙术达到%s级', 'Bring a Great Unity spell to level %s')],
  [139, 'xsQualityFourteenth', t('大罗仙术达到%s级', 'Bring a Boundless spell to level %s')],
  [140, 'guildBattleCount', t('参与联盟战%s次', 'Take part in %s alliance battles')],
  [141, 'guildBattleItem', t('在联盟战中使用道具%s次', 'Use %s items in alliance battles')],
  [142, 'djrGameOne', t('完成第一关%s次', 'Complete the first game %s time{s}')],
  [143, 'djrGameTwo', t('完成第二关%s次', 'Complete the second game %s time{s}')],
  [144, 'djrGameThree', t('完成第三关%s次', 'Complete the third game %s time{s}')],
  [145, 'djrGameFour', t('完成第四关%s次', 'Complete the fourth game %s time{s}')],
  [146, 'djrGameFive', t('完成第五关%s次', 'Complete the fifth game %s time{s}')],
  [147, 'wmzbHelpCount', t('万盟争霸援助%s次', 'Help your alliance %s time{s}')],
  [148, 'sixShenQiCount', t('获得%s片神器碎片', 'Obtain fragments of artifacts: %s')],
  [149, 'sixXinYuanCount', t('心愿成真%s次', 'Have wishes granted: %s')],
  [150, 'sixXiRangCount', t('获得%s块红色息壤', 'Obtain red living soils: %s')],
  [151, 'cardUpgrade', t('神魔升级%s次', 'Raise cards by %s level{s}')],
  [152, 'ShenQi', t('拥有%s件神器', 'Own %s artifact{s}')],
  [153, 'jiuZhouNum', t('挑战九州%s次', 'Challenge the Nine Provinces %s time{s}')],
  [154, 'xuKongNum', t('挑战虚空%s次', 'Fight in the void invasion %s time{s}')],
  [155, 'yunYouChallengeNum', t('云游挑战%s次', 'Win a challenge while roaming %s time{s}')],
  [156, 'daYuNum', t('在大禹治水中击败%s只水妖', 'Defeat %s monster{s} of the flood')],
  [157, 'buZhouNum', t('挑战不周山%s次', 'Challenge Mount Buzhou %s time{s}')],
  [158, 'guildBattleScore', t('在界盟斗法中取得%s分', 'Score %s in the duels of the sects')],
]; // prettier-ignore

const CYCLES = [EPointCycleType.FOREVER, EPointCycleType.DAILY, EPointCycleType.WEEKLY, EPointCycleType.MONTHLY];

const known = new Map<EPointKey, { id: number; condition: string }>();

/** The id of a point that never resets, plus another thousand for each cycle. */
export function pointId(key: EPointKey, cycle = EPointCycleType.FOREVER): number {
  const point = known.get(key);
  if (!point) throw new Error(`nothing is counted as "${key}"; import the module that defines this point`);
  return 1000 * (cycle - 1) + point.id;
}

export const conditionOf = (key: EPointKey): string => known.get(key)!.condition;

/** These points keep their highest value. All others are summed. */
const highest: readonly EPointKey[] = [
  'cardLevel', 'ce', 'eventId', 'qzgFeelLv', 'campTower', 'xinMo', 'shenQiLevel', 'mainTask', 'windTower', 'waterTower', 'fireTower', 'soilTower',
  'fuLingMax', 'maxStar', 'relicFloor', 'buZhouShanMax', 'dyzsBaseMax', 'hunQi', 'xkrqHurt', 'tsrqHurt', 'ldhdBattlePass',
  'shuLingLv', 'wuLingLv', 'xuanJiaLv', 'xuanJiLv', 'magicLv', 'magicSubLv', 'jmLv',
  'xsQualityFirst', 'xsQualitySecond', 'xsQualityThird', 'xsQualityFourth', 'xsQualityFifth', 'xsQualitySixth', 'xsQualitySeventh',
  'xsQualityEighth', 'xsQualityNinth', 'xsQualityTenth', 'xsQualityEleventh', 'xsQualityTwelfth', 'xsQualityThirteenth', 'xsQualityFourteenth',
]; // prettier-ignore
/** The values of these points are ids, so they show as reached or not reached. */
const steps: readonly EPointKey[] = ['eventId', 'mainTask'];

/** The table and column lookups that turn a condition's value into text, for values that aren't plain numbers. */
const spelled: Record<string, string> = {
  actorLevel: 'actorLevel_txtLevel&txtLevel_name',
};

/** Defines points. A system's own, declared in `MorePoints`, have ids of its block. */
export function points(list: readonly Counted[]): TableSource[] {
  list.forEach(([id, key, condition]) => known.set(key, { id, condition }));
  const rows = list.flatMap(([, key, txtPoint]) =>
    CYCLES.map((cycleType) => ({ id: pointId(key, cycleType), key, cycleType, txtPoint })),
  );
  return [
    table(
      EXlsName.GLOBAL_POINT,
      rows.map(({ id, key, cycleType }): PointRow => ({
        id,
        key,
        cycleType,
        txtGlobalPoint: id,
        ...(highest.includes(key) && { recordType: EPointRecordType.MAX }),
        ...(steps.includes(key) && { showType: EPointShowType.STATUS }),
        ...(spelled[key] && { _specialPoint: spelled[key] }),
      })),
      { txtGlobalPoint: EXlsName.TXT_GLOBAL_POINT, link: EXlsName.LINK_TABLE },
    ),
    table(
      EXlsName.TXT_GLOBAL_POINT,
      rows.map(({ id, txtPoint }) => ({ id, txtPoint })),
    ),
  ];
}

export default points(shared);
