import { TapScreen } from '@/ui/kit';

/** The handbook: a page of teams and a page of sources. */
export default (
  <TapScreen
    name="lyGLMain"
    pages={[
      { layerName: 'pfGLMain', tid: 'LYWKGONGLUETITLE1', btnSpf: ['ui:icon-dragon-head'] },
      { layerName: 'pfGLMain', tid: 'LYWKGONGLUETITLE2', btnSpf: ['ui:icon-treasure-map'] },
    ]}
  />
);
