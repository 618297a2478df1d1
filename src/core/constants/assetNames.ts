/** The names of sprite atlases in `gatlas`. Names joined by "|" are searched in order. */
export const Atlas = {
  ITEM: 'items',
  ITEM1: 'items1',
  EQUIP: 'equips',
  ICON: 'items|items1|equips|cardSuiPian|littleCards',
  SKILL: 'skill',
  BUFF: 'buff',
  TIDEMARKCARD: 'tidemarkCard',
  HALFCARD: 'halfCards',
  HALFCARD_ZJ: 'halfCardsZJ',
  LITTLECARD: 'littleCards',
  NPC: 'npc',
  USERICON: 'userIcon',
  RANKTABS: 'rankTabs',
  TIDEMARKPAI: 'tidemarkPai',
  FABAOQI: 'faBaoQi',
  QIANDAO: 'qianDao',
  RECRUITCARDS: 'recruitCards',
  ZONGMEN: 'zongMen',
  CHENG_HAO: 'chengHao',
  EVENT_ICON: 'eventIcon',
  DAILY_ACTIVITES: 'dailyActivities',
  HEADICONFRAMES: 'headIconFrames',
  BUBBLEFRAMES: 'bubbleFrames',
  CARDSUIPIAN: 'cardSuiPian',
  NEIDAN: 'neiDan',
} as const;
export type Atlas = (typeof Atlas)[keyof typeof Atlas];

/** Prefabs that `gui.build` makes. */
export const BUILDER = {
  ITEM: 'pfItem',
  PFMONEYLIST: 'pfMoneyList',
  PFREDPOINT: 'pfRedPoint',
  PFNUMREDPOINT: 'pfNumRedPoint',
  PFCARDPUBLICASSET: 'pfCardPulicAsset',
  PFTAPGROUPLAYER: 'pfTapGroupLayer',
  PFSCROLLTAPGROUPLAYER: 'pfScrollTapGroupLayer',
  PFDIALOG: 'pfDialog',
  PFDIALOGTAP: 'pfDialogTap',
  PFFIGHEXTASSETS: 'pfFighExtAssets',
  PFPAIHANGBANG: 'pfPaiHangBang',
} as const;
export type BUILDER = (typeof BUILDER)[keyof typeof BUILDER];

/** Shared sound clips. The file names of `BEGIN` and `MAIN` are swapped; scenes play `MAIN`. */
export const EAudio = {
  BEGIN: 'mainaudio',
  MAIN: 'beginaudio',
  FIGHT: 'fight',
  CLICK: 'btnclick',
  EMPTY: 'empty',
  TU_PO: 'tupo',
  LEVEL_UP: 'levelup',
  BUY: 'buy',
} as const;
export type EAudio = (typeof EAudio)[keyof typeof EAudio];

/** Asset paths in the main bundle. The two roots are node paths in the scene. */
export const resourceUrl = {
  spine: 'spine/fight/card/',
  spinePlayer: 'spine/fight/player/',
  big: 'spine/card/',
  liHui: 'sprite/liHui/',
  cv: 'audio/fight/',
  lyUIRootrUrl: 'Canvas/uiroot',
  lyNormalUrl: 'CommonUI/panel_ui',
  liHui2Nv: 'sprite/liHui/cm_lhzj_02',
  liHui2Nan: 'sprite/liHui/cm_lhzj_01',
  bigSpineNv: 'spine/liHuiBig/nvzhu',
  bigSpineNan: 'spine/liHuiBig/nanzhu',
  boss: 'sprite/boss/',
  atlas: 'sprite/atlas/',
  funcNotice: 'sprite/funcNotice/bg/',
  board: 'sprite/fight/board/',
  mapBgSpine: 'spine/buildingEvent/',
} as const;

/** Folders of the cards' portrait skeletons. */
export const ECardSpineUrl = {
  NORMAL: 'spine/liHui/',
  BIG: 'spine/liHuiBig/',
  FIGHT: 'spine/fight/liHui/',
} as const;
export type ECardSpineUrl = (typeof ECardSpineUrl)[keyof typeof ECardSpineUrl];
