// A stand-in's name is saved in Latin letters, and sent in Chinese characters to a client that runs in Chinese. What
// groups of stand-ins are called, and what their notices say, works the same way.

// The lengths of the two lists have no common divisor, so no name comes twice.
const FAMILY_NAMES = Object.entries({
  Yun: '云', Ye: '叶', Gu: '顾', Lu: '陆', Su: '苏', Qin: '秦', Yan: '燕', Bai: '白', Mu: '慕', Du: '杜', Zhu: '朱', Lin: '林',
}); // prettier-ignore
const GIVEN_NAMES = Object.entries({
  fei: '飞', yao: '瑶', jin: '瑾', lan: '澜', wei: '薇', hua: '华', shu: '舒', yue: '月', xin: '心', qiu: '秋', ran: '然',
}); // prettier-ignore

const SECT_NAMES = {
  'Lantern Hill': '灯山宗', 'Azure Crane': '青鹤门', 'Cloud Ferry': '云渡阁', 'Cold Spring': '寒泉谷', 'Iron Bell': '铁钟寺',
  'Red Maple Hall': '丹枫堂', 'Nine Pines': '九松观', 'Moon Well': '月井宫', 'Falling Star': '落星楼', 'White Deer': '白鹿院',
  'Jade Stair': '玉阶宗', 'Thunder Drum': '雷鼓门', 'Morning Tide': '朝汐岛', 'Silent Sword': '默剑庄', 'Paper Kite': '纸鸢坊',
  'Snow Lotus': '雪莲峰', 'Old Bamboo': '老竹林', 'Gold Carp': '金鲤渡', 'Night Rain': '夜雨楼', 'Stone Ox': '石牛寨',
  'Amber Tower': '琥珀塔', 'Plum Garden': '梅园', 'Sleeping Tiger': '卧虎岗', 'River of Ink': '墨河书院',
}; // prettier-ignore

const TEAM_NAMES = {
  'Night Lanterns': '夜行灯', 'Four Ropes': '四绳客', 'Deep Divers': '探渊人', 'Last Embers': '余烬', 'Owl Watch': '枭哨',
  'Quiet Feet': '轻足', 'Salt and Iron': '盐与铁', 'Blue Wicks': '青焰', 'Second Breath': '再一息', 'Cave Swallows': '岩燕',
  'Long Shadows': '长影', 'Copper Bells': '铜铃', 'Wet Boots': '湿靴', 'Pale Moths': '白蛾', 'Knot and Hook': '结与钩',
  'Low Voices': '低语', 'Three Coins': '三文钱', 'Rust Blades': '锈刃', 'Moss Walkers': '踏苔', 'Echo Hunters': '逐响',
  'Cold Hands': '冷手', 'Lucky Rats': '福鼠', 'Bent Spears': '弯枪', 'Far Drums': '远鼓', 'Open Eyes': '不眠',
  'Old Friends': '故人', 'Grey Foxes': '灰狐', 'No Way Back': '不回头',
}; // prettier-ignore

const SECT_NOTICES = {
  'Everybody sacrifices once a day. Whoever needs something, ask.': '每日祭祀一次，缺什么尽管开口。',
  'The drum calls us at noon and at dusk. Come when you hear it.': '午时与黄昏击鼓聚众，闻声即来。',
  'We drink slowly and climb steadily. All levels are welcome.': '慢饮酒，稳登山，不问修为。',
  'Help first, ask later. That is the whole rule.': '先助人，后求助，只此一条门规。',
  'Our gate has no lock. Wipe your feet.': '山门不上锁，进门先拂尘。',
  'Bargain before you buy, and bring a friend.': '先砍价再买，记得叫上同门。',
  'Quiet by day, busy by night.': '白日清静，夜里热闹。',
  'Those who go far away: leave a word for the others.': '远行者，请留一句话。',
};

const chinese = new Map([
  ...FAMILY_NAMES.flatMap(([family, xing]) => GIVEN_NAMES.map(([given, ming]) => [family + given, xing + ming] as const)),
  ...[SECT_NAMES, TEAM_NAMES, SECT_NOTICES].flatMap((texts) => Object.entries(texts)),
]); // prettier-ignore

export const standInName = (number: number): string =>
  FAMILY_NAMES[number % FAMILY_NAMES.length]![0] + GIVEN_NAMES[number % GIVEN_NAMES.length]![0];

const from = (texts: Record<string, string>) => {
  const list = Object.keys(texts);
  return (number: number): string => list[number % list.length]!;
};

/** What groups of stand-ins are called. There are 24 names of sects and 28 of teams; the next number begins again. */
export const standInSectName = from(SECT_NAMES);
export const standInTeamName = from(TEAM_NAMES);
export const standInSectNotice = from(SECT_NOTICES);

/**
 * Players can't give these names to a character or a group on any server, in either spelling, so `withNamesIn` never
 * changes a player's name.
 */
export const isStandInName = (name: string): boolean => chinese.has(name) || [...chinese.values()].includes(name);

/** A name in Latin letters and, if it is a stand-in's, in Chinese. A search accepts both. */
export const spellingsOf = (name: string): string[] => [name, ...(chinese.has(name) ? [chinese.get(name)!] : [])];

/** Returns the data with the stand-ins' names spelt for a client's language. It doesn't change its argument. */
export const withNamesIn = <T>(language: string | undefined, data: T): T =>
  language?.startsWith('zh') ? (inChinese(data) as T) : data;

function inChinese(value: unknown): unknown {
  if (typeof value === 'string') return chinese.get(value) ?? value;
  if (typeof value !== 'object' || !value || ArrayBuffer.isView(value)) return value;
  if (Array.isArray(value)) return value.map(inChinese);
  return Object.fromEntries(Object.entries(value).map(([key, inner]) => [key, inChinese(inner)]));
}
