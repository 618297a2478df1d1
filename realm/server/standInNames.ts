// A stand-in's name is saved in Latin letters, and sent in Chinese characters to a client that runs in Chinese.

// The lengths of the two lists have no common divisor, so no name comes twice.
const FAMILY_NAMES = Object.entries({
  Yun: '云', Ye: '叶', Gu: '顾', Lu: '陆', Su: '苏', Qin: '秦', Yan: '燕', Bai: '白', Mu: '慕', Du: '杜', Zhu: '朱', Lin: '林',
}); // prettier-ignore
const GIVEN_NAMES = Object.entries({
  fei: '飞', yao: '瑶', jin: '瑾', lan: '澜', wei: '薇', hua: '华', shu: '舒', yue: '月', xin: '心', qiu: '秋', ran: '然',
}); // prettier-ignore

const chineseNames = new Map(
  FAMILY_NAMES.flatMap(([family, xing]) => GIVEN_NAMES.map(([given, ming]) => [family + given, xing + ming] as const)),
);

export const standInName = (number: number): string =>
  FAMILY_NAMES[number % FAMILY_NAMES.length]![0] + GIVEN_NAMES[number % GIVEN_NAMES.length]![0];

/** Players can't take these names on any server, in either spelling, so `withNamesIn` never changes a player's name. */
export const isStandInName = (name: string): boolean =>
  chineseNames.has(name) || [...chineseNames.values()].includes(name);

/** Returns the data with the stand-ins' names spelt for a client's language. It doesn't change its argument. */
export const withNamesIn = <T>(language: string | undefined, data: T): T =>
  language?.startsWith('zh') ? (inChinese(data) as T) : data;

function inChinese(value: unknown): unknown {
  if (typeof value === 'string') return chineseNames.get(value) ?? value;
  if (typeof value !== 'object' || !value || ArrayBuffer.isView(value)) return value;
  if (Array.isArray(value)) return value.map(inChinese);
  return Object.fromEntries(Object.entries(value).map(([key, inner]) => [key, inChinese(inner)]));
}
