import { EXlsName } from '@/config/xlsName';
import { t, table } from '../../table';
import { id } from './supplies';

const questions: [number: number, question: string, result: number, ...answers: string[]][] = [
  [1, t('大禹以何法治水？', 'How did Yu tame the flood?'), 2, t('筑坝', 'With dams'), t('疏导', 'With channels'), t('祈雨', 'With prayers')],
  [2, t('大禹几过家门而不入？', 'How often did Yu pass his own door without going in?'), 3, t('一次', 'Once'), t('两次', 'Twice'), t('三次', 'Three times')],
  [3, t('谁衔木石以填东海？', 'Who carries twigs and stones to fill the sea?'), 1, t('精卫', 'Jingwei'), t('嫦娥', "Chang'e"), t('夸父', 'Kuafu')],
  [4, t('后羿射落了几个太阳？', 'How many suns did the archer Yi shoot down?'), 2, t('七个', 'Seven'), t('九个', 'Nine'), t('十个', 'Ten')],
  [5, t('谁炼五色石补天？', 'Who mended the sky with stones of five colours?'), 3, t('盘古', 'Pangu'), t('伏羲', 'Fuxi'), t('女娲', 'Nüwa')],
  [6, t('共工怒触何山？', 'Which mountain did Gonggong break in his rage?'), 1, t('不周山', 'Buzhou'), t('昆仑山', 'Kunlun'), t('泰山', 'Tai')],
  [7, t('夸父追逐的是什么？', 'What did Kuafu chase?'), 2, t('月亮', 'The moon'), t('太阳', 'The sun'), t('长风', 'The wind')],
  [8, t('相柳有几个头？', 'How many heads has the serpent Xiangliu?'), 3, t('三个', 'Three'), t('六个', 'Six'), t('九个', 'Nine')],
  [9, t('鲤鱼跃过龙门化为何物？', 'What does a carp become when it leaps the Dragon Gate?'), 1, t('龙', 'A dragon'), t('凤', 'A phoenix'), t('鲲', 'A whale')],
]; // prettier-ignore

export default table(
  EXlsName.WORLD_QUESTION,
  questions.map(([number, _desc, result, ...answers]) => ({
    id: id(number),
    type: 1,
    _desc,
    ...Object.fromEntries(answers.map((answer, place) => [`button${place + 1}`, answer])),
    result,
  })),
);
