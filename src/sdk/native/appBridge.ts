import { appShell, type ShellValue } from './appShell';

/** What the app does for the game: methods of its class `JsFunction`, and the selectors that iOS knows them by. */
const selectors = {
  // Facts, answered at once
  getDeviceID: 'getDeviceID',
  getAppId: 'getAppId',
  getVersionCode: 'getVersionCode',
  getSDKType: 'getSDKType',
  isStart: 'isStart',
  nativeVersion: 'nativeVersion',
  wifiState: 'wifiState',
  isGuest: 'checkGuest',

  // Answered later, by the callback whose name goes along
  gameLogin: 'gameLogin:andjscb:',
  gameLogout: 'gameLogout:',
  switchAccount: 'switchAccount:',
  deleteAccount: 'deleteAccount:',
  pay: 'pay:andmoney:andgoodsName:andorderId:anduserid:androleId:andname:andsid:andsname:andnotifyUrl:andjscb:',
  queryGoods: 'queryGoods:andJsCb:',
  openGm: 'openGm:',
  showAds: 'showAds:',
  openGmTools: 'openGmTools:',
  leftTime: 'leftTime',
  ageInfo: 'ageInfo',

  // Without an answer
  submitRoleInfo: 'submitRoleInfo:anduid:andname:andlevel:andctime:andsid:andsname:andmoney:andexperience:andtime:',
  customEvent: 'customEvent:andparam:andsValue:andiValue:',
  gamePoint: 'gamePoint:andsdkuser:andchannel:andxianyu:andlevel:andce:andvip:andsid:anduid:andevent:',
  trackEvent: 'trackEvent:jsonDict:',
  trackOstrelEvent: 'trackOstrelEvent:jsonDict:common:',
  setSentryUser: 'setSentryUser:name:',
  openUrl: 'openUrl:',
  clipBoard: 'clipBoard:',
  gameReady: 'gameReady',
  bindAccount: 'bindAccount',
  upAccount: 'upAccount',
  liveActivity: 'liveActivity',
  setXiuWei: 'setXiuWei:all:speed:',
} as const;
type AppMethod = keyof typeof selectors;

/** How Java writes the types in a method's signature. */
const javaTypes = { string: 'Ljava/lang/String;', number: 'I', boolean: 'Z', undefined: 'V' };
type Kind = keyof typeof javaTypes;
const javaType = (value?: ShellValue) => javaTypes[typeof value as Kind];

function call(method: AppMethod, answer: ShellValue | undefined, values: readonly ShellValue[]): unknown {
  const shell = appShell();
  if (!shell) throw new Error(`No app around the game can do "${method}"`);
  if (shell.system === 'ios') return shell.call('JsFunction', selectors[method], '', ...values);
  return shell.call('JsFunction', method, `(${values.map(javaType).join('')})${javaType(answer)}`, ...values);
}

/** Has the app do something. */
export const tellApp = (method: AppMethod, ...values: ShellValue[]): void => void call(method, undefined, values);

/** The same for reports, which must never disturb the game. */
export function reportToApp(method: AppMethod, ...values: ShellValue[]): void {
  try {
    tellApp(method, ...values);
  } catch (error) {
    console.warn(`The app failed at "${method}":`, error);
  }
}

/** A fact that the app knows; the given value when it knows nothing, or fails. */
export function askApp<T extends ShellValue>(method: AppMethod, otherwise: T): T {
  try {
    return (call(method, otherwise, []) as T) || otherwise;
  } catch (error) {
    console.warn(`The app failed at "${method}":`, error);
    return otherwise;
  }
}
