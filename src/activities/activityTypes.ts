import type { GoodsItem } from '@/config/accessors/goodsAccessor';
import type { Span } from '@/core/time/timeSpans';
import type { NormalActivityData } from './normal/normalData';
import type { TemplateData } from './template/templateTypes';

declare module '@/net/loginData' {
  interface Changes {
    activity: ActivityData;
  }
}

/** Activities that the server lists, with one item for each occurrence. */
export enum EActivityType {
  XKRQ = 1,
  JZFY = 2,
  KFCB = 3,
  TSRQ = 4,
}

export const ACTIVITY_TYPE: Record<EActivityType, string> = {
  [EActivityType.XKRQ]: '虚空入侵',
  [EActivityType.JZFY]: '九州封印',
  [EActivityType.KFCB]: '开服冲榜',
  [EActivityType.TSRQ]: '太岁入侵',
};

export enum EActivityStatus {
  /** Known, but not announced yet. */
  STAND = 1,
  PREVIEW = 2,
  ACTIVE = 3,
  END = 4,
}

/** Activities that have one record each. A member is named after its key in the data: "xinYuan" is `XIN_YUAN`. */
export enum EActivityNormalType {
  SEVEN_LOGIN = 1,
  ONLINE_REWARD = 2,
  STAR_PRAY = 3,
  KFCB = 4,
  XSHD = 5,
  SYXS = 6,
  XIN_YUAN = 7,
  CRAZY_DRAW = 8,
  QMSY = 9,
  SXSL = 10,
  /** The XiRang draw; its key is "drawXiRang", which maps to no member. */
  XRHD = 11,
  YUN_YOU = 12,
  /** The hunt for boxes. */
  XB = 13,
}

/** One occurrence, as the server lists it. */
export interface ActivityRecord extends Span {
  id: number;
  type: EActivityType;
  /** 0 if it is announced from the beginning. */
  previewTs: number;
}

/** A player's details of one occurrence. Each activity type adds its fields by declaration merging. */
export interface ActivityDetail {
  activityId: number;
  receivedIds?: number[];
  maxHarm?: number;
  serverHarm?: number;
  fightNum?: number;
  robNum?: number;
  fightCdTs?: number;
  boss?: { bossId: number; pos: number }[];
}

/** Details by the type's lower-case name, such as "xkrq". `data` belongs to the whole type and goes to its operator. */
export type ActivityInfos = Record<string, { list?: ActivityDetail[]; data?: object } | undefined>;

/** An item that changed. With the id -1, the data of the whole type changed. */
export interface ActivityChange {
  id: number;
  type: EActivityType;
  status?: EActivityStatus;
}

/** The current or latest turn of a rotating activity; `id` tells which of its variants runs. */
export interface Rotation extends Span {
  id: number;
}

export interface ExchangeRotation {
  id: number;
  endTs: number;
  shopEndTs: number;
  taskEndTs: number;
}

/** The times of the rotating activities. A system may add its key by declaration merging. */
export interface RotateInfo {
  kfcb?: Partial<Rotation & { starEndTs: number }>;
  xinYuan?: Partial<Rotation>;
  drawXiRang?: Partial<Rotation>;
  sxsl?: Partial<Rotation & { dailyEndTs: number; weeklyEndTs: number; monthlyEndTs: number }>;
  lunHuiDian?: Partial<Rotation>;
  yunShi?: Partial<Rotation>;
  xshd?: { cur?: Partial<ExchangeRotation>; pre?: Partial<ExchangeRotation> };
  xfth?: Partial<Rotation>;
  guildBattle?: Partial<Rotation>;
  wmzb?: Partial<Rotation>;
}

/** The reply to `GET_ACTIVITY`. A push carries any part of it. */
export interface ActivityData {
  list?: ActivityRecord[];
  infos?: ActivityInfos;
  rotateInfo?: RotateInfo;
  normalActivity?: NormalActivityData;
  guildBattle?: NormalActivityData['guildBattle'];
  /** The activities whose shape comes from the table TEMPLATE_ACTIVITY. */
  template?: TemplateData;
  fanLi?: FanLi;
}

/** The rebate for money spent during the test period. */
export interface FanLi {
  reward?: GoodsItem[];
  money?: number;
  isReceived?: boolean;
}

const upperSnakeCase = (key: string) =>
  key.replace(/(?<=[a-z\d])(?=[A-Z])|(?<=[a-zA-Z])(?=\d)|(?<=\d)(?=[a-z])/g, '_').toUpperCase();

const memberOf = <Member extends number>(members: Record<string, Member | string>, key: string) => {
  const member = members[upperSnakeCase(key)];
  return typeof member === 'string' ? undefined : member;
};

export const activityTypeOf = (key: string): EActivityType | undefined => memberOf(EActivityType, key);

/** The kinds that a record's keys name; other keys are skipped. */
export const normalTypesOf = (record: object): EActivityNormalType[] =>
  Object.keys(record).flatMap((key) => memberOf(EActivityNormalType, key) ?? []);
