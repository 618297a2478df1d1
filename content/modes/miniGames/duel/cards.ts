import { CAMPTYPE } from '@/cards/cardTypes';
import { EXlsName } from '@/config/xlsName';
import { EBagType } from '@/core/constants/bagTypes';
import { items } from '../../../items/items';
import { languagesOf, t, table } from '../../../table';
import { skillId, type SkillName, skillText } from './skills';

type Card = [
  id: number,
  name: string,
  icon: string,
  quality: number,
  figure: number[],
  skills: SkillName[],
  desc: string,
];

/** Ten cards for each camp. The numbers are those of the upper, left, lower and right side. */
const camps: [camp: CAMPTYPE, cards: Card[]][] = [
  // Soil holds what it has: armour, and stones thrown from afar.
  [CAMPTYPE.DI, [
    [103001, t('石蟾', 'Stone toad'), 'frog', 2, [6, 4, 5, 5], ['volley'], t('舌头够得着隔壁的棋盘。', 'Its tongue reaches the next table.')],
    [103002, t('驮山龟', 'Hill turtle'), 'tortoise', 2, [3, 5, 7, 4], ['armor'], t('背上那座山是它自己搬来的。', 'It carried that hill there by itself.')],
    [103003, t('搬山蚁', 'Digger ant'), 'ant', 2, [6, 4, 3, 5], ['swap'], t('见到比自己大的，就想搬走。', 'Whatever is bigger than itself, it wants to move.')],
    [103004, t('犟牛', 'Stubborn ox'), 'bull', 2, [7, 6, 2, 5], ['trample'], t('它认得回头路，只是不走。', 'It knows the way back. It just refuses.')],
    [103005, t('穿山兽', 'Burrower'), 'mole', 2, [4, 6, 4, 5], ['charge'], t('直线最短，哪怕中间隔着一座山。', 'The shortest way is straight, mountain or not.')],
    [103006, t('铁背犀', 'Iron rhino'), 'rhinoceros-horn', 3, [5, 6, 3, 6], ['armor'], t('近视，所以对谁都客气不起来。', 'Short-sighted, and rude to everybody alike.')],
    [103007, t('守陵熊', 'Tomb bear'), 'bear-head', 3, [5, 7, 5, 3], ['menace'], t('冬天睡觉，其余时候也睡。', 'It sleeps all winter, and most of the summer.')],
    [103008, t('投石猿', 'Slinger'), 'gorilla', 4, [7, 3, 6, 6], ['volley'], t('百发百中，只是从不告诉你瞄的是什么。', 'It never misses. It just never says what it aimed at.')],
    [103009, t('巨象', 'Old mammoth'), 'mammoth', 4, [7, 7, 3, 5], ['trample'], t('走过的地方，后来都成了路。', 'Where it has walked there are roads now.')],
    [103010, t('玄甲龙龟', 'Dragon turtle'), 'turtle-shell', 5, [7, 3, 7, 4], ['armor', 'swap'], t('它不急。棋盘也不过是块小石头。', 'It is in no hurry. The board is only a small stone.')],
  ]],
  // Water changes places and wears the others down.
  [CAMPTYPE.SHUI, [
    [103011, t('横行蟹', 'Sidler crab'), 'crab', 2, [3, 7, 2, 7], ['charge'], t('从没正面看过谁一眼。', 'It has never looked anybody in the face.')],
    [103012, t('水母灯', 'Lantern jelly'), 'jellyfish', 2, [4, 6, 5, 4], ['hex'], t('好看，但别摸。', 'Lovely to look at. Do not touch.')],
    [103013, t('泥鳅精', 'Loach imp'), 'eel', 2, [7, 4, 5, 4], ['dodge'], t('昨天抓住过它一次，也许。', 'Somebody caught it yesterday. Perhaps.')],
    [103014, t('海马信使', 'Tide courier'), 'seahorse', 2, [6, 3, 5, 4], ['swap'], t('信总能送到，只是人不在原处了。', 'The letter always arrives. You are the one who has moved.')],
    [103015, t('苍鹭', 'Grey heron'), 'heron', 2, [4, 5, 4, 6], ['pierce'], t('站了一整天，只为那一下。', 'It stood there all day for that one peck.')],
    [103016, t('寒潭鲨', 'Cold shark'), 'shark-jaws', 3, [6, 4, 5, 5], ['frenzy', 'crush'], t('闻到一滴犹豫，就会游过来。', 'It can smell one drop of doubt.')],
    [103017, t('八臂客', 'Eight arms'), 'octopus', 3, [3, 5, 6, 5], ['swap'], t('同时下八盘棋，从不认错棋盘。', 'It plays eight games at once and never mixes them up.')],
    [103018, t('潮声鲸', 'Tide whale'), 'whale-tail', 4, [5, 6, 7, 3], ['hex', 'menace'], t('它一翻身，沿海的钟都响。', 'When it turns over, every bell on the coast rings.')],
    [103019, t('吞舟鱼', 'Boat eater'), 'fish-monster', 4, [7, 3, 5, 7], ['devour'], t('吞下的船里，据说还有人在打牌。', 'They say there are still people playing cards inside.')],
    [103020, t('沧海蛟', 'Sea serpent'), 'sea-serpent', 5, [7, 3, 5, 6], ['swap', 'menace'], t('海有多深，它就有多长。', 'It is exactly as long as the sea is deep.')],
  ]],
  // Fire goes on from one victim to the next.
  [CAMPTYPE.HUO, [
    [103021, t('火狐', 'Fire fox'), 'fox-head', 2, [6, 5, 4, 5], ['pierce'], t('尾巴是灯，也是引线。', 'Its tail is a lamp, and a fuse.')],
    [103022, t('炎蝎', 'Ember scorpion'), 'scorpion', 2, [7, 4, 4, 6], ['sting'], t('它不惹事，事却总来惹它。', 'It never starts a fight. Fights start near it.')],
    [103023, t('爆竹猴', 'Cracker monkey'), 'monkey', 2, [4, 6, 4, 5], ['frenzy', 'crush'], t('一天过三百六十五次年。', 'It is New Year’s Eve, every day.')],
    [103024, t('赤鬃马', 'Red mane'), 'horse-head', 2, [7, 4, 4, 5], ['trample'], t('跑过的草地，来年才长得好。', 'Grass grows best where it ran last year.')],
    [103025, t('烟狸', 'Smoke cat'), 'cat', 2, [7, 6, 3, 4], ['smoke', 'curse'], t('你以为抱住了，其实只抱住了味道。', 'You think you hold it, and all you hold is the smell.')],
    [103026, t('炉中虎', 'Furnace tiger'), 'tiger-head', 3, [7, 4, 3, 7], ['trample'], t('打铁的都认得它，它不认得打铁的。', 'Every smith knows it. It knows no smith.')],
    [103027, t('火鼠王', 'Salamander'), 'salamander', 3, [3, 6, 5, 5], ['rally'], t('它一进门，满屋的人都坐直了。', 'When it walks in, everybody sits up.')],
    [103028, t('焚风狮', 'Ash lion'), 'lion', 4, [6, 6, 3, 6], ['frenzy', 'crush'], t('吼一声，棋子自己往后退。', 'It roars, and the cards shuffle backwards.')],
    [103029, t('九首蛇', 'Nine-headed snake'), 'hydra', 4, [6, 6, 6, 3], ['pierce'], t('九个脑袋，只有一个主意：咬软的。', 'Nine heads and one idea: bite where it is soft.')],
    [103030, t('赤霄龙', 'Red dragon'), 'dragon-head', 5, [8, 5, 3, 7], ['trample', 'menace'], t('它来过的夜里，没人需要点灯。', 'Nobody needs a lamp on the nights it comes.')],
  ]],
  // Wind never stays where it was put.
  [CAMPTYPE.FENG, [
    [103031, t('报信燕', 'Herald swallow'), 'swallow', 2, [4, 4, 5, 5], ['rally'], t('坏消息它也唱着说。', 'It sings the bad news too.')],
    [103032, t('偷灯雀', 'Lamp thief'), 'hummingbird', 2, [5, 5, 4, 4], ['swap'], t('它没偷，它只是换了个地方放。', 'It stole nothing. It put things elsewhere.')],
    [103033, t('夜枭', 'Night owl'), 'owl', 2, [5, 6, 5, 5], ['volley'], t('白天看不见你，晚上你看不见它。', 'By day it can’t see you. By night it is the other way round.')],
    [103034, t('风狼', 'Wind wolf'), 'wolf-head', 2, [7, 5, 3, 7], ['prowl'], t('从不在同一块石头上嚎两次。', 'It never howls from the same rock twice.')],
    [103035, t('纸鸢蝠', 'Kite bat'), 'bat', 2, [6, 5, 5, 5], ['dodge'], t('线断了以后，它才会飞。', 'It learned to fly when the string broke.')],
    [103036, t('追云鹿', 'Cloud stag'), 'stag-head', 3, [6, 5, 5, 6], ['charge'], t('追了一辈子云，追上时下了雨。', 'It chased a cloud for years. When it caught up, it rained.')],
    [103037, t('刀羽鹤', 'Blade crane'), 'swan', 3, [5, 7, 5, 6], ['volley'], t('落下一根羽毛，有人赔了一张桌子。', 'It dropped one feather, and somebody paid for a table.')],
    [103038, t('唤雨蜻蜓', 'Rain caller'), 'dragonfly', 4, [7, 5, 6, 5], ['redraw'], t('它低飞的时候，客人就该来了。', 'When it flies low, guests are on their way.')],
    [103039, t('逐日鹰', 'Sun eagle'), 'eagle-head', 4, [7, 5, 6, 7], ['prowl'], t('太阳下山，它才肯歇脚。', 'It rests when the sun does, and not before.')],
    [103040, t('鲲鹏', 'Roc'), 'eagle-emblem', 5, [7, 5, 7, 6], ['volley', 'charge'], t('翅膀扇一下，对面就换了天气。', 'One beat of its wings, and the weather changes sides.')],
  ]],
]; // prettier-ignore

