import { env } from '@/core/start/env';
import { startAnalytics } from '../tracking/analytics';

/** What a Huawei device offers a quick game. The edition's entry script puts it under the global name "quickGameHost". */
export interface QuickGameHost {
  setKeepScreenOn(options: { keepScreenOn: true }): void;
  onShow(heard: () => void): void;
}

/** Prepares the host; runs before anything else of the game. */
export function qg_huawei_init(): void {
  const { quickGameHost: host } = globalThis as unknown as { quickGameHost: QuickGameHost };
  env.DYNAMIC_AUDIO = true;
  env.LIMIT_AUDIO = true;
  const stayAwake = () => host.setKeepScreenOn({ keepScreenOn: true });
  stayAwake();
  host.onShow(stayAwake);
  startAnalytics();
}
