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
  权限: '權限',
  发布: '發布',
  检查内存: '檢查儲存空間',
  // 訊息 is a message in the chat. News is 消息.
  消息: '消息',
  新消息: '新訊息',
  此处尚无消息: '此處尚無訊息',
  // It doesn't know the words that games in Taiwan use.
  充值: '儲值',
  首充: '首儲',
  累充: '累儲',
  续充: '續儲',
  已充: '已儲',
  点赞: '按讚',
  举报: '檢舉',
  拉黑: '封鎖',
  刷屏: '洗頻',
  反馈: '回饋',
  // It would choose the wrong one of several traditional characters.
  斗法: '鬥法',
  干戚: '干戚',
  执干: '執干',
  凶犁: '凶犁',
  周常: '週常',
  万里: '萬里',
  回天: '回天',
  共御: '共禦',
  淬炼: '淬煉',
  签: '簽',
  // An oracle's stick, unlike a signature.
  签筒: '籤筒',
  签之内: '籤之內',
  求签: '求籤',
  一签: '一籤',
  上签: '上籤',
  中签: '中籤',
  下签: '下籤',
  余签: '餘籤',
  首签: '首籤',
  施签: '施籤',
  愿签: '願籤',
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
  长高几分: '長高幾分',
  背着身: '背著身',
  念念: '念念',
  岩燕: '岩燕',
  别着当票: '別著當票',
  并购买: '並購買',
  并为: '並為',
  // It would join a word's first character to the one before: 天后 is an empress.
  后过期: '後過期',
  后开启: '後開啟',
  于丹田: '於丹田',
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