export const FIRST_CARD = 103001;

export const duelCards = camps.flatMap(([camp, cards]) =>
  cards.map(([id, name, icon, quality, figure, skills, desc]) => ({
    id,
    camp,
    name,
    icon,
    quality,
    figure,
    skills,
    desc,
  })),
);

/** The words of a card, and below them what its skills do. */
function describe(desc: string, skills: readonly SkillName[]): string {
  const lines = skills.map((skill) => [languagesOf(skillText(skill).name)!, languagesOf(skillText(skill).desc)!]);
  const [chinese, english] = languagesOf(desc)!;
  return t(
    [chinese, ...lines.map(([name, text]) => `${name![0]}：${text![0]}`)].join('\n'),
    [english, ...lines.map(([name, text]) => `${name![1]}: ${text![1]}`)].join('\n'),
  );
}

export default [
  table(
    EXlsName.TIDEMARK_CARD,
    duelCards.map(({ id, camp, icon, quality, figure, skills }) => ({
      id,
      camp,
      icon,
      quality,
      figure,
      skill: skills.map(skillId),
    })),
    { skill: EXlsName.TIDEMARK_CARD_SKILL },
  ),
  ...items(
    duelCards.map(({ id, name, icon, quality, skills, desc }) => ({
      id,
      type: EBagType.TD_CARD,
      quality,
      icon,
      name,
      desc: describe(desc, skills),
    })),
  ),
];
