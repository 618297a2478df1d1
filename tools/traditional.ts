import { Converter } from 'opencc-js/cn2t';

/** Words that the converter gets wrong in a game's texts, with the form to use. */
const words: Record<string, string> = {
  // It would use the vocabulary of computing: 指针 is a compass needle here, not a pointer.
  点击: '點擊',
  查看: '查看',
  类型: '類型',
  高级: '高級',
  刷新: '刷新',
  绑定: '綁定',
  注销: '註銷',
  审核: '審核',
  在线: '在線',
  参数: '參數',
  指针: '指針',
  窗口: '窗口',
  打开: '打開',
  用户: '用戶',
  添加: '添加',
  退出登录: '登出',
  // It would choose the wrong one of several traditional characters.
  斗法: '鬥法',
  干戚: '干戚',
  凶犁: '凶犁',
  周常: '週常',
  万里: '萬里',
  回天: '回天',
  共御: '共禦',
  淬炼: '淬煉',
  签: '簽',
  钟: '鐘',
  钟馗: '鍾馗',
  账: '帳',
  叁: '參',
  只宝箱: '隻寶箱',
  只水妖: '隻水妖',
  只鬼: '隻鬼',
  已经划: '已經划',
  托她: '託她',
  克火: '剋火',
  // It would join a word's first character to the one before: 天后 is an empress.
  后过期: '後過期',
  出口: '出口',
  游戏: '遊戲',
  致盲: '致盲',
  发送: '發送',
  // It would keep the mainland's quotation marks.
  '“': '「',
  '”': '」',
  '‘': '『',
  '’': '』',
};

const longestFirst = Object.keys(words).sort((a, b) => b.length - a.length);
const WORD = new RegExp(`(${longestFirst.join('|')})`);
const convert = Converter({ from: 'cn', to: 'twp' });

/** Converts simplified Chinese to traditional Chinese as it is written in Taiwan. */
export const toTraditional = (text: string): string =>
  text
    .split(WORD)
    .map((part, index) => (index % 2 ? words[part]! : convert(part)))
    .join('');
