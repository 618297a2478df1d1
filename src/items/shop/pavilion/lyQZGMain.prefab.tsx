import { TapScreen } from '@/ui/kit';
import { LyQZGMain } from './lyQZGMain';

const icons = ['ui:icon-gems', 'ui:icon-broadsword', 'ui:icon-ringing-bell', 'ui:icon-sprout'];

export default (
  <TapScreen
    name="lyQZGMain"
    layer={LyQZGMain}
    scene="rarities"
    scroll
    btnType={2}
    pages={icons.map((icon) => ({ layerName: 'pfQZGMain', btnSpf: [icon] }))}
  />
);
