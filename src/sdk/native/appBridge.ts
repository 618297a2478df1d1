import { appShell, type ShellValue } from './appShell';

/** The methods of the native app's `JsFunction` class, with their iOS selectors. */
const selectors = {
  // Synchronous getters
  getDeviceID: 'getDeviceID',
  getAppId: 'getAppId',
  getVersionCode: 'getVersionCode',
  getSDKType: 'getSDKType',
  isStart: 'isStart',
  nativeVersion: 'nativeVersion',
  wifiState: 'wifiState',
  isGuest: 'checkGuest',

  // Asynchronous calls, which take the name of a callback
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

  // Calls without a result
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

/** The type descriptors of Java method signatures. */
const javaTypes = { string: 'Ljava/lang/String;', number: 'I', boolean: 'Z', undefined: 'V' };
type Kind = keyof typeof javaTypes;
const javaType = (value?: ShellValue) => javaTypes[typeof value as Kind];

function call(method: AppMethod, answer: ShellValue | undefined, values: readonly ShellValue[]): unknown {
  const shell = appShell();
  if (!shell) throw new Error(`No app around the game can do "${method}"`);
  if (shell.system === 'ios') return shell.call('JsFunction', selectors[method], '', ...values);
  return shell.call('JsFunction', method, `(${values.map(javaType).join('')})${javaType(answer)}`, ...values);
}

/** Calls a native method that has no result. */
export const tellApp = (method: AppMethod, ...values: ShellValue[]): void => void call(method, undefined, values);

/** Like `tellApp`, but catches errors so that a failed report never disturbs the game. */
export function reportToApp(method: AppMethod, ...values: ShellValue[]): void {
  try {
    tellApp(method, ...values);
  } catch (error) {
    console.warn(`The app failed at "${method}":`, error);
  }
}

/** Reads a value from the native app. Returns `otherwise` if the value is empty or the call fails. */
export function askApp<T extends ShellValue>(method: AppMethod, otherwise: T): T {
  try {
    return (call(method, otherwise, []) as T) || otherwise;
  } catch (error) {
    console.warn(`The app failed at "${method}":`, error);
    return otherwise;
  }
}
