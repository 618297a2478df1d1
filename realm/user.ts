import { system } from './server/system';

const CURRENCIES = [
  'xianShi',
  'xianYu',
  'xiuWei',
  'huFaExp',
  'youQing',
  'cardResolveCoin',
  'gongFaBi',
  'qiuXianBi',
  'yunYouBi',
  'jingLi',
  'shenTongDian',
  'hunShi',
  'gongXun',
  'youLi',
  'xinYuanBi',
  'serverOpenFen',
] as const;

export interface UserInfo extends Record<(typeof CURRENCIES)[number], number> {
  uid: string;
  name: string;
  gender: number;
  lv: number;
  /** Row of the head icons. */
  icon: number;
  createTs: number;
  /** Changes of name and gender that cost nothing. */
  freeChange: number;
  genderFreeChange: number;
  declaration: string;
  /** Combat power. */
  ce: number;
}

declare module './server/system' {
  interface PlayerRecord {
    userInfo: UserInfo;
  }
}
declare module '@/net/loginData' {
  interface LoginData {
    userInfo: UserInfo & { loginTs: number };
  }
}

export default system({
  start: ({ uid, name, gender, createTs, rich }) => ({
    userInfo: {
      uid,
      name,
      gender,
      createTs,
      lv: rich ? 100 : 1,
      icon: 1001,
      freeChange: 1,
      genderFreeChange: 1,
      declaration: '',
      ce: 0,
      ...(Object.fromEntries(CURRENCIES.map((key) => [key, rich ? 100_000_000 : 0])) as Record<(typeof CURRENCIES)[number], number>),
    },
  }),
  login: ({ data, realm }) => ({ userInfo: { ...data.userInfo, loginTs: realm.now() } }),
});
