import { env } from '@/core/start/env';
import { startAnalytics } from '../tracking/analytics';

/** The quick-game API of a Huawei device. The edition's entry script exposes it as the global "quickGameHost". */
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
