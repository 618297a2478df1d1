import '@/core/ge';
import { config } from '@/core/start/config';
import { EPublishType } from '@/core/start/publishType';
import { loadScene, type SceneName } from '@/core/start/scenes';

/** Hosts that want a start of their own. */
const firstScenes: Partial<Record<EPublishType, SceneName>> = {
  [EPublishType.WX_GAME]: 'scwx',
  [EPublishType.ALIPAY]: 'scwx',
  [EPublishType.HUAWEI_QUICK]: 'schuawei',
};

/** Shows the first scene, which leads to all others. */
export function openGame(): void {
  loadScene(firstScenes[config.PUBLISH] ?? 'scbegin');
}
