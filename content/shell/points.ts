import { EXlsName } from '@/config/xlsName';
import { EPointCycleType, type EPointKey, EPointRecordType, EPointShowType } from '@/shell/points/pointKeys';
import type { PointRow } from '@/shell/points/pointRows';
import { t, table, type TableSource } from '../table';

/** A point, and the text of its condition; "%s" stands for the target. */
type Counted = [key: EPointKey, condition: string];

/** The points that several systems share. Add new ones at the end, because ids derive from positions. */
const shared: Counted[] = [
  ['actorLevel', t('境界达到%s', 'Reach %s')],
  ['cardLevel', t('一位神魔升至%s级', 'Raise a card to level %s')],
  ['worldSpeak', t('在世界频道发言%s次', 'Speak in the world channel %s time{s}')],
  ['linkId', t('前往%s次', 'Go there %s time{s}')],
  ['anyCard', t('召唤%s次', 'Summon %s time{s}')],
  ['normalCard', t('普通召唤%s次', 'Summon with the soul lantern %s time{s}')],
  ['seniorCard', t('高级召唤%s次', 'Summon from the Nine Depths %s time{s}')],
  ['friendCard', t('爱心召唤%s次', 'Summon with friendship %s time{s}')],
  ['fireCard', t('火阵召唤%s次', 'Summon at the fire altar %s time{s}')],
  ['windCard', t('风阵召唤%s次', 'Summon at the wind altar %s time{s}')],
  ['waterCard', t('水阵召唤%s次', 'Summon at the water altar %s time{s}')],
  ['soilCard', t('地阵召唤%s次', 'Summon at the earth altar %s time{s}')],
  ['jfCard', t('积分召唤%s次', 'Summon with points %s time{s}')],
  ['fireJfCard', t('火阵积分召唤%s次', 'Summon with points at the fire altar %s time{s}')],
  ['windJfCard', t('风阵积分召唤%s次', 'Summon with points at the wind altar %s time{s}')],
  ['waterJfCard', t('水阵积分召唤%s次', 'Summon with points at the water altar %s time{s}')],
  ['soilJfCard', t('地阵积分召唤%s次', 'Summon with points at the earth altar %s time{s}')],
  ['payMulti', t('累计充值¥%s', 'Recharge ¥%s')],
  ['ce', t('战力达到%s', 'Reach a power of %s')],
  ['worldMapId', t('踏足%s处地界', 'Set foot in %s region{s}')],
  ['totalTower', t('登塔累计%s层', 'Climb %s tower floors in all')],
  ['guaJiSpeedUp', t('快速神游或收取%s次', 'Make %s quick travel{s} or harvest{s}')],
  ['lianDan', t('炼丹%s次', 'Brew %s batch{es} of pills')],
  ['lianQi', t('炼器%s次', 'Forge %s piece{s} of gear')],
  ['shopBuy', t('在商铺购买%s次', 'Buy %s time{s} in shops')],
  ['resource', t('挑战资源幻境%s次', 'Enter a resource mirage %s time{s}')],
  ['yunYou', t('云游%s次', 'Roam %s time{s}')],
  ['npcId', t('结识%s位仙友', 'Meet %s immortal{s}')],
  ['npcExplore', t('探索%s处洞天', 'Explore %s cave heavens')],
  ['eventId', t('主线推进至%s', 'Follow the main road to %s')],
  ['qzgFeelLv', t('奇珍阁好感达到%s级', 'Reach favour level %s at the Pavilion of Rarities')],
  ['compassNum', t('转动罗盘%s次', 'Turn the compass %s time{s}')],
  ['campTower', t('通天塔通关第%s层', 'Clear floor %s of the Tower to heaven')],
  ['campTowerNum', t('挑战通天塔%s次', 'Challenge the Tower to heaven %s time{s}')],
  ['ytFightNum', t('挑战异域战场%s次', 'Fight on the foreign field %s time{s}')],
  ['xinMo', t('战胜第%s个心魔', 'Overcome heart demon %s')],
  ['shenQiLevel', t('一件神器升至%s级', 'Raise an artifact to level %s')],
  ['danYao', t('服用丹药%s次', 'Take %s pill{s}')],
  ['xiuWeiDan', t('服用修为丹%s次', 'Take %s cultivation pill{s}')],
  ['cardNum', t('拥有%s位神魔', 'Own %s card{s}')],
  ['resonanceSlots', t('开启%s个共鸣位', 'Open %s resonance slot{s}')],
  ['lunJianNum', t('论剑%s次', 'Duel %s time{s}')],
  ['xianYuSpend', t('消耗%s仙玉', 'Spend %s immortal jade')],
  ['mainTask', t('完成主线任务%s', 'Complete main task %s')],
  ['loginDay', t('登录%s天', 'Log in on %s day{s}')],
  ['xianShuNum', t('习得%s门仙术', 'Learn %s spell{s}')],
  ['lingBaoBlue', t('拥有%s件蓝品灵宝', 'Own %s blue treasure{s}')],
  ['lingBaoPurple', t('拥有%s件紫品灵宝', 'Own %s violet treasure{s}')],
  ['lingBaoOrange', t('拥有%s件橙品灵宝', 'Own %s orange treasure{s}')],
  ['lianDanOrange', t('炼成%s枚橙品丹药', 'Brew %s orange pill{s}')],
  ['lianQiOrange', t('炼成%s件橙品装备', 'Forge %s orange piece{s} of gear')],
  ['relic', t('在求仙路上历经%s处', 'Pass %s place{s} on the Road of seekers')],
  ['windTower', t('风塔通关第%s层', 'Clear floor %s of the Wind Tower')],
  ['waterTower', t('水塔通关第%s层', 'Clear floor %s of the Water Tower')],
  ['fireTower', t('火塔通关第%s层', 'Clear floor %s of the Fire Tower')],
  ['soilTower', t('地塔通关第%s层', 'Clear floor %s of the Earth Tower')],
  ['moreCardLv', t('上阵神魔等级均达到%s', 'Bring every card of your formation to level %s')],
  ['moreShenQiLv', t('%s件神器达到指定等级', 'Bring %s artifact{s} to the required level')],
  ['campDraw', t('阵营召唤%s次', 'Summon at camp altars %s time{s}')],
  ['jzTreasure', t('九州寻宝%s次', 'Hunt for treasure in the Nine Provinces %s time{s}')],
  ['anyTreasure', t('寻宝%s次', 'Hunt for treasure %s time{s}')],
  ['shopUnlock', t('解锁%s件商品', 'Unlock %s goods')],
  ['fuLingMax', t('伏灵通关第%s层', 'Clear floor %s of the Spirit Seal')],
  ['npcPass', t('与%s位仙友切磋得胜', 'Win against %s immortal{s}')],
  ['maxStar', t('一位神魔升至%s星', 'Raise a card to %s star{s}')],
  ['normalPray', t('普通祈福%s次', 'Pray %s time{s}')],
  ['seniorPray', t('高级祈福%s次', 'Offer a great prayer %s time{s}')],
  ['pray', t('祈福%s次', 'Pray %s time{s}')],
  ['relicFloor', t('抵达求仙路第%s层', 'Reach floor %s of the Road of seekers')],
  ['syPrivilegeNum', t('享神游特权%s次', 'Use a privilege of god travel %s time{s}')],
  ['dispatchTaskNum', t('完成派遣%s次', 'Complete %s dispatch{es}')],
  ['dispatchTaskPurpleAbove', t('完成紫品以上派遣%s次', 'Complete %s dispatch{es} of violet rank or above')],
  ['dispatchTaskRefresh', t('刷新派遣%s次', 'Renew the dispatches %s time{s}')],
  ['dispatchTaskOrange', t('完成橙品派遣%s次', 'Complete %s orange dispatch{es}')],
  ['dispatchTaskRed', t('完成红品派遣%s次', 'Complete %s red dispatch{es}')],
  ['lunJianWinNum', t('论剑得胜%s次', 'Win %s duel{s}')],
  ['xinMoNum', t('挑战心魔%s次', 'Face a heart demon %s time{s}')],
  ['buZhouShanMax', t('登上不周山第%s层', 'Climb to floor %s of Mount Buzhou')],
  ['dyzsBaseMax', t('通过大禹治水第%s层', 'Clear floor %s of the flood')],
  ['lianYu', t('挑战炼狱%s次', 'Enter purgatory %s time{s}')],
  ['hunQi', t('一件魂器升至%s级', 'Raise a soul weapon to level %s')],
  ['xkrqHurt', t('对虚空来敌造成%s伤害', 'Deal %s damage to the invader from the void')],
  ['tsrqHurt', t('对太岁造成%s伤害', 'Deal %s damage to Taisui')],
  ['gather', t('采集%s次', 'Gather %s time{s}')],
  ['plunder', t('掠夺%s次', 'Plunder %s time{s}')],
  ['separationBuy', t('购买分身礼%s次', 'Buy %s gift{s} of the double')],
  ['lottery', t('抽奖%s次', 'Draw a lot %s time{s}')],
  ['activityValue', t('活跃度达到%s', 'Reach an activity of %s')],
  ['ldhdBattlePass', t('灵动战令达到%s级', 'Reach level %s of the spirit pass')],
  ['jmBargain', t('界盟砍价%s次', 'Bargain for the sect %s time{s}')],
  ['compoundFiveStar', t('合成%s位五星神魔', 'Compose %s five-star card{s}')],
  ['compoundSixStar', t('合成%s位六星神魔', 'Compose %s six-star card{s}')],
  ['compoundNineStar', t('合成%s位九星神魔', 'Compose %s nine-star card{s}')],
  ['compoundTenStar', t('合成%s位十星神魔', 'Compose %s ten-star card{s}')],
  ['compoundElevenStar', t('合成%s位十一星神魔', 'Compose %s eleven-star card{s}')],
  ['compoundTwelveStar', t('合成%s位十二星神魔', 'Compose %s twelve-star card{s}')],
  ['compoundThirteenStar', t('合成%s位十三星神魔', 'Compose %s thirteen-star card{s}')],
  ['compoundFourteenStar', t('合成%s位十四星神魔', 'Compose %s fourteen-star card{s}')],
  ['compoundFifteenStar', t('合成%s位十五星神魔', 'Compose %s fifteen-star card{s}')],
  ['dongTian', t('挑战洞天%s次', 'Fight for a cave heaven %s time{s}')],
  ['jmJiSiPersonal', t('界盟祭祀%s次', 'Make %s sacrifice{s} for the sect')],
  ['jmExcPersonal', t('界盟兑换%s次', 'Exchange %s time{s} in the sect')],
  ['shuLingLv', t('书灵殿达到%s级', 'Bring the Hall of Books to level %s')],
  ['wuLingLv', t('武灵殿达到%s级', 'Bring the Hall of Arms to level %s')],
  ['xuanJiaLv', t('玄甲殿达到%s级', 'Bring the Hall of Armour to level %s')],
  ['xuanJiLv', t('玄机殿达到%s级', 'Bring the Hall of Secrets to level %s')],
  ['magicLv', t('界盟心法达到%s级', 'Reach level %s of the sect’s teaching')],
  ['magicSubLv', t('一门心法达到%s级', 'Bring one teaching to level %s')],
  ['dcFightNum', t('道场挑战%s次', 'Fight on the muster ground %s time{s}')],
  ['jmAssistNum', t('协助同盟%s次', 'Help members of the sect %s time{s}')],
  ['jmJiSiPublic', t('全盟祭祀%s次', 'The sect makes %s sacrifice{s}')],
  ['jmExcPublic', t('全盟兑换%s次', 'The sect exchanges %s time{s}')],
  ['jmActivityPublic', t('全盟活跃达到%s', 'The sect reaches an activity of %s')],
  ['jmLv', t('界盟达到%s级', 'The sect reaches level %s')],
  ['jmzzOpenNum', t('界盟战中驱散%s处迷雾', 'Clear the fog from %s place{s} in the sect war')],
  ['payRecord', t('累计充值¥%s', 'Recharge ¥%s in all')],
  ['payDay', t('充值%s天', 'Recharge on %s day{s}')],
  ['dailyTaskActivity', t('每日活跃达到%s', 'Reach a daily activity of %s')],
  ['weeklyTaskActivity', t('每周活跃达到%s', 'Reach a weekly activity of %s')],
  ['gainFiveStar', t('获得%s位五星神魔', 'Receive %s five-star card{s}')],
  ['shenYouNum', t('神游%s次', 'Travel as a god %s time{s}')],
  ['lxysNum', t('摇动玉树%s次', 'Shake the jade tree %s time{s}')],
  ['resourceNum', t('扫荡资源幻境%s次', 'Sweep a resource mirage %s time{s}')],
  ['qmsyNum', t('全服神游令达到%s枚', 'Reach %s token{s} of god travel on your server')],
  ['yuanDanCount', t('元旦活动参与%s次', 'Join in at New Year %s time{s}')],
  ['xsQualityFirst', t('炼气仙术达到%s级', 'Bring a Breath spell to level %s')],
  ['xsQualitySecond', t('筑基仙术达到%s级', 'Bring a Foundation spell to level %s')],
  ['xsQualityThird', t('金丹仙术达到%s级', 'Bring a Golden Core spell to level %s')],
  ['xsQualityFourth', t('元婴仙术达到%s级', 'Bring a Nascent Soul spell to level %s')],
  ['xsQualityFifth', t('化神仙术达到%s级', 'Bring a Spirit spell to level %s')],
  ['xsQualitySixth', t('炼虚仙术达到%s级', 'Bring a Void spell to level %s')],
  ['xsQualitySeventh', t('合体仙术达到%s级', 'Bring a Union spell to level %s')],
  ['xsQualityEighth', t('大乘仙术达到%s级', 'Bring a Great Vehicle spell to level %s')],
  ['xsQualityNinth', t('渡劫仙术达到%s级', 'Bring a Tribulation spell to level %s')],
  ['xsQualityTenth', t('真仙仙术达到%s级', 'Bring an Immortal spell to level %s')],
  ['xsQualityEleventh', t('玄仙仙术达到%s级', 'Bring a Dark Immortal spell to level %s')],
  ['xsQualityTwelfth', t('金仙仙术达到%s级', 'Bring a Gold Immortal spell to level %s')],
  ['xsQualityThirteenth', t('太乙仙术达到%s级', 'Bring a Great Unity spell to level %s')],
  ['xsQualityFourteenth', t('大罗仙术达到%s级', 'Bring a Boundless spell to level %s')],
  ['guildBattleCount', t('参与联盟战%s次', 'Take part in %s alliance battles')],
  ['guildBattleItem', t('在联盟战中使用道具%s次', 'Use %s items in alliance battles')],
  ['djrGameOne', t('完成第一关%s次', 'Complete the first game %s time{s}')],
  ['djrGameTwo', t('完成第二关%s次', 'Complete the second game %s time{s}')],
  ['djrGameThree', t('完成第三关%s次', 'Complete the third game %s time{s}')],
  ['djrGameFour', t('完成第四关%s次', 'Complete the fourth game %s time{s}')],
  ['djrGameFive', t('完成第五关%s次', 'Complete the fifth game %s time{s}')],
  ['wmzbHelpCount', t('万盟争霸援助%s次', 'Help your alliance %s time{s}')],
  ['sixShenQiCount', t('获得%s片神器碎片', 'Obtain fragments of artifacts: %s')],
  ['sixXinYuanCount', t('心愿成真%s次', 'Have wishes granted: %s')],
  ['sixXiRangCount', t('获得%s块红色息壤', 'Obtain red living soils: %s')],
  ['cardUpgrade', t('神魔升级%s次', 'Raise cards by %s level{s}')],
  ['ShenQi', t('拥有%s件神器', 'Own %s artifact{s}')],
  ['jiuZhouNum', t('挑战九州%s次', 'Challenge the Nine Provinces %s time{s}')],
  ['xuKongNum', t('挑战虚空%s次', 'Fight in the void invasion %s time{s}')],
  ['yunYouChallengeNum', t('云游挑战%s次', 'Win a challenge while roaming %s time{s}')],
  ['daYuNum', t('在大禹治水中击败%s只水妖', 'Defeat %s monster{s} of the flood')],
  ['buZhouNum', t('挑战不周山%s次', 'Challenge Mount Buzhou %s time{s}')],
  ['guildBattleScore', t('在界盟斗法中取得%s分', 'Score %s in the duels of the sects')],
]; // prettier-ignore

const CYCLES = [EPointCycleType.FOREVER, EPointCycleType.DAILY, EPointCycleType.WEEKLY, EPointCycleType.MONTHLY];

const known = new Map<EPointKey, { id: number; condition: string }>();

/** The id of a point that never resets, plus another thousand for each cycle. */
export function pointId(key: EPointKey, cycle = EPointCycleType.FOREVER): number {
  const point = known.get(key);
  if (!point) throw new Error(`nothing is counted as "${key}"`);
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

/** Defines points. A system's own, declared in `MorePoints`, begin with an id of its block. */
export function points(firstId: number, list: readonly Counted[]): TableSource[] {
  list.forEach(([key, condition], index) => known.set(key, { id: firstId + index, condition }));
  const rows = list.flatMap(([key, txtPoint]) =>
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

export default points(1, shared);
