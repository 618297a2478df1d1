import { EXlsName } from '@/config/xlsName';
import { QuestionType } from '@/core/constants/gameCodes';
import { idsOf } from '../../../ids';
import { t, table } from '../../../table';
import { prize } from './define';

const id = idsOf('miniGames');

/** The first answer is the right one. The rows mix them. */
const questions: [number: number, question: string, ...answers: string[]][] = [
  [1100, t('月宫里的玉兔在捣什么？', 'What does the rabbit on the moon pound in its mortar?'), t('药', 'Medicine'), t('墨', 'Ink'), t('盐', 'Salt')],
  [1101, t('吴刚在月宫里砍的是什么树？', 'Which tree does Wu Gang cut on the moon, year after year?'), t('桂树', 'An osmanthus'), t('桃树', 'A peach tree'), t('柳树', 'A willow')],
  [1102, t('嫦娥因何飞上了月亮？', 'What carried Chang’e up to the moon?'), t('吞了不死药', 'A draught of immortality'), t('骑了仙鹤', 'A crane'), t('借了东风', 'The east wind')],
  [1103, t('牛郎织女在哪一天相会？', 'When do the Cowherd and the Weaver meet?'), t('七月初七', 'On the 7th of the 7th month'), t('正月十五', 'On the 15th of the 1st month'), t('八月十五', 'On the 15th of the 8th month')],
  [1104, t('牛郎织女踏着什么鸟搭的桥过银河？', 'Which birds make them a bridge over the river of stars?'), t('喜鹊', 'Magpies'), t('燕子', 'Swallows'), t('大雁', 'Wild geese')],
  [1105, t('年兽最怕什么颜色？', 'Which colour frightens the beast Nian?'), t('红', 'Red'), t('白', 'White'), t('蓝', 'Blue')],
  [1106, t('盘古用什么劈开了混沌？', 'With what did Pangu split the first chaos?'), t('斧', 'An axe'), t('剑', 'A sword'), t('锤', 'A hammer')],
  [1107, t('盘古的双眼化作了什么？', 'What became of Pangu’s eyes?'), t('日月', 'The sun and the moon'), t('江河', 'The great rivers'), t('风云', 'The wind and the clouds')],
  [1108, t('谁遍尝百草？', 'Who tasted a hundred herbs to learn their use?'), t('神农', 'Shennong'), t('伏羲', 'Fuxi'), t('祝融', 'Zhurong')],
  [1109, t('相传谁画了八卦？', 'Who is said to have drawn the eight trigrams?'), t('伏羲', 'Fuxi'), t('仓颉', 'Cangjie'), t('后羿', 'Yi the archer')],
  [1110, t('仓颉创造了什么，令鬼神夜哭？', 'What did Cangjie invent, so that the ghosts wept at night?'), t('文字', 'Writing'), t('弓箭', 'The bow'), t('车轮', 'The wheel')],
  [1111, t('相传嫘祖教人做什么？', 'What did Leizu teach the people?'), t('养蚕', 'To raise silkworms'), t('酿酒', 'To make wine'), t('烧陶', 'To fire clay')],
  [1112, t('祝融掌管什么？', 'What does Zhurong rule?'), t('火', 'Fire'), t('水', 'Water'), t('雷', 'Thunder')],
  [1113, t('刑天断首之后，以什么为口？', 'Xingtian lost his head and fought on. What served him as a mouth?'), t('肚脐', 'His navel'), t('掌心', 'His palm'), t('盾牌', 'His shield')],
  [1114, t('黄帝靠什么走出了蚩尤的大雾？', 'What led the Yellow Emperor out of Chiyou’s fog?'), t('指南车', 'A chariot that pointed south'), t('北斗星', 'The Northern Dipper'), t('一只白鹿', 'A white deer')],
  [1115, t('四象之中，谁镇守东方？', 'Which of the four spirits guards the east?'), t('青龙', 'The Azure Dragon'), t('白虎', 'The White Tiger'), t('朱雀', 'The Vermilion Bird'), t('玄武', 'The Dark Warrior')],
  [1116, t('玄武是龟与什么的合体？', 'The Dark Warrior is a tortoise entwined with what?'), t('蛇', 'A snake'), t('鹤', 'A crane'), t('鱼', 'A fish')],
  [1117, t('九尾狐住在哪里？', 'Where do the nine-tailed foxes live?'), t('青丘', 'On the Green Hill'), t('蓬莱', 'On Penglai'), t('汤谷', 'In the Valley of the Sun')],
  [1118, t('西王母在瑶池设宴，席上必有什么果子？', 'Which fruit makes the Queen Mother’s banquet famous?'), t('蟠桃', 'Peaches'), t('荔枝', 'Lychees'), t('石榴', 'Pomegranates')],
  [1119, t('精卫是谁的女儿？', 'Whose daughter was Jingwei?'), t('炎帝', 'The Flame Emperor’s'), t('黄帝', 'The Yellow Emperor’s'), t('龙王', 'The Dragon King’s')],
  [1120, t('大鹏原是什么变的？', 'What was the giant bird Peng before it flew?'), t('鱼', 'A fish'), t('云', 'A cloud'), t('龟', 'A tortoise')],
  [1121, t('庄周梦见自己成了什么？', 'What was Zhuang Zhou in his dream?'), t('蝴蝶', 'A butterfly'), t('蟋蟀', 'A cricket'), t('仙鹤', 'A crane')],
  [1122, t('三足乌住在哪里？', 'Where does the crow with three legs live?'), t('太阳里', 'In the sun'), t('月亮里', 'In the moon'), t('海底', 'At the bottom of the sea')],
  [1123, t('饕餮怎么也停不下来的是什么？', 'What can the monster Taotie never stop doing?'), t('吃', 'Eating'), t('睡', 'Sleeping'), t('哭', 'Weeping')],
  [1124, t('貔貅以什么为食？', 'What does a Pixiu live on?'), t('金银', 'Gold and silver'), t('露水', 'Dew'), t('旧书', 'Old books')],
  [1125, t('两人争讼，獬豸会用角顶谁？', 'Two men quarrel before the judge. Whom does the Xiezhi butt with its horn?'), t('理亏的人', 'The one who is in the wrong'), t('嗓门大的人', 'The louder one'), t('年长的人', 'The older one')],
  [1126, t('烛龙睁开眼，人间便是什么时候？', 'The Torch Dragon opens its eyes. What comes over the world?'), t('白昼', 'Day'), t('黑夜', 'Night'), t('寒冬', 'Winter')],
  [1127, t('夸父丢下的手杖化作了什么？', 'What grew from the staff that Kuafu dropped?'), t('桃林', 'A grove of peach trees'), t('高山', 'A mountain'), t('大湖', 'A lake')],
  [1128, t('最后是谁搬走了愚公门前的山？', 'Who carried away the Foolish Old Man’s mountains in the end?'), t('天帝派来的神', 'Gods whom Heaven sent'), t('他的邻居', 'His neighbours'), t('一场大水', 'A flood')],
  [1129, t('蓬莱仙山在哪里？', 'Where does the isle of Penglai lie?'), t('东海之中', 'In the eastern sea'), t('大漠深处', 'Deep in the desert'), t('雪峰之上', 'Above the snow line')],
  [1130, t('八仙之中，谁倒骑毛驴？', 'Which of the eight immortals rides his donkey backwards?'), t('张果老', 'Zhang Guolao'), t('吕洞宾', 'Lü Dongbin'), t('韩湘子', 'Han Xiangzi')],
  [1131, t('铁拐李的药装在什么里？', 'What does Li of the iron crutch keep his medicine in?'), t('葫芦', 'A gourd'), t('靴子', 'A boot'), t('花篮', 'A basket')],
  [1132, t('哪吒借什么重生？', 'From what was Nezha’s new body made?'), t('莲花', 'Lotus'), t('白玉', 'White jade'), t('云霞', 'Clouds')],
  [1133, t('电母用什么放出闪电？', 'How does the Mother of Lightning send her flashes?'), t('镜子', 'With mirrors'), t('扇子', 'With a fan'), t('铃铛', 'With bells')],
  [1134, t('钟馗捉什么？', 'What does Zhong Kui hunt?'), t('鬼', 'Ghosts'), t('虎', 'Tigers'), t('盗贼', 'Thieves')],
  [1135, t('送灶神上天前，人们往他嘴上抹什么？', 'What do people put on the Kitchen God’s lips before he reports to Heaven?'), t('糖', 'Sugar'), t('酒', 'Wine'), t('油', 'Oil')],
  [1136, t('十二生肖谁排第一？', 'Which animal comes first in the zodiac?'), t('鼠', 'The rat'), t('牛', 'The ox'), t('虎', 'The tiger')],
  [1137, t('哪种动物不在十二生肖里？', 'Which animal has no year of its own?'), t('猫', 'The cat'), t('羊', 'The goat'), t('猪', 'The pig'), t('兔', 'The rabbit')],
  [1138, t('五行之中，什么生火？', 'Among the five elements, which one feeds fire?'), t('木', 'Wood'), t('土', 'Earth'), t('金', 'Metal'), t('水', 'Water')],
  [1139, t('围棋棋盘横竖各有几道线？', 'How many lines has a Go board each way?'), t('十九道', 'Nineteen'), t('十七道', 'Seventeen'), t('九道', 'Nine')],
  [1140, t('黄粱一梦，醒来时锅里煮着什么？', 'He dreamt a whole life and woke. What was still cooking?'), t('小米饭', 'Millet'), t('鱼汤', 'Fish soup'), t('面条', 'Noodles')],
  [1141, t('叶公见了什么，吓得转身就跑？', 'Lord Ye loved them in pictures and fled from a real one. From what?'), t('龙', 'A dragon'), t('虎', 'A tiger'), t('凤', 'A phoenix')],
  [1142, t('画龙，最后点上的是什么？', 'The painted dragon flew away once this was added. What was it?'), t('眼睛', 'Its eyes'), t('胡须', 'Its beard'), t('爪子', 'Its claws')],
  [1143, t('画蛇的人多添了什么，输掉了那壶酒？', 'He drew the snake first and still lost the wine. What had he added?'), t('脚', 'Feet'), t('角', 'Horns'), t('翅膀', 'Wings')],
  [1144, t('守株待兔的农夫，守在什么旁边？', 'Where did the farmer wait for a second hare?'), t('树桩', 'By a tree stump'), t('水井', 'By a well'), t('石磨', 'By a millstone')],
  [1145, t('塞翁丢了什么，却说未必是坏事？', 'What did the old man at the frontier lose, saying it might be luck?'), t('马', 'A horse'), t('钱袋', 'A purse'), t('帽子', 'A hat')],
  [1146, t('谁坐在井底，说天只有井口大？', 'Who said that the sky is as large as the mouth of a well?'), t('青蛙', 'A frog'), t('蟋蟀', 'A cricket'), t('老龟', 'An old turtle')],
  [1147, t('狐狸借谁的威风，吓退了百兽？', 'The fox walked ahead, and all animals fled. Who was behind it?'), t('老虎', 'A tiger'), t('猎人', 'A hunter'), t('大象', 'An elephant')],
]; // prettier-ignore

export default table(
  EXlsName.WORLD_QUESTION,
  questions.map(([number, _desc, right, ...wrong]) => {
    const answers = wrong.toSpliced((5 * (number - 1100)) % (wrong.length + 1), 0, right);
    return {
      id: id(number),
      type: QuestionType.SUI_SHEN_KONG_JIAN,
      _desc,
      ...Object.fromEntries(answers.map((answer, place) => [`button${place + 1}`, answer])),
      result: answers.indexOf(right) + 1,
      reward: prize,
    };
  }),
);
