import { expect, it } from 'vitest';
import { toTraditional } from './traditional';

it.each([
  ['正在加载，请检查网络', '正在載入，請檢查網路'],
  ['点击刷新，%s天后过期', '點擊刷新，%s天後過期'],
  ['钟馗敲响“镇岳钟”', '鍾馗敲響「鎮嶽鐘」'],
  ['每日签到，可求一签；充值后首签免费', '每日簽到，可求一籤；儲值後首籤免費'],
])('converts %s to %s', (simplified, traditional) => {
  expect(toTraditional(simplified)).toBe(traditional);
});
