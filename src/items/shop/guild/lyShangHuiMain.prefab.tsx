import { TapScreen } from '@/ui/kit';
import { LyShangHuiMain } from './lyShangHuiMain';

const icons = [
  'ui:icon-shop',
  'ui:icon-laurels',
  'ui:icon-pagoda',
  'ui:icon-mountains',
  'ui:icon-world',
  'ui:icon-vortex',
];

export default (
  <TapScreen
    name="lyShangHuiMain"
    layer={LyShangHuiMain}
    scene="market"
    scroll
    btnType={2}
    pages={icons.map((icon, index) => ({ layerName: 'pfShangHuiMain', tid: `SHOP_GROUPS,${index}`, btnSpf: [icon] }))}
  />
);
