// The texts of the war's dialogs. The map has its own.
import { EXlsName } from '@/config/xlsName';
import { EStatusCode } from '@/core/constants/statusCode';
import { t, table, texts } from '../../table';

export const entrance = texts({
  LYZMWARMAIN_1: t('本周战事 %s', 'This war: %s left'),
  LYZMWARMAIN_2: t('%s后可出战', 'Attacks begin in %s'),
  LYZMWARMAIN_3: t('出战时限 %s', 'Attack within %s'),
  LYZMWARMAIN_4: t('%s后再燃战火', 'The next war begins in %s'),
  LYZMWARMAIN_5: t('战事未启', 'The war has not begun'),
  ZMWAR_ENTER: t('赴战场', 'To the field'),
  ZMWAR_RESULT: t('看战果', 'The outcome'),
  ZMWAR_DETAILS: t('详情', 'Guide'),
  ZMWAR_NO_BANNERS: t('尚无界盟竖起战旗', 'No sect has raised its banner yet'),
});

export const building = texts({
  LYZMWARBUID_0: [t('驻防', 'Station'), t('查看', 'Look'), t('迁至此处', 'Move here'), t('进攻', 'Attack'), t('打开', 'Open')],
  LYZMWARBUID_3: t('驻军 %s队　战力 %s', 'Groups: %s   Power: %s'),
  LYZMWARBUID_6: t('选择出战小队', 'Who attacks?'),
  LYZMWARBUID_11: t('%s生效中', '%s at work'),
  LYZMWARBUID_12: t('剩余 %s', '%s left'),
  LYZMWARBUID_13: t('荆棘环伺，伤上加伤', 'Thorns will hurt you'),
  LYZMWARBUID_24: t('守阵灵兽护佑中，刀剑难入', 'The guardian shields this place'),
  LYZMWARBUID_26: t('参战界盟已满，下周请早', 'All places in this war are taken'),
  LYZMWARBUID_28: t('守阵灵兽气血 %s', 'Health of the guardian: %s'),
  LYZMWARBUID_29: t('剩%s/%s', '%s/%s left'),
  LYZMWARBUID_30: t('不明', 'unknown'),
  LYZMWARBUID_OPEN: t('周五起若无队驻守，失所之盟可径自入主', 'From Friday on it needs a group, or others move in'),
  LYZMWARBUID_31: t('旧局已收，新局未开。稍候片刻', 'The field is being cleared. Come back at the beginning of the war'),
  LYZMWARBUID_32: t('本盟未达参战条件：界盟2级，成员5人', 'Your sect cannot take part yet: it needs level 2 and 5 members'),
  ZMWAR_GUARD_BONUS: t('驻军加成', 'Strength in numbers'),
  ZMWAR_NO_GUARD: t('无人驻防，故无加成', 'Nobody holds it, so nobody is stronger for it'),
  ZMWAR_ITEMS: t('可用之物', 'Of use here'),
  ZMWAR_NO_USE: t('战囊中没有可用于此处之物', 'Nothing in your war bag is of use here'),
  ZMWAR_TOWER_FLOOR: t('驻防所需战力', 'Power needed to hold it'),
}); // prettier-ignore

export const groups = texts({
  LYFORMATION_9: t('已安排妥当', 'It is arranged'),
  ZMWAR_GROUP: t('第%s队', 'Group %s'),
  ZMWAR_GROUP_EMPTY: t('尚未布阵', 'Nobody stands in it'),
  ZMWAR_GROUP_EDIT: t('布阵', 'Arrange'),
  ZMWAR_GROUP_BACK: t('召回', 'Recall'),
  ZMWAR_GROUP_AWAY: t('驻守在外', 'On guard'),
  ZMWAR_GROUP_HERE: t('驻守于此', 'On guard here'),
  ZMWAR_GROUP_FALLEN: t('全员重伤，零点痊愈', 'Down until midnight'),
  ZMWAR_GROUP_WEAK: t('战力不足', 'Too weak for it'),
  ZMWAR_GROUP_READY: t('可出战', 'Ready'),
  ZMWAR_GROUP_PICK: t('请先选择小队', 'Choose a group first'),
  ZMWAR_GROUP_BUSY: t('该小队驻守在外，先将其召回', 'This group is on guard. Call it back first'),
  ZMWAR_GROUP_STATION: t('驻防', 'Station'),
  ZMWAR_NO_GROUPS: t('此处无人驻防', 'Nobody holds this place'),
  ZMWAR_HIDDEN_GROUPS: t('一叶障目，难辨虚实', 'A leaf hides everything. You cannot tell who is here'),
  ZMWAR_POWER: t('战力 %s', 'Power %s'),
  ZMWAR_GROUP_HINT: t('伤势会带入下一战，零点痊愈。', 'Wounds last until midnight.'),
});

