import { TapScreen } from '@/ui/controls/tabs/tapScreen';
import { demoPrefabs } from '../demoPrefabs';
import { pages } from './pages';

/** Every control alive: a tab for each file in "pages". Its name does not begin with "ly", so that no link has a say in it. */
demoPrefabs['prefab/layer/demoControls'] = (
  <TapScreen
    name="demoControls"
    scroll
    pages={pages.map(({ name, icon, page }, index) => ({
      layerName: `pfSamples${index}`,
      tid: name,
      btnSpf: [icon],
      asset: page,
    }))}
  />
);
