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

const WISHES = {
  'May every lantern find its way home.': '愿每一盏灯都找到回家的路。',
  'Peace to all who climb tonight.': '愿今夜登山的人都平安。',
  'May your pills never burn.': '愿你的丹炉从不糊底。',
  'To my sect: we will laugh about all this one day.': '致我的宗门：总有一天，我们会笑着说起这些。',
  'A warm lamp for everybody who is far away.': '为远行的人点一盏暖灯。',
  'I wish for one quiet breakthrough.': '只求一次安安静静的突破。',
  'May the moon be round and the soup hot.': '愿月常圆，汤常热。',
  'Health to the old, courage to the young.': '愿老者安康，少者无畏。',
  'If you read this, you are not alone.': '读到这里的人，你并不孤单。',
  'May the next summons be the one you love.': '愿下一次召唤，便是你心心念念的那位。',
  'Long life to my grumpy fire fox.': '愿我家坏脾气的火狐长命百岁。',
  'Let the flood sleep for another year.': '愿洪水再睡一年。',
  'Good luck to whoever fights heart demons tonight.': '祝今夜战心魔的人好运。',
  'May your sword stay sharp and unused.': '愿你的剑常利，却不必出鞘。',
  'A thousand steps, and a friend on each.': '愿千级石阶，级级有友相伴。',
  'For my master, who pretends not to like sweets.': '给我那假装不爱吃甜的师父。',
  'May the rain fall on the fields only.': '愿雨只落在田里。',
  'I came for the firecrackers and stayed for the people.': '为爆竹而来，为人情而留。',
  'May no letter arrive too late.': '愿天下的信，都不迟到。',
  'Brighter than last year!': '要比去年更亮！',
  'To the stranger who healed me in the valley: thank you.': '致谷中救我的陌生人：多谢。',
  'May the old tower stand and the young ones climb.': '愿古塔长立，后辈常登。',
  'One wish for me, two for you.': '许我一愿，许你两愿。',
  'May your rivals be honest and your friends loud.': '愿对手坦荡，朋友热闹。',
  'Let us all wake up stronger tomorrow.': '愿明朝醒来，人人更强一分。',
  'A full purse and an empty sickbed.': '愿钱袋常满，病榻常空。',
  'May the cranes bring good news.': '愿白鹤衔来喜讯。',
  'I will pass the tribulation. Wish me a small cloud.': '我要渡劫了，祝我头顶的云小一点。',
  'Sweet dreams, Nine Provinces.': '九州，好梦。',
  'May every seed that was planted tonight grow.': '愿今夜种下的，都能发芽。',
  'For my sister, who sees the same moon.': '给同看一轮月的妹妹。',
  'Less thunder, more dumplings.': '少些天雷，多些饺子。',
  'May those who seek find, and those who find share.': '愿寻者得，得者分享。',
  'Here hangs the wish of a very small turtle.': '这里挂着小乌龟的心愿。',
  'To all who lost today: tomorrow has its own dawn.': '致今日落败的人：明天自有黎明。',
  'May the river carry our worries away.': '愿河水带走忧愁。',
  'Keep the lamp on. I am almost there.': '灯别熄，我快到了。',
  'Ten years on this mountain, and still surprised.': '上山十年，依旧处处惊喜。',
  'May kindness be the strongest art.': '愿善意是最强的法术。',
  'Jade for the poor, sleep for the rich.': '愿贫者得玉，富者得眠。',
  'A wish for rain, a wish for sun, and one for you.': '一愿雨，一愿晴，一愿你好。',
  'May we all meet again under these lanterns.': '愿我们年年灯下重逢。',
  'Whoever guards the gate tonight: tea is coming.': '今夜守门的人：茶马上就到。',
  'Let the bells ring for everybody.': '愿钟声为每个人而响。',
};

const chinese = new Map([
  ...FAMILY_NAMES.flatMap(([family, xing]) => GIVEN_NAMES.map(([given, ming]) => [family + given, xing + ming] as const)),
  ...[SECT_NAMES, TEAM_NAMES, SECT_NOTICES, WISHES].flatMap((texts) => Object.entries(texts)),
]); // prettier-ignore

/**
 * The characters of these texts that traditional Chinese writes in another way. The content build's converter would take
 * longer to load than the rest of the realm.
 */
const SIMPLIFIED =
  '云叶顾陆苏飞瑶澜华灯鹤门阁铁钟枫观宫楼阶岛剑庄纸鸢莲鲤园卧岗书绳渊余烬枭轻盐与长铜铃湿结钩语钱锈响弯' +
  '枪远头么尽开时黄击众闻声来饮稳问为后条规锁进尘价买记静里热闹请话愿盏炉从总们会着说这点圆汤无读并单唤' +
  '坏气岁战运却级给装爱师迟谢辈许两对荡强满衔讯顶梦种发轮饺寻挂乌龟败带忧别旧处惊术贫马个';
const TRADITIONAL =
  '雲葉顧陸蘇飛瑤瀾華燈鶴門閣鐵鐘楓觀宮樓階島劍莊紙鳶蓮鯉園臥崗書繩淵餘燼梟輕鹽與長銅鈴溼結鉤語錢鏽響彎' +
  '槍遠頭麼儘開時黃擊眾聞聲來飲穩問為後條規鎖進塵價買記靜裡熱鬧請話願盞爐從總們會著說這點圓湯無讀並單喚' +
  '壞氣歲戰運卻級給裝愛師遲謝輩許兩對蕩強滿銜訊頂夢種發輪餃尋掛烏龜敗帶憂別舊處驚術貧馬個';

const traditional = new Map(
  [...chinese].map(([name, text]) => [
    name,
    Array.from(text, (character) => TRADITIONAL[SIMPLIFIED.indexOf(character)] ?? character).join(''),
  ]),
);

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
/** What they write at a festival. */
export const standInWishes: readonly string[] = Object.keys(WISHES);

/**
 * Players can't give these names to a character or a group on any server, in any spelling, so `withNamesIn` never
 * changes a player's name.
 */
export const isStandInName = (name: string): boolean =>
  chinese.has(name) || [chinese, traditional].some((texts) => [...texts.values()].includes(name));

/** A name in Latin letters and, if it is a stand-in's, in Chinese. A search accepts all. */
export const spellingsOf = (name: string): string[] =>
  chinese.has(name) ? [name, chinese.get(name)!, traditional.get(name)!] : [name];

/** Returns the data with the stand-ins' names spelt for a client's language. It doesn't change its argument. */
export const withNamesIn = <T>(language: string | undefined, data: T): T =>
  language?.startsWith('zh') ? (spelt(data, language === 'zh' ? chinese : traditional) as T) : data;

/** A quoted text in JSON, also in JSON that is itself quoted. */
const QUOTED = /(?<=")[A-Z][^"\\]*(?=\\*")/g;

function spelt(value: unknown, texts: ReadonlyMap<string, string>): unknown {
  // Battles and records are sent as JSON texts.
  if (typeof value === 'string')
    return /^[[{]/.test(value)
      ? value.replaceAll(QUOTED, (text) => texts.get(text) ?? text)
      : (texts.get(value) ?? value);
  if (typeof value !== 'object' || !value || ArrayBuffer.isView(value)) return value;
  if (Array.isArray(value)) return value.map((inner) => spelt(inner, texts));
  return Object.fromEntries(Object.entries(value).map(([key, inner]) => [key, spelt(inner, texts)]));
}