export const bags = texts({
  LYZMWARBAG_0: t('请在战场上点选山门或高塔，再行使用', 'Tap a gate or a tower on the map to use it there'),
  LYZMWARBAG_1: t('荆棘已在山门四周生根', 'Thorns take root around your gate'),
  LYZMWARBAG_2: t('雾中显出了几处踪迹', 'The fog gives away some of its secrets'),
  LYZMWARBAG_3: t('无须动用，危急时自会落下', 'It needs no hand. It comes down when your gate is in danger'),
  LYZMWARBAG_5: t('战囊', 'War bag'),
  LYZMWARBAOKU_0: t('宝匣录', 'Boxes'),
  LYZMWARJMBAG_0: t('盟库', "The sect's bag"),
  LYZMWARBBOX_0: t('宝匣', 'Box'),
  LYITEMDETAIL_11: t('持有：', 'Held: '),
  ZMWAR_NO_BOXES: t('尚无人打开宝匣', 'Nobody has opened a box yet'),
  ZMWAR_EMPTY_TROVE: t('盟库空空。打开盟匣，所得归众人', "Nothing yet. Whatever a sect's box holds comes here"),
  ZMWAR_TROVE_NOTE: t('战事结束时，所藏由全盟均分。', 'When the war is over, everybody gets a share.'),
  ITEMDETAIL2_0: t('雾中已无未知的山门', 'There are no more gates to find in the fog'),
  ITEMDETAIL2_1: t('雾中已无未知的高塔', 'There are no more towers to find in the fog'),
});

export const outcomes = texts({
  LYZMWARSUCCESS_0: t('七夜鏖战，唯我盟旗不倒！', 'After seven nights yours is the last banner that stands!'),
  LYZMWARFAILURE_0: t('第%s轮，山门为[%s]%s所破。', 'In round %s your gate fell to [%s] %s.'),
  LYZMWARFAILURE_1: t('第%s轮，山门随大地一同崩落。', 'In round %s your gate went down with the land beneath it.'),
  ZMWAR_OVER: t('战事已歇', 'The war is over for you'),
  ZMWAR_WON: t('盟旗不倒', 'The last banner'),
  ZMWAR_FALLEN: t('昨夜陨落', 'Fallen last night'),
  ZMWAR_NOBODY_FELL: t('昨夜无人陨落', 'Nobody fell last night'),
  ZMWAR_ROUND: t('第%s轮', 'Round %s'),
  ZMWAR_TAKEN: t('此地已破！', 'The place has fallen!'),
  PFFIGHTTITLEWAR_0: t('已击溃%s队', 'Groups routed: %s'),
});

export const records = texts({
  LYZMWARRECORD_0: t('进攻得胜', 'Attack won'),
  LYZMWARRECORD_1: t('进攻失利', 'Attack lost'),
  LYZMWARRECORD_2: t('守住', 'Held'),
  LYZMWARRECORD_3: t('防守失利', 'Defence lost'),
  LYZMWARRECORD_6: t('战报', 'War record'),
  ZMWAR_FIGHTS: t('战斗', 'Fights'),
  ZMWAR_ITEM_LOG: t('道具', 'Items'),
  ZMWAR_NO_FIGHTS: t('刀兵未起', 'No blades have crossed yet'),
  ZMWAR_NO_ITEMS: t('尚无人动用战争道具', 'Nobody has used an item yet'),
  LYZMWARTASK_0: t('开疆任务', 'Into the fog'),
  LYZMWARTASK_2: t('迷雾散尽，此地再无未知之处', 'The last fog is gone, and with it the last task'),
  LYZMWARBUFF_1: t('山门与高塔，各有所倚。', 'Gates and towers have their own strengths.'),
  ZMWAR_BUFFS: t('地利', 'Strengths'),
});

