import { loaderOf, registerKind, type KindLoader } from '@/engine/assets/kinds';
import '@/engine/assets/prefabs';
import type { PrefabElement } from '@/engine/prefab/element';
import { TapScreen } from '@/ui/controls/tabs/tapScreen';
import { pages } from './pages';

/** Their names do not begin with "ly", so that no link has a say in them. */
export const layers: Record<string, PrefabElement> = {
  /** Every control alive: a tab for each file in "pages". */
  demoControls: (
    <TapScreen
      name="demoControls"
      scroll
      pages={pages.map(({ name, icon, page }, index) => ({ layerName: `pfSamples${index}`, tid: name, btnSpf: [icon], asset: page }))}
    />
  ),
  demoTabs: (
    <TapScreen
      name="demoTabs"
      scene="dusk"
      pages={['修炼', '神魔', '万界', '历练', '洞府'].map((name, index) => ({
        layerName: `pfEmpty${index}`,
        tid: name,
        btnSpf: [['ui:icon-meditation', 'ui:icon-dragon-head', 'ui:icon-mountains', 'ui:icon-crossed-swords', 'ui:icon-pagoda'][index]!],
        asset: <node />,
      }))}
    />
  ),
};

// They have no files of their own, so that a built game doesn't hold them.
const files = loaderOf('prefab') as KindLoader<PrefabElement>;
registerKind('prefab', {
  ...files,
  load: async (entry, progress) => {
    const layer = layers[entry.file.replace('prefab/layer/', '')];
    return layer ? { ...layer } : files.load(entry, progress);
  },
});
