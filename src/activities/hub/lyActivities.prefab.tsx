import { TapScreen } from '@/ui/kit';
import type { TapParams } from '@/ui/controls/tabs/tapLayerInfo';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyActivities: TapParams | void;
  }
}

const DOT = 'lyDFMain_lyActivities';

/** The hub of the activities. One page serves both tabs, and brings its own title. */
export default (
  <TapScreen
    name="lyActivities"
    scene="activities"
    title={false}
    pages={[
      {
        layerName: 'pfActivitiesDaily',
        tid: 'LYACTIVITIES_0',
        btnSpf: ['ui:icon-asian-lantern'],
        redKey: `${DOT}_pfActivitiesFuYuan`,
      },
      {
        layerName: 'pfActivitiesDaily',
        tid: 'LYACTIVITIES_1',
        btnSpf: ['ui:icon-sun'],
        redKey: `${DOT}_pfActivitiesDaily`,
      },
    ]}
  />
);