const standings = texts({
  LYGMINFORANKTITLE: t('战功榜', 'Standings'),
  LYGMINFORANKTITLE2: t('灵兽气血', 'Guardian'),
  LYGMINFORANKTITLE3: t('高塔', 'Towers'),
  LYGMINFORANKTITLE4: t('战功', 'Deeds'),
  LYGMINFORANKTITLE5: t('奖励', 'Rewards'),
  LYGMINFORANKTITLE6: t('我的排名 ', 'Your rank: '),
  LYGMINFORANKTITLE7: t('未上榜', 'none yet'),
  LYGMINFORANKTITLE8: t('界盟', 'Sect'),
  LYGMINFORANKTITLE9: t('道友', 'Player'),
  LYGMINFOPICTURETITLE: t('图鉴', 'What stands on the map'),
  LYJMINFORANKREWARDS_0: t('留至最后%s席', 'Top %s'),
  ZMWAR_SECTS: t('界盟', 'Sects'),
  ZMWAR_PLAYERS: t('个人', 'Players'),
  ZMWAR_NO_RANKS: t('胜负未分，榜上无名', 'Nobody has earned a place yet'),
  ZMWAR_OVERVIEW: t('界盟战', 'The sect war'),
  ZMWAR_PICTURES: t('图鉴', 'Pictures'),
  ZMWAR_RULES: t('规则', 'Rules'),
});
export default standings;

/** The overview's paragraphs, and the entries of the guide in the order of the pictures in `ruleIcon`. */
const overview = [
  t('每周日10:00开战，周六22:00收兵。各盟占一座山门，迷雾中另有高塔与宝匣。', 'The war runs from Sunday, 10:00, to Saturday, 22:00. Every sect has a gate, and the fog hides towers and boxes.'),
  t('点燃火把驱散迷雾。击溃敌军可得护阵值，用以打开宝匣。', 'Torches drive away the fog. Whoever routs enemy groups earns protection, which opens the boxes.'),
  t('每晚22:00，半数山门随大地崩落。被标记者须及早迁往空门，否则就此出局。', 'Each night at 22:00 half of the gates fall with their land. Whoever is marked must move to a free one in time, or is out.'),
  t('小队伤势带入下一战，零点痊愈。守军越多，人人越强。', 'Wounds last until midnight. The more groups hold a place, the stronger is each of them.'),
]; // prettier-ignore
export const GUIDE_PICTURES = ['build3', 'build1', 'build4', 'box', 'jmBox', 'fog'].map((name) => `warPlaces:${name}`);
const guide = [
  [t('山门', 'Gate'), t('界盟的根基，由灵兽镇守。气血耗尽，山门即破。', 'The home of a sect, with a beast on guard. It falls when the beast does.')],
  [t('空门', 'Free gate'), t('无主之地。护法以上可率众迁入。', 'It belongs to nobody. Protectors and higher ranks can move the sect here.')],
  [t('高塔', 'Tower'), t('谁驻防，便归谁。占得越多，盟榜越高。', 'It belongs to whoever holds it, and counts in the standings.')],
  [t('宝匣', 'Box'), t('以护阵值打开，所得归你。', 'Protection opens it, and you keep what is in it.')],
  [t('盟匣', "Sect's box"), t('所得归入盟库，战后均分。', 'Its contents go to the whole sect, and are shared after the war.')],
  [t('迷雾', 'Fog'), t('只有相邻之处可以驱散。', 'It can only be driven away next to open land.')],
]; // prettier-ignore

export const rules = table(EXlsName.TXT_DESC, [{ id: 260, source: [overview], source3: [guide] } as never]);

export const strengths = table(EXlsName.TXT_DESC, [
  { id: 104003, name: t('守阵灵兽', 'Guardian'), rule: t('气血跌破一半时，护佑山门两小时，每日一次。', 'When half of its health is gone, it shields the gate for two hours, once a day.') },
  { id: 104004, name: t('众志成城', 'Strength in numbers'), rule: t('同处驻军每多一队，守军攻防更盛。', 'Every further group makes all that hold the same place stronger.') },
  { id: 104005, name: t('玄甲天幕', 'Shell of heaven'), rule: t('山门将破时自行落下，护住众人两小时。', 'It comes down when the gate is about to fall, and covers it for two hours.') },
  { id: 104006, name: t('荆棘环城', 'Ring of thorns'), rule: t('来犯者每战额外失去一成气血。', 'Attackers lose another tenth of their health in every fight.') },
]); // prettier-ignore

export const statusCodes = table(EXlsName.RC, [
  { id: EStatusCode.WAR_GROUP_BUSY, type: 0, txt: t('该小队驻守在外', 'This group is on guard elsewhere') },
  { id: EStatusCode.WAR_GROUP_WEAK, type: 0, txt: t('该小队战力不足', 'This group is too weak for it') },
  {
    id: EStatusCode.WAR_CLOSED,
    type: 0,
    txt: t('每日10:00至22:00方可出战', 'Attacks are possible from 10:00 to 22:00'),
  },
]);
