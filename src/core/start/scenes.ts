import { assets, type Progress } from '@/engine/assets/assets';
import { game } from '@/engine/game';
import { instantiate } from '@/engine/prefab/instantiate';

/** The client's scenes: the launchers, update and login, the opening film and the game. */
export type SceneName = 'scbegin' | 'scwx' | 'schuawei' | 'scupdate' | 'sccgvideo' | 'scmain';

type Done = (error: Error | null) => void;

let held: object | null = null;

/** Loads a scene with its assets, then replaces the current scene with it. */
export function loadScene(name: SceneName, done?: Done): void {
  assets.load(`scene/${name}`, 'prefab', (error, prefab) => {
    if (prefab) {
      assets.addRef(prefab);
      game.showScene(instantiate(prefab));
      if (held) assets.release(held);
      held = prefab;
    }
    done?.(error);
  });
}

/** `progress` counts files. */
export const preloadScene = (name: SceneName, done?: Done, progress?: Progress): void =>
  assets.load(`scene/${name}`, 'prefab', (error) => done?.(error), progress);

/** The name of the scene's root node. */
export const sceneName = (): string => game.scene?.name ?? '';
