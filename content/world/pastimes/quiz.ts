import { EXlsName } from '@/config/xlsName';
import { idsOf } from '../../ids';
import { parameters } from '../../parameters';
import { cores, jade, stones } from '../../social/tasks/goods';
import { phrase, t, table } from '../../table';
import { ENERGY } from '../compass/cells';

/** The number of the question, whose answers have the next ones, the question, its explanation, the index of the right answer, and the answers. */
// prettier-ignore
const questions: [number: number, question: string, why: string, right: number, ...answers: string[]][] = [
  [60000, t('司南的勺柄指向何方？', 'Where does the handle of the first compass, a lodestone spoon, point?'), t('司南司南，管的自然是南。', 'Its name means “keeper of the south”.'), 1, t('北', 'North'), t('南', 'South'), t('最近的锅', 'To the nearest pot')],
  [60010, t('八卦之中，三爻皆连的是哪一卦？', 'Which trigram has three unbroken lines?'), t('乾三连，坤六断。', 'Heaven is all whole lines, and Earth all broken ones.'), 0, t('乾', 'Heaven'), t('坤', 'Earth'), t('坎', 'Water')],
  [60020, t('月宫里捣药的是谁？', 'Who pounds medicine on the moon?'), t('玉兔捣药，吴刚伐桂。', 'The jade rabbit does. The woodcutter is busy with his tree.'), 2, t('吴刚', 'The woodcutter'), t('金蟾', 'The toad'), t('玉兔', 'The rabbit')],
  [60030, t('太阳里的金乌有几只脚？', 'How many legs has the crow that lives in the sun?'), t('日中有三足乌。', 'It has three, and is said to be proud of the extra one.'), 1, t('两只', 'Two'), t('三只', 'Three'), t('九只', 'Nine')],
  [60040, t('四象之中，镇守北方的是？', 'Which of the four guardian beasts keeps the north?'), t('东青龙，西白虎，南朱雀，北玄武。', 'The dragon has the east, the tiger the west, and the tortoise the north.'), 2, t('青龙', 'The azure dragon'), t('白虎', 'The white tiger'), t('玄武', 'The black tortoise')],
  [60050, t('五行之中，何物克火？', 'Which of the five elements overcomes fire?'), t('水克火，木却生火。', 'Water does. Wood only feeds it.'), 0, t('水', 'Water'), t('木', 'Wood'), t('金', 'Metal')],
  [60060, t('七夕之夜，是谁在天河上搭桥？', 'Who builds the bridge over the Milky Way for the weaver and the cowherd?'), t('喜鹊搭桥，一年一度。', 'Magpies do, for one night a year.'), 1, t('仙鹤', 'Cranes'), t('喜鹊', 'Magpies'), t('鲁班', 'A carpenter')],
  [60070, t('西王母园中种的是什么果？', 'What grows in the garden of the Queen Mother of the West?'), t('蟠桃三千年一熟。', 'Her peaches ripen once in three thousand years.'), 0, t('蟠桃', 'Peaches'), t('仙杏', 'Apricots'), t('荔枝', 'Lychees')],
  [60080, t('尝遍百草的是哪一位？', 'Who tasted every herb to learn what it does?'), t('神农一日而遇七十毒。', 'Shennong did, and was poisoned seventy times in one day.'), 2, t('仓颉', 'Cangjie'), t('燧人', 'Suiren'), t('神农', 'Shennong')],
  [60090, t('北冥之鲲，化而为何？', 'What does the giant fish of the northern sea turn into?'), t('化而为鸟，其名为鹏。', 'It becomes a bird with wings like clouds.'), 1, t('海岛', 'An island'), t('大鹏', 'A bird'), t('蛟龙', 'A dragon')],
  [60100, t('庄周梦见自己变成了什么？', 'What did the sage Zhuang Zhou dream that he was?'), t('醒来之后，他便分不清谁梦见了谁。', 'A butterfly. Afterwards he was never sure who had dreamt whom.'), 0, t('蝴蝶', 'A butterfly'), t('游鱼', 'A fish'), t('宰相', 'A minister')],
  [60110, t('年兽最怕什么？', 'What frightens the beast that comes at New Year?'), t('所以过年要贴红纸、放爆竹。', 'That is why doors are red and firecrackers loud.'), 2, t('清水', 'Clear water'), t('铜镜', 'Mirrors'), t('红色与爆竹', 'Red and noise')],
  [60120, t('十二生肖，谁排第一？', 'Which animal won the race for the zodiac?'), t('它是骑着牛到的。', 'The rat rode on the ox and jumped off at the line.'), 1, t('牛', 'The ox'), t('鼠', 'The rat'), t('龙', 'The dragon')],
  [60130, t('画龙的人最后添上哪一笔，龙便飞走了？', 'Which last stroke made the painted dragon fly off the wall?'), t('画龙点睛，破壁而去。', 'The painter dotted its eyes.'), 0, t('眼睛', 'The eyes'), t('龙须', 'The whiskers'), t('翅膀', 'The wings')],
  [60140, t('愚公要移走的是什么？', 'What did the stubborn old man set out to move?'), t('太行、王屋，两座大山。', 'Two mountains, one basket at a time.'), 2, t('一条河', 'A river'), t('他的邻居', 'His neighbour'), t('两座山', 'Two mountains')],
];

const prizes = [[stones(1000)], [cores(50)], [jade(5)]];
const id = idsOf('worldEvents');

export default table(
  EXlsName.TXT_WORLD_QUESTION,
  questions.map(([number, _desc, , , ...answers]) => ({
    id: id(number),
    _desc,
    buttons: [answers.map((_, place) => id(number + place))],
  })),
);

export const options = table(
  EXlsName.WORLD_QUESTION_OPTION,
  questions.flatMap(([number, , why, right, ...answers], index) =>
    answers.map((option, place) => ({
      id: id(number + place),
      option,
      _desc: phrase(place === right ? t('正是！%s', 'Right! %s') : t('可惜，不对。%s', 'Not quite. %s'), why),
      ...(place === right && { reward: prizes[index % prizes.length] }),
    })),
  ),
  { reward: EXlsName.GLOBAL_ITEM },
);

export const settings = parameters({ questionSpend: [[ENERGY, 25]], worldQuestionNum: 5 });

export const pages = table(EXlsName.TXT_DESC, [
  {
    id: 9002,
    name: t('问答', 'Quiz'),
    desc: t(
      '走南闯北，我攒了一肚子掌故。考你五题，答对一题便有一份彩头。',
      'The road has filled my head with old tales. Five questions, and a prize for each right answer.',
    ),
    rule: t('今日就问到这里。还想再来一局吗？', 'That was the last one. Shall we have another round?'),
  },
]);
